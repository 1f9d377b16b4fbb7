using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>
/// A figure's way through a workshop: it walks in bare, gets its clothes, gets its weapon, and jumps out as a soldier.
/// The line moves it on.
/// </summary>
public sealed class PlantRoleItem : Component
{
    /// <summary>Numbers of the steps; those with even numbers are walks, the others pauses.</summary>
    const int Birth = 1, Body = 3, Weapon = 5, Jump = 8, Resting = -1;

    const int CyclesOnTheWay = 3;

    /// <summary>He is gone when the jump is at its highest.</summary>
    const float JumpTime = 0.1f, JumpPace = 2.5f;
    /// <summary>Outside, until he comes in again.</summary>
    const float RestTime = 0.1f;
    /// <summary>After he has called, the flash comes, and the clothes are on when it is brightest.</summary>
    const float FlashAfter = 0.35f, DressedAfter = 0.1f;
    const float FlashHeight = 65;
    /// <summary>Beside his head: above it hangs the workshop's name.</summary>
    static readonly Vector2 BubbleAt = new(52, 98);

    /// <summary>Where it starts, the four places where it stops, and where it leaves.</summary>
    public float[] TargetXList { get; set; } = [];

    /// <summary>
    /// Seconds of each walk and each pause, in turn. With more time the first three pauses grow, with less everything is faster.
    /// </summary>
    public float[] ActionTime { get; set; } = [];

    /// <summary>He strikes a pose in his new things.</summary>
    public bool IsPoss { get; set; }

    /// <summary>He idles before he gets them.</summary>
    public bool IsLeisure { get; set; }

    /// <summary>What he says once: when he comes in, and when he waits for his clothes and for his weapon.</summary>
    public string birthDes = "", bodyDes = "", weaponDes = "";

    /// <summary>The last two as a layout sets them.</summary>
    public string BodyCall { get => bodyDes; set => bodyDes = value; }
    public string WeaponCall { get => weaponDes; set => weaponDes = value; }

    PlantItem line = null!;
    PlantRole? role;
    UIBossSpeak? speech;
    Handle<PooledEffect> flash;
    int step = Resting;
    /// <summary>Seconds of his own time in this step.</summary>
    float at;
    /// <summary>The line's cycle when he started, and how much faster he has to be than his steps ask for.</summary>
    float cycle, haste;
    /// <summary>Seconds that the three pauses get beyond what they need.</summary>
    float spare;
    bool isFlashed, isDressed;

    /// <summary>Puts a new figure at the door.</summary>
    public void Init(string name, PlantItem item)
    {
        Lock();
        line = item;
        role = Templates.Make(Const.Prefab + Const.PlantRole + name, Node)?.Get<PlantRole>();
        ChangeRoleSkin(item.plantId);
        role?.Prepare();
    }

    /// <summary>Takes the figure away, wherever it is.</summary>
    public void Lock()
    {
        step = Resting;
        role?.Node.Destroy();
        role = null;
        speech?.Node.Destroy();
        speech = null;
        Node.X = TargetXList[0];
    }

    public void ChangeRoleSkin(int id) => role?.WearOwn(id);

    /// <summary>Sends the figure on its way.</summary>
    public void Play()
    {
        // After a long frame he may still be about to jump.
        if (step != Resting) Production();
        if (role is null) return;
        cycle = line.UnboostedTime;
        var available = CyclesOnTheWay * cycle - RestTime;
        var needed = JumpTime;
        foreach (var seconds in ActionTime) needed += seconds;
        spare = Math.Max(0, available - needed);
        haste = Math.Max(1, needed / available);
        Node.X = TargetXList[0];
        role.SetWeapon(false);
        role.SetNaked(true);
        Begin(0);
    }

    /// <summary>Moves on by so many seconds of the game, at the line's present pace.</summary>
    public void Advance(float seconds)
    {
        if (step == Resting || role is null) return;
        var pace = haste * cycle / line.CycleTime;
        role.SpeedUp(step == Jump ? pace * JumpPace : pace);
        if (flash.TryGet(out var running)) running.Speed = pace;
        for (var left = seconds * pace; step != Resting;)
        {
            var rest = Duration(step) - at;
            if (left < rest)
            {
                at += left;
                Show();
                return;
            }
            left -= rest;
            at += rest;
            Show();
            if (step == Jump) Production();
            else Begin(step + 1);
        }
    }

    float Duration(int step)
    {
        if (step == Jump) return JumpTime;
        var seconds = ActionTime[step];
        return step is Birth or Body or Weapon
            ? seconds + spare * seconds / (ActionTime[Birth] + ActionTime[Body] + ActionTime[Weapon])
            : seconds;
    }

    void Begin(int next)
    {
        step = next;
        at = 0;
        isFlashed = isDressed = next is not (Body or Weapon);
        switch (next)
        {
            case Birth: Say(ref birthDes); break;
            case Body: Say(ref bodyDes); break;
            case Weapon: Say(ref weaponDes); break;
        }
        if (next == Jump) role!.Keep(role.anim.Jump);
        else if (next % 2 == 0) role!.Keep(role.anim.Move);
        else if (isDressed) role!.Keep(role.anim.Standby);
        else if (!IsLeisure) role!.Once(role.anim.Idle1);
        else role!.Once(next == Body ? role.anim.Leisure1 : role.anim.Leisure2);
    }

    /// <summary>Does what is due at this moment of the step.</summary>
    void Show()
    {
        if (step != Jump && step % 2 == 0)
        {
            var (from, to) = (TargetXList[step / 2], TargetXList[step / 2 + 1]);
            Node.X = from + (to - from) * Math.Min(1, at / ActionTime[step]);
        }
        if (!isFlashed && at >= FlashAfter)
        {
            isFlashed = true;
            flash = PooledEffect.Show("effect_gongchangchejian", Node, Node.ToWorld(new Vector2(0, FlashHeight)));
        }
        if (isDressed || at < FlashAfter + DressedAfter) return;
        isDressed = true;
        if (step == Body) role!.SetNaked(false);
        else role!.SetWeapon(true);
        if (!IsPoss) role.Once(role.anim.Idle2);
        else role.Keep(step == Body ? role.anim.Pose1 : role.anim.Pose2);
    }

    /// <summary>Up and out; what is left of him fades.</summary>
    void Production()
    {
        PooledEffect.Show("effect_canying", Node.Parent, Node.WorldPosition);
        step = Resting;
        Node.X = TargetXList[^1];
        line.Production();
    }

    void Say(ref string once)
    {
        var text = once;
        once = "";
        if (text.Length == 0) return;
        speech ??= Templates.Make(Const.Prefab + Const.UI + "UIBossSpeakRight", Node)?.Get<UIBossSpeak>();
        if (speech is null) return;
        speech.Init(text, 1);
        speech.Position = BubbleAt;
    }
}
