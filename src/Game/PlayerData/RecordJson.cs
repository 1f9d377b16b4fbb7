using System.Text.Json.Serialization;

namespace Shanmen.Game;

/// <summary>How records are written as JSON, prepared at build time: saving may not hold up a frame.</summary>
[JsonSourceGenerationOptions(IncludeFields = true)]
[JsonSerializable(typeof(PlayerInfo))]
[JsonSerializable(typeof(ArenaBattleData))]
[JsonSerializable(typeof(ArenaGroupInfo))]
[JsonSerializable(typeof(List<ArenaInfo>))]
[JsonSerializable(typeof(List<ArenaRankInfo>))]
[JsonSerializable(typeof(List<ArenaLogInfoItem>))]
public sealed partial class RecordJson : JsonSerializerContext;
