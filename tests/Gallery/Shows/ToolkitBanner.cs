using Solvane.Quorin.Areas.Notification.Presenter;
using Solvane.Share.Enums;
using Talmet.Core;

namespace Gallery.Shows;

internal static class ToolkitBanner
{
    /// <summary>An event begins soon.</summary>
    [Show("Toolkit/Banner", 0.08f, 0.14f, 0.4f, 3.24f, 3.5f)]
    private static void Open()
    {
        _ = Stage.AddPage();
        var banner = Resources.Load<SceneObject>("Prefabs/Notification/GeneralNotification")!.Copy().GetComponentInChildren<GeneralNotificationPresenter>()!;
        banner.Initialize();
        banner.ShowMessage(new("提燈祭之夜 開始前{0}分鐘", SystemClock.Now, SystemClock.Now.AddMinutes(4.5), GeneralNotificationCategory.Quest)).Subscribe();
    }
}
