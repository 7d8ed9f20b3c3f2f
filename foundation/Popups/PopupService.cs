namespace Talmet.Quorin.Scene;

/// <inheritdoc/>
public partial class PopupService : IPopupService
{
    private readonly Stack<Layer> layers = [];

    public PopupService() => layers.Push(new(this));

    /// <summary>Set by the first scene.</summary>
    public static IPopupService Current { get; internal set; } = null!;

    public virtual IPopupBlackoutProvider? BlackoutProvider { get; set; }

    /// <summary>The order of the first popup.</summary>
    protected virtual int BaseOrder => 710;

    private bool IsCovered { get; set; }

    private Layer Top => layers.Peek();

    public virtual void Push(IPopup popup) => Top.Push(popup);

    public virtual void Pop() => Top.Pop();

    public void SetCovered(bool isCovered)
    {
        IsCovered = isCovered;
        Top.ShowTop();
    }

    public virtual void Clear() => Top.Clear();

    /// <summary>
    /// Hides all popups and starts afresh, until the result is disposed. Several suspensions end in the reverse order.
    /// </summary>
    public IDisposable Suspend()
    {
        var suspended = Top;
        suspended.Suspend();
        layers.Push(new(this));
        return Disposable.Create(() =>
        {
            layers.Pop();
            suspended.Resume();
        });
    }

    /// <summary>The order of a popup over one of the given order.</summary>
    protected virtual int PushCore(IPopup popup, int currentOrder) => currentOrder + 2;

    /// <summary>The order below the popup that just went.</summary>
    protected virtual int PopCore(IPopup popup, int currentOrder) => currentOrder - 2;

    protected virtual int GetBlackoutOrder(int popupOrder) => popupOrder - 1;
}
