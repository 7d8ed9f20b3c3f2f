/*
 * Runs the speech bubble as a loop that, on each update, starts a message unless one is in
 * progress. StartMessage begins the loop; SpeakNext picks from the shared NaviCharaCamp model, the
 * greeting first, then the additions, then the idle lines. The choice becomes one sequence in
 * Play, which holds IsMessagePlaying true until bubble and voice are done. NaviCharaFigure must be
 * set before StartMessage, since Speak moves its mouth.
 */
using Solvane.Quorin.Areas.Shared.Scripts.NaviChara;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Quorin.Features.UI.Animations;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>The bubble in which the navigation character greets the player, and passes the time when nothing happens.</summary>
public class NaviCharaCampMessagePanelPresenter : SolvanePresenterBase<NaviCharaCamp>
{
    private readonly SerialDisposable loop = new();
    private readonly SerialDisposable message = new();
    private NaviCharaCamp model = null!;
    private bool hideMessage = true;

    [Stored]
    public AggregateAnimation MessagePanelOpen { get; set; } = null!;

    [Stored]
    public AggregateAnimation MessagePanelClose { get; set; } = null!;

    [Stored]
    public TextElement Message { get; set; } = null!;

    [Stored]
    public new TextElement Name { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger NaviTouch { get; set; } = null!;

    /// <summary>True until the voice of a message has ended.</summary>
    public bool IsMessagePlaying { get; private set; }

    public NaviCharaFigure NaviCharaFigure { get; set; } = null!;

    public UIElement Element => field ??= GetComponent<UIElement>()!;

    public override void Initialize(NaviCharaCamp presenterArgument, SceneSharedParameters sceneShared)
    {
        model = presenterArgument;
        loop.AddTo(LifetimeDisposables);
        message.AddTo(LifetimeDisposables);
        Show(model.NaviCharaName, Name);
        Show(model.CurrentMessage, Message);
        NaviTouch.SubscribeClick(sceneShared.CanUserInput, Observable.ReturnUnit).AddTo(LifetimeDisposables);
    }

    /// <summary>Speaks from now on until the bubble is hidden. Players who return aren't greeted again unless the screen insists.</summary>
    public void StartMessage(bool isNavigateBack)
    {
        Element.Visibility.Value = Visibility.Hidden;
        // A new loop replaces the one before. ForceEnterMessage is read again on each update, so a
        // value set later still counts.
        loop.Disposable = Observable.EveryUpdate()
            .TakeUntil(SceneObject.OnDisableAsObservable())
            .Subscribe(_ => SpeakNext(model.ForceEnterMessage ?? !isNavigateBack), Stop);
    }

    /// <summary>Silence at once: the screen has something else to say.</summary>
    public void Reset(int naviCharaFigureId)
    {
        model.ResetLastMessageId();
        Stop();
        model.VoicePlayer.Stop();
        Transform.LocalScale = default;
        hideMessage = true;
    }

    public IObservable<Unit> OpenMessage()
    {
        hideMessage = false;
        // One value at the end, even if the animation gives none, so that the steps chained to it
        // run once.
        return MessagePanelOpen.Play(Element).LastOrDefaultAsync();
    }

    public IObservable<Unit> CloseMessage()
    {
        if (hideMessage)
        {
            // Still gives a value, or the message chained to it would never be spoken.
            return Observable.ReturnUnit();
        }

        hideMessage = true;
        return MessagePanelClose.Play(Element).LastOrDefaultAsync();
    }

    private void Show(IObservable<string?> source, TextElement text) =>
        source.Where(static value => !string.IsNullOrEmpty(value)).Subscribe(value => text.Text = value!).AddTo(LifetimeDisposables);

    /// <summary>
    /// Once the sequence is disposed its value never comes, so the flag must be cleared here or
    /// SpeakNext would stay blocked.
    /// </summary>
    private void Stop()
    {
        IsMessagePlaying = false;
        message.Disposable = null;
    }

    private void SpeakNext(bool greets)
    {
        if (IsMessagePlaying)
        {
            return;
        }

        if (greets && model.EnterNaviCharaCampMessages.FirstOrDefault(static greeting => greeting.Times > 0) is { } enter)
        {
            SetMessageEnter(enter);
        }
        else if (greets && model.SampleEnterAdditionalNaviCharaCampMessage() is { } additional)
        {
            SetMessageEnterAdditional(additional);
        }
        else if (model.SampleWaitNaviCharaCampMessage() is { } wait)
        {
            SetMessageWait(wait);
        }
    }

    private void SetMessageEnter(NaviCharaCampMessage next)
    {
        Element.Visibility.Value = Visibility.Visible;
        // Counted before it is spoken, so a greeting with Times 1 is at 0 even if it is cut off,
        // and isn't repeated.
        next.DecrementTimes();
        // Defer holds back text and voice until Play has set the flag and subscribes.
        Play(Observable.Defer(() => Speak(next)));
    }

    private void SetMessageEnterAdditional(NaviCharaCampMessage next)
    {
        Element.Visibility.Value = Visibility.Visible;
        next.DecrementTimes();
        Play(CloseMessage().SelectMany(_ => Speak(next)));
    }

    /// <summary>
    /// The flag is set during the silence too, so with WaitSecond 10 nothing else is picked for
    /// those ten seconds. Times only drops after the voice, so a line that is cut off keeps its
    /// count.
    /// </summary>
    private void SetMessageWait(NaviCharaCampMessage next) => Play(Observable.Timer(next.WaitSecond)
        .SelectMany(_ => CloseMessage())
        .SelectMany(_ =>
        {
            Element.Visibility.Value = Visibility.Visible;
            return Speak(next);
        })
        .Do(_ => next.DecrementTimes()));

    private void Play(IObservable<Unit> sequence)
    {
        // Set first: a value given during Subscribe must be able to clear it.
        IsMessagePlaying = true;
        message.Disposable = sequence.Subscribe(_ => IsMessagePlaying = false);
    }

    /// <summary>Gives one value when the bubble is open and the voice has ended.</summary>
    private IObservable<Unit> Speak(NaviCharaCampMessage next)
    {
        model.CurrentMessage.Value = next.MessageText;
        // Without a voice the length is 0, and the mouth still makes one shape.
        NaviCharaFigure.StartTalkAnimation(model.PlayVoice(next.VoiceId)?.GetLength() ?? 0);
        return OpenMessage().SelectMany(_ => Observable.EveryUpdate().FirstAsync(_ => !model.VoicePlayer.IsPlaying())).ToUnit();
    }
}
