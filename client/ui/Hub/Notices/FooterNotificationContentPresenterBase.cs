/*
 * Lets a notice find its presenter: a subclass lists the sub-categories it can show, and the
 * footer takes the first template whose CanHandle accepts.
 */
using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>What a notice of some kinds says.</summary>
public abstract class FooterNotificationContentPresenterBase : SolvanePresenterBase<CampNotification>
{
    protected abstract NotificationSubCategory[] NotificationSubCategories { get; }

    public virtual bool CanHandle(CampNotification notification) => NotificationSubCategories.Contains(notification.SubCategory);
}
