/*
 * Finds the classes that names in content files stand for. The first lookup builds a Listing from
 * the engine's assembly and those that reference it, and later lookups share it. FindComponent
 * tries a component's own name first, then a generic class that is named after a component plus a
 * suffix. Both ways end in FindOnly, which gives null for no match and an error at the node for
 * several.
 */
using System.Reflection;

namespace Engine;

/// <summary>The classes that content files may name, by simple name or with as much namespace as it takes.</summary>
public static class ContentTypes
{
    private static readonly Lock Gate = new();
    private static Listing? listing;

    /// <summary>
    /// An assembly that references the engine may bring new classes, so loading one clears the
    /// listing and the next use of Known builds it anew.
    /// </summary>
    static ContentTypes() => AppDomain.CurrentDomain.AssemblyLoad += static (_, load) =>
        listing = StandsOn(load.LoadedAssembly, typeof(Component).Assembly) ? null : listing;

    /// <summary>
    /// A name shared by several classes is listed once, and only if at least one of them is a
    /// component that isn't abstract.
    /// </summary>
    internal static IEnumerable<string> ComponentNames =>
        Known.ByName.Where(group => group.Any(static known => known.Load() is { IsAbstract: false } type && typeof(Component).IsAssignableFrom(type))).Select(group => group.Key);

    private static Listing Known
    {
        get
        {
            lock (Gate)
            {
                return listing ??= new([.. Assemblies()]);
            }
        }
    }

    /// <summary>The simple name by which content files know a class.</summary>
    public static string NameOf(Type type) => type.IsGenericType && type.GetCustomAttribute<NamedAfterComponentAttribute>() is { } named
        ? type.GetGenericArguments()[0].Name + named.Suffix
        : type.Name;

    internal static Type? FindComponent(string name, ContentNode node) =>
        Find(name, typeof(Component), node) ?? FindNamedAfterComponent(name, node);

    /// <summary>The class of the name that fits the expected one and isn't abstract, or none.</summary>
    internal static Type? Find(string name, Type expected, ContentNode node) =>
        FindOnly(name, type => !type.IsAbstract && expected.IsAssignableFrom(type), node);

    /// <summary>Whether a component class or one of its bases has the name, with or without its namespace.</summary>
    internal static bool IsCalled(Type type, string name)
    {
        for (var level = type; level != typeof(Component) && level is not null; level = level.BaseType)
        {
            if (NameOf(level) == name || level.FullName == name)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>
    /// With a suffix 'Pool', the name 'DoorPool' is cut to 'Door' and the generic class is closed
    /// over that component, which may be abstract. The first entry that fits wins. NameOf composes
    /// such names the other way round.
    /// </summary>
    private static Type? FindNamedAfterComponent(string name, ContentNode node)
    {
        foreach (var (generic, suffix) in Known.NamedAfterComponent)
        {
            if (name.EndsWith(suffix, StringComparison.Ordinal)
                && FindOnly(name[..^suffix.Length], typeof(Component).IsAssignableFrom, node) is { } component)
            {
                return generic.MakeGenericType(component);
            }
        }

        return null;
    }

    private static Type? FindOnly(string name, Predicate<Type> fits, ContentNode node)
    {
        var simple = name[(name.LastIndexOf('.') + 1)..];
        // For 'UI.Button' the lookup takes 'Button', and the full name must then end in
        // '.UI.Button'. The added dots keep 'MyUI.Button' from matching.
        var found = Known.ByName[simple].Select(static known => known.Load()).Where(type => fits(type)
            && (simple.Length == name.Length || $".{type.FullName}".EndsWith($".{name}", StringComparison.Ordinal))).ToArray();
        return found.Length < 2
            ? found.FirstOrDefault()
            : throw node.Error($"'{name}' can mean {string.Join(" or ", found.Select(type => type.FullName))}.");
    }

    /// <summary>This assembly and all that stand on it, loaded or only referenced so far.</summary>
    private static HashSet<Assembly> Assemblies()
    {
        var engine = typeof(Component).Assembly;
        var found = new HashSet<Assembly> { engine };
        var open = new Stack<Assembly>(AppDomain.CurrentDomain.GetAssemblies().Where(assembly => StandsOn(assembly, engine)));
        while (open.TryPop(out var assembly))
        {
            // Add is false for an assembly met before, which ends the walk even if references lead
            // there by several routes. The engine is in the set from the start and so isn't
            // expanded.
            if (found.Add(assembly))
            {
                foreach (var name in assembly.GetReferencedAssemblies())
                {
                    // Loading brings in references that the program hasn't used yet. One that
                    // doesn't reference the engine itself isn't followed further.
                    if (!IsForeign(name) && Assembly.Load(name) is { } next && StandsOn(next, engine))
                    {
                        open.Push(next);
                    }
                }
            }
        }

        return found;
    }

    /// <summary>
    /// Looks at direct references only and compares the simple name, so the engine's version
    /// doesn't matter.
    /// </summary>
    private static bool StandsOn(Assembly assembly, Assembly engine) =>
        !assembly.IsDynamic && assembly.GetReferencedAssemblies().Any(name => name.Name == engine.GetName().Name);

    private static bool IsForeign(AssemblyName name) =>
        name.Name is null || name.Name.StartsWith("System", StringComparison.Ordinal) || name.Name.StartsWith("Microsoft", StringComparison.Ordinal);

    private sealed class Listing(Assembly[] assemblies)
    {
        public ILookup<string, ClassName> ByName { get; } = assemblies.SelectMany(ClassName.In).ToLookup(static known => known.Name);

        public (Type Generic, string Suffix)[] NamedAfterComponent { get; } =
        [
            .. from assembly in assemblies
            from known in ClassName.GenericIn(assembly, typeof(NamedAfterComponentAttribute))
            let type = known.Load()
            select (type, type.GetCustomAttribute<NamedAfterComponentAttribute>()!.Suffix),
        ];
    }
}
