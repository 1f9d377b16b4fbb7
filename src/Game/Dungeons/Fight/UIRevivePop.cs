namespace Shanmen.Game.Dungeons;

/// <summary>A fallen hero asks for the run's one revival.</summary>
public sealed class UIRevivePop : UIBase
{
    const int Ingots = 80;
    const float SpeaksAfter = 0.2f, SpeakSeconds = 0.5f;

    [Node] Button closeBtn;
    [Node] PriceButton adRevive, ingotRevive;
    [Node] HeroShow hero;
    [Node] Label dialogue;

    protected override void Wake()
    {
        closeBtn.Clicked += TurnDown;
        adRevive.Clicked += AdRevive;
        ingotRevive.Clicked += IngotRevive;
        adRevive.ShowVideo();
        ingotRevive.ShowIngots(Ingots);
    }

    public override void Show()
    {
        base.Show();
        hero.Fill(EctypeBattleManager.Instance.ectypeDieHeros.LastOrDefault(StaticData.Rows<HeroInfo>()[0].ID), HeroLook.Locked);
        dialogue.TypeOut(dialogue.Text, SpeakSeconds).Delay(SpeaksAfter);
    }

    void AdRevive() => ADManager.ShowRwAd("yl_revive_video", VideoLimit.None, Revive);

    void IngotRevive()
    {
        if (GameData.StakeDiamond(Ingots, CostDiamondMethod.Ectype_Revive, Stake.Dungeon)) Revive();
    }

    void Revive()
    {
        ADManager.UMParSengEvent("yl_revive", DungeonRun.Report);
        EctypeBattleManager.Instance.EctypeRevive();
        Hide();
    }

    void TurnDown()
    {
        UIManager.Instance.ShowPopUp<UIReviveSurePop>();
        Hide();
    }
}
