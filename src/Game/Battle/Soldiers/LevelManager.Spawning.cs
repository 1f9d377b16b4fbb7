using System.Collections.Immutable;
using System.Numerics;
using Shanmen.Game.Dungeons;

namespace Shanmen.Game.Battle;

// Soldiers come onto the field, and heroes turn them into others and back.
public sealed partial class LevelManager
{
    /// <summary>Page pixels before and behind its line that a row takes up: together the three fill the ground.</summary>
    const float RowFront = -10, RowBack = 28;

    /// <summary>The battle's aid and the row song that are in force; new soldiers get them too.</summary>
    public JHJJData? nowJHJJBuff;
    public EasyLineSongData? songBuff;

    /// <summary>A workshop has finished a soldier of this kind.</summary>
    public void Production(int id)
    {
        if (mode == LevelMode.Level && isCuting) return;
        if (Army.GradeOf(id) is > 0 and var grade) CreateSoldier(id, grade);
    }

    public void CreateSoldier(int id, int level)
    {
        if (StaticData.GetInfo<OccupationInfo>(id) is not { } kind) return;
        var row = GetRandPosIndex(kind.Position);
        Enlist(kind, id, level, row, GetPos(row), float.Lerp(RowFront, RowBack, App.Random.NextSingle()));
    }

    static int GetRandPosIndex(ImmutableArray<int> layer) => layer[App.Random.Next(layer.Length)];

    Vector2 GetPos(int layer) => (layer switch { 1 => left1, 2 => left2, _ => left3 }).WorldPosition;

    /// <summary>Puts a soldier on the field that looks like one kind and fights with the values of another.</summary>
    Soldier Enlist(OccupationInfo kind, int valuesOf, int grade, int row, Vector2 place, float depth)
    {
        var soldier = InstantiateSoldier(kind.PrefabName, row, depth);
        soldier.Node.WorldPosition = place;
        var values = Army.ValuesOf(valuesOf, grade);
        var blessings = mode == LevelMode.Turbulent ? EctypeSkillManager.Instance : null;
        blessings?.AddSoldierBuffData(values, kind);
        soldier.Init(kind, enemySite, values, row);
        blessings?.AddSoldierSkill(soldier, kind);
        if (nowJHJJBuff is not null) CreateSoliderAddJHJJBuff(soldier, nowJHJJBuff);
        if (songBuff?.layer == row) soldier.AddSkillBuff(songBuff.attackEffectValue, songBuff.moveEffectValue);
        return soldier;
    }

    Soldier InstantiateSoldier(string name, int row, float depth)
    {
        var soldier = ObjectPool.Instance!.Spawn<Soldier>(name, Const.Soldier, Row(row))!;
        soldier.Depth = depth;
        // Those further back are drawn first.
        var others = Row(row).Children;
        var before = 0;
        while (others[before].Get<Soldier>() is not { } other || other.Depth > soldier.Depth) before++;
        soldier.Node.Index = before;
        SoldierManager.Instance.AddSoldier(soldier);
        return soldier;
    }

    /// <summary>Gives one soldier his share of an aid.</summary>
    public static void CreateSoliderAddJHJJBuff(Soldier s, JHJJData aid)
    {
        switch ((JHJJType)aid.buffType)
        {
            case JHJJType.speed: s.AddJHJJSpeedBuff((int)aid.num); break;
            case JHJJType.hp: s.AddJHJJHpBuff((int)aid.num); break;
            case JHJJType.attack: s.AddJHJJAttackBuff((int)aid.num); break;
        }
    }

    public void RecordBuff(JHJJData type)
    {
        App.Log.Info("给到BUFF" + (JHJJType)type.buffType);
        nowJHJJBuff = type;
    }

    public void RecordBuff(EasyLineSongData data) => songBuff = data;

    public void StopBuff() => nowJHJJBuff = null;
    public void StopSkillBuff() => songBuff = null;

    public void StopAllBuff()
    {
        UIManager.Instance.GetBase<UIHelpPop>()?.StopAllBuff();
        nowJHJJBuff = null;
        songBuff = null;
    }

    /// <summary>Puts a soldier of another kind in a soldier's place. It fights as the kind that the first one came as.</summary>
    Soldier CreateNewSoldier(Soldier soldier, int newSoldierId)
    {
        if (newSoldierId == soldier.soldierID || StaticData.GetInfo<OccupationInfo>(newSoldierId) is not { } kind) return soldier;
        var former = soldier.oriSoldierID;
        // A blow may have tossed the first one into the air just now.
        var place = GetPos(soldier.tier) with { X = soldier.Node.WorldPosition.X };
        var made = Enlist(kind, former, Math.Max(1, Army.GradeOf(former)), soldier.tier, place, soldier.Depth);
        if (soldier.isCutMove) made.JoinMarch(soldier);
        soldier.Recycle();
        return made;
    }

    /// <summary>Turns a soldier into a swordsman of another kind, who remembers what he was.</summary>
    public Soldier ToNewSolider(Soldier soldier, int newSoldierId, float buffValue)
    {
        if (newSoldierId == soldier.soldierID) return soldier;
        var former = soldier.soldierID;
        var made = CreateNewSoldier(soldier, newSoldierId);
        made.oriSoldierID = former;
        made.AttackSpeedBuffAndSizeBuff(buffValue);
        return made;
    }

    public void BackOldSolider(Soldier soldier)
    {
        if (soldier.oriSoldierID == soldier.soldierID)
        {
            soldier.EndAttackSpeedBuffAndSizeBuff();
            return;
        }
        var former = CreateNewSoldier(soldier, soldier.oriSoldierID);
        if (former.isFlee) former.NoFlee();
    }

    /// <summary>The player has changed what a kind wears; those on the field change too.</summary>
    public void ChangeSoldierSkin(int id)
    {
        foreach (var soldier in SoldierManager.Instance.GetSoldierForId(id)) soldier.InitSkin(id);
    }

    /// <summary>Reads the soldiers' figures as they are dressed now, in the background, before the first of them comes.</summary>
    public void LoadDBSoldierData()
    {
        var figures = Figures.Of(App.Content);
        foreach (var id in GameData.PlayerInfo.SoldierList.Keys)
        {
            if (StaticData.GetInfo<OccupationInfo>(id) is not { } kind) continue;
            var outfit = SoldierManager.OwnOutfit(id);
            System.Threading.Tasks.Task.Run(() => figures.Find(kind.PrefabName, outfit));
        }
    }
}
