using System.Reactive;
using System.Reactive.Linq;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core.Scene;
using Talmet.Quorin.Extensions;
using Talmet.Quorin.Scene;

namespace Gallery.Shows;

/// <summary>Makes a page of the walk a scene, and answers its buttons by their names.</summary>
internal sealed class WalkPage : SolvaneSceneBase
{
    private static INavigationService Service => NavigationService.Current;

    /// <summary>Interrupts whatever is on the screen.</summary>
    public static void Warn() => Ask(new OkCancelPopUpRedSceneArgs
    {
        Title = "最後一盞燈",
        Body = "風大了，燈籠快要熄了。",
        OkButtonText = "好",
        CancelButtonText = "沒關係",
    });

    protected override IObservable<Unit> OnApplicationStart() => Observable.ReturnUnit();

    protected override void InitializeCore()
    {
        foreach (var button in GetComponentsInChildren<Button>(true))
        {
            button.SubscribeClick(SceneShared.CanUserInput, () => Answer(button.Name)).AddTo(this);
        }
    }

    private static IObservable<Unit> Answer(string button) => button switch
    {
        "back" => Service.NavigateBackAsync().ToUnit(),
        "leave" => Ask(new() { Title = "離開小鎮", Body = "燈會今晚才開始，茶攤的燈謎也還沒有人猜中。現在走的話，就看不到子時的天燈了。真的要走嗎？", OkButtonText = "還是要走", CancelButtonText = "留下來" }),
        _ => Service.NavigateAsync(new Args(button)),
    };

    private static IObservable<Unit> Ask(OkCancelPopUpSceneArgs question) => Service.PopupAsync<bool>(question).ToUnit();

    private sealed class Args(string scene) : SolvaneSceneArgsBase(scene);
}
