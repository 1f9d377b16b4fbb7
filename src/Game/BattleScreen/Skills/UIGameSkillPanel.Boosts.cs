using System.Numerics;

namespace Shanmen.Game.Battle;

// The two boosts, and the banner of a stunt.
public sealed partial class UIGameSkillPanel
{
    const float BannerSeconds = 1.6f, HeroComesFromX = -560, HeroStandsAtX = -218;

    /// <summary>The banner, its hero and the name of his stunt.</summary>
    [Node] Node heroHintParent;
    [Node] Figure heroParent;
    [Node] WordArt heroSkillTextIm;

    int bannerTask;
    Handle<PooledEffect> goldEffect;

    void WakeBoosts()
    {
        goldBoost.SecondsLeft = () => Left(GameData.PlayerInfo.GetGoldDoubleTime);
        goldBoost.Refreshed = ShowGoldBoost;
        goldBoost.Calls = () => GameData.HasGoldBoostLeft;
        trainBoost.SecondsLeft = () => Left(GameData.PlayerInfo.SpeedUpTime);
        trainBoost.Calls = () => Guides.IsFinished(GuideType.SpeedUpGuide);

        static int Left(long end) => (int)Math.Clamp(end - TimeUtil.GetTimeStamp(), 0, int.MaxValue);
    }

    /// <summary>The multiple on the button, and coins that circle the enemy's place while kills pay more.</summary>
    void ShowGoldBoost()
    {
        var isBoosted = GameData.IsGetGoldDouble();
        goldMultiple.Text = isBoosted ? $"{GameData.PlayerInfo.GameGetGoldMultiple * 100}%" : "100%";
        var runner = LevelManager.Instance;
        if (!isBoosted || InDungeon) goldEffect.Value?.Recycle();
        else if (goldEffect.Value is null)
            goldEffect = PooledEffect.Show("effect_miaoshoukongkong_1", runner.skillEffectParent, runner.enemySite.WorldPosition);
    }

    void UpdateTime()
    {
        goldBoost.Refresh();
        trainBoost.Refresh();
    }

    void OpenBoosts()
    {
        // The gold boost opens with the second workshop.
        goldMultiple.Active = GameData.PlayerInfo.MaxSoldierList.ContainsKey(2);
        goldBoost.Open(goldMultiple.Active, Features.LockText(FunctionType.SoldierUnlock2));
        const FunctionType Training = FunctionType.TrainingSpeedUp;
        trainBoost.Open(Features.CanBeUsed(Training), Features.LockText(Training));
    }

    /// <summary>A dungeon has no boosts.</summary>
    public void ShowBoosts(bool isShow) => goldBoost.Active = trainBoost.Active = isShow;

    /// <summary>Announces a stunt: its name and the hero who uses it.</summary>
    /// <param name="heroName">His figure; "_Show" at its end may mark it as one that only stands there.</param>
    public void ShowHeroStuntAttack(string skillName, string heroName)
    {
        const string StandsOnly = "_Show";
        heroHintParent.Active = true;
        heroParent.Drawing = heroName.EndsWith(StandsOnly) ? heroName[..^StandsOnly.Length] : heroName;
        heroSkillTextIm.Word = skillName;
        PlayBanner();
    }

    /// <summary>The brush sweeps across, the hero slides in, and the stunt's name strikes it.</summary>
    void PlayBanner()
    {
        var stroke = heroHintParent.Children[0];
        var hero = heroParent.Node.Parent!;
        var words = heroSkillTextIm.Node;
        foreach (var part in (ReadOnlySpan<Node>)[heroHintParent, stroke, hero, words]) part.KillTweens();
        heroHintParent.Alpha = 1;
        stroke.Scale = new(0.05f, 1);
        hero.X = HeroComesFromX;
        words.Scale = new(1.8f);
        words.Alpha = 0;
        stroke.ScaleTo(1, 0.18f);
        hero.MoveXTo(HeroStandsAtX, 0.25f).SetEase(Ease.OutBack);
        words.FadeTo(1, 0.08f).Delay(0.2f);
        words.ScaleTo(1, 0.16f).Delay(0.2f).SetEase(Ease.InQuad);
        heroHintParent.FadeTo(0, 0.2f).Delay(BannerSeconds - 0.2f);
        App.Timers.DeleteTimeTask(bannerTask);
        bannerTask = App.Timers.AddTimeTask(() => heroHintParent.Active = false, BannerSeconds, owner: this);
    }

    /// <summary>Moves the stunt's banner so far from its usual place.</summary>
    public void ShiftBanner(Vector2 by) => heroHintParent.Anchored = by;
}
