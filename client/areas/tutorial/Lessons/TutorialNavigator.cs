using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Features.Input;
using Solvane.Quorin.Features.UI;
using Talmet.Quorin;

namespace Solvane.Quorin.Areas.Tutorial.Presenters;

/// <summary>
/// Leads a player through a lesson on one screen: it darkens everything but what matters, points at that, says what to do and
/// waits until it is done.
/// </summary>
public sealed class TutorialNavigator : SimplePresenterBase<Unit>
{
    /// <summary>Of the hand that points down at something.</summary>
    private const float MarkerHeight = 96;

    private static readonly Logger logger = new(nameof(TutorialNavigator));

    private readonly TutorialMarkerState tutorialMarkerState = new();
    private readonly TutorialMessage tutorialMessage = new("", "", VerticalAlignment.Center);
    private readonly SerialDisposable stepDisposable = new();
    private Button tapTarget = null!;
    private MainButton enterTarget = null!;

    /// <summary>The step that was shown when the player left the screen.</summary>
    private TutorialNavigationStep? interrupted;
    private TutorialMessageBoxPresenter messageBox = null!;

    /// <summary>Fills the screen and holds the steps.</summary>
    [Stored]
    public Panel StepsPanel { get; set; } = null!;

    [Stored]
    public TutorialMarkerPresenter MarkerPresenterPrefab { get; set; } = null!;

    [Stored]
    public TutorialNavigationStep[] Steps { get; set; } = [];

    /// <summary>None while nothing is shown.</summary>
    public TutorialNavigationStep? CurrentStep { get; private set; }

    /// <summary>None until a lesson offers to be skipped.</summary>
    public TutorialSkipButtonPresenter? SkipButton { get; private set; }

    public bool IsStepVisible => CurrentStep is not null;

    public override void Initialize(Unit argument)
    {
        MarkerPresenterPrefab.SceneObject.Copy(StepsPanel.Transform).GetComponent<TutorialMarkerPresenter>()!.Initialize(tutorialMarkerState);
        stepDisposable.AddTo(this);
        Array.ForEach(Steps, static step => step.Hide());
        CommonCamera.Instance.ApplyCameraToScene(GetComponentsInChildren<Canvas>(true), isOverlap: false);
        tapTarget = StepsPanel.SceneObject.GetOrAddComponent<Button>();
        enterTarget = StepsPanel.SceneObject.GetOrAddComponent<MainButton>();
        ListenToTaps(false);
        messageBox = Resources.Load<TutorialMessageBoxPresenter>("Prefabs/Tutorial/TutorialMessageBox")!.Copy(Transform);
        messageBox.Initialize(tutorialMessage);
        SceneObject.SetActive(false);
    }

    /// <param name="settings">None takes the offer back.</param>
    public void SetSkipSettings(TutorialSkipButtonSettings? settings)
    {
        if (SkipButton is null && settings is not null)
        {
            SkipButton = Resources.Load<TutorialSkipButtonPresenter>("Prefabs/Tutorial/TutorialSkipButton")!.Copy(Transform);
            SkipButton.Initialize(settings);
        }

        SkipButton?.Settings.Value = settings;
    }

    /// <summary>Shows a step until the player taps anywhere.</summary>
    public IObservable<Unit> StepWithMessageAsync(int step, TutorialMessageBoxSceneArgs? messageBoxArgs)
    {
        DisableTutorialUserInput();
        return ShowStep(step, hasArrow: true, messageBoxArgs, blockInteraction: true)
            .SelectMany(_ => WaitForTap().Merge(CurrentStep!.OnContinueStepAsObservable()).Take(1))
            .SelectMany(_ => HideStepAsync());
    }

    /// <summary>Shows a step until the player taps one of its buttons.</summary>
    public IObservable<Unit> StepWithActionAsync(int step, TutorialMessageBoxSceneArgs? messageBoxArgs) => StepWithActionAsync(
        step, () => CurrentStep!.OnContinueStepAsObservable().Do(static _ => logger.Debug("OnContinueStep")), messageBoxArgs);

    /// <summary>Shows a step until the action is done.</summary>
    public IObservable<Unit> StepWithActionAsync(int step, Func<IObservable<Unit>> actionAsync, TutorialMessageBoxSceneArgs? messageBoxArgs)
    {
        DisableTutorialUserInput();
        return ShowStep(step, hasArrow: false, messageBoxArgs, blockInteraction: false)
            .Do(_ => EnableTutorialUserInput())
            .SelectMany(_ => actionAsync())
            .SelectMany(_ => HideStepAsync());
    }

