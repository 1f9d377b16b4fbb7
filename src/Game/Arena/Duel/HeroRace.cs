namespace Shanmen.Game.Arena;

/// <summary>The heroes' contest on the stage. It ends as was decided, because the winning side's last hero can't fall.</summary>
public sealed class HeroRace : Component
{
    [Node] ArenaHero[] allHeros;

    public bool readyBeginCompete { get; private set; }

    public bool beginCompete { get; private set; }

    public bool isWinnerDecided => beginCompete && !(AnyStands(CompeteCamp.Left) && AnyStands(CompeteCamp.Right));

    public void InitCompete(ArenaManager duel, List<ArenaHeroData> herosDataL, List<ArenaHeroData> herosDataR, WinnerCamp winnerCamp)
    {
        readyBeginCompete = beginCompete = false;
        foreach (var hero in allHeros)
        {
            var isLeft = hero.Camp == CompeteCamp.Left;
            var data = (isLeft ? herosDataL : herosDataR).FindLast(entry => entry.tier == hero.Tier);
            hero.Active = data.id != 0;
            if (hero.Active) hero.Init(duel, this, data, isWinner: winnerCamp == (isLeft ? WinnerCamp.Left : WinnerCamp.Right));
        }
    }

    /// <summary>The lanes are over: each hero gets the bonus of his side.</summary>
    public void ReadyBeginCompete(int buffL, int buffR)
    {
        readyBeginCompete = true;
        foreach (var hero in allHeros.Where(static hero => hero.Stands)) hero.GetReady(hero.Camp == CompeteCamp.Left ? buffL : buffR);
    }

    public void BeginCompete() => beginCompete = true;

    public void CompeteUpdate()
    {
        if (!beginCompete) return;
        foreach (var hero in allHeros)
        {
            if (!hero.Stands) continue;
            if (hero.Target is not { Stands: true }) SetCompeteTarget(hero);
            hero.CompeteUpdate();
        }
    }

    /// <summary>The one across from him, else the nearest in the line-up, the front one first.</summary>
    void SetCompeteTarget(ArenaHero hero) => hero.Target = allHeros
        .Where(other => other.Camp != hero.Camp && other.Stands)
        .MinBy(other => (Math.Abs(other.Tier - hero.Tier), other.Tier)) ?? hero.Target;

    public bool HasOtherSurviva(ArenaHero role) => allHeros.Any(other => other != role && other.Camp == role.Camp && other.Stands);

    public bool AnyStands(CompeteCamp camp)
    {
        foreach (var hero in allHeros)
            if (hero.Camp == camp && hero.Stands) return true;
        return false;
    }
}
