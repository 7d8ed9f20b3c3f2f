using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Compiles methods before their first call, which then doesn't have to wait for it.</summary>
public static class Compilation
{
    private const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    /// <summary>Goes through all classes of the assemblies, one assembly after the other, beside the game.</summary>
    public static void Begin(params Assembly[] assemblies) =>
        new Thread(() => Array.ForEach(assemblies, Compile)) { IsBackground = true, Name = "Compilation", Priority = ThreadPriority.BelowNormal }.Start();

    private static void Compile(Assembly assembly)
    {
        // Delegates have methods that nothing can compile.
        foreach (var type in assembly.GetTypes().Where(static type => !type.ContainsGenericParameters && !type.IsSubclassOf(typeof(Delegate))))
        {
            foreach (var method in type.GetMembers(Declared).OfType<MethodBase>().Where(static method => !method.IsAbstract && !method.ContainsGenericParameters))
            {
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
            }
        }
    }
}
