using Solvane.Quorin.Features.Reactive;

namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

/// <summary>What models of common parts tell their presenters.</summary>
public enum CommonPartEventSource
{
    ShowHeader,
    HideHeader,
    ShowMiniHeader,
    HideMiniHeader,
    ShowFooter,
    HideFooter,
    ShowTitlebar,
    HideTitlebar,
    ShowMenu,
    HideMenu,

    /// <summary>The footer's badges are to be drawn anew from what the server last said.</summary>
    UpdateFooterBadge,
}

/// <param name="Immidiate">Without animation.</param>
public readonly record struct CommonPartEventOptions(bool Immidiate);

/// <summary>Where models and presenters of common parts meet.</summary>
public sealed class CommonPartEventBroker : AwaitableMessageBroker<CommonPartEventSource, CommonPartEventOptions>
{
    public static CommonPartEventBroker Instance => field ??= new();
}

/// <summary>A part that hub screens share: a header, the footer or the title bar. Each screen shows those it wants.</summary>
public abstract class CommonPart
{
    private readonly ReactiveProperty<bool> isActive = new(false);

    /// <summary>Tells the latest way out from those that it, or a way in, has broken off.</summary>
    private object? wayOut;

    /// <summary>From the beginning of its way in to the end of its way out.</summary>
    public IReadOnlyReactiveProperty<bool> IsActive => isActive;

    /// <summary>While true the next screen needs it, and hiding does nothing.</summary>
    public bool Reserved { get; set; }

    protected abstract CommonPartEventSource ShowEventSource { get; }

    protected abstract CommonPartEventSource HideEventSource { get; }

    public void Reserve() => Reserved = true;

    public void CancelReservation() => Reserved = false;

    public void SetActive(bool active) => isActive.Value = active;

    public virtual IObservable<Unit> Show() => Show(default(CommonPartEventOptions));

    public virtual IObservable<Unit> Show(NavigationOptions navigationOptions) =>
        Show(new CommonPartEventOptions(navigationOptions.HasFlag(NavigationOptions.EnterImmediate)));

    public IObservable<Unit> Show(CommonPartEventOptions options)
    {
        if (IsActive.Value && wayOut is null)
        {
            return Observable.ReturnUnit();
        }

        wayOut = null;
        isActive.Value = true;
        return CommonPartEventBroker.Instance.Publish(ShowEventSource, options);
    }

    public virtual IObservable<Unit> Hide() => Hide(default(CommonPartEventOptions));

    public virtual IObservable<Unit> Hide(NavigationOptions navigationOptions) =>
        Hide(new CommonPartEventOptions(navigationOptions.HasFlag(NavigationOptions.LeaveImmediate)));

    public IObservable<Unit> Hide(CommonPartEventOptions options)
    {
        if (!IsActive.Value || Reserved)
        {
            return Observable.ReturnUnit();
        }

        var way = wayOut = new();
        return CommonPartEventBroker.Instance.Publish(HideEventSource, options).Do(_ =>
        {
            if (wayOut == way)
            {
                wayOut = null;
                isActive.Value = false;
            }
        });
    }

    public IObservable<Unit> Toggle() => IsActive.Value ? Hide() : Show();
}
