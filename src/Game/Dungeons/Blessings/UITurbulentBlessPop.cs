using System.Numerics;
using Shanmen.Game.Store;

namespace Shanmen.Game.Dungeons;

/// <summary>The prayer for a fortune, which adds to every drop of the run: a light rises through a sky lantern and uncovers it.</summary>
public sealed class UITurbulentBlessPop : UIBase, IGalleryScreen
{
    const int Ingots = 20;
    const float LightFrom = -100, LightTo = 380, LightScale = 1.9f, RisesAfter = 0.2f, RiseSeconds = 1, FlareSeconds = 0.1f;

    [Node] public Button close, pray;
    [Node] PriceButton againPray, ingotAgainPray;
    /// <summary>The unlit lantern, which covers the lit one.</summary>
    [Node] Image symbol;
    [Node] WordArt resultText;
    [Node] Label des;
    /// <summary>The light that rises, and the glow afterwards.</summary>
    [Node] Node effect, effect2;
    /// <summary>Tells that another prayer can only bring less.</summary>
    [Node] Node best;

    bool isSymboling;

    static BlessType Fortune => DungeonRun.Record.BlessType;

    protected override void Wake()
    {
        close.Clicked += Hide;
        OnPrayer(pray, Pray);
        OnPrayer(againPray, () => ADManager.ShowRwAd("yl_bless_video", VideoLimit.None, Pray));
        OnPrayer(ingotAgainPray, () =>
        {
            if (MonthCard.GrantsPrivilege() && GameData.UseDiamond(Ingots, CostDiamondMethod.Ectype_TurbulentBless)) Pray();
        });
        againPray.ShowVideo();
        ingotAgainPray.ShowIngots(Ingots);
    }

    void OnPrayer(Button button, Action action) => button.Clicked += () =>
    {
        if (!isSymboling) action();
    };

    public override void Show()
    {
        base.Show();
        symbol.Node.KillTweens();
        effect.KillTweens();
        isSymboling = effect.Active = false;
        ShowFortune();
        Guides.Advance(GuideType.UnlockRishGuide);
    }

    void ShowFortune()
    {
        pray.Active = Guides.Runs(GuideType.UnlockRishGuide);
        againPray.Active = ingotAgainPray.Active = !pray.Active;
        var row = StaticData.GetInfo<TurbulentBlessInfo>((int)Fortune);
        againPray.Text = ingotAgainPray.Text = row is null ? "祈福" : "再祈一次";
        symbol.Fill = 1;
        symbol.Active = row is null;
        effect2.Active = resultText.Node.Parent!.Active = row is not null;
        if (row is null)
        {
            des.Text = "击败敌人时，\n根据福气等级获得额外奖励";
            return;
        }
        resultText.Word = $"SpellText_0{row.ID}";
        best.Active = row.Value == StaticData.Rows<TurbulentBlessInfo>().Max(static other => other.Value);
        des.Text = Marked.In("#702206", "击败敌人时获得额外奖励") + Marked.Gain($"+{row.Value}");
    }

    /// <summary>The new fortune is never the old one, and holds even if the player doesn't wait for the light.</summary>
    void Pray()
    {
        ADManager.UMSengEvent("yl_bless_video");
        var others = Enum.GetValues<BlessType>().Except([BlessType.NoBless, Fortune]).ToList();
        GameData.AddEctypeEffect((int)others.PickAny());
        ShowFortune();
        RaiseLight();
    }

    void RaiseLight()
    {
        isSymboling = symbol.Active = effect.Active = true;
        effect2.Active = false;
        effect.KillTweens();
        effect.Y = LightFrom;
        effect.Scale = Vector2.Zero;
        effect.ScaleTo(LightScale, FlareSeconds).Delay(FlareSeconds);
        effect.MoveYTo(LightTo, RiseSeconds).Delay(RisesAfter).SetEase(Ease.InSine);
        symbol.Node.Change(1, 0, RiseSeconds, share => symbol.Fill = share).Delay(RisesAfter).SetEase(Ease.InSine).OnComplete(Glow);
    }

    void Glow()
    {
        isSymboling = symbol.Active = false;
        effect.ScaleTo(new Vector2(LightScale, 0), FlareSeconds).SetEase(Ease.Linear).OnComplete(() =>
        {
            effect.Active = false;
            effect2.Active = true;
        });
    }

    double IGalleryScreen.ShowSeconds => RiseSeconds;

    [GalleryState]
    void BestFortune()
    {
        GameData.AddEctypeEffect((int)BlessType.BeSupremelyFortunate);
        ShowFortune();
    }

    [GalleryState]
    void PrayedAgain()
    {
        BestFortune();
        Pray();
    }
}
