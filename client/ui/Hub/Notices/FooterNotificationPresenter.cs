using System.Collections;
using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>Shows the notices for the player one after the other, above the footer.</summary>
public sealed class FooterNotificationPresenter : SolvanePresenterBase<Footer>
{
    // The scene's animations play at these moments.
    public const string NotificationShow = nameof(NotificationShow);
    public const string NotificationHide = nameof(NotificationHide);
    public const string NotificationContentSwapShow = nameof(NotificationContentSwapShow);
    public const string NotificationContentSwapHide = nameof(NotificationContentSwapHide);

    private readonly ReactiveProperty<bool> isPresenting = new(false);
    private readonly SerialDisposable show = new();
    private SceneSharedParameters sceneShared = null!;

    /// <summary>Holds what the present notice says.</summary>
    [Stored]
    public PanelBase ContentContainer { get; set; } = null!;

    [Stored]
    public PanelBase Background { get; set; } = null!;

    /// <summary>Templates; the first that can show a notice does.</summary>
    [Stored]
    public FooterNotificationContentPresenterBase[] NotificationContentPresenters { get; set; } = [];

    /// <summary>Seconds.</summary>
    [Stored]
    public float ToastDisplayDuration { get; set; } = 4;

    private static CampNotificationManager Notices => CampNotificationManager.Current;

    private UIElement Area => GetComponent<UIElement>()!;

    public override void Initialize(Footer footer, SceneSharedParameters sceneShared)
    {
        this.sceneShared = sceneShared;
        footer.IsActive.SubscribeToVisibility(Area, Visibility.Hidden, Visibility.Collapsed).AddTo(LifetimeDisposables);
        show.AddTo(LifetimeDisposables);
        Notices.OnNotificationAvailableAsObservable()
            .Where(_ => !isPresenting.Value)
            .Subscribe(_ => show.Disposable = ShowAllNotificationsAsync().Subscribe())
            .AddTo(LifetimeDisposables);
    }

    /// <summary>Shows all that wait, and those that come meanwhile.</summary>
    public IObservable<Unit> ShowAllNotificationsAsync()
    {
        isPresenting.Value = true;
        return Observable.FromRoutine(ShowAll).SelectMany(_ => HideAsync()).SelectMany(_ =>
        {
            // One may have come while the last one went away.
            isPresenting.Value = !Notices.IsPending.Value && Notices.PendingNotificationCount > 0;
            return isPresenting.Value ? ShowAllNotificationsAsync() : Observable.ReturnUnit();
        });
    }

    /// <param name="swapContentIfAlreadyShown">Only the words change if another notice stands there.</param>
    public IObservable<Unit> ShowAsync(FooterNotificationContentPresenterBase presenter, CampNotification notification, bool swapContentIfAlreadyShown)
    {
        if (swapContentIfAlreadyShown && Area.Visibility.Value == Visibility.Visible)
        {
            return sceneShared.TriggerBroker.Publish(NotificationContentSwapHide)
                .SelectMany(_ => UpdateContentAsync(presenter, notification))
                .SelectMany(_ => sceneShared.TriggerBroker.Publish(NotificationContentSwapShow));
        }

        // The layout has a frame before the animation begins.
        var veil = this.GetOrAddComponent<CanvasGroup>();
        veil.Alpha = 0;
        Area.Visibility.Value = Visibility.Visible;
        return UpdateContentAsync(presenter, notification).Do(_ => veil.Alpha = 1).SelectMany(_ => sceneShared.TriggerBroker.Publish(NotificationShow));
    }

    /// <summary>Ends when the new words have their place.</summary>
    public IObservable<Unit> UpdateContentAsync(FooterNotificationContentPresenterBase presenter, CampNotification notification)
    {
        foreach (var former in ContentContainer.Transform.Children.ToArray())
        {
            former.SceneObject.DestroyDetached();
        }

        ContentContainer.AddCopy(presenter.SceneObject, 0).GetComponent<FooterNotificationContentPresenterBase>()!.Initialize(notification, sceneShared);
        return RestoreControlPositionsAsync();
    }

    /// <summary>Puts everything back to where the layout wants it, so that the next animation starts from there.</summary>
    public IObservable<Unit> RestoreControlPositionsAsync()
    {
        foreach (var element in (UIElement[])[Background, ContentContainer])
        {
            element.InvalidateMeasure();
            element.InvalidateConvert();
        }

        return Observable.EveryEndOfFrame().Take(1).ToUnit();
    }

    public IObservable<Unit> HideAsync() =>
        sceneShared.TriggerBroker.Publish(NotificationHide).Do(_ => Area.Visibility.Value = Visibility.Collapsed);

    protected override void OnComponentDisabled()
    {
        isPresenting.Value = false;
        base.OnComponentDisabled();
    }

    private IEnumerator ShowAll()
    {
        Notices.DismissExpired();
        while (Notices.PendingNotificationCount > 0)
        {
            foreach (var notification in Notices.GetPendingNotifications())
            {
                if (Notices.IsPending.Value)
                {
                    yield break;
                }

                if (!notification.IsInvalid && Array.Find(NotificationContentPresenters, content => content.CanHandle(notification)) is { } content)
                {
                    yield return ShowAsync(content, notification, swapContentIfAlreadyShown: true).ToWait();
                    yield return notification.Dismissed.Where(static isDismissed => isDismissed).ToUnit()
                        .Merge(Observable.Timer(ToastDisplayDuration).ToUnit()).Take(1).ToWait();
                }

                notification.Dismiss();
            }

            // Dismissed notices leave the list a frame later.
            yield return null;
        }
    }
}
