/*
 * Wires a developer's entry fields, buttons and soldier toggles to calls that change the player's
 * live record. Wake does the wiring: simple gifts go straight to GameData, while heroes, soldiers,
 * gear, manuals and treasures go through methods that first provide the thing if need be and then
 * raise it step by step. Numbers left out of a field arrive as 0, and since the raising only goes
 * upwards, a missing or lower level leaves what is owned as it is. Refresh sets the toggles from
 * the record.
 */
using System.Numerics;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Activities;

/// <summary>Lets a developer try everything: it gives, raises and opens whatever is asked for.</summary>
public sealed class UITestPanel : UIBase
{
    [Node] TestEntry jumpLevel, gold, diamond, medal, exp, liangcao, things, fragments;
    [Node] TestEntry hero, soldier, weapon, head, skin, manual, treasure, function;
    [Node] Toggle[] soldierToggle;
    [Node] Button upGrade, openMain, closeMain, cleanSave, dotting, closeBtn;

    protected override void Wake()
    {
        jumpLevel.Does(JumpLevel);
        gold.DoesWithAnySize(AddGold);
        diamond.Does(AddDiamond);
        medal.Does(AddMedal);
        exp.Does(AddExp);
        liangcao.Does(AddLiangCao);
        things.Does(AddThings);
        fragments.Does(AddFragments);
        hero.Does(RaiseHero);
        soldier.Does((id, grade, _) => RaiseSoldier(id, grade));
        weapon.Does((id, quality, level) => GiveGear(isArms: true, id, quality, level));
        head.Does((id, quality, level) => GiveGear(isArms: false, id, quality, level));
        skin.Does(id => GameData.GetNewSoliderBodyEq(StaticData.GetInfo<SoldierSkin>(id)!));
        manual.Does((id, level, _) => RaiseManual(id, level));
        treasure.Does((id, level, _) => RaiseTreasure(id, level));
        function.Does(id => GameData.UnlockFunction((FunctionType)id));
        upGrade.Clicked += UpGrade;
        openMain.Clicked += OpenMain;
        closeMain.Clicked += CloseMain;
        cleanSave.Clicked += CleanSave;
        dotting.Clicked += Dotting;
        closeBtn.Clicked += Hide;
        for (var i = 0; i < soldierToggle.Length; i++)
        {
            // A for loop has one variable for all its rounds, so without this copy every handler
            // would later see i at its final value, the array's length, and reach past the last
            // line.
            var line = i;
            soldierToggle[i].Changed += isOn => TiggleValueChange(isOn, line);
        }
    }

    public override void Refresh()
    {
        // Soldier ids start at 1 and toggles at 0: the first toggle, i = 0, is on when the record
        // holds soldier 1.
        for (var i = 0; i < soldierToggle.Length; i++) soldierToggle[i].IsOn = GameData.PlayerInfo.SoldierList.ContainsKey(i + 1);
    }

    void JumpLevel(int level)
    {
        GameData.JumpLevel(level);
        GameData.PassLevel(false);
    }

    static void AddGold(BigInteger count) => GameData.AddGold(count);

    static void AddDiamond(int count) => GameData.AddDiamond(count);

    static void AddMedal(int count) => GameData.AddMedal(count, "低阶修炼");

    static void AddExp(int count) => GameData.AddHeroUpLevelDebris(count);

    static void Dotting() => UmengUtill.printJson();

    /// <summary>Rations that don't count as bought.</summary>
    void AddLiangCao(int count)
    {
        // The record is changed directly here, not through a GameData method, so the save has to
        // be asked for as well.
        GameData.PlayerInfo.EctypeData.EctypeRice += count;
        GameData.Save();
    }

    void AddThings(int count)
    {
        foreach (var type in Enum.GetValues<EctypeGoodsType>()) GameData.EctypeGoodsCountChange(type, count);
    }

    /// <summary>Fragments of both kinds of gear, and of every hero who is there.</summary>
    void AddFragments(int count)
    {
        GameData.AddHorcrux(count, GetEquipWall.免费, isArms: true);
        GameData.AddHorcrux(count, GetEquipWall.免费, isArms: false);
        // Goes through a copy of the ids, so the loop holds even if a call changes the hero list
        // on the way.
        foreach (var id in GameData.PlayerInfo.HeroListInfo.Keys.ToArray()) GameData.AddHeroUpStarDebris(id, count);
    }

