using System.Numerics;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Dungeons;

/// <summary>
/// Takes the places of the two bars during a point: its name and waves above, the run's blessings below. A blessing at work
/// stirs there and is called out on the field.
/// </summary>
public sealed class UIEctypeBossInfo : Component
{
    const float PowerWidth = 220, PowerHeight = 45, SlideSeconds = 0.3f;

    /// <summary>Seconds until the same blessing is called out again, and between any two calls.</summary>
    const float CallsAgainAfter = 4.5f, CallsApart = 1;
    const float CallHeight = 200, StirScale = 1.3f, StirSeconds = 0.15f;

    [Node] Button giveUpBtn, powerBtn, buffInfoBtn;
    [Node] Label pointName, powerText;
    [Node] WaveMark[] infoItmes;
    [Node] Node powerUI, maskRect;
    [Node] ItemList<BlessReviewOneItem> blessings;

    readonly Dictionary<int, double> calledAt = [];
    readonly Queue<(int Id, Vector2 OnField)> calls = [];
    double nextCallAt;
    bool isShow;

    static IEnumerable<EctypeSkillItem> Taken => EctypeSkillManager.Instance.allEctypeSkill.Values;

    protected override void Wake()
    {
        giveUpBtn.Clicked += GiveUpChallenge;
        powerBtn.Clicked += () => SwitchSoliderPower(!isShow);
        buffInfoBtn.Clicked += Review;
    }

    static void GiveUpChallenge() => UIManager.Instance.ShowPopUp<UIEctypeGiveUpPop>().BattlePanelInit();

    static void Review() => UIManager.Instance.ShowPopUp<UIEctypeBlessReviewPop>().InitTempBuff();

    public void ShowUI()
    {
        Active = true;
        pointName.Text = DungeonRun.PlaceInFight?.PointName ?? "";
        blessings.Fill(Taken, static (entry, taken) => entry.Fill(taken), tapped: static _ => Review());
        calledAt.Clear();
        calls.Clear();
        UpdateInfo();
    }

    public void HideUI() => Active = false;

    public void UpdateInfo()
    {
        foreach (var (index, mark) in infoItmes.Index()) mark.Fill(index + 1, EctypeBattleManager.Instance.levelIndex);
    }

    /// <summary>Shows what the heroes give the soldiers, slid out or in.</summary>
    public void SwitchSoliderPower(bool state)
    {
        isShow = state;
        powerUI.Active = true;
        powerText.Text = $"弟子战力+{EctypeBattleManager.SoldierPower}%";
        maskRect.KillTweens();
        maskRect.ResizeTo(new(state ? PowerWidth : 0, PowerHeight), SlideSeconds);
    }

    public void HidePower() => powerUI.Active = false;

    /// <summary>Calls a blessing out above a figure, unless it has just been.</summary>
    public void ShowAtWork(int id, Component where)
    {
        var now = App.Clock.Time;
        if (calledAt.TryGetValue(id, out var last) && now < last + CallsAgainAfter) return;
        // A long queue would show its last calls when the fight has moved on.
        if (calls.Count >= CallsAgainAfter / CallsApart) return;
        calledAt[id] = now;
        calls.Enqueue((id, LevelManager.Instance.Node.ToLocal(where.Node.WorldPosition + new Vector2(0, CallHeight))));
    }

    protected override void Step()
    {
        // A banner lies where they are called.
        if (UIGamePanel.Instance.uiBossHint.Active) return;
        if (App.Clock.Time < nextCallAt || !calls.TryDequeue(out var call) || !EctypeBattleManager.Instance.isBattle) return;
        nextCallAt = App.Clock.Time + CallsApart;
        var field = LevelManager.Instance.Node;
        BlessingCall.Show(StaticData.GetInfo<EctypeBuff>(call.Id)!, field, field.ToWorld(call.OnField));
        blessings.FirstOrDefault(entry => entry.Key == call.Id)?.Node.Children[^1].Swell(StirScale, StirSeconds);
    }
}

/// <summary>One of the five waves of a point: beaten, being fought, or still to come.</summary>
public sealed class WaveMark : Component
{
    [Node] Node DieState, Selected;

    public void Fill(int wave, int fought)
    {
        DieState.Active = wave < fought;
        Selected.Active = wave == fought;
    }
}
