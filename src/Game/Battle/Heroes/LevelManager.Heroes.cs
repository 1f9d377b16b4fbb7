using System.Numerics;
using Shanmen.Game.Dungeons;

namespace Shanmen.Game.Battle;

// The heroes of the line-up stand on the field, each in his place.
public sealed partial class LevelManager
{
    /// <summary>Each blow of the enemy stuns it, and hits it with so many percent of the soldiers' damage.</summary>
    public bool lingboWeiBuDebuff;
    public float lbwbAttackValue;

    /// <summary>Height of a large boss in page pixels, and the share of it below which nobody counts as smaller.</summary>
    const float FullSizeHeight = 300, SmallestShare = 0.55f;

    /// <summary>Owns the strokes that heroes have sent off, which outlast their skills.</summary>
    sealed class Strokes : Component;

    float enemyShare = 1;
    Strokes? strokes;

    /// <summary>Soldiers that a hero has turned into others.</summary>
    public readonly List<Soldier> buffSoldierList = [];

    /// <summary>Where the hero of a place in the line-up is drawn: before all soldiers, the first place foremost.</summary>
    public Node HeroRow(int tier) => tier switch { 2 => heroRow2, 3 => heroRow3, _ => heroRow1 };

    /// <summary>The effect layer of a hero's place in the line-up.</summary>
    public Node GetEffectParent(int tier) => tier switch { 2 => skillEffect2Parent, 3 => skillEffect3Parent, _ => skillEffectParent };

    /// <summary>
    /// A place on the enemy, also of one who has just fallen. Offsets in units are those of a large boss; on a smaller
    /// enemy the same place lies nearer to its feet.
    /// </summary>
    public Vector2 AtEnemy(float x, float y)
    {
        if (enemy is { } here) enemyShare = Math.Clamp(here.Height / FullSizeHeight, SmallestShare, 1);
        return enemySite.WorldPosition + WorldUnit.At(x, y) * enemyShare;
    }

    /// <summary>Lets a stroke land later, unless the field is cleared before.</summary>
    public void LandAfter(float seconds, Action stroke)
    {
        strokes ??= Node.Add("strokes").Add<Strokes>();
        App.Timers.AddTimeTask(stroke, seconds, owner: strokes);
    }

    /// <summary>Deploys the line-up.</summary>
    public void SwitchHero()
    {
        var player = GameData.PlayerInfo;
        if (mode == LevelMode.Turbulent)
        {
            CreateHero(player.ectypeBattleData!.NowUpHeroID);
            Screen.UpdateUI();
            return;
        }
        CreateHero(player.nowHeroID);
        if (isCuting)
            foreach (var hero in heros.Values) hero.Cut();
        if (!Guides.IsRunning) Screen.UpdateUI();
    }

    /// <param name="id">Heroes by their places; 0 leaves one empty.</param>
    void CreateHero(List<int> id)
    {
        foreach (var (key, hero) in heros.ToArray())
        {
            if (id.Contains(key)) continue;
            hero.Recycle();
            heros.Remove(key);
        }
        for (var i = 0; i < Math.Min(id.Count, heroSite.Length); i++)
        {
            if (heros.TryGetValue(id[i], out var deployed)) deployed.SetTier(i + 1);
            else if (StaticData.GetInfo<HeroInfo>(id[i]) is { } row) Deploy(row, i + 1);
        }
    }

    void Deploy(HeroInfo row, int tier)
    {
        var hero = ObjectPool.Instance!.Spawn<Hero>(row.PrefabName, Const.Hero, HeroRow(tier))!;
        hero.Init(row, enemySite, tier);
        if (mode == LevelMode.Turbulent) EctypeSkillManager.Instance.AddHeroSkillData(hero);
        heros[row.ID] = hero;
    }

    /// <summary>The player has asked for a hero's stunt.</summary>
    public void UseHeroStuntAttack(int id)
    {
        if (heros.TryGetValue(id, out var hero)) hero.StuntAttack();
    }
}
