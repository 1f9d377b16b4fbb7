/*
 * Steps the heroes' contest in an order set by ArenaManager: InitCompete seats the heroes,
 * ReadyBeginCompete adds the lanes' bonuses, BeginCompete opens the fight after the countdown, and
 * CompeteUpdate then gives each standing hero a target and a turn. It ends when a side has nobody
 * standing, which the manager reads from isWinnerDecided.
 */
namespace Shanmen.Game.Arena;

/// <summary>The heroes' contest on the stage. It ends as was decided, because the winning side's last hero can't fall.</summary>
public sealed class HeroRace : Component
{
    [Node] ArenaHero[] allHeros;

    public bool readyBeginCompete { get; private set; }

    public bool beginCompete { get; private set; }

    public bool isWinnerDecided { get; private set; }

    public void InitCompete(ArenaManager duel, List<ArenaHeroData> herosDataL, List<ArenaHeroData> herosDataR, WinnerCamp winnerCamp)
    {
        readyBeginCompete = beginCompete = isWinnerDecided = false;
        foreach (var hero in allHeros)
        {
            var isLeft = hero.competeCamp == CompeteCamp.Left;
            // Without an entry for his tier FindLast gives the default struct, whose id 0 leaves
            // the place empty.
            var data = (isLeft ? herosDataL : herosDataR).FindLast(entry => entry.tier == hero.tier);
            hero.Active = data.id != 0;
            if (hero.Active) hero.Init(duel, this, data, isWinner: winnerCamp == (isLeft ? WinnerCamp.Left : WinnerCamp.Right));
        }
    }

    /// <summary>The lanes are over: each hero gets the bonus of his side.</summary>
    public void ReadyBeginCompete(int buffL, int buffR)
    {
        readyBeginCompete = true;
        foreach (var hero in allHeros.Where(static hero => hero.Stands))
            hero.AddBuff(hero.competeCamp == CompeteCamp.Left ? buffL : buffR);
    }

    public void BeginCompete() => beginCompete = true;

    public void CompeteUpdate()
    {
        if (!beginCompete) return;
        foreach (var hero in allHeros)
        {
            if (!hero.Stands) continue;
            if (hero.target is not { Stands: true }) SetCompeteTarget(hero);
            hero.CompeteUpdate();
        }
        if (!AnyStands(CompeteCamp.Left) || !AnyStands(CompeteCamp.Right)) WinnerDecided();
    }

    public void WinnerDecided()
    {
        // The manager ends its steps in the same pass, so its clock can't open the contest again.
        beginCompete = false;
        isWinnerDecided = true;
    }

    /// <summary>The one across from him, else the nearest in the line-up, the front one first.</summary>
    void SetCompeteTarget(ArenaHero hero)
    {
        var foes = allHeros.Where(other => other.competeCamp != hero.competeCamp && other.Stands);
        // From tier 2, foes at 1 and 3 are equally near and 1 is taken. With no foe left he keeps
        // his old target.
        hero.target = foes.MinBy(foe => (Math.Abs(foe.tier - hero.tier), foe.tier)) ?? hero.target;
    }

    /// <summary>
    /// Leaves out the asker, so the winning side's last hero gets false and MustSurvive holds him
    /// up.
    /// </summary>
    public bool HasOtherSurviva(ArenaHero role) =>
        allHeros.Any(other => other != role && other.competeCamp == role.competeCamp && other.Stands);

    public bool AnyStands(CompeteCamp camp)
    {
        foreach (var hero in allHeros)
            if (hero.competeCamp == camp && hero.Stands) return true;
        return false;
    }
}
