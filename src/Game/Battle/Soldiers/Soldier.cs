using System.Numerics;

namespace Shanmen.Game;

/// <summary>A soldier on the field: it walks to the enemy, strikes on its own and lives until it starves or falls.</summary>
public partial class Soldier : Role, INamedTemplate
{
    public int soldierID;
    /// <summary>The kind that it was before a hero exchanged it.</summary>
    public int oriSoldierID;
    /// <summary>Its row, 1 to 3.</summary>
    public int tier;
    public bool isCutMove, isFlee, isValor;

    public void SetTemplate(string name) { }

    /// <summary>Puts the soldier on the field.</summary>
    public void Init(OccupationInfo o, Node target, SoldierGradeInfo data, int tier)
    {
        (soldierID, oriSoldierID, this.tier) = (o.SoldierID, o.SoldierID, tier);
        Init();
    }

    /// <summary>The march to the next level begins, and ends.</summary>
    public void CutMove() { }
    public void CancelCutMove() { }

    public void SetTarget(Node target) { }

    /// <summary>An enemy's blow.</summary>
    public bool Hit(BigInteger valhit, EnemyHitType enemyHitType) => Hit(valhit);

    public void SetShield(int count) { }
    public void Heal(float scale) { }
    public void Valour() { }
    public void FleeToValour() { }
    public void NoFlee() { }

    public override void Recycle()
    {
        base.Recycle();
        SoldierManager.Instance.RemoveSoldier(this);
        ObjectPool.Instance?.Unspawn(Node);
    }
}
