/*
 * Puts characters on the stage and changes stage objects by ID. DefineStageSpineObjectOperation
 * creates a character and enters it in DefinedObjects, where the other operations look it up, so
 * defining has to come first. With an ID that is not found they leave the stage as it is, and the
 * script goes on.
 */
using Solvane.Quorin.Data.Scenario;
using Solvane.Quorin.Features.Scripting.Implementation;

namespace Solvane.Quorin.Features.Scripting.Operations.Interactive;

/// <summary>Brings a character to the stage, where the script then knows it by its name or its alias.</summary>
public sealed class DefineStageSpineObjectOperation : StoryOperation
{
    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, string id, bool visible = false, string? alias = null)
    {
        if (!ScenarioCharacterMasterCache.ByName.TryGetValue(id, out var character))
        {
            Logger.Warning($"Undefined ObjectId: {id}");
            return Done;
        }

        return ctx.Layer(SolvaneScriptingStageService.CharacterLayer).CreateSpineObjectAsync(id, character.Asset.ToQuorinDynamicAsset<SkeletonData>(), noWait: false).Do(placed =>
        {
            placed.ScriptingSpineModel.PlayAnimationAsync("wait", isLoop: true, fireAndForget: true);
            // Hidden unless asked for, so that an entrance can bring it in later.
            placed.Visible.Value = visible;
            // An alias replaces the ID as key: hero with the alias twin is entered only as twin.
            ctx.DefinedObjects[alias ?? id] = placed;
        }).ToUnit();
    }
}

public sealed class PlaceStageObjectOperation : StoryOperation
{
    /// <summary>
    /// A time of 0 puts the object there without a gradual move.
    /// </summary>
    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, string objectId, StageObjectPosition position) =>
        Expect(ctx, objectId)?.SetHorizontalPositionAsync(position, 0) ?? Done;
}

public sealed class MoveStageObjectOperation : StoryOperation
{
    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, string objectId, StageObjectPosition position, float duration = 0.3f) =>
        Expect(ctx, objectId)?.SetHorizontalPositionAsync(position, duration) ?? Done;
}

public sealed class RemoveStageObjectOperation : StoryOperation
{
    public void Execute(SolvaneInterpreterContext ctx, string objectId)
    {
        // The object leaves the stage before its entry goes, as the lookup needs the entry.
        Expect(ctx, objectId)?.Remove(removeFromLayer: true);
        ctx.DefinedObjects.Remove(objectId);
    }
}

public sealed class SetObjectVisibilityOperation : StoryOperation
{
    /// <summary>
    /// When nothing is found, the ?. skips the assignment.
    /// </summary>
    public void Execute(SolvaneInterpreterContext ctx, string objectId, bool isVisible) => Expect(ctx, objectId, "Object Not Found")?.Visible.Value = isVisible;
}

public sealed class SetHighlightingOperation : StoryOperation
{
    public void Execute(SolvaneInterpreterContext ctx, string objectId, bool isHighlighted) => ctx.Find(objectId)?.IsActive.Value = isHighlighted;
}

public sealed class FlipHorizontalOperation : StoryOperation, IUserInteractionRequired
{
    public void Execute(SolvaneInterpreterContext ctx, string objectId, bool flip) => ctx.Find(objectId)?.IsHorizontalFlipped.Value = flip;
}
