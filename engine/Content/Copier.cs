/*
 * Copies trees of scene objects, and plain records, by their stored members. Copier first builds
 * the bare tree and notes each original with its copy, then fills in the components, so that a
 * reference to any object of the tree finds its twin. Plain members go through a PlainCopy that is
 * shared per class, the others through CopyCell or CopyValue. A Copier serves for one tree, since
 * its map and list aren't cleared.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Linq.Expressions;

namespace Engine;

public static class CopyExtensions
{
    /// <summary>
    /// Copies a template or a living object with all below it, or the object of a component.
    /// References inside it point into the copy, all others stay. The copy keeps its local place and wakes inside
    /// this call if it is active.
    /// </summary>
    public static T Copy<T>(this T original, Transform? parent = null)
        where T : EngineObject
    {
        var source = (original as SceneObject) ?? (original as Component)?.SceneObject
            ?? throw new ArgumentException($"A {original.GetType().Name} can't be copied this way.", nameof(original));
        var copier = new Copier();
        var copy = copier.Copy(source, parent?.SceneObject.Scene ?? SceneManager.ActiveScene);
        copy.Name += "(Copy)";
        copy.Transform.Link(parent, int.MaxValue);
        // The copy sleeps until here, so its components wake with their values filled in and the
        // parent linked.
        copy.RefreshActive();
        parent?.SceneObject.Notify(Notice.ChildrenChanged);
        // For a component this is its twin in the copy, not the copied scene object.
        return (T)copier.Counterpart(original);
    }
}

/// <summary>Copies trees of scene objects with their stored values.</summary>
internal sealed class Copier
{
    private static readonly ConcurrentDictionary<Type, PlainCopy> PlainCopies = new();
    private readonly Dictionary<EngineObject, EngineObject> copies = new(ReferenceEqualityComparer.Instance);
    private readonly List<(Component From, Component To)> components = [];

    /// <summary>A copy that isn't linked to a parent or scene yet and sleeps.</summary>
    public SceneObject Copy(SceneObject original, Scene? scene)
    {
        var copy = CopyTree(original, scene);
        foreach (var (from, to) in components)
        {
            (from as IStoredNotices)?.OnBeforeSave();
            CopyMembers(from, to);
        }

        // This is a loop of its own so that each component is told only when all the others have
        // their values too.
        foreach (var (_, to) in components)
        {
            (to as IStoredNotices)?.OnAfterLoad();
        }

        return copy;
    }

    /// <summary>
    /// What isn't in the copied tree, such as an asset or an outside object, is returned itself and
    /// stays shared.
    /// </summary>
    public EngineObject Counterpart(EngineObject original) => copies.GetValueOrDefault(original, original);

    /// <summary>A copy of a plain record with its stored values.</summary>
    public static T CopyRecord<T>(T record) => (T)new Copier().CopyValue(record)!;

    private SceneObject CopyTree(SceneObject original, Scene? scene)
    {
        var copy = new SceneObject(original.Name, scene, original.Transform is RectTransform) { Layer = original.Layer, Tag = original.Tag, Offer = original.Offer };
        copy.PresetActive(original.ActiveSelf);
        copies.Add(original, copy);
        foreach (var component in original.Components)
        {
            // A new scene object already has its Transform, so that one is paired up rather than
            // attached again.
            var twin = component is Transform ? copy.Transform : copy.Attach(component.GetType(), component.Kind);
            copies.Add(component, twin);
            components.Add((component, twin));
            if (ReferenceEquals(component, original.Main))
            {
                copy.Main = twin;
            }
        }

        foreach (var child in original.Transform.Children)
        {
            CopyTree(child.SceneObject, scene).Transform.Link(copy.Transform, int.MaxValue);
        }

        return copy;
    }

    /// <summary>
    /// Both objects must be of the same class. A boxed struct works too, since reflection sets the
    /// fields inside the box.
    /// </summary>
    private void CopyMembers(object from, object to)
    {
        var type = from.GetType();
        PlainCopies.GetOrAdd(type, static key => new PlainCopy(key)).Run(from, to);
        foreach (var member in PlainCopies[type].Others)
        {
            if (member.IsCell)
            {
                CopyCell(member, from, to);
            }
            else
            {
                member.Field.SetValue(to, CopyValue(member.Field.GetValue(from)));
            }
        }
    }

    private void CopyCell(StoredMember member, object from, object to)
    {
        if (member.Field.GetValue(from) is not IStoredCell source)
        {
            return;
        }

        // A cell that the new object already made is kept, so whatever holds on to it sees the
        // copied value. A null cell in the source leaves the copy's own as it is.
        if (member.Field.GetValue(to) is not IStoredCell target)
        {
            target = (IStoredCell)Activator.CreateInstance(source.GetType(), true)!;
            member.Field.SetValue(to, target);
        }

        target.StoredValue = CopyValue(source.StoredValue);
    }

    private object? CopyValue(object? value)
    {
        switch (value)
        {
            case null:
                return null;
            case EngineObject reference:
                return Counterpart(reference);
        }

        var type = value.GetType();
        if (StoredType.IsPlain(type))
        {
            return value;
        }

        if (value is IList list && StoredType.ItemOf(type) is { } item)
        {
            // An array of plain items is cloned whole. Other lists are rebuilt, with each item
            // going through CopyValue in its turn.
            if (StoredType.IsPlain(item) && list is Array array)
            {
                return array.Clone();
            }

            var items = new ArrayList(list.Count);
            foreach (var entry in list)
            {
                items.Add(CopyValue(entry));
            }

            return StoredType.ToList(type, item, items);
        }

        (value as IStoredNotices)?.OnBeforeSave();
        // Records aren't entered in the map, so one held in two places becomes two copies. A class
        // needs a constructor without parameters, which may be private.
        var copy = Activator.CreateInstance(type, true)!;
        CopyMembers(value, copy);
        (copy as IStoredNotices)?.OnAfterLoad();
        return copy;
    }

    /// <summary>
    /// Copies the members of one class whose values hold no objects. The first copies go member by member;
    /// for a class that is copied often, a worker thread compiles one assignment of all.
    /// </summary>
    private sealed class PlainCopy
    {
        private const int Often = 8;
        private readonly Type type;
        private readonly StoredMember[] members;
        private Action<object, object>? compiled;
        private int runs;

        public PlainCopy(Type type)
        {
            this.type = type;
            members = [.. StoredType.Of(type).Members.Where(member => member.IsPlain)];
            Others = [.. StoredType.Of(type).Members.Where(member => !member.IsPlain)];
        }

        public StoredMember[] Others { get; }

        public void Run(object from, object to)
        {
            if (compiled is { } copy)
            {
                copy(from, to);
                return;
            }

            foreach (var member in members)
            {
                member.Field.SetValue(to, member.Field.GetValue(from));
            }

            // The eighth run starts the compile, and runs go on by reflection until it's done.
            // Structs are left out because the compiled cast would unbox a temporary and lose the
            // assignment. Read-only fields are left out because an expression can't assign them,
            // though reflection can.
            if (++runs == Often && !type.IsValueType && members.All(member => !member.Field.IsInitOnly))
            {
                Task.Run(() => compiled = Compile());
            }
        }

        private Action<object, object> Compile()
        {
            var (from, to) = (Expression.Parameter(typeof(object)), Expression.Parameter(typeof(object)));
            // Each field is reached through the class that declares it, which may be a base of the
            // copied one.
            var steps = members.Select(member => Expression.Assign(
                Expression.Field(Expression.Convert(to, member.Field.DeclaringType!), member.Field),
                Expression.Field(Expression.Convert(from, member.Field.DeclaringType!), member.Field)));
            // The empty expression at the end makes the block void, also when the class has no
            // plain members.
            return Expression.Lambda<Action<object, object>>(Expression.Block([.. steps, Expression.Empty()]), from, to).Compile();
        }
    }
}
