using Solvane.Quorin.Features.Input;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Animations;
using Talmet.Quorin;

namespace Solvane.Quorin.Areas.Tutorial.Presenters;

/// <param name="ClickAction">Runs when the player has confirmed.</param>
public sealed record TutorialSkipButtonSettings(Func<IObservable<Unit>> ClickAction, HorizontalAlignment HorizontalAlignment, string ConfirmText = "要跳過新手教學嗎？");

/// <summary>The way out of a lesson, with its question. It lies in the navigator, so it is seen only while a step is.</summary>
public sealed class TutorialSkipButtonPresenter : SimplePresenterBase<TutorialSkipButtonSettings?>
{
    private readonly ReactiveProperty<bool> isIdle = new(true);

    [Stored]
    public Button SkipButton { get; set; } = null!;

    [Stored]
    public Button ConfirmOkButton { get; set; } = null!;

    [Stored]
    public Button ConfirmCancelButton { get; set; } = null!;

    /// <summary>The shade with the question on it.</summary>
    [Stored]
    public UIElement ConfirmPanel { get; set; } = null!;

    [Stored]
    public TextElement ConfirmBodyText { get; set; } = null!;

    [Stored]
    public AggregateAnimation ConfirmShowAnimation { get; set; } = null!;

    [Stored]
    public AggregateAnimation ConfirmHideAnimation { get; set; } = null!;

    [Stored]
    public UIElement ConfirmPopup { get; set; } = null!;

    /// <summary>None hides the button.</summary>
    public ReactiveProperty<TutorialSkipButtonSettings?> Settings { get; } = new();

    private bool IsAsking => ConfirmPanel.Visibility.Value == Visibility.Visible;

    public override void Initialize(TutorialSkipButtonSettings? argument)
    {
        Settings.Value = argument;
        ConfirmPanel.Show(false);
        CommonCamera.Instance.ApplyCameraToScene(GetComponentsInChildren<Canvas>(true), isOverlap: false);
        Settings.Subscribe(Fill).AddTo(this);
        SkipButton.SubscribeClick(isIdle, ShowAsync).AddTo(this);
        ConfirmCancelButton.SubscribeClick(isIdle, HideAsync).AddTo(this);
        HardwareBackButtonObserver.OnBackButtonPressed().SelectMany(_ => HideAsync()).Subscribe().AddTo(this);
        ConfirmOkButton.SubscribeClick(isIdle, Skip).AddTo(this);
    }

    public IObservable<Unit> ShowAsync()
    {
        ConfirmPanel.Show(true);
        return ConfirmShowAnimation.Play(ConfirmPopup);
    }

    public IObservable<Unit> HideAsync() => IsAsking ? ConfirmHideAnimation.Play(ConfirmPopup).Do(_ => ConfirmPanel.Show(false)) : Observable.ReturnUnit();

    /// <remarks>The action may well destroy the button, so it can't belong to it.</remarks>
    private IObservable<Unit> Skip() => HideAsync().Do(_ => Settings.Value?.ClickAction().Subscribe());

    private void Fill(TutorialSkipButtonSettings? settings)
    {
        SkipButton.Show(settings is not null);
        if (settings is not null)
        {
            ConfirmBodyText.Text = settings.ConfirmText;
            SkipButton.GetComponent<UIElement>()!.HorizontalAlignment.Value = settings.HorizontalAlignment;
        }
    }
}
