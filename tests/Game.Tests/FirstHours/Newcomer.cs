using System.Numerics;
using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

/// <summary>
/// Somebody who was given the game and plays it as it comes: he follows the finger, closes what announces itself, buys what
/// is worth its gold, calls the boss when he feels strong enough, and taps. What it takes no screen to decide he decides like
/// the average player of the simulator, so that their times can be compared.
/// </summary>
/// <param name="belongings">By level, what he takes from the test panel when he reaches it.</param>
sealed class Newcomer(TestGame game, Dictionary<int, (string Field, string Numbers)[]>? belongings = null)
{
    /// <summary>Seconds between two looks at the page.</summary>
    const double Pause = 0.2;

    /// <summary>And for what has just appeared and has to be read.</summary>
    const double Reading = 4;

    /// <summary>He saves for a workshop that he can pay in so many seconds.</summary>
    const double Saving = 120;

    /// <summary>After a start the field is empty: so many seconds he lets it fill before he calls a boss.</summary>
    const double Mustering = 40;

    /// <summary>Every so many seconds he beats a drum, so many times.</summary>
    const double DrumEvery = 150;
    const int Beats = 10;

    /// <summary>What closes a pop-up, the usual answer first.</summary>
    static readonly string[] answers = ["sure", "sureBtn", "again", "go", "succeedClose", "succeed", "speedUpBtn", "speedUp", "closeBtn"];

    readonly Pupil pupil = new(game);
    readonly HashSet<(string, string)> taken = [];
    double next, nextTap, nextDrum = DrumEvery, income, strengthNeeded, bossLeft = 1, lastTry;
    int beatsLeft, heldUpAt;
    BigInteger gold = -1;
    bool wasBoss;
    string read = "";

    static PlayerInfo Player => GameData.PlayerInfo;
    static LevelManager Field => LevelManager.Instance;
    static UIGamePanel Page => UIGamePanel.Instance;
    double Now => game.App.Clock.Time;

    static double Strength => Player.SoldierList.Values.Sum(soldier => Bargain.Harm(soldier.ID, StaticData.GetSoldierGradeInfo(soldier.ID, soldier.Grade)));

    /// <summary>Does what there is to do. Called in every frame.</summary>
    public void Play()
    {
        if (Now < next || UIManager.Instance.Root is null || !UIManager.Instance.AllUIs.ContainsKey(nameof(UIGamePanel))) return;
        next = Now + Pause;
        CountGold();
        WatchBoss();
        if (Reads()) next = Now + Reading;
        else if (pupil.Obey() || GuideManager.isDoing) return;
        else if (PopUp() is { } pop) Answer(pop);
        else _ = TakeBelongings() || DoTask() || FireStunt() || Shop() || CallBoss() || BeatDrum() || TapEnemy();
    }

    void CountGold()
    {
        var now = Tools.ToBigNum(Player.Gold);
        // Over half a minute or so.
        if (gold >= 0) income += ((double)BigInteger.Max(0, now - gold) / Pause - income) * Pause / 30;
        gold = now;
    }

    /// <summary>Something has appeared that he hasn't read yet.</summary>
    bool Reads()
    {
        var words = game.Find("UIGuidePanel/tipText")?.Get<Label>()?.Text ?? PopUp()?.GetType().Name ?? "";
        var isNew = words != read && words.Length > 0;
        read = words;
        return isNew;
    }

    static UIBase? PopUp() => UIManager.Instance.AllUIs.Values.LastOrDefault(static screen => screen is { Layer: UIType.PopUp, Active: true } and not UIStoreTipsPop);

    void Answer(UIBase pop)
    {
        foreach (var id in answers)
            if (pop.Node.Seek(id) is { ActiveInTree: true } button && Reach(button)) return;
    }

