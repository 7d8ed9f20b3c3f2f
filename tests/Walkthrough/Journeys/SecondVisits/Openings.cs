using System.Collections;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>Scenes that are opened for something. Each names the arguments of two visits, which it gets as 0 and 1.</summary>
internal sealed class Openings : IEnumerable<Func<int, SceneArgsBase>>
{
    private readonly List<Func<int, SceneArgsBase>> ways = [];

    public HashSet<Type> Arguments { get; } = [];

    public void Add<T>(Func<int, T> way)
        where T : SceneArgsBase
    {
        ways.Add(way);
        Arguments.Add(typeof(T));
    }

    public IEnumerator<Func<int, SceneArgsBase>> GetEnumerator() => ways.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
