using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Guild.Scenes;

/// <summary>One question on the way to recommended guilds. In the tutorial there is no way back, and after a while a hand points at the way on.</summary>
public abstract class QuestionSceneBase<T> : GuildPageSceneBase
    where T : struct
{
    private const float WaitTime = 5;

    private readonly SerialDisposable wait = new();
    private readonly ReactiveProperty<bool> isPointerVisible = new();
    private bool isChangedFromDefault;
    private bool isWaitTimeCompleted;

    [Stored]
    public PanelBase Choices { get; set; } = null!;

    [Stored]
    public Toggle ChoicePrefab { get; set; } = null!;

    [Stored]
    public Button NextButton { get; set; } = null!;

    [Stored]
    public UIElement Pointer { get; set; } = null!;

    /// <summary>None while the player has taken it back.</summary>
    protected ReactiveProperty<T?> Answer { get; } = new();

    protected static bool IsTutorial => ApplicationContext.Current.Tutorial!.GuildTutorialStatus == GuildTutorialStatus.None;

    /// <summary>The first is chosen at first.</summary>
    protected abstract (T Value, string Label)[] Options { get; }

    protected virtual bool AllowsNoAnswer => false;

    /// <summary>Who leaves it at this one may still be reading.</summary>
    protected abstract T ExpectedAnswer { get; }

    protected override void Fill(Arrival arrival)
    {
        isPointerVisible.Value = IsTutorial;

        if (arrival == Arrival.Anew)
        {
            Answer.Value = Options[0].Value;
        }

        Page.BackButton.SetInteractableWithSwitchPattern(!IsTutorial);
    }

    protected abstract SceneArgsBase Next(T answer);

    protected override void InitializeCore()
    {
        Choices.Refill(ChoicePrefab, Options, (toggle, option) =>
        {
            toggle.GetComponentInChildren<TextElement>(true)!.Text = option.Label;
            Answer.Subscribe(answer => toggle.IsOn = answer.Equals(option.Value)).AddTo(toggle);
            toggle.OnValueChangedAsObservable().Where(isOn => isOn != Answer.Value.Equals(option.Value)).Subscribe(isOn =>
                Answer.SetValueAndForceNotify(isOn || !AllowsNoAnswer ? option.Value : null)).AddTo(toggle);
        });
        BindClick(NextButton, () => Answer.Value is { } answer ? Push(Next(answer)) : Observable.ReturnUnit());
        Answer.Subscribe(answer => NextButton.SetInteractableWithSwitchPattern(answer is not null)).AddTo(LifetimeDisposables);
        new CompositeDisposable(wait, isPointerVisible.SubscribeToShowInPlace(Pointer), Answer.Skip(1).Subscribe(UpdatePointer)).AddTo(LifetimeDisposables);
    }

    /// <summary>The wait begins with the first answer that isn't the expected one, and again when the player has taken theirs back.</summary>
    private void UpdatePointer(T? answer)
    {
        isChangedFromDefault |= !Equals(answer, ExpectedAnswer);
        if (answer is null)
        {
            (isWaitTimeCompleted, wait.Disposable) = (false, null);
        }

        if (isChangedFromDefault && wait.Disposable is null)
        {
            wait.Disposable = Observable.Timer(WaitTime).Subscribe(_ =>
            {
                isWaitTimeCompleted = true;
                ShowPointer();
            });
        }

        ShowPointer();
    }

    private void ShowPointer() => isPointerVisible.Value = IsTutorial && Answer.Value is not null && isWaitTimeCompleted;
}
