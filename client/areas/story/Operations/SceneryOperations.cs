/*
 * Sets the scenery around the characters: backgrounds, a coloured cover, words over the stage, and
 * the signal that the stage is ready. Backgrounds pile up in their layer until it is cleared,
 * while the cover and the texts are entered in DefinedObjects and reused when defined again. The
 * cover has one fixed ID, shared with the operation that removes it.
 */
using Solvane.Quorin.Data.Scenario;
using Solvane.Quorin.Features.Scripting.Implementation;

namespace Solvane.Quorin.Features.Scripting.Operations.Interactive;

/// <summary>Lays a background over those before it.</summary>
public sealed class SetBackgroundOperation : StoryOperation
{
    private const float Scale = 331 / 256f;

    /// <summary>
    /// The ID has to be in the table, since it is looked up without a fallback. The image is not
    /// entered in DefinedObjects here, so it is cleared by layer, not by ID.
    /// </summary>
    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, string id) => ctx.Layer("Background")
        .CreateSpriteImageObjectAsync("Image", ScenarioBackgroundMasterCache.ByName[id].Asset.ToQuorinDynamicAsset<Sprite>())
        .Do(static placed => (placed.Visible.Value, placed.ObjectScale) = (true, new(Scale)))
        .ToUnit();
}

public sealed class ClearLayerOperation : StoryOperation
{
    public void Execute(SolvaneInterpreterContext ctx, string layerName)
    {
        if (ctx.StageService.GetLayer(layerName) is { } layer)
        {
            layer.RemoveAllChildren();
        }
        else
        {
            Logger.Warning($"Layer '{layerName}' Not Found");
        }
    }
}

/// <summary>A colour over the whole stage.</summary>
public sealed class DefineCoverPanelOperation : StoryOperation
{
    public const string ObjectId = "CoverPanel";

    private const float Scale = 45;

    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, int r, int g, int b, int a = 255)
    {
        // An existing panel is recoloured rather than covered by a second one.
        var panel = ctx.Find(ObjectId) is SpriteStagePlacementObject known
            ? Observable.Return(known)
            : ctx.Layer("CoverPanel").CreateSpriteImageObjectAsync(ObjectId, Resources.Load<Sprite>("Textures/Scenario/CoverPanelBase"))
                .Do(placed => (placed.ObjectScale, ctx.DefinedObjects[ObjectId]) = (new(Scale), placed));
        // Channels run from 0 to 255 and are scaled to 0 to 1: an a of 51 gives 0.2.
        return panel.Do(placed => placed.SpriteRenderer.Color = new(r / 255f, g / 255f, b / 255f, a / 255f)).ToUnit();
    }
}

/// <summary>It goes a moment later, when what follows it has been drawn.</summary>
public sealed class RemoveCoverPanelOperation : StoryOperation
{
    private const int Frames = 3;

    public void Execute(SolvaneInterpreterContext ctx)
    {
        if (ctx.Find(DefineCoverPanelOperation.ObjectId) is { } panel)
        {
            // The wait is tied to the panel, so it is dropped if the panel is destroyed first.
            // Panel and entry go in the same step.
            Observable.TimerFrames(Frames).Subscribe(_ =>
            {
                panel.Remove(removeFromLayer: true);
                ctx.DefinedObjects.Remove(DefineCoverPanelOperation.ObjectId);
            }).AddTo(panel);
        }
    }
}

/// <summary>Words that stand over everything.</summary>
public sealed class DefineOverlapTextOperation : StoryOperation
{
    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, string objectId, string text, bool visible = false)
    {
        var layer = ctx.Layer("OverlapText").AsCanvas();
        if (ctx.Find(objectId) is { } known)
        {
            // Defining a known text again also sets its visibility: when visible is left out, the
            // text is hidden.
            Write(known);
            return Done;
        }

        return UIStagePlacementObject.CreateAsync(layer, $"OverlapText: {text}", Resources.Load<SceneObject>("Prefabs/Scenario/OverlapText01")).Do(Write).ToUnit();

        // Shared by both paths, so a new text and a reused one end in the same state.
        void Write(StagePlacementObject placed) => (placed.GetComponent<Text>()!.text, placed.Visible.Value, ctx.DefinedObjects[objectId]) = (text, visible, placed);
    }
}

public sealed class SetTextFontSizeOperation : StoryOperation
{
    public void Execute(SolvaneInterpreterContext ctx, string objectId, int size)
    {
        var placed = Expect(ctx, objectId);
        if (placed?.GetComponent<Text>() is { } text)
        {
            text.FontSize = size;
        }
        else if (placed is not null)
        {
            // Reached only when the object exists but has no text.
            Logger.Warning($"'{objectId}' has no text component.");
        }
    }
}

/// <summary>Takes the cover from the stage.</summary>
public sealed class StageReadyOperation : StoryOperation
{
    /// <summary>
    /// Only sets the flag; what follows is up to those who observe it.
    /// </summary>
    public void Execute(SolvaneInterpreterContext ctx) => ctx.StageService.IsReady.Value = true;
}
