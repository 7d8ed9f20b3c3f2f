/*
 * Resolves a dotted member path on an object into an accessor that reads and writes the living
 * value. Find picks the component to start from, FindIn follows the names, and Open turns one name
 * into a generic Member over a property or a stored field. MemberPart and MaterialValue cover
 * targets that are no member of their own. Values pass either as Numbers, for types that blend, or
 * boxed as Value, for the rest.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>A value of a living object that clips can read and write by the name of its member.</summary>
internal abstract class Member
{
    private const BindingFlags All = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public abstract Type Type { get; }

    /// <summary>The value as numbers; only for types that have a <see cref="NumberForm{T}"/>.</summary>
    public abstract Vector4 Numbers { get; set; }

    public abstract object? Value { get; set; }

    /// <summary>
    /// Finds <c>active</c>, <c>Component.member</c>, a member of the main component, one further inside such as
    /// <c>Transform.LocalPosition.x</c>, or none.
    /// </summary>
    public static Member? Find(SceneObject item, string path)
    {
        if (path == "active")
        {
            return new Member<bool>(() => item.ActiveSelf, item.SetActive);
        }

        var names = path.Split('.');
        // A path of one name can't name a component. If a component is called so, the search stays
        // inside it; otherwise the whole path is tried on the main component and then on the
        // transform, so LocalPosition.x needs no prefix.
        var named = names.Length == 1 ? null : item.Components.FirstOrDefault(component => ContentTypes.IsCalled(component.GetType(), names[0]));
        return named is null
            ? FindIn(item.Main ?? item.Transform, names) ?? FindIn(item.Transform, names)
            : FindIn(named, names.AsSpan(1));
    }

    private static Member? FindIn(object owner, ReadOnlySpan<string> names)
    {
        if (Open(owner, names[0]) is not { } member)
        {
            return owner is Renderer renderer && names.Length == 1 && names[0][0] == '_' ? new MaterialValue(renderer, names[0]) : null;
        }

        if (names.Length == 1)
        {
            // A cell is opened at its Value, so that clips write its content and don't replace the
            // cell.
            return member.Value is IStoredCell cell ? Open(cell, "Value") : member;
        }

        if (NumberForms.Has(member.Type))
        {
            return names.Length == 2 && PartIndex(names[1]) is var part and >= 0 ? new MemberPart(member, part) : null;
        }

        // Other structs are refused, as a boxed copy would take the change and not the owner. The
        // inner object is fetched once, here, so the accessor stays with it even if the owner
        // later holds another.
        return member.Value is { } inner && !member.Type.IsValueType ? FindIn(inner, names[1..]) : null;
    }

    private static int PartIndex(string name) => name switch
    {
        "x" or "X" or "r" or "R" => 0,
        "y" or "Y" or "g" or "G" => 1,
        "z" or "Z" or "b" or "B" => 2,
        "w" or "W" or "a" or "A" => 3,
        _ => -1,
    };

    private static Member? Open(object owner, string name)
    {
        var type = owner.GetType();
        // The second lookup goes through the declaring type because reflection on a derived type
        // doesn't show a private setter of its base; without it such a property would seem
        // read-only.
        if ((type.GetProperty(name, All) ?? type.GetProperty(name, All | BindingFlags.IgnoreCase)) is { } property
            && property.DeclaringType!.GetProperty(property.Name, All) is { CanRead: true, CanWrite: true } full)
        {
            return Create(typeof(Member<>), full.PropertyType, owner, full);
        }

        return StoredType.Of(type).Find(name) is { } stored ? Create(typeof(Member<>), stored.Field.FieldType, owner, stored.Field) : null;
    }

    /// <summary>
    /// The value's type is known only at run time, so the generic is closed by reflection; the last
    /// argument, a PropertyInfo or a FieldInfo, selects the constructor.
    /// </summary>
    private static Member Create(Type generic, Type type, params object[] arguments) =>
        (Member)Activator.CreateInstance(generic.MakeGenericType(type), arguments)!;

    /// <summary>A value of a renderer's materials, such as <c>SpriteRenderer._Color</c>; it changes this renderer alone.</summary>
    private sealed class MaterialValue(Renderer renderer, string name) : Member
    {
        private readonly MaterialPropertyBlock block = new();

        public override Type Type => typeof(Vector4);

        public override Vector4 Numbers
        {
            get
            {
                renderer.GetPropertyBlock(block);
                return block.Values.TryGet(ShaderValues.IdOf(name), out var value) ? value.Vector : (renderer.SharedMaterial ?? Material.Default).GetVector(name);
            }

            set
            {
                // Starts from the block that the renderer has, so that its other values survive
                // the change.
                renderer.GetPropertyBlock(block);
                block.SetVector(name, value);
                renderer.SetPropertyBlock(block);
            }
        }

        public override object? Value
        {
            get => Numbers;
            set => Numbers = (Vector4)value!;
        }
    }

    private sealed class MemberPart(Member whole, int part) : Member
    {
        public override Type Type => typeof(float);

        public override Vector4 Numbers
        {
            get => new(whole.Numbers[part], 0, 0, 0);
            set
            {
                // Reads the whole first so that the other parts stay: for part 1, (3, 4, 0, 0) and
                // a new 9 give (3, 9, 0, 0). The parts of a rotation are angles, not the
                // components of the quaternion.
                var all = whole.Numbers;
                all[part] = value.X;
                whole.Numbers = all;
            }
        }

        public override object? Value
        {
            get => whole.Numbers[part];
            set => Numbers = new((float)value!, 0, 0, 0);
        }
    }
}

internal sealed class Member<T>(Func<T> get, Action<T> set) : Member
{
    /// <summary>
    /// Null for a type without a form; Numbers fails then, so NumberForms.Has must be asked first.
    /// </summary>
    private static readonly NumberForm<T>? Form = NumberForms.FormOf<T>();
    /// <summary>
    /// The accessors take the owner as an argument, so one compiled pair serves every object with
    /// that field.
    /// </summary>
    private static readonly ConcurrentDictionary<FieldInfo, (Func<object, T> Get, Action<object, T> Set)> Fields = new();

    public Member(object owner, PropertyInfo property)
        : this(property.GetGetMethod(true)!.CreateDelegate<Func<T>>(owner), property.GetSetMethod(true)!.CreateDelegate<Action<T>>(owner))
    {
    }

    public Member(object owner, FieldInfo field)
        : this(Fields.GetOrAdd(field, Compile), owner)
    {
    }

    private Member((Func<object, T> Get, Action<object, T> Set) field, object owner)
        : this(() => field.Get(owner), value => field.Set(owner, value))
    {
    }

    public override Type Type => typeof(T);

    public override Vector4 Numbers
    {
        get => Form!.Read(get());
        set => set(Form!.Write(value));
    }

    public override object? Value
    {
        get => get();
        set => set((T)value!);
    }

    private static (Func<object, T> Get, Action<object, T> Set) Compile(FieldInfo field)
    {
        var (target, value) = (Expression.Parameter(typeof(object)), Expression.Parameter(typeof(T)));
        var member = Expression.Field(Expression.Convert(target, field.DeclaringType!), field);
        return (Expression.Lambda<Func<object, T>>(member, target).Compile(),
            Expression.Lambda<Action<object, T>>(Expression.Assign(member, value), target, value).Compile());
    }
}
