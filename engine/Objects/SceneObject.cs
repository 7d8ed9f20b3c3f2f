using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A named thing in a scene: a place in the tree and the components that make it something.
/// An object without a scene belongs to a template; it never wakes, but can be read and copied.
/// </summary>
public sealed class SceneObject : EngineObject
{
    private readonly List<Component> components = [];

    /// <summary>Creates an object at the top of the active scene, with the given components.</summary>
    public SceneObject(string name = "Object", params ReadOnlySpan<Type> components)
        : this(name, SceneManager.ActiveScene)
    {
        Scene!.Add(this);
        RefreshActive();
        foreach (var component in components)
        {
            AddComponent(component);
        }
    }

    internal SceneObject(string name, Scene? scene, bool hasRectangle = false)
    {
        Name = name;
        Scene = scene;
        Transform = hasRectangle ? new RectTransform() : new Transform();
        Transform.SceneObject = this;
        components.Add(Transform);
    }

    public Transform Transform { get; private set; }

    /// <summary>None for templates.</summary>
    public Scene? Scene { get; private set; }

    public bool IsTemplate => Scene is null;

    /// <summary>Render layer, 0 to 31; cameras choose by it.</summary>
    public int Layer { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>The object's own flag. The object is active only while all its ancestors are too.</summary>
    public bool ActiveSelf { get; private set; } = true;

    public bool ActiveInHierarchy { get; private set; }

    /// <summary>In the order of adding.</summary>
    public IReadOnlyList<Component> Components => components;

    /// <summary>The same without the cost of an interface.</summary>
    internal ReadOnlySpan<Component> ComponentSpan => CollectionsMarshal.AsSpan(components);

    public SceneObject? Parent => Transform.Parent?.SceneObject;

    /// <summary>The names from the top of the scene down to this object, for messages.</summary>
    public string Path => Parent is { } parent ? $"{parent.Path}/{Name}" : Name;

    /// <summary>The component that a content file names the object after.</summary>
    internal Component? Main { get; set; }

    /// <summary>What content files can set on a copy of a template besides its own members.</summary>
    internal TemplateOffer? Offer { get; set; }

    /// <summary>Grows whenever anything active comes, goes or moves in the tree, so that lists made from it know when they are stale.</summary>
    internal static int TreeVersion { get; private set; }

    public void SetActive(bool active)
    {
        if (ActiveSelf != active)
        {
            ActiveSelf = active;
            RefreshActive();
        }
    }

    public T AddComponent<T>()
        where T : Component => (T)AddComponent(typeof(T))!;

    /// <summary>
    /// Adds a component and wakes it at once if the object is active. An abstract class yields none.
    /// A rectangle transform replaces the plain one.
    /// </summary>
    public Component? AddComponent(Type type)
    {
        if (type.IsAbstract)
        {
            return null;
        }

        var kind = ComponentType.Of(type);
        if ((kind.IsSingle || typeof(Transform).IsAssignableFrom(type)) && GetComponent(type) is { } present)
        {
            return present;
        }

        var component = Attach(type, kind);
        if (ActiveInHierarchy)
        {
            component.WakeUp();
        }

        return component;
    }

    /// <summary>The first component of the class, derived classes included.</summary>
    public T? GetComponent<T>()
        where T : class
    {
        foreach (var component in components)
        {
            if (component is T { } found && component.IsAlive)
            {
                return found;
            }
        }

        return null;
    }

    public Component? GetComponent(Type type)
    {
        foreach (var component in components)
        {
            if (type.IsInstanceOfType(component) && component.IsAlive)
            {
                return component;
            }
        }

        return null;
    }

    public bool TryGetComponent<T>([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? component)
        where T : class => (component = GetComponent<T>()) is not null;

    public T GetOrAddComponent<T>()
        where T : Component => GetComponent<T>() ?? AddComponent<T>();

    public T[] GetComponents<T>()
        where T : class => [.. components.OfType<T>()];

    /// <summary>The first component of the class on this object or below it, in tree order.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !ActiveInHierarchy)
        {
            return null;
        }

        if (GetComponent<T>() is { } own)
        {
            return own;
        }

        foreach (var child in Transform.Children)
        {
            if (child.SceneObject.GetComponentInChildren<T>(includeInactive) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    public T[] GetComponentsInChildren<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        GetComponentsInChildren(includeInactive, found);
        return [.. found];
    }

    /// <summary>Adds all components of the class on this object and below it to the list, in tree order.</summary>
    public void GetComponentsInChildren<T>(bool includeInactive, List<T> found)
        where T : class
    {
        if (!includeInactive && !ActiveInHierarchy)
        {
            return;
        }

        foreach (var component in components)
        {
            if (component is T match)
            {
                found.Add(match);
            }
        }

        foreach (var child in Transform.Children)
        {
            child.SceneObject.GetComponentsInChildren(includeInactive, found);
        }
    }

    /// <summary>The nearest component of the class on this object or above it.</summary>
    public T? GetComponentInParent<T>()
        where T : class
    {
        for (var level = this; level is not null; level = level.Parent)
        {
            if (level.GetComponent<T>() is { } found)
            {
                return found;
            }
        }

        return null;
    }

    public override string ToString() => Path;

    /// <summary>Adds a component without waking it.</summary>
    internal Component Attach(Type type, ComponentType kind)
    {
        foreach (var required in kind.Required)
        {
            if (GetComponent(required) is null)
            {
                AddComponent(required);
            }
        }

        var component = (Component)Activator.CreateInstance(type, true)!;
        component.SceneObject = this;
        if (component is Transform transform)
        {
            ReplaceTransform(transform);
        }
        else
        {
            components.Add(component);
        }

        return component;
    }

    internal static void MarkTreeChanged() => TreeVersion++;

    internal void Remove(Component component)
    {
        components.Remove(component);
        MarkTreeChanged();
    }

    internal override void DestroyNow() => End();

    /// <summary>Sets the own flag without any notice, while a tree is being built.</summary>
    internal void PresetActive(bool active) => ActiveSelf = active;

    /// <summary>Moves the object and all below it to another scene.</summary>
    internal void SetScene(Scene? scene)
    {
        Scene = scene;
        foreach (var child in Transform.Children)
        {
            child.SceneObject.SetScene(scene);
        }
    }

    /// <summary>Brings the state in the hierarchy up to date and sends the notices that follow from it.</summary>
    internal void RefreshActive()
    {
        var active = ActiveSelf && Scene is not null && (Parent?.ActiveInHierarchy ?? true);
        if (active == ActiveInHierarchy)
        {
            return;
        }

        MarkTreeChanged();
        using var changed = Scratch<Component>.Rent();
        MarkActive(active, changed.Items);
        foreach (var component in changed.Items)
        {
            if (!active)
            {
                component.RefreshRunning();
            }
            else if (component.SceneObject.ActiveInHierarchy)
            {
                component.WakeUp();
            }
        }
    }

    /// <summary>Sends a notice to the components of this object and, if asked, of all below it.</summary>
    internal void Notify(Notice notice, bool below = false)
    {
        for (var i = 0; i < components.Count; i++)
        {
            components[i].Notify(notice);
        }

        if (below)
        {
            for (var i = 0; i < Transform.Children.Count; i++)
            {
                Transform.Children[i].SceneObject.Notify(notice, true);
            }
        }
    }

    /// <summary>Ends the object, its components and all below it at once.</summary>
    internal void End()
    {
        if (!IsAlive)
        {
            return;
        }

        SetActive(false);
        Transform.Detach();
        EndTree();
    }

    private void EndTree()
    {
        // Whatever ends may bring, move and end others.
        while (components.FindLast(static component => !component.IsGone) is { } last)
        {
            while (Transform.ChildCount > 0)
            {
                Transform.Children[^1].SceneObject.EndTree();
            }

            last.End();
        }

        Transform.Unlink();
        MarkDestroyed();
    }

    private void MarkActive(bool active, List<Component> changed)
    {
        if (ActiveInHierarchy == active || (active && !ActiveSelf))
        {
            return;
        }

        ActiveInHierarchy = active;
        changed.AddRange(components);
        foreach (var child in Transform.Children)
        {
            child.SceneObject.MarkActive(active, changed);
        }
    }

    private void ReplaceTransform(Transform transform)
    {
        var old = Transform;
        MarkTreeChanged();
        components[0] = transform;
        Transform = transform;
        transform.TakeOver(old);
        old.End();
    }
}