    /// <summary>Some tasks ask for what he wouldn't think of. The others do themselves.</summary>
    bool DoTask()
    {
        var task = StaticData.GetInfo<MainTaskEarly>(Player.NowMissionIndex) ?? (MainTaskRow?)StaticData.GetInfo<MainTask>(Player.NowMissionIndex);
        var boost = task?.MainTaskTypes switch { "铜钱加速" => Page.gameSkillPanel.getGoldBtn, "训练加速" => Page.gameSkillPanel.speedUpBtn, _ => null };
        // Gold boosts are free, so he takes one after the other.
        if (!GameData.IsGetGoldDouble() && Player.GameGetGoldDoubleCount is > 0 and < GameData.MostGoldDoubles)
            boost ??= Page.gameSkillPanel.getGoldBtn;
        // And he hurries the workshops while a boss holds him up.
        if (heldUpAt == Player.Level && Player.SpeedUpTime <= TimeUtil.GetTimeStamp()
            && UIFunctionNotice.IsUnlockFunction(FunctionType.TrainingSpeedUp)) boost ??= Page.gameSkillPanel.speedUpBtn;
        return boost?.Node.Parent!.Child("mask") is { Active: false } && Reach(boost.Node);
    }

    bool FireStunt()
    {
        foreach (var place in Page.gameSkillPanel.skillItemList)
            if (Field.isBoss && place.Node.Seek("light") is { ActiveInTree: true } && Reach(place.btn.Node)) return true;
        return false;
    }

    // ---- What he has not earned

    bool TakeBelongings()
    {
        if (belongings is null || !belongings.TryGetValue(Player.MaxLevel, out var due)) return false;
        if (due.Where(taken.Add).ToArray() is not { Length: > 0 } missing) return false;
        game.Tap("UICurrencyPnael/test");
        game.Run(0.5);
        foreach (var (field, numbers) in missing)
        {
            game.Find($"UITestPanel/{field}/input")!.Get<InputField>()!.Text = numbers;
            game.Tap($"UITestPanel/{field}/button");
        }
        game.Tap("UITestPanel/closeBtn");
        return true;
    }

    // ---- Gold

    bool Shop()
    {
        var lines = PlantManage.Instance!.plantItemList;
        var closed = lines.FirstOrDefault(static line => line.isLock && line.unlock.Active);
        if (closed is not null)
        {
            var price = StaticData.GetSoldierPrice(closed.plantId, 0, true);
            if (gold >= price) return Reach(closed.unlock.Node);
            if ((double)(price - gold) < income * Saving) return false;
        }
        return Bargain.Best(Player.SoldierList.Values, gold, StaticData.GetSoldierGradeInfo) is { } best && Reach(lines[best.ID - 1].upgrade.Node);
    }

    // ---- The fight

    void WatchBoss()
    {
        var isBoss = Field.isBoss && Field.enemy is not null;
        if (isBoss) bossLeft = Field.enemy!.GetResidueHPPro();
        if (Field.isBossEscape && wasBoss)
        {
            strengthNeeded = Strength * (1 + Playthrough.HalfWay * (1 / Math.Max(0.05, 1 - bossLeft) - 1));
            lastTry = Now;
            heldUpAt = Player.Level;
        }
        wasBoss = isBoss;
    }

    bool CallBoss()
    {
        var button = Page.attackBoss.ChallengeBtn;
        return button is { Active: true, Interactable: true } && !Field.isBoss && !Field.isBossEscape && !Field.isCuting
            && Now > Mustering && (Strength >= strengthNeeded || Now - lastTry > Playthrough.Breath) && Reach(button.Node);
    }

    bool BeatDrum()
    {
        if (Now >= nextDrum) (beatsLeft, nextDrum) = (Beats, Now + DrumEvery);
        if (beatsLeft == 0 || Player.SoldierList.Count == 0 || !Reach(PlantManage.Instance!.plantItemList[0].speedUp.Node)) return false;
        beatsLeft--;
        return true;
    }

    bool TapEnemy()
    {
        var often = Playthrough.TapsASecond(Player.MaxLevel, Field.isBoss);
        if (often <= 0 || Now < nextTap || Field.enemy is not { } enemy) return false;
        nextTap = Now + 1 / often;
        game.Tap(enemy.Node.WorldPosition + new Vector2(0, 40));
        return true;
    }

    /// <summary>Taps a control, or turns the wheel towards it where it is out of view.</summary>
    bool Reach(Node control)
    {
        if (!control.ActiveInTree) return false;
        var at = GuideView.MiddleOf(control);
        for (var hit = game.App.Input.At(at); hit is not null; hit = hit.Parent)
            if (hit == control)
            {
                game.Tap(at);
                return true;
            }
        game.App.Input.Send(PointerPhase.Wheel, new(0, -300), at.Y > -100 ? 1 : -1);
        return true;
    }
}
