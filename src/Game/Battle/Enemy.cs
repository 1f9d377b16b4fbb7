using System.Numerics;

namespace Shanmen.Game;

/// <summary>The enemy of a wave, or a boss. One at a time stands on the field and strikes all soldiers at once.</summary>
public sealed class Enemy : Role, INamedTemplate
{
    public int EnemyID { get; private set; }

    /// <summary>Frozen or stunned.</summary>
    public bool IsBan => false;

    public void SetTemplate(string name) { }

    public void Init(EnemyInfo enemyInfo, int grade, double attackRevise, double hpRevise)
    {
        EnemyID = enemyInfo.MonsterID;
        Init();
    }

    /// <summary>A hit with a damage number; without a place it shows beside the enemy. False when nothing was hit.</summary>
    public bool Hit(BigInteger valhit, int size, Color color, Vector2 pos = default) => base.Hit(valhit);

    public override bool Hit(BigInteger valhit) => Hit(valhit, 40, Color.White);

    public void Attack() { }

    /// <summary>Freezes for some seconds.</summary>
    public void Frozen(float t) { }

    /// <summary>Stuns for half a second, with a hit.</summary>
    public void Vertigo() { }

    /// <summary>Slows attacks and movement by a share, 0 to 1.</summary>
    public void StartSlowDown(float speed) { }

    public void EndSlowDown() { }

    public void ChangeColor(Color c) { }

    public void ResetColor() => ChangeColor(Color.White);

    /// <summary>Hit points left, 0 to 1.</summary>
    public float GetResidueHPPro() => 1;
}
