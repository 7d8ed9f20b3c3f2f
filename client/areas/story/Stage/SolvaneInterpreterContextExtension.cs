using Solvane.Quorin.Features.Scripting.Operations.Interactive;

namespace Solvane.Quorin.Features.Scripting.Implementation;

public static class SolvaneInterpreterContextExtension
{
    private static readonly Type[] Operations =
    [
        .. from known in ClassName.In(typeof(MessageOperation).Assembly)
        where known.Namespace == typeof(MessageOperation).Namespace
        let type = known.Load()
        where !type.IsAbstract && type.IsAssignableTo(typeof(IScriptingOperationMarker))
        select type,
    ];

    /// <summary>Adds the words of stories: every class of operation in their namespace.</summary>
    public static void RegisterOperations(this OperationRegistry registry) =>
        Array.ForEach(Operations, type => registry.Register((IScriptingOperationMarker)Activator.CreateInstance(type)!));
}
