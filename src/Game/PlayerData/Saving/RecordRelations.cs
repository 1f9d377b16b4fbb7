namespace Shanmen.Game;

/// <summary>What the fields of a record say about each other. A record that the game itself wrote stays as it is.</summary>
static class RecordRelations
{
    public static void Mend(PlayerInfo player, Tables tables)
    {
        GameData.MendProtected(player, tables);
        MendBattle(player, tables);
        MendGear(player, tables);
        MendSkills(player, tables);
        MendTechniques(player, tables);
        MendTreasures(player, tables);
        MendTutorials(player);
        MendLineUps(player);
        MendForge(player);
        MendDraws(player);
        MendDungeons(player, tables);
    }

    /// <summary>A line-up holds only heroes whom the player owns, and each of them once.</summary>
    static void MendLineUps(PlayerInfo player)
    {
        List<int>[] lineUps = [player.nowHeroID, player.ectypeBattleData.NowUpHeroID, player.ectypeBattleData.NowUpHeroIDBF];
        foreach (var lineUp in lineUps)
            for (var place = 0; place < lineUp.Count; place++)
                if (!player.HeroListInfo.ContainsKey(lineUp[place]) || lineUp.IndexOf(lineUp[place]) < place) lineUp[place] = 0;
    }

    static void MendForge(PlayerInfo player)
    {
        for (var table = 0; table < player.ForgePlantCount; table++) player.ForgePlantList.TryAdd(table, 0);
    }

    static void MendDraws(PlayerInfo player)
    {
        player.WaitingDraws.RemoveAll(draw => draw.Box is null && draw.Hero is null);
        SameLength(player.NormalGetEquipTenList, player.NormalGetEquipTenListAOH, player.NormalGetEquipTenListQuality);
        SameLength(player.LimitGetEquipTenList, player.LimitGetEquipTenListAOH, player.LimitGetEquipTenListQuality);
    }

    /// <summary>No run has won more points than its difficulty has.</summary>
    static void MendDungeons(PlayerInfo player, Tables tables)
    {
        foreach (var (level, won) in player.EctypeData.EctypeFinlshPoint.ToArray())
            if (tables.Find<EctypeMatchLevel>((int)level + 1) is { } row)
                player.EctypeData.EctypeFinlshPoint[level] = Math.Min(won, row.IncludePoint.Length);
    }

    static void MendBattle(PlayerInfo player, Tables tables)
    {
        // The lower one holds: from there he can climb again, while at a level far beyond him nothing would ever fall.
        player.Level = Math.Min(player.Level, player.MaxLevel);
        var waves = player.MonstersList.Count > 0 ? player.MonstersList.Count : tables.Find<LevelInfo>(player.Level)?.MonsterID.Length;
        if (player.Wave > waves + 1) player.Wave = 1;
    }

    /// <summary>A piece stands under the first key of its rows, and those say whose it is.</summary>
    static void MendGear(PlayerInfo player, Tables tables)
    {
        foreach (var gear in (OrderedDictionary<int, SoldierEquipInfo>[])[player.soldierWeaponList, player.soldierHeadList])
            foreach (var (key, piece) in gear.ToArray())
            {
                if (key != GameData.GearKey(key)) gear.Remove(key);
                if (key != GameData.GearKey(piece.id)) piece.id = key;
                piece.soldierID = tables.Find<SoldierArms>(key)?.SoldierID ?? piece.soldierID;
            }
        foreach (var (key, skin) in player.soldierBodyList.ToArray())
        {
            if (key != GameData.GearKey(key)) player.soldierBodyList.Remove(key);
            skin.soldierID = tables.Find<SoldierSkin>(key)?.SoldierID ?? skin.soldierID;
        }
        foreach (var owned in player.HeroEquipList.Values)
            if (!owned.listLevelInfo.ContainsKey(owned.UsedID)) owned.UsedID = 0;
    }

    /// <summary>Once there are any, every kind has all its skills in their order.</summary>
    static void MendSkills(PlayerInfo player, Tables tables)
    {
        if (player.SkillListInfo.Count == 0 || tables.Rows<SoldierSkillInfo>().IsEmpty) return;
        foreach (var kind in tables.Rows<OccupationInfo>().Select(row => row.SoldierID))
        {
            var kept = player.SkillListInfo.TryGet(kind) ?? [];
            player.SkillListInfo[kind] =
            [
                .. from number in Enumerable.Range(1, StaticData.GetSoldierSkillInfo(kind).Length)
                   select kept.Find(skill => skill.SkillID == number) ?? new() { SkillID = number },
            ];
        }
    }

    /// <summary>A technique is some hero's stunt attack, and one that the player holds has a level.</summary>
    static void MendTechniques(PlayerInfo player, Tables tables)
    {
        if (tables.Rows<HeroInfo>().IsEmpty) return;
        var techniques = tables.Rows<HeroInfo>().Select(hero => hero.JueJiID).ToHashSet();
        player.HeroTrickListUnuse.RemoveAll(id => !techniques.Contains(id));
        player.HeroTrickListUsed = [.. player.HeroTrickListUsed.Select(id => techniques.Contains(id) ? id : 0)];
        foreach (var id in player.HeroTrickListUsed.Concat(player.HeroTrickListUnuse))
            if (id != 0) player.NowUnLockTrickList.TryAdd(id, new() { trickID = id, level = 1 });
    }

    /// <summary>Two tutorials would never end if they came a second time, so what can only have followed them shows them known.</summary>
    static void MendTutorials(PlayerInfo player)
    {
        if (player.FunctionTypes.Count > 0) player.GuideTypes.Add(GuideType.StartGameGuide);
        if (player.EctypeData.EctypeDoingLevel >= 0 && player.GuideState is not { isDoing: true, type: GuideType.UnlockRishGuide })
            player.GuideTypes.Add(GuideType.UnlockRishGuide);
        player.GuideTypes = [.. player.GuideTypes.Distinct()];
    }

    static void MendTreasures(PlayerInfo player, Tables tables)
    {
        if (player.TreasureData is not { TreasureInfo: var treasures }) return;
        foreach (var id in Enum.GetValues<TreasureType>().Select(type => (int)type)) treasures.TryAdd(id, new() { Id = id });
        if (tables.Rows<UpTreasureInfo>().IsEmpty) return;
        foreach (var treasure in treasures.Values)
        {
            while (treasure.Level > 0 && tables.Find<UpTreasureInfo>($"{treasure.Id}_{treasure.Level}") is null) treasure.Level--;
            // Unlocked a second time, it would begin again at level 1.
            treasure.IsLock = treasure.Level == 0;
        }
    }

    /// <summary>Cuts lists that are read side by side to the shortest.</summary>
    static void SameLength(params List<int>[] lists)
    {
        var length = lists.Min(list => list.Count);
        foreach (var list in lists) list.RemoveRange(length, list.Count - length);
    }
}
