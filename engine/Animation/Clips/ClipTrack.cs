using System.Collections.Concurrent;

namespace Engine;

/// <summary>What a clip does with one member of one object below the animated one.</summary>
internal sealed class ClipTrack(ContentNode node, string at, string member, ClipKey[] keys, bool isLoop)
{
    private readonly ConcurrentDictionary<Type, Keyframes> frames = new();
    private readonly ConcurrentDictionary<Type, object?[]> values = new();
    private bool isReported;

    /// <summary>The path of the object, empty for the animated one itself.</summary>
    public string At { get; } = at;

    public string Member { get; } = member;

    /// <summary>The keys for a member whose type can be blended.</summary>
    public Keyframes FramesFor(Type type) => frames.GetOrAdd(type, key => ClipKey.ToFrames(keys, key, isLoop));

    /// <summary>The keys for a member that jumps from value to value.</summary>
    public object?[] ValuesFor(Type type) => values.GetOrAdd(type, target => Array.ConvertAll(keys, key => Convert(target, key.Text)));

    public int IndexAt(float time) => ClipKey.IndexAt(keys, time);

    /// <summary>The member below an animated object; a missing one is reported and yields none.</summary>
    public (SceneObject Item, Member Member)? Find(SceneObject root)
    {
        var item = At.Length == 0 ? root : root.Transform.Find(At)?.SceneObject;
        if (item is null)
        {
            Report($"{root.Path} has no '{At}'.{Nearest.Hint(At, root.Descendants().Select(below => below.Name))}");
        }
        else if (Engine.Member.Find(item, Member) is { } member)
        {
            return (item, member);
        }
        else
        {
            Report($"{item.Path} has no '{Member}' to move.");
        }

        return null;
    }

    /// <summary>Says what is wrong with the track, the first time only.</summary>
    public void Report(string problem)
    {
        if (!isReported)
        {
            isReported = true;
            Log.Error(node.Error(problem).Message);
        }
    }

    private object? Convert(Type type, string text) => !typeof(EngineObject).IsAssignableFrom(type)
        ? ContentValue.Parse(type, text)
        : text.Length == 0 ? null
        : node.File.Folder.Load(type, text) ?? Resources.Folder.Load(type, text) ?? throw new FormatException($"There is no {type.Name} '{text}'.");
}
