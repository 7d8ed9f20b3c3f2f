using System.Reactive.Linq;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core;
using Solvane.Share.Enums;
using Talmet.Quorin.Scene;

namespace Gallery.Visits;

/// <summary>The home screen at special moments.</summary>
internal static class Home
{
    /// <summary>A new player comes from another screen. They learn what the home screen is for, and where the first summoning is.</summary>
    [Visit("Home/Lesson", 2, 4, 6)]
    private static SceneArgsBase Lesson()
    {
        var tutorial = ApplicationContext.Current.Tutorial!;
        tutorial.MainTutorialStatus = MainTutorialStatus.FirstGacha;
        RunningGame.Arrival.Subscribe(static _ => NavigationService.Current.NavigateAsync(new HomeMainSceneArgs()).Subscribe());
        RunningGame.Arrival.Delay(2.5).Subscribe(_ =>
        {
            tutorial.MainTutorialStatus = MainTutorialStatus.End;
            Input.Tap(new(320, 200));
        });
        RunningGame.Arrival.Delay(4.5).Subscribe(static _ => Input.Tap(new(150, 216)));
        return new UnbuiltAreaSceneArgs("燈山");
    }
}
