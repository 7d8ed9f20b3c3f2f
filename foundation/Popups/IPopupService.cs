namespace Talmet.Quorin.Scene;

/// <summary>Something that lies over the screen until it is answered.</summary>
public interface IPopup
{
    /// <summary>Draws the popup over everything of a lower order.</summary>
    void SetOrder(int order);

    /// <summary>Hides the popup for a while.</summary>
    void Suspend();

    /// <summary>Shows the popup again, at its order.</summary>
    void Resume();
}

/// <summary>The dark layer right below the top popup.</summary>
public interface IPopupBlackoutProvider
{
    bool IsActive { get; set; }

    int Order { get; set; }
}

/// <summary>Keeps open popups in order and darkens what is below the top one.</summary>
public interface IPopupService
{
    IPopupBlackoutProvider? BlackoutProvider { get; set; }

    /// <summary>Puts a popup on top.</summary>
    void Push(IPopup popup);

    /// <summary>Forgets the top popup, if there is any.</summary>
    void Pop();

    /// <summary>Forgets all popups.</summary>
    void Clear();
}
