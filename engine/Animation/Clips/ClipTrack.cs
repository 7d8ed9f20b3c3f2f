using System.Collections.Concurrent;
using System.Globalization;

namespace Engine;

/// <summary>One key as it is written: <c>.15 out: 20</c>.</summary>
internal readonly record struct ClipKey(float Time, Ease Ease, string Text)
{
    /// <summary>Reads keys with semicolons between them.</summary>
    public static ClipKey[] Read(ContentNode node, string text)
    {
        var keys = new List<ClipKey>();
        foreach (var part in text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var colon = part.IndexOf(':');
            var head = part[..Math.Max(colon, 0)].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var ease = Ease.Smooth;
            if (head.Length is not (1 or 2) || !float.TryParse(head[0], CultureInfo.InvariantCulture, out var time)
                || (head.Length == 2 && !Enum.TryParse(head[1], true, out ease)))
            {
                throw node.Error($"'{part}' is no key; write 'time: value' or 'time ease: value', with {string.Join(", ", Enum.GetNames<Ease>()).ToLowerInvariant()}.");
            }

            if (keys.Count > 0 && keys[^1].Time >= time)
            {
                throw node.Error($"The key '{part}' must be later than the one before it.");
            }

            keys.Add(new(time, ease, part[(colon + 1)..].Trim()));
        }

        return keys.Count > 0 ? [.. keys] : throw node.Error("There are no keys.");
    }

    /// <summary>The last key that is not later than the time, or the first.</summary>
    public static int IndexAt(ClipKey[] keys, float time)
    {
        var index = 0;
        while (index + 1 < keys.Length && keys[index + 1].Time <= time)
        {
            index++;
        }

        return index;
    }

    public static Keyframes ToFrames(ClipKey[] keys, Type type, bool isLoop) => new(
        [.. keys.Select(key => key.Time)], [.. keys.Select(key => NumberForms.Parse(type, key.Text))], [.. keys.Select(key => key.Ease)], isLoop);
}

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
