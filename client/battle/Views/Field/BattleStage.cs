/*
 * Holds the references that the field's view works with, and has no logic of its own.
 * BattleFieldPresenterBase finds it with GetComponent on its own object, keeps it, and passes many
 * of its parts on through getters. Some parts need readying first: InitializeStage does so for the
 * fades and the target lines, LoadStageAsync for the pool and the party, and ObserveModel for the
 * feed line.
 */
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Presenters.Message;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The cameras, canvases and fittings that the field of every kind of battle has. The field's view sits on the same object.</summary>
public sealed class BattleStage : ScriptComponent
{
    /// <summary>
    /// Its orthographic size gives GetWorldSize: at size 5, on a screen twice as wide as high, the
    /// view is 20 by 10.
    /// </summary>
    [Stored]
    public Camera FieldCamera { get; private set; } = null!;

    /// <summary>Carries the field's camera; shows move it.</summary>
    [Stored]
    public Transform FieldCameraOffset { get; private set; } = null!;

    /// <summary>Draws bubbles and the panels of held members, and doesn't shake.</summary>
    [Stored]
    public Camera AvatarBattleMessageCamera { get; private set; } = null!;

    [Stored]
    public Camera SpectacleUICamera { get; private set; } = null!;

    /// <summary>Gauges, names and cursors.</summary>
    [Stored]
    public Canvas FieldUICanvas { get; private set; } = null!;

    /// <summary>
    /// Parent of the weak, regist and miss marks, which also take over its layer.
    /// </summary>
    [Stored]
    public Canvas OverlayFieldUICanvas { get; private set; } = null!;

    /// <summary>Shouts and the ticker.</summary>
    [Stored]
    public Canvas ScreenUICanvas { get; private set; } = null!;

    [Stored]
    public Canvas SpectacleUICanvas { get; private set; } = null!;

    [Stored]
    public Canvas OverlayEffectCanvas { get; private set; } = null!;

    [Stored]
    public Canvas AvatarBattleMessageUICanvas { get; private set; } = null!;

    [Stored]
    public FadeOutEffect FadeOutEffect { get; private set; } = null!;

    /// <summary>
    /// Reset like the other fade: if it is shown when the playing timeline is reset, it fades in.
    /// </summary>
    [Stored]
    public FadeOutEffect FadeOutEffectForBackground { get; private set; } = null!;

    [Stored]
    public ImageNumberPool ImageNumberPool { get; private set; } = null!;

    [Stored]
    public EffectController WeakTemplate { get; private set; } = null!;

    [Stored]
    public EffectController RegistTemplate { get; private set; } = null!;

    /// <summary>
    /// Told before a member is removed from the model.
    /// </summary>
    [Stored]
    public TargetLineEffectEmitter TargetLineEmitter { get; private set; } = null!;

    [Stored]
    public SpriteRenderer FieldCoverBlackSpriteRenderer { get; private set; } = null!;

    [Stored]
    public SceneObject FieldEffectRoot { get; private set; } = null!;

    [Stored]
    public PlayerPartyPresenter PlayerParty { get; private set; } = null!;

    [Stored]
    public RoleSkillNamePresenter RoleSkillNamePresenter { get; private set; } = null!;

    [Stored]
    public GoisuPointFeedLinePresenter GoisuPointLineFeedPresenter { get; private set; } = null!;

    /// <summary>
    /// Root of the pool that ObserveShout builds from the template below.
    /// </summary>
    [Stored]
    public Transform ShoutPoolRoot { get; private set; } = null!;

    [Stored]
    public ShoutPresenter ShoutPresenterTemplate { get; private set; } = null!;
}
