/*
 * Delivers a clip's call to each living component that has a fitting method. Call looks the method
 * up by component type, name and argument type; Find searches the class chain, and its result
 * stays in Known, a null too. A method that throws is logged, counts as heard and doesn't keep the
 * other components from being called.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Calls methods of components by name, as clips ask for it.</summary>
internal static class MethodCalls
{
    private static readonly ConcurrentDictionary<(Type Type, string Name, Type? Argument), MethodInvoker?> Known = new();
    /// <summary>
    /// Compares by reference because ClipEvent is a record: equal entries of different clips each
    /// get their own report.
    /// </summary>
    private static readonly ConcurrentDictionary<ClipEvent, bool> Reported = new(ReferenceEqualityComparer.Instance);

    /// <summary>Calls the method on every component of the object that has it. If none has, that is reported once.</summary>
    public static void Call(SceneObject item, ClipEvent entry)
    {
        using var components = Scratch<Component>.Rent();
        // Works on a copy, as a called method may add or remove components; IsAlive below skips
        // one that an earlier call has destroyed.
        components.Items.AddRange(item.Components);
        var isHeard = false;
        foreach (var component in components.Items)
        {
            if (component.IsAlive && Known.GetOrAdd((component.GetType(), entry.Name, entry.Argument?.GetType()), Find) is { } method)
            {
                isHeard = true;
                try
                {
                    _ = entry.Argument is null ? method.Invoke(component) : method.Invoke(component, entry.Argument);
                }
                catch (Exception exception)
                {
                    Log.Exception(exception, component);
                }
            }
        }

        if (!isHeard && !entry.IsOptional && Reported.TryAdd(entry, true))
        {
            Log.Error($"No component has a method '{entry.Name}' that the clip could call{(entry.Argument is null ? "" : $" with {entry.Argument}")}.", item);
        }
    }

    private static MethodInvoker? Find((Type Type, string Name, Type? Argument) wanted)
    {
        // Goes up class by class, since private methods of a base aren't listed for the derived
        // type, and stops before the methods of Component itself.
        for (var type = wanted.Type; type is not null && type != typeof(Component); type = type.BaseType)
        {
            foreach (var method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                var takes = method.GetParameters();
                // The type must match exactly: an int argument finds Hit(int) but not Hit(float).
                if (method.Name == wanted.Name && (wanted.Argument is null ? takes.Length == 0 : takes.Length == 1 && takes[0].ParameterType == wanted.Argument))
                {
                    return MethodInvoker.Create(method);
                }
            }
        }

        return null;
    }
}
