/*
 * Finds out by reflection which callbacks a component class overrides and which attributes it
 * carries, and keeps the answers in a dictionary that lasts as long as the process. Of is the way
 * in and builds an entry when a type is first asked for. Handles then needs just a bit test.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>The callbacks a component can receive.</summary>
internal enum Notice
{
    Awake,
    Enabled,
    Start,
    Update,
    LateUpdate,
    Disabled,
    Destroyed,
    ParentChanged,
    ChildrenChanged,
    RectChanged,
    Paused,
    Resumed,
    Quit,
}

/// <summary>What the engine needs to know of a component class, read once.</summary>
internal sealed class ComponentType
{
    private static readonly ConcurrentDictionary<Type, ComponentType> Known = new();

    private readonly int handled;

    private ComponentType(Type type)
    {
        foreach (var (notice, method) in Component.Callbacks)
        {
            if (IsOverridden(type, method))
            {
                // One bit per notice, placed by its enum value: an override for Update, value 3,
                // sets 8. An int has room for 32 notices.
                handled |= 1 << (int)notice;
            }
        }

        Required = [.. type.GetCustomAttributes<RequiresComponentAttribute>(true).Select(required => required.Component)];
        IsSingle = type.IsDefined(typeof(SingleComponentAttribute), true);
        Order = type.GetCustomAttribute<ExecutionOrderAttribute>(true)?.Order ?? 0;
    }

    public Type[] Required { get; }

    public bool IsSingle { get; }

    public int Order { get; }

    public static ComponentType Of(Type type) => Known.GetOrAdd(type, static key => new ComponentType(key));

    public bool Handles(Notice notice) => (handled & (1 << (int)notice)) != 0;

    private static bool IsOverridden(Type type, string method)
    {
        for (var level = type; level != typeof(Component) && level is not null; level = level.BaseType)
        {
            // Each level is searched alone. GetBaseDefinition tells a real override from a method
            // that merely shares the name.
            if (level.GetMember(method, MemberTypes.Method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Any(member => ((MethodInfo)member).GetBaseDefinition().DeclaringType == typeof(Component)))
            {
                return true;
            }
        }

        return false;
    }
}
