namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>A badge with the number of things that the player hasn't looked at.</summary>
public abstract class UnreadBadgePresenterBase<T> : SolvanePresenterBase<T>
{
    [Stored]
    public UIElement BadgeBase { get; set; } = null!;

    [Stored]
    public TextElement BadgeText { get; set; } = null!;

    public void UpdateUnreadCount(int count)
    {
        BadgeBase.ShowInPlace(count > 0);
        BadgeText.Text = $"{count}";
    }
}
