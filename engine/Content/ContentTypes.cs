using System.Reflection;

namespace Engine;

/// <summary>The classes that content files may name, by simple name or with as much namespace as it takes.</summary>
internal static class ContentTypes
{
    private static readonly Lock Gate = new();
    private static ILookup<string, Type>? byName;

    static ContentTypes() => AppDomain.CurrentDomain.AssemblyLoad += (_, _) => byName = null;

    public static Type? FindComponent(string name, ContentNode node) => Find(name, typeof(Component), node);

    /// <summary>The class of the name that fits the expected one, or none.</summary>
    public static Type? Find(string name, Type expected, ContentNode node)
    {
        var simple = name[(name.LastIndexOf('.') + 1)..];
        var found = Names[simple].Where(type => expected.IsAssignableFrom(type)
            && (simple.Length == name.Length || $".{type.FullName}".EndsWith($".{name}", StringComparison.Ordinal))).ToArray();
        return found.Length < 2
            ? found.FirstOrDefault()
            : throw node.Error($"'{name}' can mean {string.Join(" or ", found.Select(type => type.FullName))}.");
    }

    /// <summary>Whether a component class or one of its bases has the name, with or without its namespace.</summary>
    public static bool IsCalled(Type type, string name)
    {
        for (var level = type; level != typeof(Component) && level is not null; level = level.BaseType)
        {
            if (level.Name == name || level.FullName == name)
            {
                return true;
            }
        }

        return false;
    }

    public static IEnumerable<string> ComponentNames =>
        Names.Where(group => group.Any(type => typeof(Component).IsAssignableFrom(type))).Select(group => group.Key);

    private static ILookup<string, Type> Names
    {
        get
        {
            lock (Gate)
            {
                return byName ??= Assemblies().SelectMany(assembly => assembly.GetTypes())
                    .Where(type => !type.IsAbstract && !type.IsGenericTypeDefinition && !type.IsInterface && type.Name[0] != '<')
                    .ToLookup(type => type.Name);
            }
        }
    }

    /// <summary>This assembly and all that stand on it, loaded or only referenced so far.</summary>
    private static HashSet<Assembly> Assemblies()
    {
        var engine = typeof(Component).Assembly;
        var found = new HashSet<Assembly> { engine };
        var open = new Stack<Assembly>(AppDomain.CurrentDomain.GetAssemblies().Where(assembly => StandsOn(assembly, engine)));
        while (open.TryPop(out var assembly))
        {
            if (found.Add(assembly))
            {
                foreach (var name in assembly.GetReferencedAssemblies())
                {
                    if (!IsForeign(name) && Assembly.Load(name) is { } next && StandsOn(next, engine))
                    {
                        open.Push(next);
                    }
                }
            }
        }

        return found;
    }

    private static bool StandsOn(Assembly assembly, Assembly engine) =>
        !assembly.IsDynamic && assembly.GetReferencedAssemblies().Any(name => name.Name == engine.GetName().Name);

    private static bool IsForeign(AssemblyName name) =>
        name.Name is null || name.Name.StartsWith("System", StringComparison.Ordinal) || name.Name.StartsWith("Microsoft", StringComparison.Ordinal);
}
