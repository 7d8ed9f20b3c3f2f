/*
 * Places the slide-in effect that opens a guild battle and hands out the two objects inside it
 * under which the parties are carried. InitializeAsync has to finish first: the effect and both
 * roots are null until then, and playing it and hearing of its end both go through that one
 * effect.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Battle.Components.Guild;

/// <summary>The opening of a guild battle. Whatever stands under its two roots is carried onto the field.</summary>
public sealed class GuildBattleBackgroundEffect : TalmetBehaviour
{
    private const string Roots = "Offset/AnimationRoot/guildbattle_bg_ground_core/avatar_core";

    private EffectController _vfxStartSlideIn = null!;

    public SceneObject PlayerAvatarRoot { get; private set; } = null!;

    public SceneObject EnemyAvatarRoot { get; private set; } = null!;

    public IObservable<Unit> InitializeAsync() => BattleEffectAssets.GuildFront("VfxGuildBattleStartSlideIn").PlaceAsync(this)
        .Do(effect =>
        {
            _vfxStartSlideIn = effect;
            (PlayerAvatarRoot, EnemyAvatarRoot) = (effect.Transform.Find($"{Roots}/Player")!.SceneObject, effect.Transform.Find($"{Roots}/Enemy")!.SceneObject);
            // Inactive at first, and with it whatever hangs under the two roots.
            effect.SceneObject.SetActive(false);
        })
        .ToUnit();

    public void PlayStartSlideIn() => _vfxStartSlideIn.Play();

    public IObservable<EffectController> StartSlideInEndEffectAsObservable() => _vfxStartSlideIn.EndEffectAsObservable();
}
