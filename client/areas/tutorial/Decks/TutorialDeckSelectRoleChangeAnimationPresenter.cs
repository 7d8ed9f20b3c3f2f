using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Features.Effect;
using Talmet.Quorin;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Tutorial.Presenters;

/// <summary>A hand that goes from one role's tab to another and taps it, for the player to watch.</summary>
public sealed class TutorialDeckSelectRoleChangeAnimationPresenter : SimplePresenterBase<DeckRoleTabGroupPresenter>
{
    private const float WaySeconds = 0.5f;

    /// <summary>From the tap until the list has come.</summary>
    private const float ChangeSeconds = 1.3f;

    private DeckRoleTabGroupPresenter tabs = null!;

    [Stored]
    public SceneObject TouchIcon { get; set; } = null!;

    /// <summary>Plays where the hand taps.</summary>
    [Stored]
    public EffectController TouchEffect { get; set; } = null!;

    public override void Initialize(DeckRoleTabGroupPresenter argument) => tabs = argument;

    public IObservable<Unit> ChangeRole(RoleType fromRole, RoleType toRole) => Observable.Defer(() =>
    {
        var (start, end, dip) = (PlaceOf(fromRole), PlaceOf(toRole), new Vector3(0, HeightOf(fromRole) / 2, 0));
        TouchIcon.SetActive(true);
        return Move(start, ((start + end) / 2) - dip).SelectMany(_ => Move(((start + end) / 2) - dip, end)).SelectMany(_ =>
        {
            TouchEffect.Transform.Position = end;
            TouchEffect.Play();
            tabs.SelectedRoleType.SetValueAndForceNotify(toRole);
            return Observable.Timer(ChangeSeconds);
        }).Do(_ => TouchIcon.SetActive(false)).ToUnit();
    });

    private IObservable<float> Move(Vector3 from, Vector3 to) =>
        ObservableEasing.EaseInOutSine(WaySeconds).Do(done => TouchIcon.Transform.Position = Vector3.Lerp(from, to, done)).TakeLast(1);

    private RectTransform TabOf(RoleType role) => (RectTransform)tabs.GetRoleTabPresenterByRoleType(role).Transform;

    private Vector3 PlaceOf(RoleType role) => new(TabOf(role).GetCenterWorldPosition(), TabOf(role).Position.Z);

    private float HeightOf(RoleType role) => TabOf(role).TransformPoint(new(0, TabOf(role).Rect.Size.Y, 0)).Y - TabOf(role).Position.Y;
}
