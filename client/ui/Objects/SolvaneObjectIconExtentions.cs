using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Features.SolvaneObject;

/// <summary>Lets an icon lead to the popup that explains its object. Dispose the result with the icon.</summary>
public static class SolvaneObjectIconExtentions
{
    extension(ISolvaneObject item)
    {
        public IDisposable SubscribeNavigateToPopupInfoByLongTap(IReactiveProperty<bool> canExecute, SolvaneObjectIconPresenter icon) =>
            GetTrigger(icon).SubscribeLongPointerDown(canExecute, () => item.NavigateToPopupInfo(false));

        public IDisposable SubscribeNavigateToPopupInfoByTap(IReactiveProperty<bool> canExecute, SolvaneObjectIconPresenter icon) =>
            GetTrigger(icon).SubscribeClick(canExecute, () => item.NavigateToPopupInfo(false));
    }

    private static ObservableLongPointerDownTrigger GetTrigger(SolvaneObjectIconPresenter icon)
    {
        icon.RaycastTarget = true;
        return icon.SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>();
    }
}
