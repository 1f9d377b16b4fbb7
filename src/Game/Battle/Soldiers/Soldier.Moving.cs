namespace Shanmen.Game.Battle;

// Walking, standing, fleeing, the march to the next level, and hunger.
public partial class Soldier
{
    /// <summary>Height of the lower ground on a march, and how much higher a row has to be for a jump.</summary>
    const float LowerGround = 363, WorthAJump = 10;
    /// <summary>Units a second at which the legs keep step with the ground, and how fast it passes on a march.</summary>
    const float StrideSpeed = 0.75f, MarchSpeed = 2.4f;
    const float FleeingOnMarch = 2.5f, ReachFromBehind = 0.5f;

    /// <summary>Height of the lane that leads between the heroes, and from where to where the troop fans out beyond it.</summary>
    const float LaneY = 402, FansFrom = -230, FansTo = -110;

    public bool isCutMove, isFlee;

    float moveSpeed, distance, offset, survivalTime, survivalCd, attackCd;
    bool isFall, isJump, isFleeLeft;

    void SetWalkingValues(OccupationInfo o, SoldierGradeInfo data)
    {
        moveSpeed = Between(o.MoveSpeed_min, o.MoveSpeed_max) * (data.moveSpeed + 100) / 100;
        distance = Between(o.AttackRange_min, o.AttackRange_max);
        survivalTime = o.Hunger;
        attackCd = 0;
        // From the rows behind, a close fighter has to reach around those before him.
        var isInRowBehind = Math.Abs(Node.WorldPosition.Y - Runner.left1.WorldPosition.Y) > 1;
        offset = attackType != SoldierAttackType.Remote && isInRowBehind ? ReachFromBehind : 0;
    }

    static float Between(float min, float max) => min + (max - min) * App.Random.NextSingle();

    public float GetMoveSpeed() => moveSpeed * moveSpeedCorrection / 100;

    bool IsInReach => Math.Abs(Node.WorldPosition.X - targetPos.WorldPosition.X) < (distance + offset) * WorldUnit.Pixels;

    /// <summary>Only its body is drawn on the lane; its node, by which the fight goes, stays in its row.</summary>
    void ShowDepth()
    {
        var fanned = Math.Clamp((Node.X - FansFrom) / (FansTo - FansFrom), 0, 1);
        body.Y = float.Lerp(LaneY - Node.Y, Depth, fanned);
    }

    void Walk()
    {
        anim.Move();
        KeepStep();
    }

    void KeepStep()
    {
        if (state == SoldierAnimType.Move) anim.SetTime((isCutMove ? MarchSpeed : GetMoveSpeed()) / StrideSpeed);
    }

    void UpdateAI(float delta)
    {
        if (attackCd > 0)
        {
            var speed = JHJJBuff_Speed * DGJPBuff_Speed * ESAttackSpeed * (1 + Training);
            attackCd -= delta * (isReviveState ? speed * reviveAttackSpeedCorrection / 100 : speed);
        }
        if (isFlee) Flee(delta);
        else if (isCutMove) March();
        else Fight(delta);
    }

    void Fight(float delta)
    {
        if (state is SoldierAnimType.Attack or SoldierAnimType.Hit)
        {
            if (anim.IsCompleted) SwitchState(SoldierAnimType.Standby);
        }
        else if (!IsInReach)
        {
            if (state == SoldierAnimType.Move) Advance(delta, GetMoveSpeed());
            else
            {
                SwitchState(SoldierAnimType.Move);
                continuousAttackCount = 0;
            }
        }
        else if (attackCd <= 0)
        {
            RandUseAttackSkill();
            attackCd = GoesOnAtOnce() ? 0 : attackSpeed;
            Attack();
        }
        else SwitchState(SoldierAnimType.Standby);
    }

    /// <summary>Whether the next attack follows without a pause.</summary>
    bool GoesOnAtOnce()
    {
        if (continuousAttackCount < 1 || attackType != SoldierAttackType.Melee)
            return AtWork(EctypeSkillID.LianJi, LianJiBuff && lianJiPro >= App.Random.Next(100));
        continuousAttackCount--;
        return true;
    }

    void Advance(float delta, float speed) => Node.X += (anim.IsLeft ? -1 : 1) * speed * WorldUnit.Pixels * delta;

    /// <summary>To and fro between where it came from and where the others fight.</summary>
    void Flee(float delta)
    {
        if (isCutMove)
        {
            isFleeLeft = true;
            anim.SetDir(isFleeLeft);
        }
        if (state == SoldierAnimType.Standby) SwitchState(SoldierAnimType.Move);
        if (state != SoldierAnimType.Move) return;
        Advance(delta, isCutMove ? FleeingOnMarch * GetMoveSpeed() : GetMoveSpeed());
        if (isCutMove) return;
        if (anim.IsLeft ? Node.X < birthPos.X + 0.5f : IsInReach)
        {
            isFleeLeft = !anim.IsLeft;
            anim.SetDir(isFleeLeft);
        }
    }

    /// <summary>The march to the next level begins: the ground passes below the soldier.</summary>
    public void CutMove()
    {
        if (isDie) return;
        isCutMove = true;
        SwitchState(SoldierAnimType.Move);
        Walk();
    }

    /// <summary>Takes the place of another in a march that is under way.</summary>
    public void JoinMarch(Soldier former)
    {
        CutMove();
        isFall = former.isFall;
        isJump = former.isJump;
        if (isFall && !isJump) Node.Y = LowerGround;
    }

    public void CancelCutMove()
    {
        // Soldiers who are still below the rise when the march ends jump onto it.
        if (isFall && !isJump) Rise();
        isCutMove = isFall = isJump = false;
        KeepStep();
    }

    void March()
    {
        var x = Node.WorldPosition.X;
        if (!isFall && FgManager.Instance!.IsDown(x)) Drop();
        else if (isFall && !isJump && FgManager.Instance!.IsJunm(x)) Rise();
    }

    void Drop()
    {
        isFall = true;
        var fall = Node.MoveYTo(LowerGround, 0.5f).SetEase(Ease.Linear);
        if (axis_y - LowerGround <= WorthAJump) return;
        fall.OnComplete(WalkOn);
        Jump();
    }

    void Rise()
    {
        isJump = true;
        if (axis_y - LowerGround <= WorthAJump) return;
        Node.MoveYTo(axis_y + 50, 0.3f).OnComplete(() => Node.MoveYTo(axis_y, 0.2f).SetEase(Ease.InQuad).OnComplete(WalkOn));
        Jump();
    }

    void Jump()
    {
        anim.SetTime(1);
        anim.Jump();
    }

    void WalkOn()
    {
        if (state == SoldierAnimType.Move) Walk();
    }

    /// <summary>Takes a share of its hit points each second, so that it lives about as long as its kind can.</summary>
    void UpdateHunger(float delta)
    {
        survivalCd -= delta;
        if (survivalCd > 0) return;
        survivalCd = 1;
        var loss = maxHp / (int)survivalTime * (100 - ESHungerReduce) / 100;
        base.Hit(loss > 0 ? loss : 1);
    }

    // ---- Nothing in the game calls this.

    public void ResetCd() => attackCd = 0;
}
