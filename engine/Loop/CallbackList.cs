namespace Engine;

/// <summary>
/// The running components that want one per-frame callback, by execution order, then by the order in which they were enabled.
/// Components may come and go while it runs.
/// </summary>
internal sealed class CallbackList(Notice notice)
{
    private readonly SortedList<int, List<Component?>> byOrder = [];

    /// <summary>A new list when an order is new, so that a running round keeps to the old one.</summary>
    private List<Component?>[] lists = [];
    private int gaps;

    public void Add(Component component)
    {
        if (!component.Kind.Handles(notice))
        {
            return;
        }

        if (!byOrder.TryGetValue(component.Kind.Order, out var list))
        {
            byOrder.Add(component.Kind.Order, list = []);
            lists = [.. byOrder.Values];
        }

        list.Add(component);
    }

    public void Remove(Component component)
    {
        if (component.Kind.Handles(notice) && byOrder.TryGetValue(component.Kind.Order, out var list)
            && list.FindIndex(entry => ReferenceEquals(entry, component)) is var index and >= 0)
        {
            list[index] = null;
            gaps++;
        }
    }

    /// <summary>Calls every component that has started; those that join meanwhile wait for the next frame.</summary>
    public void Run()
    {
        foreach (var list in lists)
        {
            for (int i = 0, count = list.Count; i < count; i++)
            {
                if (list[i] is { HasStarted: true } component)
                {
                    component.Notify(notice);
                }
            }
        }

        if (gaps > 0)
        {
            gaps = 0;
            foreach (var list in lists)
            {
                list.RemoveAll(static entry => entry is null);
            }
        }
    }
}
