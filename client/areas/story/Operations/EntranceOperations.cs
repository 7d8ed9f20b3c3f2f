/*
 * Brings stage objects in and out by fading or sliding. Entrances go through Shown, which makes
 * the object visible before its animation starts; sliding exits go through SlideOut, which hides
 * it at the end and puts it back where it stood. Objects stay defined throughout, so an exit can
 * be followed by an entrance of the same ID. An ID that is not found simply completes, and the
 * script goes on.
 */
using Solvane.Quorin.Features.Scripting.Implementation;
using static Solvane.Quorin.Features.Scripting.Implementation.StagePlacementObjectSlideDirection;

namespace Solvane.Quorin.Features.Scripting.Operations.Interactive;

/// <summary>Brings something in or takes it out. What has left stands hidden at its old place.</summary>
public abstract class EntranceOperation : StoryOperation
{
    protected const float Usual = 0.5f;

    protected static IObservable<Unit> Shown(SolvaneInterpreterContext ctx, string objectId, Func<StagePlacementObject, IObservable<Unit>> animate)
    {
        if (ctx.Find(objectId) is not { } placed)
        {
            return Done;
        }

        placed.Visible.Value = true;
        return animate(placed);
    }

    protected static IObservable<Unit> SlideOut(StagePlacementObject placed, StagePlacementObjectSlideDirection direction, float duration)
    {
        var place = placed.Transform.LocalPosition;
        // The tuple assigns from left to right: the object is hidden first and then set back, so
        // the jump is not seen.
        return placed.AnimateSlideOutAsync(direction, duration).Do(_ => (placed.Visible.Value, placed.Transform.LocalPosition) = (false, place));
    }
}

public sealed class FadeInAnimateOperation : EntranceOperation
{
    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, string objectId, float duration = Usual) =>
        Shown(ctx, objectId, placed => placed.AnimateAlphaAsync(0, 1, duration));
}

public sealed class FadeOutAnimateOperation : EntranceOperation
{
    /// <summary>
    /// An object that was hidden is made visible first and then fades from full alpha.
    /// </summary>
    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, string objectId, float duration = Usual) =>
        Shown(ctx, objectId, placed => placed.AnimateAlphaAsync(1, 0, duration).Do(_ => placed.Visible.Value = false));
}

/// <summary>Fades a figure in, in the pose that the state names.</summary>
public sealed class SpineAnimateOperation : EntranceOperation
{
    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, string objectId, string stateName, float duration = 0.3f) => Shown(ctx, objectId, placed =>
    {
        // The pose is started before the fade and not waited for. An object without a model just
        // fades in.
        ModelOf(ctx, objectId)?.PlayAnimationAsync(stateName, isLoop: true, fireAndForget: true);
        return placed.AnimateAlphaAsync(0, 1, duration);
    });
}

/// <summary>From the nearer side, unless one is named.</summary>
public sealed class InAnimateOperation : EntranceOperation
{
    /// <summary>
    /// The ?? binds before the ?:, so the side is settled first: an object standing right, with no
    /// side named, enters from the right and moves ToLeft.
    /// </summary>
    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, string objectId, bool? fromRight = null, float duration = Usual) =>
        Shown(ctx, objectId, placed => placed.AnimateSlideInAsync(fromRight ?? placed.Position.Value.IsRight ? ToLeft : ToRight, duration));
}

public sealed class OutAnimateOperation : EntranceOperation
{
    /// <summary>
    /// Leaving to the right moves ToRight, the reverse of entering from there. Alpha is set to 1
    /// once the object is hidden, so this exit leaves it opaque.
    /// </summary>
    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, string objectId, bool? toRight = null, float duration = Usual) => ctx.Find(objectId) is { } placed
        ? SlideOut(placed, toRight ?? placed.Position.Value.IsRight ? ToRight : ToLeft, duration).Do(_ => placed.Alpha = 1)
        : Done;
}

public sealed class InAnimateVerticalOperation : EntranceOperation
{
    /// <summary>
    /// The flag names the side it comes from, the direction where it moves: fromBottom gives ToTop.
    /// </summary>
    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, string objectId, bool fromBottom = true, float duration = Usual) =>
        Shown(ctx, objectId, placed => placed.AnimateSlideInAsync(fromBottom ? ToTop : ToBottom, duration));
}

public sealed class OutAnimateVerticalOperation : EntranceOperation
{
    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, string objectId, bool toBottom = true, float duration = Usual) => ctx.Find(objectId) is { } placed
        ? SlideOut(placed, toBottom ? ToBottom : ToTop, duration).Do(static _ => Log.Info("OutAnimateVerticalOperation: Done"))
        : Done;
}

/// <summary>One leaves while another takes the place.</summary>
public sealed class SwapStageObjectOperation : EntranceOperation
{
    /// <summary>
    /// The position is read once, before the old object moves, and serves both to place the new one
    /// and to pick its side of entry. All three steps run together. If currentId is not found, the
    /// new object is not brought in either.
    /// </summary>
    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, string currentId, string newId) => ctx.Find(currentId)?.Position.Value is { } position
        ? Observable.WhenAll(
            new OutAnimateOperation().Execute(ctx, currentId),
            new PlaceStageObjectOperation().Execute(ctx, newId, position),
            new InAnimateOperation().Execute(ctx, newId, position.IsRight))
        : Done;
}
