namespace Engine;

/// <summary>One kind of event, and how it reaches the components that handle it.</summary>
public sealed class UIEvent<THandler, TData>(EventKind kind, Action<THandler, TData> call)
    where THandler : class
    where TData : BaseEventData
{
    internal EventKind Kind => kind;

    /// <summary>Tells all handlers of one object, and whether there was any.</summary>
    public bool Send(SceneObject? target, TData data)
    {
        if (target is not { IsAlive: true, ActiveInHierarchy: true })
        {
            return false;
        }

        using var handlers = Scratch<Component>.Rent();
        foreach (var component in target.ComponentSpan)
        {
            if (Handles(component))
            {
                handlers.Items.Add(component);
            }
        }

        foreach (var handler in handlers.Items)
        {
            Tell(handler, data);
        }

        return handlers.Items.Count > 0;
    }

    /// <summary>Tells the nearest object that handles the event, from this one upwards, and names it.</summary>
    public SceneObject? SendUp(SceneObject? target, TData data)
    {
        var handler = FindHandler(target);
        Send(handler, data);
        return handler;
    }

    /// <summary>The nearest object that handles the event, from this one upwards.</summary>
    public SceneObject? FindHandler(SceneObject? target)
    {
        for (var level = target.Alive(); level is not null; level = level.Parent)
        {
            foreach (var component in level.ComponentSpan)
            {
                if (Handles(component))
                {
                    return level;
                }
            }
        }

        return null;
    }

    private bool Handles(Component component) =>
        (component is THandler || (component is IEventTaker taker && taker.Handles(kind))) && component is not Behaviour { IsActiveAndEnabled: false };

    private void Tell(Component component, TData data)
    {
        try
        {
            if (component is THandler handler)
            {
                call(handler, data);
            }
            else
            {
                ((IEventTaker)component).Take(kind, data);
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, component);
        }
    }
}
