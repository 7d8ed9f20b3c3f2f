using Solvane.Quorin.Features.Scripting.Implementation;

namespace Solvane.Quorin.Features.Scripting.Operations.Interactive;

/// <summary>Marks the operations that count towards a story's progress.</summary>
public interface IUserInteractionRequired;

/// <summary>
/// A word of the story language, named as its class. What it does before it returns happens with its row; the rest only when the
/// script awaits its stream. An object that is missing never stops the story.
/// </summary>
public abstract class StoryOperation : IScriptingOperationMarker
{
    protected static IObservable<Unit> Done => Observable.ReturnUnit();

    protected Logger Logger => new(GetType().Name);

    protected static ScriptingSpineModel? ModelOf(SolvaneInterpreterContext ctx, string objectId) => (ctx.Find(objectId) as SpineStagePlacementObject)?.ScriptingSpineModel;

    /// <summary>Warns if it is missing.</summary>
    protected StagePlacementObject? Expect(SolvaneInterpreterContext ctx, string objectId, string warning = "Object not found")
    {
        var placed = ctx.Find(objectId);
        if (placed is null)
        {
            Logger.Warning($"{warning}: {objectId}");
        }

        return placed;
    }
}