    /// <summary>The player can do nothing afterwards until somebody allows it again.</summary>
    public IObservable<Unit> HideStepAsync() => IsStepVisible
        ? messageBox.HideAsync().Do(_ =>
        {
            SetCurrentStep(null, blockInteraction: false);
            SceneObject.SetActive(false);
            DisableTutorialUserInput();
            LessonNight.Stay();
        })
        : Observable.ReturnUnit();

    public void EnableTutorialUserInput() => SolvaneSceneBase.EnableUserInput();

    /// <summary>A popup that has come over the lesson's screen stays usable, or nobody could close it.</summary>
    public void DisableTutorialUserInput()
    {
        var top = NavigationService.Current.CurrentScene.Value;
        if (top is not IPopup || top == TalmetSceneBase.GetCurrent(this))
        {
            SolvaneSceneBase.DisableUserInput();
        }
    }

    /// <summary>Goes on with the step in whose middle the player left.</summary>
    protected override void OnEnabled()
    {
        CampSceneBase.DisableGlobalBack();
        if (interrupted is { } step)
        {
            interrupted = null;
            SetCurrentStep(step, step.BlockInteraction);
            messageBox.Resume();
        }
    }

    protected override void OnDisabled()
    {
        CampSceneBase.EnableGlobalBack();
        interrupted = CurrentStep;
        SetCurrentStep(null, blockInteraction: false);
    }

    private IObservable<Unit> ShowStep(int step, bool hasArrow, TutorialMessageBoxSceneArgs? message, bool blockInteraction)
    {
        if (step < 0 || step >= Steps.Length)
        {
            throw new ArgumentOutOfRangeException(nameof(step), "ステップ数が範囲外です。");
        }

        return Observable.Defer(HideStepAsync).SelectMany(_ =>
        {
            LessonNight.Go();
            SceneObject.SetActive(true);
            SetCurrentStep(Steps[step], blockInteraction);
            if (message is null)
            {
                return Observable.ReturnUnit();
            }

            logger.Debug($"[Step {step}] {message.Title}: {message.Body}");
            (tutorialMessage.Title.Value, tutorialMessage.Body.Value, tutorialMessage.Position.Value) = (message.Title, message.Body, message.Position);
            return messageBox.ShowAsync(hasArrow);
        });
    }

    private IObservable<Unit> WaitForTap()
    {
        ListenToTaps(true);
        return tapTarget.OnClickAsObservable().Take(1).Do(_ => ListenToTaps(false));
    }

    private void ListenToTaps(bool isWaiting) => tapTarget.enabled = enterTarget.enabled = isWaiting;

    private void SetCurrentStep(TutorialNavigationStep? step, bool blockInteraction)
    {
        CurrentStep.Alive()?.Hide();
        CurrentStep = step;
        stepDisposable.Disposable = null;
        step?.BlockInteraction = blockInteraction;
        step?.Show();
        tutorialMarkerState.Enabled.Value = false;
        if (step?.GetMarkerTarget() is { } target)
        {
            // The marker can find its place only when the step has taken its own.
            stepDisposable.Disposable = Observable.TimerFrames(2).Subscribe(_ => stepDisposable.Disposable = Point(target));
        }
    }

    private CompositeDisposable Point(TutorialMarkerTarget target)
    {
        (tutorialMarkerState.TargetElement.Value, tutorialMarkerState.Destination.Value, tutorialMarkerState.Enabled.Value) = (target.UIElement, target.Destination, true);
        var isCovered = target.UIElement is { } element && IsCoveredAbove(element);
        return new(
            target.MarkerKind.Subscribe(kind => tutorialMarkerState.Kind.Value = kind),
            target.MarkerPosition.Subscribe(position => tutorialMarkerState.Position.Value = isCovered ? TutorialMarkerPosition.Bottom : position),
            target.Rotation.Subscribe(rotation => tutorialMarkerState.Rotation.Value = isCovered ? 180 : rotation),
            target.AnimationDirection.Subscribe(direction => tutorialMarkerState.AnimationDirection.Value = direction));
    }

    /// <summary>Whether a marker above the element would lie under the way out, or leave the screen.</summary>
    private bool IsCoveredAbove(UIElement element)
    {
        Span<Vector3> screen = stackalloc Vector3[4], way = stackalloc Vector3[4], place = stackalloc Vector3[4];
        StepsPanel.RectTransform.GetWorldCorners(screen);
        element.RectTransform.GetWorldCorners(place);
        var ceiling = screen[1].Y;
        if (SkipButton?.Settings.Value is not null)
        {
            ((RectTransform)SkipButton.SkipButton.Transform).GetWorldCorners(way);
            var middle = (place[0].X + place[2].X) / 2;
            ceiling = middle > way[0].X && middle < way[2].X && place[1].Y <= way[0].Y ? way[0].Y : way[1].Y;
        }

        return ceiling - place[1].Y < MarkerHeight * StepsPanel.Transform.LossyScale.Y;
    }
}
