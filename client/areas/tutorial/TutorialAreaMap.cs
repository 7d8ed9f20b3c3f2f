using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;

namespace Solvane.Quorin.Areas.Tutorial.Scripts;

/// <summary>The lesson of the area map: the way home has opened.</summary>
public sealed class TutorialAreaMap(Transform root, TutorialNavigator prefab)
{
    private const float Pause = 0.5f;

    public static bool IsTutorial => ApplicationContext.Current.Tutorial?.MainTutorialStatus == MainTutorialStatus.FirstGacha;

    /// <summary>It ends on the home screen.</summary>
    /// <param name="opening">Brings the map's buttons in, which can't be used meanwhile.</param>
    public IObservable<Unit> NavigateTutorial(IObservable<Unit> opening)
    {
        var navigator = prefab.Copy(root);
        navigator.Initialize(Unit.Default);
        navigator.Steps[0].EnableButtonHook = true;
        navigator.Steps[0].SetSwapContainerElement(0, CampCommonScene.Instance!.Footer.HomeButton.GetComponent<UIElement>()!);
        SolvaneSceneBase.DisableUserInput();
        return opening.SelectMany(static _ => Observable.Timer(Pause))
            .SelectMany(static _ => Footer.Instance.HomeButton.UnlockAsync())
            .SelectMany(_ => navigator.StepWithActionAsync(0, new("主畫面開放", "主畫面已開放\n趕快去瞧瞧吧", VerticalAlignment.Center)))
            .SelectMany(static _ => ScreenLesson.OpenAsync(static () => new HomeSceneArgs(), SceneStackOperation.Clear))
            .Do(_ => EngineObject.Destroy(navigator.SceneObject));
    }
}
