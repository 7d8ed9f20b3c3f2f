/*
 * Tells the player when maintenance is expected to end, beside banners and a button for the
 * official page. InitializeCore hands the banners to their presenter and binds both buttons; Fill
 * then writes the time, which it takes from the scene's argument through Format.
 */
using Solvane.Quorin.Areas.Title.Presenters;
using Solvane.Quorin.Areas.Title.Scripts;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>Tells how long the servers are in maintenance. Whoever opened it starts the game over when it closes.</summary>
public sealed class MaintenancePopupScene : SolvanePopupSceneBase
{
    [Stored]
    public MaintenanceBannersPresenter BannersPresenter { get; set; } = null!;

    [Stored]
    public List<MaintenanceBannerInfo> BannerInfos { get; private set; } = [];

    [Stored]
    public TextElement DateText { get; set; } = null!;

    [Stored]
    public Button OfficialPageButton { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    protected override bool RequireFetch => false;

    /// <summary>
    /// Both times are the present moment, so a scene filled from this argument shows the current
    /// time as the end.
    /// </summary>
    protected override object? DefaultArg => new MaintenancePopupSceneArgs(new() { StartTime = SystemClock.Now, EnestimatedEndTime = SystemClock.Now });

    /// <summary>
    /// Leaves out the year and pads each number to two digits: the fifth of March at 9:07 gives
    /// 03/05, the day's name in brackets, then 09:07.
    /// </summary>
    internal static string Format(DateTime end) =>
        string.Format("{0:00}/{1:00}({2}){3:00}:{4:00}", end.Month, end.Day, end.ToDayOfWeekString(), end.Hour, end.Minute);

    protected override void InitializeCore()
    {
        BannersPresenter.Initialize(new(BannerInfos), SceneShared);
        BindClick(OfficialPageButton, OfficialPage.JumpToBrowser);
        RegisterAsDefaultCancelButton(CloseButton, static () => NavigationService.Current.NavigateBackWithUnloadSelfAsync(false));
    }

    protected override void Fill(Arrival arrival)
    {
        // Without an argument of this type, or with a null status in it, the text stays as it was.
        if (RawArg is MaintenancePopupSceneArgs { MaintenanceStatus: { } status })
        {
            DateText.Text = Format(status.EnestimatedEndTime);
        }
    }
}
