using Shanmen.Gallery;
using Shanmen.Game;
using Shanmen.Game.Arena;
using Shanmen.Game.Battle;
using Shanmen.Game.Startup;

namespace Shanmen.Bench;

/// <summary>A first visit to the arena with a whole duel.</summary>
static class DuelBench
{
    const int LookingFrames = 2 * Easel.FramesPerSecond;

    public static IEnumerable<Figure> Run()
    {
        using var app = GameStart.Start(GameStart.LoadContent(), Pages.Options, GameStart.Main);
        MidGame.Fill(GameData.PlayerInfo);
        GameData.SavePlayerId("259918", name: "孙守拙");
        using var easel = new Easel(app);

        // With a seed the server answers inside the frame; in play its first request costs another thread's time.
        easel.Play(LookingFrames, static () => NetManager.Instance.GetTeam("", "", null, null));
        easel.Play(LookingFrames, static () => UIManager.Instance.HideAllPopUp());
        yield return new("arena.first-picture", easel.Play(LookingFrames, UIGamePanel.Instance.arenaBtn.Click).At(1), "ms", "≤ 100");
        var frames = easel.Play(static _ => !UIManager.Instance.GetBase<UIArenaResult>()!.Active,
            UIColiseumPanel.Instance.arena.arenaInfoItems[0].threat.Click);
        yield return new("duel.first-picture", frames.At(1), "ms", "≤ 100");
        yield return new("duel.frame", frames.At(0.5), "ms", "≤ 5");
        yield return new("duel.frame.99", frames.At(0.99), "ms", "≤ 10");
    }
}
