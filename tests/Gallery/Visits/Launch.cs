/*
 * Answers the scene args for visits to the title, to home and to the popups around launch. The
 * methods only build args: RunningGame.Visit takes such a method, calls it after the game has
 * started, and navigates to what it gets. Whether a place replaces the scene or opens over a quiet
 * one hangs on its args being IPopupSceneArgs, so nothing here says so.
 */
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Core.Scene;
using Solvane.Share.Responses.Auth;
using Talmet.Quorin.Scene;

namespace Gallery.Visits;

/// <summary>What players meet between the first logo and home, and when something goes wrong.</summary>
internal static class Launch
{
    [Visit("Launch/Home")]
    private static SceneArgsBase Home() => new HomeMainSceneArgs();

    [Visit("Launch/TitleMenu")]
    private static SceneArgsBase TitleMenu() => new TitleWithMenuSceneArgs();

    [Visit("Launch/UnbuiltArea")]
    private static SceneArgsBase UnbuiltArea() => new UnbuiltAreaSceneArgs("觀星台與天燈放飛場");

    /// <summary>
    /// Two moments, 1 and 6 seconds after the arrival, make a strip of two; the visits that name
    /// none get a single picture after 0.3 seconds.
    /// </summary>
    [Visit("Launch/Maintenance", 1, 6)]
    private static SceneArgsBase Maintenance() => new MaintenancePopupSceneArgs(new MaintenanceStatusResponse
    {
        StartTime = new(2030, 12, 24, 22, 0, 0),
        EnestimatedEndTime = new(2030, 12, 25, 6, 30, 0),
    });

    [Visit("Launch/ServiceCheck")]
    private static SceneArgsBase ServiceCheck() => new ServiceCheckPopupSceneArgs(5, "The server sent no tutorial data.");

    [Visit("Launch/Unauthenticated")]
    private static SceneArgsBase Unauthenticated() => new UnauthenticatedErrorPopupSceneArgs();

    [Visit("Launch/LowSpec")]
    private static SceneArgsBase LowSpec() => new LowSpecPopupSceneArgs();

    [Visit("Launch/UpdateApp")]
    private static SceneArgsBase UpdateApp() => new UpdateAppPopupSceneArgs();

    [Visit("Launch/TakeOver")]
    private static SceneArgsBase TakeOver() => new AccountTakeOverSceneArgs("Machine");

    [Visit("Launch/Federation")]
    private static SceneArgsBase Federation() => new AccountFederationSceneArgs("Machine");

    [Visit("Launch/UsePolicy")]
    private static SceneArgsBase UsePolicy() => new UsePolicyPopupSceneArgs();

    [Visit("Launch/Information")]
    private static SceneArgsBase Information() => new InformationPopupSceneArgs();
}
