/*
 * Carries out one step of an ultimate skill, chosen by timelineType, on the shared field view. The
 * fade-out step darkens and zooms through DrawNear, the action step plays the motion and shows the
 * skill's name through Act, and the fade-in step undoes this through DrawBack and Restore. Each
 * step is an object of its own; what one leaves to the next is the state of the view: its cover,
 * scale and camera offset, and the target's sorting order. Dispose makes up for a fade-in that
 * never came.
 */
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SpineFigure;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>One of the three steps of a job's ultimate: all but the player goes dark and the view draws near; the player acts; all comes back.</summary>
public sealed class WithoutPlayerFieldFadeEffect(
    TimeSpan startTime,
    IBattleMemberPresenter target,
    IBattleFieldPresenter field,
    TimelineType timelineType,
    string? value1,
    CommandSkillCategory skillCategory,
    string skillName) : PresentationEffectBase(startTime)
{
    private const float Zoom = 17 / 12f;
    /// <summary>
    /// Draws the target above the black cover; Dispose also reads it as the sign that Restore
    /// hasn't run.
    /// </summary>
    private const int OverCover = 8100;

    private static readonly string[] weaponEffects = ["Sword", "Rod", "Bow", "Book", "Card", "Sword", "Harp"];

    private readonly float duration = FadeSeconds(value1);
    /// <summary>
    /// Measured at construction rather than in Play, when the fade-out step may already have zoomed
    /// the field.
    /// </summary>
    private readonly Vector2 avatarCenter =
        (target.GetWorldPosition(GeneratePosition.Center, PositionTiming.Current) - field.GetSceneObject().Transform.Position).AsVector2();

    private readonly AsyncSubject<Unit> ended = new();
    private EffectWrapper? effect;

    /// <summary>
    /// The view goes only part of the way to the avatar: a centre of (2, 2.125) gives (0.88, 0.66).
    /// </summary>
    private Vector2 CameraOffset => new(avatarCenter.X * 0.44f, (avatarCenter.Y - 1.125f) * 0.66f);

    /// <summary>
    /// Index into weaponEffects: a motion type with the value 3 gives 2, "Bow". Members that are no
    /// player, and types outside the range, use 0.
    /// </summary>
    private int WeaponIndex => target.Member is Player { MotionType: >= AvatarMotionType.Sword and <= AvatarMotionType.Harp and var type } ? (int)type - 1 : 0;

    private string RoleColor => (target.Member as Player)?.RoleType switch
    {
        RoleType.Sorcerer => "Purple",
        RoleType.Hunter => "Yellow",
        RoleType.Healer => "Blue",
        _ => "Red",
    };

    private IBattleFieldPresenter View { get; } = field;

    private SpriteRenderer Cover => View.GetFieldCoverBlackSpriteRenderer();

    public override IObservable<Unit> LoadAsync() => timelineType switch
    {
        TimelineType.RoleUltimateFadeOut => LendAsync($"VfxRoleSpecialAppear{RoleColor}"),
        TimelineType.RoleUltimateAction => LendAsync($"VfxRoleSpecial_{weaponEffects[WeaponIndex]}"),
        _ => base.LoadAsync(),
    };

    /// <summary>
    /// Only the fade-out step holds the timeline open, until its effect ends or Play finds the
    /// actor gone.
    /// </summary>
    public override IObservable<Unit> EndAsObservable() => timelineType == TimelineType.RoleUltimateFadeOut ? ended : base.EndAsObservable();

    protected override void Play()
    {
        if (timelineType == TimelineType.RoleUltimateFadeIn)
        {
            // Also when the player has left meanwhile, or the field would stay dark.
            DrawBack();
            return;
        }

        if (target.Actor.Alive() is not { } figure)
        {
            End();
            return;
        }

        (Cover.Transform.LocalPosition, Cover.Transform.LocalScale) = (Vector3.Zero, new(Screen.Size * 0.3f, 1));
        effect?.Value.FaceLike(target);
        effect?.Value.EndAsync().Subscribe(_ => End()).AddTo(LifetimeDisposables);
        effect?.Show();
        if (timelineType == TimelineType.RoleUltimateFadeOut)
        {
            DrawNear();
        }
        else
        {
            Act(figure);
        }
    }

    /// <summary>A timeline that is broken off in the dark must not leave the field there.</summary>
    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        // After a finished fade-in the cover is inactive, so nothing is done twice here.
        if (timelineType == TimelineType.RoleUltimateFadeOut && Cover.Alive() is { SceneObject.ActiveSelf: true } && target.Actor.Alive()?.SortingOrder == OverCover)
        {
            Move(1, Vector2.Zero, EasingSide.In, 0);
            Restore();
        }
    }

    private IObservable<Unit> LendAsync(string name) =>
        target.CreateVisualEffect(BattleEffectAssets.RoleSpecial(name), flip: false).Do(lent => effect = lent.AddTo(LifetimeDisposables)).ToUnit();

    private void End()
    {
        ended.OnNext(Unit.Default);
        ended.OnCompleted();
    }

    private void DrawNear()
    {
        View.ShowScreenUI(false);
        target.SetLayer(Layer.Field, OverCover);
        View.GetGpGaugePresenter()?.EraseAll();
        Cover.SceneObject.SetActive(true);
        // The tween is given only its final alpha, so the cover has to start clear or the field
        // could turn dark at once.
        Cover.Color = Cover.Color.WithAlpha(0);
        Move(Zoom, CameraOffset, EasingSide.Out, 1);
    }

    private void Act(SpineFigure figure)
    {
        View.Model.IsCameraMoving = true;
        (target.Action as AvatarAction)?.Special();
        if (target.Member is Player && View.GetRoleSkillNamePresenter().Alive() is { } name)
        {
            // The division cancels the multiplication by Zoom below, so the offset isn't enlarged
            // with the field: 1.7 becomes 1.2 here. X changes sign when the figure faces left.
            var offset = View.GetRoleSkillOffset(WeaponIndex) / Zoom * new Vector2(figure.IsFacingRight() ? 1 : -1, 1);
            var place = View.ConvertWorldPositionForFieldUICanvas(avatarCenter - CameraOffset + offset) * Zoom;
            name.ShowCommandSkillName(skillName, skillCategory);
            name.SetCommandSkillNamePosition(place.X, place.Y);
        }
    }

    /// <summary>
    /// Restore waits for the fade, since it switches the cover off and would cut the fade short.
    /// </summary>
    private void DrawBack() => Move(1, Vector2.Zero, EasingSide.In, 0).OnCompleteAsObservable().Subscribe(_ => Restore()).AddTo(LifetimeDisposables);

    /// <returns>The cover's fade.</returns>
    private TweenSpriteRendererAlpha Move(float zoom, Vector2 cameraOffset, EasingSide side, float darkness)
    {
        var easing = Easing.Of(EasingFamily.Quadratic, side);
        View.GetRoleSkillNamePresenter().Alive()?.SceneObject.SetActive(false);
        ScaleXYTween.Add(View.GetSceneObject(), duration, new(zoom)).SetEasing(easing);
        LocalXYTween.Add(View.GetFieldCameraOffset().SceneObject, duration, cameraOffset).SetEasing(easing);
        return TweenSpriteRendererAlpha.Add(Cover.SceneObject, duration, darkness).SetEasing(easing);
    }

    private void Restore()
    {
        View.ShowScreenUI(true);
        // Only the layer depends on the actor; the rest of the view is restored even when the
        // target has left.
        if (target.Actor.Alive() is not null)
        {
            target.SetLayer(Layer.Field, null);
        }

        Cover.SceneObject.SetActive(false);
        View.Model.IsCameraMoving = false;
    }
}

/// <summary>
/// Used by summons and ultimates alike. It sets plain states and counts nothing, so a caller that
/// hides the UI has to show it again.
/// </summary>
internal static class ScreenUIExtensions
{
    /// <summary>Great skills have the screen to themselves: the pause button, the ticker and the shouts go meanwhile.</summary>
    public static void ShowScreenUI(this IBattleFieldPresenter view, bool isShown)
    {
        view.Model.Visual.ShowPauseMenuInSpectacle.Value = isShown;
        view.GetScreenUICanvas().Alive()?.SceneObject.SetActive(isShown);
    }
}
