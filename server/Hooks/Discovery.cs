using System.Reflection;
using Microsoft.Extensions.DependencyInjection;

namespace Solvane.Server;

/// <summary>
/// Finds the server's services: hooks, tables, and every class that one of them or an answer asks for in its constructor. Each is
/// made once, unless it needs the <see cref="Session"/>. Two that need each other ask for a <see cref="Lazy{T}"/>.
/// </summary>
internal static class Discovery
{
    private static readonly Assembly server = typeof(Discovery).Assembly;

    public static IEnumerable<Type> ClassesOf<T>() => server.GetTypes().Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(T)));

    /// <summary>What is registered already stays as it is.</summary>
    public static void AddAreas(this IServiceCollection services, IEnumerable<Type> answers)
    {
        foreach (var type in ClassesOf<ITables>())
        {
            services.AddSingleton(type, provider => provider.GetRequiredService<GameTables>().Areas[type]);
        }

        services.AddTransient(typeof(Lazy<>), typeof(LazyService<>));
        var lifetimes = services.DistinctBy(service => service.ServiceType).ToDictionary(service => service.ServiceType, service => service.Lifetime);
        foreach (var hook in ClassesOf<IHook>())
        {
            if (Add(hook) != ServiceLifetime.Singleton)
            {
                throw new InvalidOperationException($"{hook.Name} is a hook, so neither it nor its services can have a {nameof(Session)}.");
            }

            foreach (var kind in hook.GetInterfaces().Where(kind => kind != typeof(IHook) && kind.IsAssignableTo(typeof(IHook))))
            {
                services.AddSingleton(kind, provider => provider.GetRequiredService(hook));
            }
        }

        foreach (var need in answers.SelectMany(NeedsOf))
        {
            Add(need);
        }

        ServiceLifetime Add(Type type)
        {
            if (lifetimes.TryAdd(type, ServiceLifetime.Singleton))
            {
                lifetimes[type] = NeedsOf(type).Select(Add).DefaultIfEmpty(ServiceLifetime.Singleton).Max();
                services.Add(new(type, type, lifetimes[type]));
            }

            return lifetimes[type];
        }
    }

    private static IEnumerable<Type> NeedsOf(Type type) =>
        from constructor in type.GetConstructors()
        from parameter in constructor.GetParameters()
        let asked = parameter.ParameterType
        let need = asked.IsGenericType && asked.GetGenericTypeDefinition() == typeof(Lazy<>) ? asked.GenericTypeArguments[0] : asked
        where need.Assembly == server && need is { IsClass: true, IsAbstract: false }
        select need;

    private sealed class LazyService<T>(IServiceProvider services) : Lazy<T>(services.GetRequiredService<T>)
        where T : notnull;
}
