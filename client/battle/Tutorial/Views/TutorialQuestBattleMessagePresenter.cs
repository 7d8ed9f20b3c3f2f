using Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Features.UI.Animations;
using Category = Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest.TutorialQuestEventMarkerTargetDetailCategory;

namespace Solvane.Quorin.Areas.Battle.Presenters.TutorialQuest;

/// <summary>What the script of a battle says and points at. A tap anywhere leads on, unless a pointer asks for a tap on something else.</summary>
public sealed class TutorialQuestBattleMessagePresenter : SolvanePresenterBase<TutorialQuestBattleField>
{
    /// <summary>From the feet to the head, in pixels.</summary>
    private const float MemberHeight = 110;

    private readonly TutorialMarkerState[] markerStates = [new(), new()];
    private readonly ReactiveProperty<bool> isPointing = new(false);
    private TutorialQuestBattleField battle = null!;
    private bool canInput;

    [Stored]
    private TutorialMarkerPresenter[] markerPresenters = [];

    /// <summary>For each marker, what it follows when it points at something on the field.</summary>
    [Stored]
    private UIElement[] spots = [];

    [Stored]
    private CommandPanelPresenter commandPanel = null!;

    [Stored]
    private CursorSetPresenter cursors = null!;

    [Stored]
    private Button _catchAllPanel = null!;

    [Stored]
    public PanelBase ParentPanel { get; set; } = null!;

    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement Body { get; set; } = null!;

    [Stored]
    public UIElement Arrow { get; set; } = null!;

    [Stored]
    public AggregateAnimation OpenAnimation { get; set; } = null!;

    [Stored]
    public Camera FieldCamera { get; set; } = null!;

    /// <summary>Hides everything while a question lies over the battle.</summary>
    public ReactiveProperty<bool> HiddenEffect { get; } = new(false);

    public override void Initialize(TutorialQuestBattleField field, SceneSharedParameters sceneShared)
    {
        battle = field;
        foreach (var (presenter, state) in markerPresenters.Zip(markerStates))
        {
            state.AnimationDirection.Value = TutorialMarkerAnimationDirection.RepeatReverseAuto;
            presenter.Initialize(state);
        }

        field.CurrentMessage.Select(Show).Switch().Subscribe(_ => canInput = true).AddTo(LifetimeDisposables);
        field.CurrentMessage.CombineLatest(isPointing, static (message, isPointing) => message is { HideArrow: false } && !isPointing).Subscribe(wantsTap =>
        {
            Arrow.ShowInPlace(wantsTap);
            _catchAllPanel.Show(wantsTap);
        }).AddTo(LifetimeDisposables);
        _catchAllPanel.SubscribeTap(sceneShared.CanUserInput, Tap).AddTo(LifetimeDisposables);
        field.OnMarkerStateChange.Subscribe(SetMarkerState).AddTo(LifetimeDisposables);
        HiddenEffect.Subscribe(isHidden => this.ShowInPlace(!isHidden)).AddTo(LifetimeDisposables);
        Follow(field.IsMpBarHighlighted, Category.mpBar, () => commandPanel.MpGauge);
        Follow(field.IsTpBarHighlighted, Category.tpBar, () => commandPanel.TpGauge);
        Follow(field.IsTargetMarkerHighlighted, Category.target, () => field.MainLoop.Player.GetFixedTarget() is null ? cursors.AttackCursor : cursors.FixedAttackCursor);
    }

    public void SetMarkerState(TutorialQuestEventMarker marker)
    {
        var index = marker.MarkerId == 0 ? 0 : 1;
        var target = marker.MarkerKind is null ? null : battle.HighlightManager!.CurrentHighlightedObjects
            .Where(entry => entry.Category == marker.TargetDetailCategory)
            .OrderByDescending(entry => entry.MarkerId == marker.MarkerId)
            .Select(static entry => entry.Target)
            .FirstOrDefault();
        var state = markerStates[index];
        (isPointing.Value, state.Enabled.Value) = (marker.MarkerKind == TutorialMarkerKind.Pointer, target is not null);
        if (target is not null)
        {
            state.Kind.Value = marker.MarkerKind!.Value;
            state.TargetElement.Value = marker.TargetDetailCategory is Category.command or Category.mode or Category.mpBar or Category.tpBar
                ? target.GetComponentInParent<UIElement>()
                : Place(spots[index], target, marker.TargetDetailCategory == Category.memberModel ? MemberHeight : 0);
        }
    }

    private UIElement Place(UIElement spot, SceneObject target, float height)
    {
        var point = FieldCamera.WorldToScreenPoint(target.Transform.Position);
        spot.Margin.Value = new(point.X - (UIElement.Absolute(spot.Width, 0) / 2), 0, 0, point.Y + height);
        return spot;
    }

    /// <summary>Lets a part of the screen blink, and names it to the markers.</summary>
    private void Follow(IObservable<bool> isHighlighted, Category category, Func<Component> part)
    {
        var blink = new TutorialBattleObjectBlinkAnimation(Color.White, 1, 1.08f).AddTo(LifetimeDisposables);
        blink.CurrentScale.Skip(1).Where(_ => category != Category.target).Subscribe(scale => part().Transform.LocalScale = new(scale, scale, 1)).AddTo(LifetimeDisposables);
        isHighlighted.Skip(1).Subscribe(isOn =>
        {
            var highlighted = battle.HighlightManager!.CurrentHighlightedObjects;
            highlighted.RemoveAll(entry => entry.Category == category);
            highlighted.AddRange(isOn ? [(category, part().SceneObject, 0)] : []);
            blink.Enabled.Value = isOn;
        }).AddTo(LifetimeDisposables);
    }

    private IObservable<Unit> Show(TutorialQuestBattleEventMessage? message)
    {
        canInput = false;
        ParentPanel.Show(message is not null);
        if (message is null)
        {
            return Observable.Empty<Unit>();
        }

        (Title.Text, Body.Text, ParentPanel.VerticalAlignment.Value) = (message.Title, message.Body, message.Alignment);
        return OpenAnimation.Play(ParentPanel);
    }

    private void Tap()
    {
        if (canInput)
        {
            canInput = false;
            battle.OnMessageClick.OnNext(Unit.Default);
        }
    }
}
