using Solvane.Quorin.Areas.Accessory.Presenters.Roulette;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>Darkens the screen and lets the materials of a mix whirl into its base.</summary>
public sealed class AccessoryMixAnimationPresenter : ScriptComponent
{
    private const double GatherSeconds = 1.3;
    private const double GrandGatherSeconds = 2;
    private const double ShineSeconds = 1.2;

    /// <summary>Takes all taps meanwhile.</summary>
    [Stored]
    public UIElement Filter { get; set; } = null!;

    [Stored]
    public AccessoryCraftAnimationPresenter Stage { get; set; } = null!;

    public IObservable<Unit> StartAnimation(HomingLightEffectType effectType, Accessory piece, Accessory[] materials) => Observable.Defer(() =>
    {
        Filter.ShowInPlace(true);
        Stage.Begin(piece.Master, Array.ConvertAll(materials, static material => SolvaneObjectBase.Create(new() { ObjectCategory = ObjectCategory.Accessory, ObjectId = material.AccessoryId })));
        SolvaneAudioPlayer.SE.Play("SE_1210");
        return Observable.Timer(effectType == HomingLightEffectType.High ? GrandGatherSeconds : GatherSeconds).SelectMany(_ =>
        {
            Stage.Reveal((int)effectType);
            SolvaneAudioPlayer.SE.Play($"SE_{1221 + (int)effectType}");
            return Observable.Timer(ShineSeconds);
        }).ToUnit().Do(_ => Filter.ShowInPlace(false));
    });
}
