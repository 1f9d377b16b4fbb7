namespace Shanmen.Game;

public sealed partial class LevelManager
{
    /// <summary>Each blow of the enemy stuns it, and hits it with so many percent of the soldiers' damage.</summary>
    public bool lingboWeiBuDebuff;
    public float lbwbAttackValue;

    /// <summary>Soldiers that a hero has turned into others.</summary>
    public readonly List<Soldier> buffSoldierList = [];

    /// <summary>The effect layer of a hero's place in the line-up.</summary>
    public Node GetEffectParent(int tier) => tier switch { 2 => skillEffect2Parent, 3 => skillEffect3Parent, _ => skillEffectParent };
}
