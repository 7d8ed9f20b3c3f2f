/*
 * Plays the flight of a light from a dropped chest to its counter, as one chain of observables
 * that Fly starts. The chain waits, shows the ball, moves it, reports the drop to the field's
 * Treasures, and then flashes and bumps the icon. The icons belong to the UI canvas and the
 * effects to the field, so GetTreasureBoxIconPosition translates between the two cameras. A flight
 * is tied to LifetimeDisposables, and one that is cut off before landing does not report its drop.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Features.Effect;
using Talmet.Quorin.Asset;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>Sends a light from each dropped chest to its counter, which goes up when the light arrives.</summary>
public sealed class TreasureGetLightEffectController : TalmetBehaviour
{
    private const float RestSeconds = 1.2f;
    private const float GatherSeconds = 0.16f;
    /// <summary>
    /// Halfway through, the ball has done half of its rise but 87.5% of its sideways way, since (1
    /// - 0.5)^3 leaves 0.125 of that.
    /// </summary>
    private const float FlightSeconds = 0.34f;
    private const float BumpSeconds = 0.3f;
    private const float BumpScale = 1.5f;
    private const int Order = 7500;

    [Stored]
    private QuestBattleFieldPresenter _fieldPresenter = null!;

    /// <summary>Bronze, silver and gold.</summary>
    [Stored]
    private Transform[] _chestIcons = [];

    /// <summary>
    /// The delay is in seconds on top of RestSeconds. With 0.5 the ball appears after 1.7 s, sets
    /// off at 1.86 s and lands at 2.2 s, plus any time that getting the effect takes.
    /// </summary>
    public void Fly(Vector3 start, QuestBattleRewardBoxType boxType, float delay)
    {
        // The enum's value is the index, so _chestIcons has to keep the order of
        // QuestBattleRewardBoxType.
        var icon = _chestIcons[(int)boxType];
        // FlyAsync passes on just its last value, so the drop is counted once, on landing, and not
        // at each step of the flight. The icon's position is read again for the flash, in case it
        // has moved meanwhile.
        Observable.Timer(RestSeconds + delay)
            .SelectMany(_ => Show(BattleEffectAssets.Enemy("VfxGetTreasureBallLine"), start))
            .SelectMany(ball => FlyAsync(ball.Value, start, GetTreasureBoxIconPosition(icon)))
            .Do(_ => _fieldPresenter.BattleField.Treasures.Drop(boxType))
            .SelectMany(_ => Show(BattleEffectAssets.Common("VfxTreasureIconLight"), GetTreasureBoxIconPosition(icon)))
            .SelectMany(static _ => ObservableEasing.EaseOutQuad(BumpSeconds))
            .Subscribe(progress => icon.LocalScale = Vector3.One * float.Lerp(BumpScale, 1, progress))
            .AddTo(LifetimeDisposables);
    }

    /// <summary>Swings out sideways first, then rises.</summary>
    private static IObservable<float> FlyAsync(EffectController ball, Vector3 from, Vector3 to) => Observable.Timer(GatherSeconds)
        .SelectMany(static _ => ObservableEasing.Linear(FlightSeconds))
        .Do(progress => ball.Transform.Position = Vector3.Lerp(from, to, progress) with { X = float.Lerp(to.X, from.X, MathF.Pow(1 - progress, 3)) })
        .LastOrDefaultAsync()
        .Do(_ => ball.Stop(clear: false));

    /// <summary>The place on the field that lies behind an icon.</summary>
    private Vector3 GetTreasureBoxIconPosition(Transform icon)
    {
        // Viewport coordinates don't depend on a camera's place or size, so a point seen by the UI
        // camera can be handed to the field camera. The canvas needs a WorldCamera for this.
        var onScreen = _fieldPresenter.GetMainUICanvas().WorldCamera!.WorldToViewportPoint(icon.Position);
        // The depth comes from this object, as the one measured by the UI camera means nothing on
        // the field.
        return _fieldPresenter.FieldCamera.ViewportToWorldPoint(onScreen) with { Z = Transform.Position.Z };
    }

    private IObservable<EffectWrapper> Show(QuorinDynamicAsset<SceneObject> asset, Vector3 place) => _fieldPresenter.Model.Visual.GetEffect(asset).Do(effect =>
    {
        // With false the effect keeps its local values and so may jump in the world; its world
        // position is therefore set after this.
        effect.Value.Transform.SetParent(Transform, false);
        (effect.Value.Transform.Position, effect.Value.SortingOrderOffset) = (place, Order);
        effect.Show();
    });
}
