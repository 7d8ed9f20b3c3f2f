/*
 * Measures a job board while it is dragged, and the way to each of a list of screens. Both
 * benchmarks offer the local server and go through Home.ComeIn first, since the screens need a
 * player who has come in. After that Go does each change of scene, by a request to the navigation
 * service and by playing frames until the new scene is calm.
 */
using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Mission.Scenes;
using Solvane.Quorin.Areas.PanelMission.Scenes;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Scene;
using Talmet.Quorin.Components.UI.Controls.Primitives;
using Talmet.Quorin.Scene;
using Walkthrough;

namespace Benchmarks;

/// <summary>Job boards, missions and the screens behind the menu.</summary>
internal static class Menus
{
    /// <summary>
    /// Functions rather than finished arguments, so that each visit gets new ones and the player's
    /// Uid is read only after ComeIn. The title of Open states their number, so it has to change
    /// with this list.
    /// </summary>
    private static readonly Func<SceneArgsBase>[] screens =
    [
        static () => new UserProfileSceneArgs(ApplicationContext.Current.Uid),
        static () => new UserProfileSceneArgs(9001),
        static () => new GiftBoxSceneArgs(),
        static () => new HelpTopSceneArgs(),
        static () => new HelpHowToPlaySceneArgs(),
        static () => new MenuFriendSceneArgs(),
        static () => new MenuOtherSceneArgs(),
        static () => new SystemSettingSceneArgs(),
        static () => new EmotionSettingSceneArgs(),
        static () => new StampSettingSceneArgs(),
        static () => new VoiceSettingSceneArgs(),
        static () => new BlackListSceneArgs(),
        static () => new MissionSceneArgs(),
        static () => new OpenedMissionSceneArgs(),
        static () => new PanelMissionSceneArgs(),
        static () => new JobBoardSceneArgs(),
        static () => new JobTreeSceneArgs(),
    ];

    [Benchmark("Menus: drag a job board for a frame and draw it")]
    private static Action DragJobBoard()
    {
        LocalServer.Offer();
        Home.ComeIn();
        Go(new JobBoardSceneArgs());
        var scroll = Eyes.Scene!.GetComponentInChildren<ScrollContentHost>()!.ScrollRect;
        var frame = 0;
        return () =>
        {
            // Swings between the ends in 200 frames: frame 0 gives 1, frame 100 gives 0, frame 150
            // gives 0.5, frame 200 gives 1 again. So the board moves in each frame.
            scroll.VerticalNormalizedPosition = MathF.Abs((frame++ % 200) - 100) / 100f;
            Loop.Step(1 / 60f);
            Surface.Current!.Present();
        };
    }

    /// <summary>From the request until the player can tap, once for each screen. Nothing is drawn, so that transitions hardly count.</summary>
    [Benchmark("Menus: to seventeen screens, one after the other")]
    private static Action Open()
    {
        LocalServer.Offer();
        Home.ComeIn();
        // Comes after ComeIn, which opens the surface itself.
        Surface.Current!.Dispose();
        return static () => Array.ForEach(screens, static screen => Go(screen()));
    }

    private static void Go(SceneArgsBase args)
    {
        SolvaneNavigationService.Current!.NavigateAsync(args, SceneStackOperation.Clear).Subscribe();
        // The result of the request is not used; the end is read from the scene on stage. Waiting
        // for calm as well as for the name counts what still goes on after the scene has changed.
        Engine.Player.Play(() => Eyes.Scene?.SceneName == args.SceneName && Eyes.IsCalm);
    }
}