    /// <summary>Gives the hero if need be, raises him, and puts him into a place from 1 to 3.</summary>
    void RaiseHero(int id, int level, int place)
    {
        if (!GameData.PlayerInfo.HeroListInfo.ContainsKey(id)) GameData.UnlockNewHero(id);
        // Read only after the unlocking above, which has to put the hero into the list. The loop
        // watches this object's Grade and stops at the lower of the two limits: asked for 80 where
        // the highest level is 50, it ends at 50.
        var owned = GameData.PlayerInfo.HeroListInfo[id];
        while (owned.Grade < Math.Min(level, StaticData.GetHeroMaxLevel(id, 0))) GameData.UpgradeHero(id);
        // The developer counts places from 1, ChangeUpHero from 0, so 3 becomes 2. A place left
        // out is 0, and the line-up stays as it is.
        if (place is >= 1 and <= HeroInfo.Places) GameData.ChangeUpHero(id, place - 1);
    }

    void RaiseSoldier(int id, int grade)
    {
        // A soldier not yet in the list gets one UpgradePlant call first, because the next line
        // looks him up by id.
        if (!GameData.PlayerInfo.SoldierList.ContainsKey(id)) GameData.UpgradePlant(id);
        // Only the difference is added: from grade 4 to 10, missing is 6. With a grade that is
        // equal or lower nothing is added.
        if (grade - GameData.PlayerInfo.SoldierList[id].Grade is > 0 and var missing) GameData.UpgradePlant(id, missing);
        Refresh();
    }

    /// <summary>Gives the piece if need be, with so many stars, and raises it as far as they allow.</summary>
    void GiveGear(bool isArms, int id, int quality, int level)
    {
        var key = GameData.GearKey(id);
        // A quality left out arrives as 0 and counts as 1 star; anything above the highest is cut
        // down to it.
        var stars = Math.Clamp(quality, 1, Qualities.Highest);
        var owned = isArms ? GameData.PlayerInfo.soldierWeaponList : GameData.PlayerInfo.soldierHeadList;
        if (owned.ContainsKey(key))
        {
            if (isArms) GameData.GetNewSoliderWeaponQuality(key, stars, GetEquipWall.免费);
            else GameData.GetNewSoliderHeadQuality(key, stars, GetEquipWall.免费);
        }
        else if (isArms) GameData.GetNewSoliderWeaponEq(StaticData.GetInfo<SoldierArms>(id)!, stars);
        else GameData.GetNewSoliderHeadEq(StaticData.GetInfo<SoldierHelmet>(id)!, stars);
        // Looked up after the branches above, since a new piece is only in the list once they have
        // run. Each round then pays just the experience still lacking for the next level, 30 where
        // nextExp is 100 and Exp is 70, until the level asked for or the limit for these stars is
        // reached.
        var piece = owned[key];
        while (piece.level < Math.Min(level, GameData.HighestGearLevel(stars)))
            GameData.SoliderEquipLevelUp(key, piece.nextExp - piece.Exp, isArms);
    }

    void RaiseManual(int id, int level)
    {
        var manual = Manual.Of(id);
        while (manual.Level < level) manual.Raise();
    }

    void RaiseTreasure(int id, int level)
    {
        // The treasure is unlocked whatever level was asked for. The loop also asks IsMaxLevel, so
        // a number beyond the top level ends there.
        var owned = TreasureCtro.TreasureData.TreasureInfo[id];
        owned.UnLock();
        while (owned.Level < level && !owned.IsMaxLevel()) owned.FreeUpTreasure();
    }

    void UpGrade() => GameData.AddExp(GameData.ExpToLeave(GameData.Lv));

    public void OpenMain() => ShowDisplays(true);

    public void CloseMain() => ShowDisplays(false);

    void ShowDisplays(bool isShow)
    {
        // Only one of the two buttons is active afterwards: the one that leads back to the other
        // state.
        UIGamePanel.Instance.ShowDisplays(isShow);
        openMain.Active = !isShow;
        closeMain.Active = isShow;
    }

    /// <summary>Starts over, as the same player.</summary>
    void CleanSave()
    {
        // The old record's PlayerId is read while the new record is being built, before
        // SaveNewPlayerInfo gets it, so the id carries over. The save comes before BackLoad.
        GameData.SaveNewPlayerInfo(new(TimeUtil.GetTimeStamp()) { PlayerId = GameData.PlayerInfo.PlayerId });
        GameData.SaveDataImmediate();
        LevelManager.Instance.BackLoad();
        UmengUtill.SaveNewData();
    }

    static void TiggleValueChange(bool isOn, int index)
    {
        var line = PlantManage.Instance!.plantItemList[index];
        if (isOn) line.UnLock(isAnim: true);
        else line.Lock();
    }
}
