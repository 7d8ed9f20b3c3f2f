/*
 * Plays the lights of a mix through the presenter that also serves character growth. Initialize
 * must come first, since it gives Lights the panels of the slots; StartAnimation then raises the
 * filter, empties the slots and returns the animation for the caller to subscribe to.
 */
using Solvane.Quorin.Areas.Character.Presenters.Grow;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>The materials of a mix turn into lights, which fly to its base.</summary>
public sealed class AccessoryMixAnimationPresenter : SolvanePresenterBase<Unit>
{
    /// <summary>Takes all taps meanwhile.</summary>
    [Stored]
    public UIElement Filter { get; set; } = null!;

    [Stored]
    public AccessoryMixMaterialElementPresenter[] Slots { get; set; } = [];

    [Stored]
    public CharacterGrowAnimationPresenter Lights { get; set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared) =>
        Lights.Initialize(new() { MaterialPositionPanels = Array.ConvertAll(Slots, static slot => slot.GetComponent<PanelBase>()!) }, sceneShared);

    public IObservable<Unit> StartAnimation(HomingLightEffectType effectType, int materialNum)
    {
        // The filter goes up at the call itself, and nothing here takes it down. The caller has
        // to, as AfterMix does in its Ensure.
        Filter.Show(true);
        Array.ForEach(Slots, static slot => slot.Hold(null));
        return Lights.StartAnimation(effectType, materialNum, isGreat: effectType == HomingLightEffectType.High);
    }
}
