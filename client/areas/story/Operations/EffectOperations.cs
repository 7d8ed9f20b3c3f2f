/*
 * Plays named effects on the stage for the script. Execute finds the effect in the table, loads
 * its asset and starts its sound; FireAsync then clears the layer if asked, places the effect and
 * plays it. The observable ends when the effect's time is up, or as soon as it plays for a no-wait
 * operation. Subclasses here settle only the layer and whether to wait.
 */
using Solvane.Quorin.Data.Scenario;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.Scripting.Implementation;
using Solvane.Share.Responses.Scenario;

namespace Solvane.Quorin.Features.Scripting.Operations.Interactive;

/// <summary>Plays an effect on a layer, where it stays until another clears it away.</summary>
public abstract class EffectOperationBase : StoryOperation
{
    public const float CharacterOffsetY = SolvaneScriptingStageService.Floor;

    protected abstract string LayerName { get; }

    /// <summary>Whether the story goes on while the effect plays.</summary>
    protected virtual bool NoWait => false;

    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, string effectName, bool noSoundEffect = false, bool clearInLayer = true, StageObjectPosition? position = null)
    {
        // An unknown name is logged and passed over, so the story goes on.
        if (!ScenarioEffectMasterCache.ByName.TryGetValue(effectName, out var effect))
        {
            Logger.Warning($"Effect '{effectName}' not found in ScenarioEffectMaster");
            return Done;
        }

        // Defer puts off the loading until someone subscribes.
        return Observable.Defer(effect.Asset.LoadAssetAsync<SceneObject>).SelectMany(template =>
        {
            if (!noSoundEffect && !string.IsNullOrEmpty(effect.SoundEffectName))
            {
                ctx.SoundService.PlayEffectAsync(effect.SoundEffectName);
            }

            // Here a missing asset ends in an error, unlike a missing table row.
            return FireAsync(ctx, template ?? throw new FileNotFoundException($"The effect '{effectName}' is missing."), effect, clearInLayer, position);
        });
    }

    protected virtual StageLayer GetEffectsLayer(SolvaneInterpreterContext ctx) => ctx.Layer(LayerName);

    /// <summary>Without a length in the table, it ends just before its particles do.</summary>
    private static float LengthOf(ScenarioEffectMasterResponse effect, SceneObject content) => effect.Duration != 0
        ? effect.Duration / 1000f
        : content.GetComponentsInChildren<ParticleSystem>().Select(static particles => particles.Duration).DefaultIfEmpty().Max() - (2f / Loop.TargetFrameRate);

    private IObservable<Unit> FireAsync(SolvaneInterpreterContext ctx, SceneObject template, ScenarioEffectMasterResponse effect, bool clearInLayer, StageObjectPosition? position)
    {
        var layer = GetEffectsLayer(ctx);
        if (clearInLayer)
        {
            // Done only after the template has loaded, so the old effect stays in view until the
            // new one can be placed.
            layer.RemoveAllChildren();
        }

        return EffectStagePlacementObject.CreateFromPrefabAsync(layer, effect.Name, template).SelectMany(placed =>
        {
            placed.SetHorizontalPosition(position ?? StageObjectPosition.Center);
            if (effect.EffectType == ScenarioEffectType.Character)
            {
                placed.Transform.LocalPosition = placed.Transform.LocalPosition with { Y = CharacterOffsetY };
            }

            var controller = placed.Content.GetComponent<EffectController>()!;
            controller.SortingOrderOffset = layer.SortingOrder;
            controller.Play();
            // A Duration of 1500 waits 1.5 s. With 0, particles of 2 s at a target of 60 frames a
            // second give 2 - 2/60, about 1.97 s. Without particles the length falls below zero,
            // and Math.Max turns that into 0.
            return NoWait ? Done : Observable.Timer(Math.Max(LengthOf(effect, placed.Content), 0)).ToUnit();
        });
    }
}

public class EffectOperation : EffectOperationBase
{
    protected override string LayerName => "Effects";
}

public sealed class EffectNoWaitOperation : EffectOperation
{
    protected override bool NoWait => true;
}

/// <summary>
/// Uses a layer of its own, so clearing it leaves the ordinary effects alone.
/// </summary>
public sealed class SceneChangeOperation : EffectOperationBase
{
    protected override string LayerName => "SceneChangeEffects";
}
