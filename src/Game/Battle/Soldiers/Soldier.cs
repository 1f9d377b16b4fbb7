using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>A soldier on the field: it walks to the enemy, strikes on its own and lives until it starves or falls.</summary>
public partial class Soldier : Role, INamedTemplate
{
    [Node] public SoldierAnim anim;
    [Node] public Node body;

    public int soldierID;
    /// <summary>The kind that it was before a hero exchanged it.</summary>
    public int oriSoldierID;
    /// <summary>Its row, 1 to 3.</summary>
    public int tier;
    public SoldierAnimType state;

    FightingStyle style = null!;
    SoldierGradeInfo gradeInfo = null!;
    OccupationInfo occupationInfo = null!;
    Node targetPos = null!;
    Vector2 birthPos;
    /// <summary>Height of its row.</summary>
    float axis_y;
    Action<SoldierAnimType, SoldierAnimType>? stateAction;

    static LevelManager Runner => LevelManager.Instance;

    public void SetTemplate(string name)
    {
        anim.Figure.Drawing = name;
        style = FightingStyle.Of(name);
        anim.attack = style.Clip;
    }

    /// <summary>Puts the soldier on the field where it stands, with the values of its grade.</summary>
    public void Init(OccupationInfo o, Node target, SoldierGradeInfo data, int tier)
    {
        occupationInfo = o;
        targetPos = target;
        gradeInfo = data;
        this.tier = tier;
        soldierID = oriSoldierID = o.SoldierID;
        birthPos = Position;
        ResetBuffs();
        SetFightingValues(o, data);
        UIGamePanel.Instance.AddHpItem(this);
        SetHp(BigInteger.Max(1, data.hp * 100));
        SetWalkingValues(o, data);

        Init();
        ResetColor();
        SetCourage(data.courage);
        InitSkill(data.EqskillData);
        SwitchState(SoldierAnimType.Move);
        InitSkin(soldierID);
    }

    /// <summary>How far back it stands within its row, in page pixels.</summary>
    public float Depth { get; set; }

    public override void Init()
    {
        base.Init();
        Node.Rotation = 0;
        body.X = 0;
        state = SoldierAnimType.Standby;
        isCutMove = isFall = isJump = false;
        axis_y = Position.Y;
        ShowDepth();
    }

    /// <summary>Dresses it in what the player has chosen for a kind.</summary>
    public void InitSkin(int id) => SoldierManager.Instance.WearOwn(id, anim);

    public void SetTarget(Node target) => targetPos = target;

    public void SetHp(BigInteger hp)
    {
        maxHp = hp;
        HP = hp;
    }

    public void ResetColor() => anim.ChangeColor(Color.White);

    public void SwitchState(SoldierAnimType animType)
    {
        if (animType == state) return;
        // Each clip at its own pace; an attack sets another right after this.
        anim.SetTime(1);
        switch (animType)
        {
            case SoldierAnimType.Standby: anim.Standby(); break;
            case SoldierAnimType.Attack: anim.Attack(); break;
            case SoldierAnimType.Move:
                if (state == SoldierAnimType.Attack) BreakAttack();
                anim.SetDir(isFlee ? isFleeLeft : Node.WorldPosition.X > targetPos.WorldPosition.X);
                anim.Move();
                break;
            case SoldierAnimType.Hit: anim.Hit(); break;
            case SoldierAnimType.Die: anim.Die(); break;
        }
        var old = state;
        state = animType;
        KeepStep();
        stateAction?.Invoke(old, animType);
    }

    protected override void Step()
    {
        if (isDie) return;
        UpdateAI(App.Clock.Delta);
        ShowDepth();
        if (!isCutMove) UpdateHunger(App.Clock.Delta);
    }

    /// <summary>Takes it off the field at once.</summary>
    public override void Recycle()
    {
        base.Recycle();
        stateAction = null;
        harmAction = null;
        attackAction = null;
        attackSkills.Clear();
        passiveSkills.Clear();
        Runner.buffSoldierList.Remove(this);
        SoldierManager.Instance.RemoveSoldier(this);
        ObjectPool.Instance?.Unspawn(Node);
    }

    // ---- Nothing in the game calls these.

    public void ChangeColor(Color color) => anim.ChangeColor(color);

    public void AddStateAction(Action<SoldierAnimType, SoldierAnimType> action) => stateAction += action;
}

public enum SoldierAnimType { Standby, Attack, Move, Hit, Die }
