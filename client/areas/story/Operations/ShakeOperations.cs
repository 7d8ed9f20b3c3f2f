/*
 * Shakes one object or the stage camera by placing it under a temporary wrapper and moving the
 * wrapper instead. The two sealed operations choose the target and the defaults. ExecuteCore
 * builds the wrapper and runs Shake for both axes at once. When both have ended, or the run is
 * stopped, the target goes back to its parent and the wrapper is removed.
 */
using Solvane.Quorin.Features.Scripting.Implementation;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Features.Scripting.Operations.Interactive;

/// <summary>Shakes something in a wrapper, so that it keeps its own place. A frequency counts the crossings of a second.</summary>
public abstract class ShakeOperationBase : StoryOperation
{
    private static readonly Easing FirstMove = Easing.Of(EasingFamily.Quintic, EasingSide.In);

    protected IObservable<Unit> ExecuteCore(
        SceneObject? targetObject, float duration, float horizontalAmplitude, float horizontalFrequency, float verticalAmplitude, float verticalFrequency)
    {
        if (targetObject is null)
        {
            Logger.Warning("Target object is null");
            return Done;
        }

        var (target, parent) = (targetObject.Transform, targetObject.Transform.Parent);
        var wrapper = new SceneObject("ShakeWrapper");
        // Neither change of parent keeps the world place, so the target's local values stay as
        // they were under a wrapper that rests at 0. Amplitudes are thus offsets from rest.
        wrapper.Transform.SetParent(parent, keepWorldPlace: false);
        target.SetParent(wrapper.Transform, keepWorldPlace: false);
        return Observable.WhenAll(
                Shake((seconds, to) => LocalXTween.Add(wrapper, seconds, to), duration, horizontalAmplitude, horizontalFrequency),
                Shake((seconds, to) => LocalYTween.Add(wrapper, seconds, to), duration, verticalAmplitude, verticalFrequency))
            .Ensure(() =>
            {
                // Also when the story is left in the middle of it, or the camera would stay askew.
                target.Alive()?.SetParent(parent, keepWorldPlace: false);
                // Comes after the target has left, since children are destroyed with their parent.
                EngineObject.Destroy(wrapper);
            });
    }

    private static IObservable<Unit> Shake(Func<float, float, Tween> move, float duration, float amplitude, float frequency)
    {
        if (amplitude <= 0 || frequency <= 0)
        {
            // An axis without swing ends at once, and WhenAll then waits for the other alone.
            return Done;
        }

        var period = 1 / frequency;
        // The half periods out and back make up the one taken off. For 0.5 s at 20, the period is
        // 0.05 s and 9 crossings remain: 0.025 + 9 × 0.05 + 0.025 = 0.5 s.
        var crossings = Math.Max((int)(duration / period) - 1, 0);
        // The first move goes to minus, so even ticks go to plus. LastOrDefaultAsync yields a
        // value even after no crossings, which lets the way back to 0 follow.
        return move(period / 2, -amplitude).SetEasing(FirstMove).OnCompletion()
            .SelectMany(_ => Observable.Interval(period).Select(static tick => tick + 1).StartWith(0).Take(crossings)
                .Select(tick => move(period, tick % 2 == 0 ? amplitude : -amplitude).OnCompletion())
                .Switch()
                .LastOrDefaultAsync())
            .SelectMany(_ => move(period / 2, 0).OnCompletion());
    }
}

public sealed class ShakeObjectOperation : ShakeOperationBase
{
    public IObservable<Unit> Execute(
        SolvaneInterpreterContext ctx, string objectId, float duration = 0.5f,
        float horizontalAmplitude = 0.1f, float horizontalFrequency = 20, float verticalAmplitude = 0.05f, float verticalFrequency = 40) =>
        ExecuteCore(Expect(ctx, objectId)?.SceneObject, duration, horizontalAmplitude, horizontalFrequency, verticalAmplitude, verticalFrequency);
}

public sealed class ShakeScreenOperation : ShakeOperationBase
{
    public IObservable<Unit> Execute(
        SolvaneInterpreterContext ctx, float duration = 0.5f,
        float horizontalAmplitude = 0.1f, float horizontalFrequency = 20, float verticalAmplitude = 0.05f, float verticalFrequency = 40) =>
        ExecuteCore(ctx.StageService.StageRenderCamera.SceneObject, duration, horizontalAmplitude, horizontalFrequency, verticalAmplitude, verticalFrequency);
}
