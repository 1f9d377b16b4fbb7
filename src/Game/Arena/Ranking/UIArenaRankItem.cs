namespace Shanmen.Game.Arena;

/// <summary>The banner of one of the group's best three.</summary>
public sealed class UIArenaRankItem : ContenderView
{
    public void Init(ArenaRankInfo row, ArenaGroupInfo group) => Show(row, group);
}
