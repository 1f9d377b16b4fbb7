/*
 * Holds one formation as plain values that can be set only while the row is being built; a column
 * left unset stays null if text and 0 if a number.
 */
namespace Shanmen.Game;

/// <summary>A formation of soldiers, which nothing reads.</summary>
public sealed class Formation : Row
{
    public int ID { get; init; }
    public string FormationName { get; init; }
    public int SkillID { get; init; }
    public int Level { get; init; }
    public string Icon { get; init; }
    public string Des { get; init; }
    public float Parameter1 { get; init; }
    public float Parameter2 { get; init; }
    public float Parameter3 { get; init; }
    /// <summary>
    /// Three slots matched by digit: Soldier2 goes with Soldier2_lv. These are text, the levels
    /// whole numbers.
    /// </summary>
    public string Soldier1 { get; init; }
    public string Soldier2 { get; init; }
    public string Soldier3 { get; init; }
    public int Soldier1_lv { get; init; }
    public int Soldier2_lv { get; init; }
    public int Soldier3_lv { get; init; }
    public int Count { get; init; }
}
