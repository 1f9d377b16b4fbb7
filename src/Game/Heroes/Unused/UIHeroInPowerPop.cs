/*
 * Shows a hero's battle and standby powers, with the manuals in stock against those needed, and
 * raises both at once. Init reads levels and stock afresh from the player's data, so a successful
 * rise simply calls it again. Each InnerPowerCard gets its values through a function of the level
 * and works out the gain itself.
 */
namespace Shanmen.Game.Heroes;

/// <summary>A hero's two inner powers, which rise together for manuals. Nothing pays manuals.</summary>
public sealed class UIHeroInPowerPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn, upInpowerBtn;
    [Node] InnerPowerCard battlePower, standbyPower;
    [Node] ValueRow chuGongFa, zhongGongFa, gaoGongFa;
    HeroInfo hero = null!;

    HeroInpowerInfo Powers => GameData.PlayerInfo.InPowerListInfo[hero.ID];

    /// <summary>
    /// Looked up by the battle level alone; where no row exists for it, a cost with nothing filled
    /// in is returned.
    /// </summary>
    HeroInpowerUpCost Cost => StaticData.GetInfo<HeroSkillUpInfo>(Powers.battleInpowerLevel) is { } row
        ? new() { ChuGongFa = row.Lv_use1, ZhongGongFa = row.Lv_use2, GaoGongFa = row.Lv_use3 }
        : new();

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        upInpowerBtn.Clicked += UpInpowerEvent;
    }

    public void Init(int heroID)
    {
        // Set first, because Powers and Cost look up by this hero's id.
        hero = KnownHero.Of(heroID).Row;
        // A record from before inner powers has none for him.
        GameData.UnlockHeroInpower(heroID);
        var battle = StaticData.GetInfo<HeroBattleSkillInfo>(hero.HeroBattleMagicID)!;
        var standby = StaticData.GetInfo<HeroStandbySkillInfo>(hero.HeroStandbyMagicID)!;
        battlePower.Fill(battle.Name, battle.Icon, battle.BattleDes, Powers.battleInpowerLevel,
            level => StaticData.GetHeroInpowerArith(battle.ID, level, isBattleSkill: true));
        standbyPower.Fill(standby.Name, standby.Icon, standby.BattleDes, Powers.standbyInpowerLevel,
            level => StaticData.GetHeroInpowerArith(standby.ID, level, isBattleSkill: false));
        var stock = GameData.PlayerInfo.HeroInpowerGoods;
        var cost = Cost;
        chuGongFa.Fill($"{stock.ChuGongFa}/{cost.ChuGongFa}");
        zhongGongFa.Fill($"{stock.ZhongGongFa}/{cost.ZhongGongFa}");
        gaoGongFa.Fill($"{stock.GaoGongFa}/{cost.GaoGongFa}");
    }

    void UpInpowerEvent()
    {
        // InpowerLevelUp_All both attempts the rise and reports on it, so it is called only below
        // the cap; false leads to the message about missing material.
        if (Powers.battleInpowerLevel >= hero.MagicMaxLevel) UIStoreTipsPop.Say("已到最大等级");
        else if (!GameData.InpowerLevelUp_All(hero.ID, Cost)) UIStoreTipsPop.Say("材料不足，请去战斗获取！");
        else
        {
            Init(hero.ID);
            battlePower.Sparkle();
            standbyPower.Sparkle();
            AudioManager.Play("gift");
        }
    }

    void IGalleryScreen.FillForGallery() => Init(5);
}

/// <summary>One inner power: what it says now, and in green what the next level adds to its first value.</summary>
public sealed class InnerPowerCard : Component
{
    [Node] SkillButton icon;
    [Node] Label powerName, des;
    [Node] Effect sparks;

    public void Fill(string name, string picture, string text, int level, Func<int, string[]> valuesAt)
    {
        // The function must give at least three values for this level and one for the next, which
        // is asked for at the highest level too.
        var (now, next) = (valuesAt(level), valuesAt(level + 1));
        var gain = StaticData.NumberText(Tools.ToFloat(next[0]) - Tools.ToFloat(now[0]));
        var unit = Tools.IsPercent(now[0]) ? "%" : "";
        icon.Text = $"Lv.{level}";
        icon.Fill("HeroPanel/" + picture);
        powerName.Text = name;
        // With 10% now and 12% next the gain is 2 and the text reads 10+2%: the sign is cut from
        // the value and put behind the gain, so that it covers both.
        des.Text = string.Format(text, $"{now[0].TrimEnd('%')}{Marked.Gain("+" + gain)}{unit}", now[1], now[2]);
    }

    public void Sparkle() => sparks.Replay();

    /// <summary>
    /// Keeps the sparks from still being active when the card is shown again.
    /// </summary>
    protected override void Disabled() => sparks.Active = false;
}
