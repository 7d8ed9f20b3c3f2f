/*
 * Shows the messages of a tutorial battle and marks what they speak of. Each new CurrentMessage
 * closes the open box, fills it and opens it again; after that one tap is let through to
 * OnMessageClick. Gauges and target marks enter the field's highlights while they blink, and
 * SetMarkerState looks up a marker's target among the highlights by category. The target is kept
 * in marked, and every update FollowMarked lays a frame around it, to which the marker holds. The
 * field needs its HighlightManager before the first marker with a kind arrives.
 */
using Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Features.UI.Animations;
using Category = Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest.TutorialQuestEventMarkerTargetDetailCategory;

namespace Solvane.Quorin.Areas.Battle.Presenters.TutorialQuest;

/// <summary>What the script of a battle says and points at. A tap on the box leads on, and one anywhere once an arrow has shown something.</summary>
public sealed class TutorialQuestBattleMessagePresenter : SolvanePresenterBase<TutorialQuestBattleField>
{
    /// <summary>How near a hand comes to the middle of a figure, in pixels.</summary>
    private const float Reach = 24;

    /// <summary>The room that a marker takes. Nearer to the right edge, a hand's balloon would be cut off.</summary>
    private const float MarkerSize = 96;

    private const float SmallArrow = 0.7f;
    private const float GaugeSwell = 1.2f;

    /// <summary>So far things sway before their markers come along, in pixels.</summary>
    private const float Sway = 8;

    /// <summary>
    /// Shares its index with markerPresenters, frames and marked: 0 for marker id 0, and 1 for any
    /// other id. Both stored arrays therefore need two entries.
    /// </summary>
    private readonly TutorialMarkerState[] markerStates = [new(), new()];
    private readonly ReactiveProperty<bool> takesTapsAnywhere = new(false);
    private TutorialQuestBattleField battle = null!;
    /// <summary>
    /// Null where a marker points at nothing. Size is that of the frame, already widened to make
    /// room for the marker.
    /// </summary>
    private readonly (SceneObject Thing, Vector2 Size)?[] marked = new (SceneObject, Vector2)?[2];
    /// <summary>
    /// True from the end of the opening animation until the first tap or the next message, so one
    /// message gives at most one click.
    /// </summary>
    private bool canInput;

    [Stored]
    private TutorialMarkerPresenter[] markerPresenters = [];

    /// <summary>For each marker, the frame that lies around what it points at.</summary>
    [Stored]
    private UIElement[] frames = [];

    /// <summary>Darkens the field below what is highlighted.</summary>
    [Stored]
    private SceneObject fieldShade = null!;

    [Stored]
    private UIElement panelShade = null!;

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
    public AggregateAnimation CloseAnimation { get; set; } = null!;

    [Stored]
    public Camera FieldCamera { get; set; } = null!;

    /// <summary>Hides arrows and markers while a question lies over the battle.</summary>
    public ReactiveProperty<bool> HiddenEffect { get; } = new(false);

    public override void Initialize(TutorialQuestBattleField field, SceneSharedParameters sceneShared)
    {
        battle = field;
        foreach (var (presenter, state) in markerPresenters.Zip(markerStates))
        {
            presenter.Initialize(state);
        }

        // Switch drops a Show that is still animating when a newer message comes, so an outdated
        // one cannot unlock input.
        field.CurrentMessage.Select(Show).Switch().Subscribe(_ => canInput = true).AddTo(LifetimeDisposables);
        // False for a missing message as well as for one that hides its arrow.
        var wantsTap = field.CurrentMessage.Select(static message => message is { HideArrow: false });
        FlagStreams.All(wantsTap, HiddenEffect.Not()).Subscribe(Arrow.ShowInPlace).AddTo(LifetimeDisposables);
        // Outside these conditions the panel is hidden and leaves taps to what lies below.
        FlagStreams.All(wantsTap, takesTapsAnywhere).SubscribeToShow(_catchAllPanel).AddTo(LifetimeDisposables);
        _catchAllPanel.SubscribeEachTap(sceneShared.CanUserInput, Tap).AddTo(LifetimeDisposables);
        ParentPanel.GetComponent<Button>()!.SubscribeEachTap(sceneShared.CanUserInput, Tap).AddTo(LifetimeDisposables);
        field.OnMarkerStateChange.Subscribe(SetMarkerState).AddTo(LifetimeDisposables);
        // Turns off the canvases and leaves the marker states alone, so changes made meanwhile
        // show once the question is gone.
        HiddenEffect.Subscribe(isHidden => Array.ForEach(markerPresenters, marker => marker.GetComponentInParent<Canvas>()?.enabled = !isHidden)).AddTo(LifetimeDisposables);
        field.CurrentMessage.Subscribe(message =>
        {
            // LetsMembersChoose is read when the message changes; switching it during a message
            // has no effect on the shades until the next one.
            var isDark = message is not null && !field.MainLoop.LetsMembersChoose;
            fieldShade.SetActive(isDark);
            panelShade.Show(isDark);
        }).AddTo(LifetimeDisposables);
        Observable.EveryUpdate().Subscribe(_ => FollowMarked()).AddTo(LifetimeDisposables);
        Follow(field.IsMpBarHighlighted, Category.mpBar, commandPanel.MpGauge);
        Follow(field.IsTpBarHighlighted, Category.tpBar, commandPanel.TpGauge);
        FollowTargetMark();
    }

