using System.Diagnostics;

namespace Solvane.Server;

/// <summary>
/// What has to be put together from many files, by a name. Anybody may ask, so all who do within a few seconds get the same. Later ones
/// get it fresh, since the files may have changed.
/// </summary>
internal sealed class PackedFiles
{
    private static readonly TimeSpan life = 5.Seconds();

    private readonly Dictionary<string, Pack> byName = [];

    /// <summary>Packs ahead for the first who asks, however late that is.</summary>
    public Task PrepareAsync(string name, Func<Task<byte[]>> pack)
    {
        lock (byName)
        {
            return (byName[name] = new(Task.Run(pack))).Content;
        }
    }

    public Task<byte[]> GetAsync(string name, Func<Task<byte[]>> pack)
    {
        lock (byName)
        {
            foreach (var old in byName.Where(static entry => entry.Value.IsOld).ToArray())
            {
                byName.Remove(old.Key);
            }

            var found = byName.GetValueOrDefault(name) ?? (byName[name] = new(Task.Run(pack)));
            found.Asked ??= Stopwatch.GetTimestamp();
            return found.Content;
        }
    }

    private sealed record Pack(Task<byte[]> Content)
    {
        /// <summary>When somebody first asked for it.</summary>
        public long? Asked { get; set; }

        public bool IsOld => Content.IsCompleted && Asked is { } then && Stopwatch.GetElapsedTime(then) > life;
    }
}
