using System.Text.Json;
using System.Text.Json.Serialization;

namespace Solvane.Server;

/// <summary>Everything that outlives the server.</summary>
public sealed class WorldState
{
    public uint LastUid { get; set; } = 10_000;

    public List<Player> Players { get; set; } = [];

    public static WorldState Read(byte[] json) =>
        JsonSerializer.Deserialize(json, StateJson.Default.WorldState) ?? throw new JsonException("It holds nothing.");

    public byte[] Write() => JsonSerializer.SerializeToUtf8Bytes(this, StateJson.Default.WorldState);
}

[JsonSourceGenerationOptions(WriteIndented = true, UseStringEnumConverter = true, DefaultIgnoreCondition = JsonIgnoreCondition.Never)]
[JsonSerializable(typeof(WorldState))]
internal sealed partial class StateJson : JsonSerializerContext;