    /// <summary>
    /// A null MarkerKind clears the marker, and so does a category with nothing highlighted in it.
    /// </summary>
    public void SetMarkerState(TutorialQuestEventMarker marker)
    {
        var index = marker.MarkerId == 0 ? 0 : 1;
        // Descending order puts true first, so a highlight with the marker's own id wins and
        // another of the category serves otherwise. With highlights of ids 0 and 1, marker 1 takes
        // the second; with id 0 alone, it takes that.
        var target = marker.MarkerKind is null ? null : battle.HighlightManager!.CurrentHighlightedObjects
            .Where(entry => entry.Category == marker.TargetDetailCategory)
            .OrderByDescending(entry => entry.MarkerId == marker.MarkerId)
            .Select(static entry => entry.Target)
            .FirstOrDefault();
        var state = markerStates[index];
        state.Enabled.Value = target is not null;
        if (marker.MarkerKind is { } kind)
        {
            // Clearing a marker skips this, so the last kind shown goes on deciding where taps
            // count.
            takesTapsAnywhere.Value = kind == TutorialMarkerKind.Arrow;
        }

        // Forgets the old target even if no new one is found, so that the frame stops following
        // it.
        marked[index] = null;
        if (target is not null)
        {
            // Judged by place alone: an arrow at something in the right half of the field comes
            // from the left, turned by 90 degrees. All other markers sit on top.
            var isFriend = marker.MarkerKind == TutorialMarkerKind.Arrow && !IsOnPanel(target) && PlaceOf(target).X > Screen.Size.X / 2;
            var size = SizeOf(target, marker);
            // The frame is at least 96 pixels long on the side where the marker sits: its height
            // for one at the left, its width for one on top. A frame of 48 by 48 under a top
            // marker becomes 96 by 48.
            marked[index] = (target, isFriend
                ? size with { Y = Math.Max(size.Y, MarkerSize) }
                : size with { X = Math.Max(size.X, MarkerSize) });
            // Places the frame now instead of at the next update, before the marker is tied to it
            // below.
            FollowMarked();
            (state.Position.Value, state.Rotation.Value) = isFriend ? (TutorialMarkerPosition.Left, 90) : (TutorialMarkerPosition.Top, 0);
            state.AnimationDirection.Value = marker is { TargetDetailCategory: Category.mode, MarkerKind: TutorialMarkerKind.Pointer } ? TutorialMarkerAnimationDirection.RepeatReverseAuto : TutorialMarkerAnimationDirection.None;
            state.MarkerScale.Value = marker.IsSmall ? SmallArrow : 1;
            // On a screen 1920 wide, a hand beyond 1824 loses its balloon. MarkerKind cannot be
            // null here, as a target is only looked up for a marker that has one.
            state.Kind.Value = marker.MarkerKind == TutorialMarkerKind.Pointer && PlaceOf(target).X > Screen.Size.X - MarkerSize ? TutorialMarkerKind.PointerWithoutBalloon : marker.MarkerKind!.Value;
            state.TargetElement.Value = frames[index].GetComponentsInChildren<UIElement>().Last();
        }
    }

    /// <summary>Things of the field are drawn by its own camera, those of the panel by that of all screens.</summary>
    private Camera CameraOf(SceneObject thing) => thing.GetComponentInParent<Canvas>()?.RootCanvas.WorldCamera.Alive() ?? FieldCamera;

    /// <summary>
    /// Something without a canvas, or whose canvas has no living camera, falls back to FieldCamera
    /// and counts as part of the field.
    /// </summary>
    private bool IsOnPanel(SceneObject thing) => CameraOf(thing) != FieldCamera;

    /// <summary>The middle of something, in pixels from the lower left.</summary>
    private Vector2 PlaceOf(SceneObject thing)
    {
        // For a member's figure the member's own Center is used, in its parent's space. Other
        // things give the centre of their rectangle, or their origin if they have none.
        var middle = thing.GetComponentInParent<BattleMemberPresenter>() is { } member && member.Actor.SpineInstance == thing
            ? member.Transform.Parent!.TransformPoint(new(member.Center, 0))
            : thing.Transform.TransformPoint(new((thing.Transform as RectTransform)?.Rect.Center ?? default, 0));
        return CameraOf(thing).WorldToScreenPoint(middle).AsVector2();
    }

