namespace Shanmen.Game;

/// <summary>A manual with its price and bonus.</summary>
public record struct TrainInfoAllType(int level, int trainID, string name, int cost, int buffType, float buffNum);
