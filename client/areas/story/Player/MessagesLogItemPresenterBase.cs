/*
 * Drives the view of one log line through its life. Initialize binds the view to the model, then
 * AppearAndStartPeroperoAsync plays the entrance and starts the typing. Once the text is complete
 * an arrow bobs, and when the line stops being the newest, Recede restyles it for good.
 */
using Solvane.Quorin.Areas.Scenario.Scripts;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Animations;
using Talmet.Quorin;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Scenario.Presenters;

/// <summary>A line in the log. Once another follows it fades, shrinks and shows who spoke.</summary>
public abstract class MessagesLogItemPresenterBase : SimplePresenterBase<ScenarioMessageLogItem>
{
    private const float ArrowDelay = 0.25f;
    private const float ArrowWay = 10;
    private const float PastSize = 0.8f;

    [Stored]
    public TextElement TextArea { get; set; } = null!;

    [Stored]
    public int DelayMilliseconds { get; set; }

    /// <summary>For lines that name no pace of their own.</summary>
    [Stored]
    public int IntervalMilliseconds { get; set; }

    [Stored]
    public Color DisabledColor { get; set; }

    [Stored]
    public ImageElement WaitInteractionArrow { get; set; } = null!;

    [Stored]
    public TextElement? NameLabel { get; set; }

    [Stored]
    public UIElement? ThumbAreaElement { get; set; }

    [Stored]
    public ImageElement? ThumbImageElement { get; set; }

    public ScenarioMessageLogItem Model { get; private set; } = null!;

    public override void Initialize(ScenarioMessageLogItem item)
    {
        Model = item;
        NameLabel?.Text = item.NameLabel;
        item.VisibleLength.Select(length => TypedText.Show(item.Message, length)).SubscribeToText(TextArea).AddTo(this);
        // IsCurrent is read after the delay, so a line that was followed within 0.25 s gets no
        // arrow.
        item.IsPeroperoCompleted.Delay(ArrowDelay).Where(isTyped => isTyped && item.IsCurrent.Value).Take(1).SelectMany(_ => Beckon()).Subscribe().AddTo(this);
        // Once only, as each call of Recede would shrink the font further.
        item.IsCurrent.Where(static isCurrent => !isCurrent).Take(1).Subscribe(_ => Recede()).AddTo(this);
        if (ThumbImageElement is { } thumb)
        {
            item.ThumbImage.Subscribe(sprite => thumb.Sprite = sprite).AddTo(this);
        }
    }

    /// <summary>
    /// Needs Initialize first, which sets Model. Typing waits for the entrance animation to end.
    /// </summary>
    public IObservable<Unit> AppearAndStartPeroperoAsync()
    {
        this.Show(true);
        WaitInteractionArrow.Show(false);
        return GetComponent<AggregateAnimation>()!.Play().SelectMany(_ => Model.StartPeroperoAsync(DelayMilliseconds, IntervalMilliseconds));
    }

    protected virtual void Recede()
    {
        WaitInteractionArrow.Show(false);
        // Inactive children are included, because the thumbnail area may not be shown until
        // further down.
        Array.ForEach(GetComponentsInChildren<CanvasRenderer>(true), renderer => renderer.Color = DisabledColor);
        // Rounded up to a whole size: 31 gives 24.8 and becomes 25.
        TextArea.Source!.FontSize = (int)MathF.Ceiling(TextArea.Source.FontSize * PastSize);
        TextArea.InvalidateMeasure();
        if (ThumbAreaElement is not { } thumb)
        {
            return;
        }

        thumb.Show(true);
        if (Model.Position.IsRight)
        {
            DockPanel.SetDock(thumb, Dock.Right);
            var margin = thumb.Margin.Value;
            // Left and right change places, so a margin of 12 left and 4 right becomes 4 left and
            // 12 right on the other side.
            thumb.Margin.Value = new(margin.Right, margin.Top, margin.Left, margin.Bottom);
        }
    }

    /// <summary>The arrow bobs around the place that the next layout gives it.</summary>
    private IObservable<Unit> Beckon()
    {
        var arrow = WaitInteractionArrow;
        arrow.Show(true);
        // Read two frames later, as the arrow has no settled place before layout. With an origin
        // of 50 it moves between 60 and 40, half a second each way.
        return Observable.TimerFrames(2).Select(_ => arrow.Transform.LocalPosition.Y)
            .SelectMany(origin => Move(origin + ArrowWay).Concat(Move(origin - ArrowWay)).Repeat())
            .TakeUntil(Model.IsCurrent.Where(static isCurrent => !isCurrent));

        // Defer makes a new tween for each repeat. An inactive arrow gets a stream that never
        // ends, which stops Repeat from going round without pause.
        IObservable<Unit> Move(float to) => Observable.Defer(() => arrow.IsActiveAndEnabled
            ? LocalYTween.Add(arrow.SceneObject, 0.5f, to).SetEasing(Easing.Of(EasingFamily.Quadratic, EasingSide.InOut)).OnCompletion()
            : Observable.Never<Unit>());
    }
}
