namespace Shanmen.Game.Tests;

/// <summary>What a player does on a dungeon run, tap by tap.</summary>
static class Travels
{
    public static EctypeData Progress => DungeonRun.Record;

    public static EctypeBattleManager Point => EctypeBattleManager.Instance;

    public static LevelManager Runner => LevelManager.Instance;

    /// <summary>A player half the way through the game, on the dungeons' page.</summary>
    public static TestGame AtTheGate(Action<PlayerInfo>? change = null, string? folder = null)
    {
        var game = new TestGame(folder, player: player =>
        {
            MidGame.Fill(player);
            change?.Invoke(player);
        });
        game.OpenDungeons();
        return game;
    }

    /// <summary>The record of a run whose first point was won by these heroes.</summary>
    public static void AtSecondPoint(EctypeLevel level, int[] heroes, params int[] fallen)
    {
        DungeonRun.RefreshRice();
        DungeonRun.Begin((int)level);
        Progress.EctypeRice = 0;
        GameData.ChangeEctypePoint(level, 1);
        var battle = GameData.PlayerInfo.ectypeBattleData;
        battle.NowUpHeroIDBF = [.. heroes.Concat([0, 0, 0]).Take(3)];
        battle.EctypeDieHerosBF = [.. fallen];
    }

    extension(TestGame game)
    {
        public void OpenDungeons()
        {
            game.Run(1.1);
            UIManager.Instance.HideAllPopUp();
            game.Tap("UIMainPanel/rish");
        }

        public void Touch(Component control) => game.Tap(GuideView.MiddleOf(control.Node));

        /// <summary>Waits until a control shows and has come to rest, and taps it.</summary>
        public void TapWhenShown(string path, double atMost = 10)
        {
            game.RunUntil(() => game.Shows(path), atMost, path);
            game.Run(0.5);
            game.Tap(path);
        }

        public void SetOut(int level)
        {
            game.Tap("UIEctypePanel/goBtn");
            game.Run(0.3);
            game.Touch(UIManager.Instance.GetBase<UIEctypeGradeSelectPop>()!.itemList[level].EnterBtn);
        }

        /// <summary>Walks to the next point and takes the first blessing on offer.</summary>
        public void EnterPoint()
        {
            game.TapWhenShown("UIEctypePanel/fightBtn");
            game.TapWhenShown("UIEctypeBlessPop/card1");
            game.Tap("UIEctypeBlessPop/selectBtn");
        }

        /// <summary>Sets out without a prayer, and begins the first fight with the strongest heroes.</summary>
        public void BeginRun(int level = 0)
        {
            game.SetOut(level);
            game.TapWhenShown("UITurbulentBlessPop/close");
            game.EnterPoint();
            game.Tap("uiEctypeHeroUp/battleBtn");
        }

        public void AwaitEnemy() => game.RunUntil(() => Runner.enemy is { IsDie: false }, 5, "An enemy");

        public void WinWaves(int count = 5)
        {
            for (var i = 0; i < count; i++)
            {
                game.AwaitEnemy();
                FightGame.Kill();
            }
        }

        public void LoseWave()
        {
            game.AwaitEnemy();
            Runner.bossTime = 0;
            game.Run(0.1);
        }

        /// <summary>Sends in the strongest who still stand.</summary>
        public void DeployAgain()
        {
            game.TapWhenShown("uiEctypeHeroUp/oneKeyUp");
            game.Tap("uiEctypeHeroUp/battleBtn");
        }

        public void Restart()
        {
            GameData.SaveDataImmediate(isAsync: false);
            game.KillAndRestart();
            game.OpenDungeons();
        }
    }
}
