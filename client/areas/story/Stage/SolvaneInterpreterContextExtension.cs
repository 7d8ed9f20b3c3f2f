using Solvane.Quorin.Features.Scripting.Operations.Interactive;

namespace Solvane.Quorin.Features.Scripting.Implementation;

public static class SolvaneInterpreterContextExtension
{
    private static readonly Type[] Operations = [.. typeof(MessageOperation).Assembly.GetTypes().Where(static type =>
        type.Namespace == typeof(MessageOperation).Namespace && !type.IsAbstract && type.IsAssignableTo(typeof(IScriptingOperationMarker)))];

    /// <summary>Adds the words of stories: every class of operation in their namespace.</summary>
    public static void RegisterOperations(this OperationRegistry registry) =>
        Array.ForEach(Operations, type => registry.Register((IScriptingOperationMarker)Activator.CreateInstance(type)!));
}
