/*
 * Binds a row of tabs to one shared category property in both directions: a click writes the
 * property, and a subscription lights the tab whose category it now holds.
 */
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>The tabs that narrow a list to what is worn in one place.</summary>
public sealed class AccessoryCategoryFilterPresenter : SolvanePresenterBase<IReactiveProperty<AccessoryCategory>>
{
    /// <summary>
    /// Tabs and categories are paired by position, so this order must match that of the tabs among
    /// the children. Zip stops at the shorter side, so a surplus tab would get neither a category
    /// nor a click handler.
    /// </summary>
    private static readonly AccessoryCategory[] categories =
    [
        AccessoryCategory.None, AccessoryCategory.Head, AccessoryCategory.FaceEar, AccessoryCategory.Neck,
        AccessoryCategory.Body, AccessoryCategory.Back, AccessoryCategory.Hand, AccessoryCategory.Other,
    ];

    public override void Initialize(IReactiveProperty<AccessoryCategory> presenterArgument, SceneSharedParameters sceneShared)
    {
        foreach (var (tab, category) in GetComponentsInChildren<TabElementPresenter>(true).Zip(categories))
        {
            tab.Initialize(category == presenterArgument.Value, sceneShared);
            presenterArgument.Subscribe(chosen => tab.IsActive.Value = chosen == category).AddTo(LifetimeDisposables);
            tab.Button.SubscribeClick(sceneShared.CanUserInput, () =>
            {
                presenterArgument.Value = category;
                return Observable.ReturnUnit();
            }).AddTo(LifetimeDisposables);
        }
    }
}