    /// <summary>A hand comes close, an arrow stays outside.</summary>
    private Vector2 SizeOf(SceneObject thing, TutorialQuestEventMarker marker)
    {
        // A hand gets a square of 24. An arrow gets one of 1.4 times the height from feet to
        // middle: with the middle 100 pixels above the feet, the side is 140 and the frame ends 70
        // above the middle.
        if (marker.TargetDetailCategory == Category.memberModel && thing.GetComponentInParent<BattleMemberPresenter>() is { } member)
        {
            var feet = FieldCamera.WorldToScreenPoint(member.Transform.Position).AsVector2();
            return marker.MarkerKind == TutorialMarkerKind.Pointer ? new(Reach) : new((PlaceOf(thing).Y - feet.Y) * 1.4f);
        }

        // Panel elements are framed at their own size, anything else with a square of 48.
        return thing.Transform is RectTransform { Rect: var own } && IsOnPanel(thing) ? own.Size : new(Reach * 2);
    }

    /// <summary>Keeps the frames around things that move.</summary>
    private void FollowMarked()
    {
        foreach (var (index, target) in marked.Index())
        {
            // Once a thing is destroyed, its frame stays where it last was.
            if (target is ({ IsAlive: true } thing, var size))
            {
                // The lower left corner: a middle at (500, 300) with a size of 96 by 48 gives
                // (452, 276).
                var (frame, corner) = (frames[index], PlaceOf(thing) - (size / 2));
                (frame.Width.Value, frame.Height.Value) = (new(size.X, false), new(size.Y, false));
                // Small movements are ignored so that the marker does not tremble with an idle
                // figure. At 5 pixels off the frame stays; at 9 it jumps the whole way.
                if (Vector2.Distance(new(frame.Margin.Value.Left.Value, frame.Margin.Value.Bottom.Value), corner) > Sway)
                {
                    frame.Margin.Value = new(corner.X, 0, 0, corner.Y);
                }
            }
        }
    }

    /// <summary>Lets a gauge blink, and names it to the markers.</summary>
    private void Follow(IObservable<bool> isHighlighted, Category category, Component gauge)
    {
        var blink = TutorialBattleObjectBlinkAnimation.ForGraphicsOf(gauge.SceneObject, GaugeSwell).AddTo(LifetimeDisposables);
        // The first value comes with the subscription and is skipped, so the gauge keeps its own
        // scale until a blink changes it.
        blink.CurrentScale.Skip(1).Subscribe(scale => gauge.Transform.LocalScale = new(scale, scale, 1)).AddTo(LifetimeDisposables);
        // Skips the state given on subscription, which would otherwise remove a highlight never
        // added. The source has to replay its current value, or the first real change would be
        // lost.
        isHighlighted.Skip(1).Subscribe(isOn =>
        {
            if (isOn)
            {
                battle.AddHighlight(gauge.SceneObject, isInteractable: false, category);
            }
            else
            {
                battle.RemoveHighlight(gauge.SceneObject, category);
            }

            blink.Enabled.Value = isOn;
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>There is one mark for whom the player has chosen, and one for whom the game has.</summary>
    private void FollowTargetMark()
    {
        Graphic[] marks = [cursors.AttackCursor.CursorImage, cursors.FixedAttackCursor.CursorImage];
        // One blink, based on the first mark's colour, paints both marks, so it need not know
        // which is in use.
        var blink = new TutorialBattleObjectBlinkAnimation(marks[0].Color, 1, 1).AddTo(LifetimeDisposables);
        blink.CurrentColor.Skip(1).Subscribe(color => Array.ForEach(marks, mark => mark.Color = color)).AddTo(LifetimeDisposables);
        battle.IsTargetMarkerHighlighted.Skip(1).Subscribe(isOn =>
        {
            battle.HighlightUi(marks[battle.MainLoop.Player.GetFixedTarget() is null ? 0 : 1].SceneObject, isOn, Category.target);
            blink.Enabled.Value = isOn;
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>An open box closes first, also to make way for the next message. Gives its value when the message is there.</summary>
    private IObservable<Unit> Show(TutorialQuestBattleEventMessage? message)
    {
        // Locks input before the closing animation starts, so taps during either animation do not
        // count.
        canInput = false;
        var closing = ParentPanel.Visibility.Value == Visibility.Visible ? CloseAnimation.Play(ParentPanel) : Observable.ReturnUnit();
        return closing.SelectMany(_ =>
        {
            ParentPanel.Show(message is not null);
            if (message is null)
            {
                // Gives no value, so the subscriber in Initialize leaves canInput false while no
                // box is there.
                return Observable.Empty<Unit>();
            }

            (Title.Text, Body.Text, ParentPanel.VerticalAlignment.Value) = (message.Title, message.Body, message.Alignment);
            return OpenAnimation.Play(ParentPanel);
        });
    }

    private void Tap()
    {
        if (canInput)
        {
            // Locked before the click goes out: a listener may set the next message within OnNext,
            // and locking afterwards could undo the unlock of that message.
            canInput = false;
            battle.OnMessageClick.OnNext(Unit.Default);
        }
    }
}
