/*
 * Plays one soldier of a lane. RaceItem calls Init, then CompeteUpdate each step, which walks him
 * to his target and, within reach, lets the base class's Fight time the blows and call Attack back
 * here. Attack only schedules effect and harm for later, so those steps check again who still
 * lives. When the opponent has fallen, RaceItem points the winner at the flag through SetTarget.
 */
using System.Numerics;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Arena;

/// <summary>Walks down his lane, fights the other side's soldier and, if he is the winner, cuts down its flag.</summary>
public sealed class ArenaSoldier : Duellist
{
    const float MeleeReach = 166, RangedReach = 300, LyingSeconds = 0.8f;

    FightingStyle style = null!;
    int soldierID;

    public Role? target { get; private set; }

    /// <summary>
    /// Told by the style alone: without a blow effect he shoots, so he stops at 300 instead of 166
    /// and his harm travels in a bullet.
    /// </summary>
    bool IsRanged => style.Blow.Length == 0;

    /// <summary>
    /// Lets Duellist.Hit leave a winner 2 hit points when a blow would take his last.
    /// </summary>
    protected override bool MustSurvive => winner;

    public static void ReadAhead(ArenaSoldierData data)
    {
        // He is set up plain, and then dressed.
        Rehearsal.Instance.Figure(DrawingOf(data));
        SoldierManager.ReadAhead(DrawingOf(data), SkinOf(data));
    }

    static string DrawingOf(ArenaSoldierData data) => StaticData.GetInfo<OccupationInfo>(data.id)!.PrefabName;

    static int SkinOf(ArenaSoldierData data) =>
        data.skinId != 0 ? data.skinId : StaticData.Rows<SoldierSkin>().First(skin => skin.SoldierID == data.id).ID;

    public void Init(ArenaManager duel, ArenaSoldierData data, BigInteger hitPoints, bool isWinner, Role opponent)
    {
        var drawing = DrawingOf(data);
        soldierID = data.id;
        style = FightingStyle.Of(drawing);
        target = opponent;
        anim.attack = style.Clip;
        hpBar.Active = true;
        Init(duel, drawing, data.attackValue, hitPoints, isWinner);
        // Must follow the base Init, whose ChangeDrawing puts the plain figure on him.
        InitSkin(SkinOf(data));
    }

    void InitSkin(int skinId) => SoldierManager.Instance.ChangeSkin(skinId, anim);

    public void SetTarget(Role next) => target = next;

    /// <summary>World units in a second of the show.</summary>
    public static float GetMoveSpeed() => 1;

    public void CompeteUpdate()
    {
        if (!Active || isDie) return;
        CoolDown();
        // A blow under way is played out first: with a fallen target, or one out of reach, he
        // stands only once the clip has ended, and walks on a later step.
        if (target is not { IsDie: false }) EarlyEndAnim();
        else if (Math.Abs(target.Node.WorldPosition.X - Node.WorldPosition.X) < (IsRanged ? RangedReach : MeleeReach)) Fight();
        else if (state == SoldierAnimType.Attack) EarlyEndAnim();
        else
        {
            SwitchState(SoldierAnimType.Move);
            Node.X += Facing * GetMoveSpeed() * WorldUnit.Pixels * App.Clock.Delta * show.CompeteSpeed;
        }
    }

    protected override void Attack()
    {
        // A blow that was meant for the soldier doesn't fell the flag.
        var struck = target!;
        if (!IsRanged) Later(show.Seconds(style.BlowTime), () => AttackEffect(struck));
        Later(show.Seconds(style.HarmTime), () => Damage(struck));
    }

    void AttackEffect(Role struck)
    {
        if (isDie || struck.IsDie || PooledEffect.Show(style.Blow, Node.Parent, PointOf(style.BlowPos)) is not { } blow) return;
        blow.Mirrored = IsLeft;
    }

    void Damage(Role struck)
    {
        if (isDie || struck.IsDie) return;
        AttackAudio("soldier", soldierID, isArenaMusic: true);
        if (IsRanged) InstanceBullet(struck);
        else struck.Hit(attack);
    }

    void InstanceBullet(Role struck)
    {
        if (ObjectPool.Instance?.Spawn<Bullet>(style.Bullet, Const.Bullet, Node.Parent) is not { } bullet) return;
        bullet.Node.WorldPosition = PointOf(style.FiringPos);
        // A flag has no hitPos, so the bullet flies to its node instead, and carries the attack
        // with it.
        bullet.Init(struck is Duellist other ? other.hitPos : struck.Node, attack, Vector2.Zero, isSkill: false, struck);
    }

    public override void Die()
    {
        base.Die();
        hpBar.Active = false;
        SwitchState(SoldierAnimType.Die);
        Later(LyingSeconds, () =>
        {
            var behindHim = Node.WorldPosition + WorldUnit.At(-0.25f * Facing, 0.2f);
            ObjectPool.Instance?.Spawn<UIDieItem>(nameof(UIDieItem), Const.UI, Node.Parent)?.Show(behindHim);
            Active = false;
        });
    }
}
