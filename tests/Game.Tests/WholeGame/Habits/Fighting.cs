using System.Numerics;
using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

/// <summary>His part in the battle: he taps the enemy, fires stunts, and calls a boss again when he feels strong enough.</summary>
sealed class Fighting(Newcomer newcomer)
{
    /// <summary>After a start the field is empty: so many seconds he lets it fill before he calls a boss.</summary>
    const double Mustering = 40;

    const double BetweenThoughts = 2;

    double strengthNeeded, bossLeft = 1, lastTry, nextThought, nextTap, arrived;
    int level;
    bool wasBoss;

    /// <summary>The boss of his best level has got away from him.</summary>
    public bool IsHeldUp => Player.Level == Player.MaxLevel && (strengthNeeded > 0 || Page.attackBoss.ChallengeBtn.Active);

    public double SecondsInLevel => Now - arrived;

    static PlayerInfo Player => GameData.PlayerInfo;
    static LevelManager Field => LevelManager.Instance;
    static UIGamePanel Page => UIGamePanel.Instance;
    Hands Hands => newcomer.Hands;
    double Now => newcomer.Calendar.Played;

    static double Strength => (Player.SpeedUpTime > TimeUtil.GetTimeStamp() ? 2 : 1)
        * Player.SoldierList.Values.Sum(static kind => Bargain.Harm(kind.ID, StaticData.GetSoldierGradeInfo(kind.ID, kind.Grade)));

    /// <summary>Notes how much a boss had left who gets away.</summary>
    public void Watch()
    {
        if (level != Player.Level)
        {
            level = Player.Level;
            arrived = Now;
            strengthNeeded = 0;
        }
        if (Field.mode == LevelMode.Turbulent) return;
        var isBoss = Field is { isBoss: true, enemy: not null };
        if (isBoss) bossLeft = Field.enemy!.GetResidueHPPro();
        if (Field.isBossEscape && wasBoss)
        {
            strengthNeeded = Strength * (1 + Playthrough.HalfWay * (1 / Math.Max(0.05, 1 - bossLeft) - 1));
            lastTry = Now;
        }
        wasBoss = isBoss;
    }

    /// <summary>False when there was nothing to do.</summary>
    public bool Help() => FireStunt() || CallBoss() || TapEnemy();

    /// <summary>Stunts are kept for the bosses that he hasn't beaten yet.</summary>
    public bool FireStunt() => Field.isBoss && (Player.Level == Player.MaxLevel || strengthNeeded > 0)
        && Page.gameSkillPanel.skillItemList.Any(place => place.Node.Seek("light") is { ActiveInTree: true } && Hands.Tap(place.btn.Node));

    bool CallBoss()
    {
        var button = Page.attackBoss.ChallengeBtn;
        if (button is not { Running: true, Interactable: true } || Field.isBoss || Field.isBossEscape || Field.isCuting) return false;
        if (Hands.Game.App.Clock.Time < Mustering || Now < nextThought) return false;
        nextThought = Now + BetweenThoughts;
        return (Now - lastTry > Playthrough.Breath || Strength >= strengthNeeded) && Hands.Tap(button.Node);
    }

    bool TapEnemy()
    {
        var often = Playthrough.TapsASecond(Player.MaxLevel, Field.isBoss);
        if (often <= 0 || Now < nextTap || Field.enemy is not { } enemy) return false;
        nextTap = Now + 1 / often;
        Hands.Game.Tap(enemy.Node.WorldPosition + new Vector2(0, 40));
        Hands.Wait(Math.Min(1 / often, 0.15));
        return true;
    }
}
