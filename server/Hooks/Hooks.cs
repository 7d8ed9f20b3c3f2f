using System.Collections.Concurrent;
using Microsoft.Extensions.DependencyInjection;

namespace Solvane.Server;

/// <summary>Reaches what areas have hooked in. Hooks are made when first needed, so they may use the service that calls them.</summary>
internal sealed class Hooks(IServiceProvider services)
{
    private readonly ConcurrentDictionary<Type, object> byKind = [];

    public IReadOnlyList<T> Of<T>()
        where T : IHook => (T[])byKind.GetOrAdd(typeof(T), static (_, services) => InOrder(services.GetServices<T>()), services);

    /// <summary>Tells every area that listens for this kind of happening, within the running turn.</summary>
    public void Tell<T>(T happening)
    {
        foreach (var listener in Of<IHears<T>>())
        {
            listener.Hear(happening);
        }
    }

    /// <summary>Lets every area write its part of a record about a player.</summary>
    public T Fill<T>(Player player, T record)
    {
        foreach (var area in Of<IFills<T>>())
        {
            area.Fill(player, record);
        }

        return record;
    }

    private static T[] InOrder<T>(IEnumerable<T> hooks)
        where T : IHook => [.. hooks.OrderBy(hook => hook.Order).ThenBy(hook => hook.GetType().Name, StringComparer.Ordinal)];
}

/// <summary>Learns of what happens in another area, in the same turn.</summary>
internal interface IHears<T> : IHook
{
    void Hear(T happening);
}

/// <summary>Writes an area's part of a record that many areas share. It only reads the player, who may not have been taken.</summary>
internal interface IFills<T> : IHook
{
    void Fill(Player player, T record);
}
