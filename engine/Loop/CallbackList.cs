namespace Engine;

/// <summary>
/// The running components that want one per-frame callback, by execution order, then by the order in which they were enabled.
/// Components may come and go while it runs.
/// </summary>
internal sealed class CallbackList(Notice notice)
{
    private readonly SortedList<int, List<Component?>> byOrder = [];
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
        for (var order = 0; order < byOrder.Count; order++)
        {
            var list = byOrder.Values[order];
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
            foreach (var list in byOrder.Values)
            {
                list.RemoveAll(static entry => entry is null);
            }
        }
    }
}
