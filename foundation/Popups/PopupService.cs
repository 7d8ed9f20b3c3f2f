namespace Talmet.Quorin.Scene;

/// <inheritdoc/>
public class PopupService : IPopupService
{
    private Stack<IPopup> popups = [];
    private int order;

    public PopupService() => order = BaseOrder;

    /// <summary>Set by the first scene.</summary>
    public static IPopupService Current { get; internal set; } = null!;

    public virtual IPopupBlackoutProvider? BlackoutProvider { get; set; }

    /// <summary>The order of the first popup.</summary>
    protected virtual int BaseOrder => 710;

    public virtual void Push(IPopup popup)
    {
        // It may have been hidden on its last visit, to which the player still returns.
        popup.Resume();
        if (popups.Count > 0)
        {
            order = PushCore(popup, order);
        }

        popups.Push(popup);
        PlaceBlackout();
        popup.SetOrder(order);
    }

    public virtual void Pop()
    {
        if (popups.TryPop(out var popup))
        {
            var below = PopCore(popup, order);
            order = popups.Count > 0 ? below : order;
            PlaceBlackout();
        }
    }

    public virtual void Clear() => GoOnWith([], BaseOrder);

    /// <summary>
    /// Hides all popups and starts afresh, until the result is disposed. Several suspensions end in the reverse order.
    /// </summary>
    public IDisposable Suspend()
    {
        var (suspended, lastOrder) = (popups, order);
        Array.ForEach([.. suspended], static popup => popup.Suspend());
        GoOnWith([], BaseOrder);
        return Disposable.Create(() =>
        {
            Array.ForEach([.. suspended], static popup => popup.Resume());
            GoOnWith(suspended, lastOrder);
        });
    }

    /// <summary>The order of a popup over one of the given order.</summary>
    protected virtual int PushCore(IPopup popup, int currentOrder) => currentOrder + 2;

    /// <summary>The order below the popup that just went.</summary>
    protected virtual int PopCore(IPopup popup, int currentOrder) => currentOrder - 2;

    protected virtual int GetBlackoutOrder(int popupOrder) => popupOrder - 1;

    private void GoOnWith(Stack<IPopup> popups, int order)
    {
        (this.popups, this.order) = (popups, order);
        PlaceBlackout();
    }

    private void PlaceBlackout()
    {
        if (BlackoutProvider is { } blackout)
        {
            (blackout.IsActive, blackout.Order) = (popups.Count > 0, GetBlackoutOrder(order));
        }
    }
}
