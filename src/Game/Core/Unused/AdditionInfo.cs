/*
 * Carries six bonuses as plain mutable floats that start at 0.
 */
namespace Shanmen.Game;

/// <summary>A bundle of bonuses.</summary>
public sealed class AdditionInfo
{
    public float attackAddition, defenseAddition, defenseAddition_Percentage, critAddition, critHarmAddition, dodgeAddition;
}
