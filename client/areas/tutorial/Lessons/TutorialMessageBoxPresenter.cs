using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Animations;
using Talmet.Quorin;

namespace Solvane.Quorin.Areas.Tutorial.Presenters;

/// <summary>The box in which a lesson speaks. It lies over popups without darkening them.</summary>
public sealed class TutorialMessageBoxPresenter : SimplePresenterBase<TutorialMessage>, IPopup
{
    private readonly SerialDisposable arrowDelay = new();
    private int sortingOrder;

    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement Body { get; set; } = null!;

    [Stored]
    public UIElement TitleFrame { get; set; } = null!;

    /// <summary>The whole box.</summary>
    [Stored]
    public UIElement MessageFramePanel { get; set; } = null!;

    /// <summary>Asks for a tap.</summary>
    [Stored]
    public UIElement ArrowPanel { get; set; } = null!;

    /// <summary>Milliseconds until the arrow shows.</summary>
    [Stored]
    public int DisplayArrowDelay { get; set; } = 1000;

    [Stored]
    public AggregateAnimation ShowAnimation { get; set; } = null!;

    [Stored]
    public AggregateAnimation HideAnimation { get; set; } = null!;

    public IEnumerable<Canvas> Canvases => GetComponentsInChildren<Canvas>(true);

    private bool IsShown => MessageFramePanel.Visibility.Value == Visibility.Visible;

    public override void Initialize(TutorialMessage message)
    {
        message.HasTitle.SubscribeToShowInPlace(TitleFrame).AddTo(this);
        message.Title.SubscribeToText(Title, static title => title ?? "").AddTo(this);
        message.Body.SubscribeToText(Body).AddTo(this);
        message.Position.Subscribe(position => MessageFramePanel.VerticalAlignment.Value = position).AddTo(this);
        arrowDelay.AddTo(this);
        MessageFramePanel.Visibility.Value = Visibility.Hidden;
        CommonCamera.Instance.ApplyCameraToScene(Canvases, isOverlap: false);
    }

    /// <param name="isArrowDisp">Whether a tap leads on.</param>
    public IObservable<Unit> ShowAsync(bool isArrowDisp)
    {
        if (IsShown)
        {
            return Observable.ReturnUnit();
        }

        ResetArrowState(isArrowDisp);
        WithoutBlackout(popups => popups.Push(this));
        MessageFramePanel.Visibility.Value = Visibility.Visible;
        return ShowAnimation.Play(MessageFramePanel);
    }

    public IObservable<Unit> HideAsync() => IsShown
        ? HideAnimation.Play(MessageFramePanel).Do(_ =>
        {
            MessageFramePanel.Visibility.Value = Visibility.Hidden;
            WithoutBlackout(static popups => popups.Pop());
        })
        : Observable.ReturnUnit();

    public void ResetArrowState(bool isDisp)
    {
        ArrowPanel.Visibility.Value = Visibility.Hidden;
        arrowDelay.Disposable = isDisp
            ? Observable.Timer(DisplayArrowDelay / 1000f).Subscribe(_ => ArrowPanel.Visibility.Value = Visibility.Visible)
            : null;
    }

    public void SetOrder(int order)
    {
        sortingOrder = order;
        foreach (var canvas in Canvases)
        {
            canvas.SortingOrder = order;
        }
    }

    public void Suspend() => SetActive(false);

    public void Resume()
    {
        SetActive(true);
        SetOrder(sortingOrder);
    }

    private static void WithoutBlackout(Action<IPopupService> change)
    {
        var popups = PopupService.Current;
        var blackout = popups.BlackoutProvider;
        popups.BlackoutProvider = null;
        change(popups);
        popups.BlackoutProvider = blackout;
    }

    private void SetActive(bool isActive)
    {
        foreach (var canvas in Canvases)
        {
            canvas.SceneObject.SetActive(isActive);
        }
    }
}
