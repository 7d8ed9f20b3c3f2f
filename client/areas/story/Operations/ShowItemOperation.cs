/*
 * Slides an item's picture in on the UI layer, waits for the reader, and slides it out again. Fill
 * finds or creates a single named container, which is hidden afterwards and used again for the
 * next item.
 */
using Solvane.Quorin.Areas.Scenario.Presenters;
using Solvane.Quorin.Features.Scripting.Implementation;

namespace Solvane.Quorin.Features.Scripting.Operations.Interactive;

/// <summary>Holds a thing up for the reader to see.</summary>
public sealed class ShowItemOperation : StoryOperation, IUserInteractionRequired
{
    public const string PrefabItemBase = "Prefabs/Scenario/Item01";

    private const string ContainerName = "Item: Container";
    private const float SlideSeconds = 0.5f;

    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, string itemName) => Fill(ctx.Layer("UI").AsCanvas(), itemName).SelectMany(item =>
    {
        // Remembered because the slides move the container; the next showing has to start from the
        // same place.
        var place = item.Transform.LocalPosition;
        item.Visible.Value = true;
        ctx.SoundService.PlayEffectAsync("SE_3001");
        // Auto mode is looked at once, after the slide in: it waits one second, otherwise a click.
        return item.AnimateSlideInAsync(StagePlacementObjectSlideDirection.ToTop, SlideSeconds)
            .SelectMany(_ => ctx.IsAuto.Value ? Observable.Timer(1).ToUnit() : ctx.MessageWindowService.WaitUntilClick(ctx))
            .SelectMany(_ => item.AnimateSlideOutAsync(StagePlacementObjectSlideDirection.ToBottom, SlideSeconds))
            .Do(_ => (item.Visible.Value, item.Transform.LocalPosition) = (false, place));
    });

    private static IObservable<StagePlacementObject> Fill(StageLayer layer, string itemName)
    {
        if (layer.PlacedObjects.FirstOrDefault(static placed => placed.ObjectName == ContainerName) is { } container)
        {
            // The presenter already watches ItemId, so a new id is enough to change the picture; a
            // second Initialize would subscribe twice.
            container.GetComponent<OverlapItemPresenter>()!.ItemId.Value = itemName;
            return Observable.Return(container);
        }

        return UIStagePlacementObject.CreateAsync(layer, ContainerName, Resources.Load<SceneObject>(PrefabItemBase))
            .Do(placed => placed.GetComponent<OverlapItemPresenter>()!.Initialize(itemName));
    }
}
