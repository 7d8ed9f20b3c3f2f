/*
 * Loads and plays the full-screen effects of a colosseum battle: short announcements that remove
 * themselves, and the opening zoom that carries the parties in. An announcement is placed, filled
 * and played in one go. The zoom goes through fixed steps: InitializeAsync makes it and holds it
 * still, PlayStartZoom runs it, and Remove destroys it once the parties have been taken off its
 * roots.
 */
using Solvane.Quorin.Areas.Battle.Components.Guild;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Share.HubResponses.Battle.Colosseum.PlayerBattle;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Components.Colosseum;

/// <summary>The announcements in front of a colosseum battle.</summary>
public sealed class ColosseumBattleFrontEffect : TalmetBehaviour
{
    /// <summary>
    /// Counted from the subscription, so loading time is included. An effect that ends after 2
    /// seconds ends the wait at 2; one that would need 5 is waited for only until 3.
    /// </summary>
    private const float LongestSeconds = 3;

    private static readonly Logger logger = new(nameof(ColosseumBattleFrontEffect));

    /// <summary>
    /// The sound waits for the effect to be placed, so slow loading doesn't pull the two apart.
    /// </summary>
    public void PlayBattleStart() => PlayAsync("VfxColosseumBattleStart").Subscribe(static _ => SolvaneAudioPlayer.SE.Play("SE_0501"));

    public void PlayWin() => PlayAsync("VfxColosseumResultWin").Subscribe();

    public void PlayLose() => PlayAsync("VfxColosseumResultLose").Subscribe();

    /// <summary>Ends with the effect, or without one that is slow or missing.</summary>
    public IObservable<Unit> PlayColosseumFrontEffectByResponse(IBattleFrontEffectResponse response) => Observable
        .Defer(() => response switch
        {
            DamageUpFrontEffectResponse rise => PlayAsync(
                BattleEffectAssets.GuildFront("VfxGuildBattleDamageUp"), effect => effect.GetComponent<DamageUpEffect>()!.SetNumber(rise.DamageUpRate)),
            ExtraTimeFrontEffectResponse => PlayAsync("VfxColosseumEven"),
            _ => PlayAsync("VfxColosseumEndCount"),
        })
        .SelectMany(static effect => effect.EndEffectAsObservable())
        .ToUnit()
        .Merge(Observable.Timer(LongestSeconds).ToUnit())
        .Take(1)
        .Catch(static (Exception error) => Observable.ReturnUnit().Do(_ => logger.Warning(error)));

    private IObservable<EffectController> PlayAsync(string name) => PlayAsync(BattleEffectAssets.ColosseumFront(name), static _ => { });

    private IObservable<EffectController> PlayAsync(QuorinDynamicAsset<SceneObject> asset, Action<EffectController> fill) => asset.PlaceAsync(this).Do(effect =>
    {
        // Filled before it plays, so that a number such as the damage rate is there from the first
        // frame.
        fill(effect);
        effect.EndActionType = EffectEndActionType.Destroy;
        effect.Play();
    });
}

/// <summary>The opening of a colosseum battle. Whatever stands under its two roots is carried onto the field.</summary>
public sealed class ColosseumBattleBackgroundEffect : TalmetBehaviour
{
    /// <summary>
    /// Only this background has the first zoom; any other id gets the "_2nd" one.
    /// </summary>
    private const int FirstArenaId = 100;
    private const string Roots = "Offset/AnimationRoot/avatar_core";

    /// <summary>
    /// Set by InitializeAsync. The roots, PlayStartZoom and Remove can't be used until that has
    /// given its value.
    /// </summary>
    private EffectController zoom = null!;

    public SceneObject PlayerAvatarRoot => zoom.Transform.Find($"{Roots}/Player/PlayerRoot")!.SceneObject;

    public SceneObject EnemyAvatarRoot => zoom.Transform.Find($"{Roots}/Enemy/EnemyRoot")!.SceneObject;

    public IObservable<Unit> InitializeAsync(int backgroundAssetId) => BattleEffectAssets
        .ColosseumFront(backgroundAssetId == FirstArenaId ? "VfxColosseumStartZoomIn" : "VfxColosseumStartZoomIn_2nd").LoadAsync()
        .Do(template =>
        {
            zoom = template!.Copy(Transform).GetComponent<EffectController>()!;
            zoom.SetLayer(SceneObject.Layer);

            // It carries the parties, and an opponent may let it wait.
            (zoom.ActivateOnPlay, zoom.EndActionType) = (false, EffectEndActionType.Stay);
            // Holds the copy at its beginning until PlayStartZoom.
            zoom.Stop(clear: true);
        })
        .ToUnit();

    /// <summary>Gives its value when the parties have arrived.</summary>
    public IObservable<Unit> PlayStartZoom()
    {
        zoom.Play();
        return Observable.Timer(zoom.Duration).ToUnit();
    }

    /// <summary>
    /// Destroys whatever still hangs under the roots too, so the parties must be given another
    /// parent first.
    /// </summary>
    public void Remove() => Destroy(zoom.SceneObject);
}
