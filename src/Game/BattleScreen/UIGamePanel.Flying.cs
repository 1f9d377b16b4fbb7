using System.Numerics;
using Shanmen.Game.Bars;

namespace Shanmen.Game.Battle;

// What hangs on the figures, and what flies, rises and fades. Places are points of the page.
public sealed partial class UIGamePanel
{
    /// <summary>Seconds from a kill until its coins are counted.</summary>
    const float CoinsCountAfter = 1;

    const float WardedOffAgain = 0.5f;

    [Node] public Node hpParent, shootParent, goldParent, heroEnergyParent;
    [Node] Node dieParent, heroHintParent, addExpEffectParent;
    [Node] public Label gold;
    [Node] Image goldIcon;
    [Node] StuntBanner stuntBanner;

    readonly HitNumbers blows = HitNumbers.OfBlows(), criticals = HitNumbers.OfCriticals();
    readonly HitNumbers skills = HitNumbers.OfSkills(), taps = HitNumbers.OfTaps();
    Tween? goldTween;
    double wardedOff = -WardedOffAgain;

    /// <summary>The point of the page to which coins fly.</summary>
    public Vector2 PursePoint => goldIcon.Node.WorldPosition;

    public void UpdateGold() => TweenTools.AddNumChangeAnim(gold, Tools.ToFormat(GameData.PlayerInfo.Gold));

    /// <summary>Coins fly to the purse; the action runs when they are counted there.</summary>
    public void AddGold(Vector2 birthPos, Action? animEnd, int count, float delay, Node? goldParent)
    {
        if (UIMainPanel.Module == ModuleType.Hero) AudioManager.Play("gain");
        FlyingThings.Fly(goldParent ?? this.goldParent, birthPos, PursePoint, "goldItem", count, 0.5f, delay: delay);
        App.Timers.AddTimeTask(() =>
        {
            PulsePurse();
            animEnd?.Invoke();
        }, CoinsCountAfter);
    }

    /// <summary>Coins that are the player's already fly to the purse; what it shows grows when they arrive.</summary>
    public void ShowCoins(Vector2 from, int count) =>
        FlyingThings.Fly(goldParent, from, PursePoint, "goldEffect", count,
            onArrival: static () => EventSystem.Broadcast(Const.Event_GoldChange));

    void PulsePurse()
    {
        var purse = goldIcon.Node.Parent!;
        goldTween?.Kill();
        purse.Scale = Vector2.One;
        goldTween = purse.Swell(1.2f, 0.1f).SetEase(Ease.InOutSine);
    }

    /// <summary>A gain flies to the button of the module that uses it.</summary>
    public void RewardFlyEffect(string effectName, Vector2 tarPos, Vector2 oriPos, int Count) =>
        FlyingThings.Fly(UICurrencyPnael.Instance.Node, oriPos, tarPos, effectName, Count, large: true);

    public void AddExpEffect(int exp) =>
        ObjectPool.Instance?.Spawn<UIExpEffectShow>("UIExpEffectShow", Const.UI, addExpEffectParent)?.Show(exp);

    /// <summary>Gives a figure its hit points: a soldier a bar of his own, the enemy the large one.</summary>
    public void AddHpItem(Role role)
    {
        if (role is Soldier soldier)
            ObjectPool.Instance?.Spawn<UIHpItem>("UIHpItem", Const.UI, hpParent)?.Init(role, soldier.body, Vector2.Zero);
        else enemyHpItem.Init(role, null, Vector2.Zero);
    }

    public void AddHeroEnergyItem(Hero hero)
    {
        if (ObjectPool.Instance?.Spawn<UIHeroEnergyItem>("UIHeroEnergyItem", Const.UI, heroEnergyParent) is not { } item) return;
        hero.InitEnergyItem(item);
    }

    /// <summary>A sign rises where a soldier fell.</summary>
    public void ShowDieItem(Vector2 pos) => ObjectPool.Instance?.Spawn<UIDieItem>("UIDieItem", Const.UI, dieParent)?.Show(pos);

    /// <summary>A damage number above the enemy.</summary>
    public void AddShootText(Enemy enemy, BigInteger num, Color color, HitSource source)
    {
        var numbers = source switch { HitSource.Skill => skills, HitSource.Tap => taps, HitSource.Critical => criticals, _ => blows };
        numbers.Add(enemy, num, color, RoomForNumbers());
    }

    /// <summary>What the top bar and the stunts under way leave free.</summary>
    NumberRoom RoomForNumbers()
    {
        var room = ScrolledAway > SkyHiddenFrom ? NumberRoom.Low : NumberRoom.OverEnemy;
        // The rooms are ordered from the nearest to the farthest.
        foreach (var (_, hero) in Runner.heros)
            if (hero is { isReadyStuntSkill: true, heroStuntAttack.NumberRoom: var left } && left > room) room = left;
        return room;
    }

    public UIShootText? ShowDamage(BigInteger num, int size, Color color, Vector2 pos)
    {
        if (ObjectPool.Instance?.Spawn<UIShootText>(Const.PrefabName_ShootTextItemHP, Const.UI, shootParent) is not { } text) return null;
        text.Node.WorldPosition = pos;
        text.Show(num, size, color);
        return text;
    }

    /// <summary>A short text, raised by a random height in units.</summary>
    public void AddShootText(Vector2 pos, string str, int size, float minRand, float maxRand)
    {
        if (ObjectPool.Instance?.Spawn<UIShootText>(Const.PrefabName_ShootTextItem, Const.UI, shootParent) is not { } text) return;
        var raised = WorldUnit.At(0, minRand + App.Random.NextSingle() * (maxRand - minRand));
        text.Node.WorldPosition = OnPage(pos + raised, str.Length * size);
        text.Show(str, size);
    }

    /// <summary>Tells that a shield has kept off a blow. A whole row of them says it once.</summary>
    public void ShowWardedOff(Vector2 pos)
    {
        if (App.Clock.Time < wardedOff + WardedOffAgain) return;
        wardedOff = App.Clock.Time;
        AddShootText(pos, "抵抗", size: 34, minRand: 0.6f, maxRand: 0.7f);
    }

    /// <summary>The name of an energy skill over its hero.</summary>
    public void ShowSkillHint(Vector2 pos, string name)
    {
        if (ObjectPool.Instance?.Spawn<UISkillHintItem>("UISkillHintItem", Const.UI, heroHintParent) is not { } item) return;
        item.Node.WorldPosition = OnPage(pos, item.Node.Size.X);
        item.Init(name);
    }

    /// <summary>The point, or one beside it where something so wide would be cut off by the page's edge.</summary>
    static Vector2 OnPage(Vector2 point, float width)
    {
        var edge = Math.Max(0, SceneTree.PageSize.X - width) / 2;
        return point with { X = Math.Clamp(point.X, -edge, edge) };
    }

    public void ShowHeroStuntAttack(string skillName, string heroName) => stuntBanner.Show(skillName, heroName);
}
