using System.Text.Json;

namespace Shanmen.Game.Arena;

/// <summary>The soldiers and heroes with whom players stand in the arena: the player's own, and those that come from strangers.</summary>
public static class LineUps
{
    public const int Places = HeroInfo.Places;

    /// <summary>Far beyond the battle power of the last level.</summary>
    const int MostDigits = 60;

    /// <summary>The player's heroes by their places. At his first visit the places are filled for him.</summary>
    public static List<HeroInfoItem> GetHeroInfoItem()
    {
        var owned = GameData.PlayerInfo.HeroListInfo;
        var team = GameData.PlayerInfo.ArenaInfo.nowHeroID;
        if (team.Count == 0)
            foreach (var (place, hero) in StaticData.Rows<HeroInfo>().Where(hero => owned.ContainsKey(hero.ID)).Take(Places).Index())
                GameData.ChangeArenaHero(hero.ID, place);
        return [.. team.Where(owned.ContainsKey).Select(id => owned[id])];
    }

    public static ArenaBattleData GetArenaBattleData()
    {
        var lineUp = new ArenaBattleData { heroInfoItems = GetHeroInfoItem() };
        var skins = GameData.PlayerInfo.soldierBodyList.Values;
        foreach (var soldier in GameData.PlayerInfo.SoldierList.Values)
        {
            lineUp.soldierInfo.Add(soldier);
            lineUp.soldierBattle.Add(StaticData.GetSoldierGradeInfoInRank(soldier.ID, soldier.Grade).battle.ToString());
            lineUp.soldierSkinInfo.Add(skins.FirstOrDefault(skin => skin.isUsed && skin.soldierID == soldier.ID)?.id ?? 0);
        }
        return lineUp;
    }

    public static string Write(ArenaBattleData lineUp) => JsonSerializer.Serialize(lineUp, RecordJson.Options);

    /// <summary>
    /// Another player's line-up. His game may be of another version or may have been tampered with, so only what this game
    /// knows is kept, within the limits of its tables. A text that can't be read is an empty line-up.
    /// </summary>
    public static ArenaBattleData Read(string text)
    {
        var lineUp = new ArenaBattleData();
        if (Parse(text) is not { } sent) return lineUp;
        foreach (var (place, soldier) in (sent.soldierInfo ?? []).Index())
        {
            var skin = sent.soldierSkinInfo?.ElementAtOrDefault(place) ?? 0;
            AddSoldier(lineUp, soldier, sent.soldierBattle?.ElementAtOrDefault(place), skin);
        }
        foreach (var hero in sent.heroInfoItems ?? []) AddHero(lineUp.heroInfoItems, hero);
        return lineUp;
    }

    /// <summary>A player is known by the face of his first hero.</summary>
    public static string Portrait(ArenaBattleData lineUp) =>
        lineUp.heroInfoItems is [var first, ..] ? StaticData.GetInfo<HeroInfo>(first.heroID)!.Portrait() : Portraits.Disciple;

    static ArenaBattleData? Parse(string text)
    {
        if (string.IsNullOrEmpty(text)) return null;
        try { return JsonSerializer.Deserialize<ArenaBattleData>(text, RecordJson.Options); }
        catch (JsonException fault)
        {
            App.Current.Log.Info("A rival's line-up can't be read: " + fault.Message);
            return null;
        }
    }

    static void AddSoldier(ArenaBattleData lineUp, PlantInfo? soldier, string? power, int skin)
    {
        if (soldier is null || StaticData.GetInfo<OccupationInfo>(soldier.ID) is null) return;
        if (lineUp.soldierInfo.Exists(other => other.ID == soldier.ID)) return;
        if (power is not { Length: > 0 and <= MostDigits } || !power.All(char.IsAsciiDigit)) return;
        lineUp.soldierInfo.Add(new() { ID = soldier.ID, Grade = Math.Clamp(soldier.Grade, 1, GameData.HighestSoldierGrade) });
        lineUp.soldierBattle.Add(power);
        lineUp.soldierSkinInfo.Add(StaticData.GetInfo<SoldierSkin>(skin)?.SoldierID == soldier.ID ? skin : 0);
    }

    static void AddHero(List<HeroInfoItem> heroes, HeroInfoItem? hero)
    {
        if (hero is null || StaticData.GetInfo<HeroInfo>(hero.heroID) is not { } row) return;
        if (heroes.Count == Places || heroes.Exists(other => other.heroID == hero.heroID)) return;
        var stars = Math.Clamp(hero.starLevel, 1, HeroInfo.MostStars);
        var highest = StaticData.Rows<HeroMaxLevel>().First(limit => limit.Rarity == row.Rarity && limit.StarLevel == stars).MaxLevel;
        heroes.Add(new() { heroID = hero.heroID, Grade = Math.Clamp(hero.Grade, 1, highest), starLevel = stars });
    }
}
