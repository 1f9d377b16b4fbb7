using System.Numerics;

namespace Shanmen.Game;

/// <summary>The battle screen: the field on top, the workshops below it on one page that scrolls.</summary>
public sealed partial class UIGamePanel : UIBase
{
    /// <summary>How far the page is scrolled when the field stops moving with it, so that its lower part stays in view.</summary>
    const float PinnedFrom = 268;

    [Node] public ScrollView scrollRect;
    [Node] public Node ui, content, panel, battlePanel;
    [Node] public Node dieParent, hpParent, shootParent, goldParent, heroEnergyParent, heroHintParent, addExpEffectParent;
    [Node] public UIGameSkillPanel gameSkillPanel;
    [Node] public UIAttackBoss attackBoss;
    [Node] public UIBossHint uiBossHint;
    [Node] public HelpFlyObject helpFlyObject;

    bool isFixedBattle;

    /// <summary>After the last wave the boss comes without being called.</summary>
    public bool isBoss = true;

    /// <summary>The main scene's.</summary>
    public static UIGamePanel Instance => UIManager.Instance.GetBase<UIGamePanel>()!;

    public override void Show()
    {
        base.Show();
        UIManager.Instance.Show<UIMainPanel>("", UIType.Fixed);
        UIManager.Instance.Show<UICurrencyPnael>("", UIType.Fixed);
    }

    protected override void Wake() => scrollRect.Changed += _ => PinField();

    void PinField()
    {
        var isPinned = content.Anchored.Y > PinnedFrom;
        if (isPinned == isFixedBattle) return;
        isFixedBattle = isPinned;
        var place = battlePanel.Anchored;
        battlePanel.SetParent(isPinned ? panel : content);
        battlePanel.Anchored = place with { Y = place.Y + (isPinned ? PinnedFrom : -PinnedFrom) };
    }

    public void UpdateUI() { }

    /// <summary>Shows the screen again, or hides it while the battle goes on.</summary>
    public void Reveal() => Node.Concealed = false;
    public void Conceal() => Node.Concealed = true;

    // ---- The enemy

    public void ChangeName(string name) { }
    public void AddHpItem(Role role) { }

    // ---- The boss and its time

    /// <summary>Time left, 0 to 1.</summary>
    public void UpdateBossProgress(float progress) { }
    public void SetBossProgressShow(bool isShow) { }
    /// <summary>A second of the countdown begins.</summary>
    public void ShowBosssDialogueEscape(int countDown, bool first) { }
    public void HideBossEscapy() { }
    public void ShowBossEscapeYet() { }
    public void ShowBossSpeak(string text) { }
    public void HideBossSpeak() { }
    public void ShowBossHint(bool isBoss, string name) { }
    public void ShowBeatBoss() { }
    public void ShowEctypeStartAnim() { }
    public void SwitchAutoBoss(bool status) => isBoss = status;

    // ---- What flies, rises and fades. Places are points of the page.

    /// <summary>Coins fly to the purse; the action runs when they have arrived, after a second.</summary>
    public void AddGold(Vector2 birthPos, Action? animEnd, int count, float delay, Node? goldParent) =>
        App.Timers.AddTimeTask(animEnd ?? (() => { }), 1);

    public void RewardFlyEffect(string effectName, Vector2 tarPos, Vector2 oriPos, int Count) { }
    public void AddExpEffect(int exp) { }
    public void AddHeroEnergyItem(Hero hero) { }
    public void ShowDieItem(Vector2 pos) { }

    /// <summary>A damage number, at the place or beside the figure.</summary>
    public void AddShootText(Role role, BigInteger num, int size, Color color, Vector2 pos = default) { }

    /// <summary>A short text, raised by a random height in units.</summary>
    public void AddShootText(Vector2 pos, string str, int size, float minRand, float maxRand) { }

    public void ShowSkillHint(Vector2 pos, string name) { }
    public void ShowHeroStuntAttack(string skillName, string heroName) { }

    /// <summary>Changes between the layout of the levels and that of the dungeons.</summary>
    public void Switch2Ectype(bool target) { }
}
