using System.Text;
using System.Text.Json.Nodes;
using Solvane.Server;

namespace Server.Tests;

/// <summary>
/// Saves outlive versions, so whatever they hold keeps its names. The sample has one of each class that the server stores. What is added
/// later needs no place in it.
/// </summary>
public sealed class KeptStateTests
{
    [Fact]
    public void Whatever_was_kept_is_written_again_as_it_was()
    {
        var sample = JsonNode.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "State", "Kept.json")))!.AsObject();
        Assert.NotEmpty(sample);
        Assert.Equal([], sample.SelectMany(static entry => LostOf(entry.Key, entry.Value!)));
    }

    private static IEnumerable<string> LostOf(string name, JsonNode kept) => StateJson.ClassOf(name) is { } type
        ? Lost(name, kept, JsonNode.Parse(StateJson.Write(StateJson.Read(Encoding.UTF8.GetBytes(kept.ToJsonString()), type))))
        : [name];

    private static IEnumerable<string> Lost(string path, JsonNode? kept, JsonNode? written) => (kept, written) switch
    {
        (JsonObject from, JsonObject to) => from.SelectMany(member => to.ContainsKey(member.Key) ? Lost($"{path}.{member.Key}", member.Value, to[member.Key]) : [$"{path}.{member.Key}"]),
        (JsonArray from, JsonArray to) when from.Count == to.Count => from.SelectMany((item, index) => Lost($"{path}[{index}]", item, to[index])),
        _ => JsonNode.DeepEquals(kept, written) ? [] : [path],
    };
}
