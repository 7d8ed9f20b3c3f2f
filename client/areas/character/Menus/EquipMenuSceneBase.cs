using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Features.UI.EngineUI;

namespace Solvane.Quorin.Areas.Menu.Scenes;

/// <summary>One of the party's menus: large buttons that lead on.</summary>
public abstract class EquipMenuSceneBase : CampSceneBase
{
    protected static UserTutorialModel Tutorial => ApplicationContext.Current.Tutorial!;

    protected abstract IEnumerable<(Button Button, Func<SceneArgsBase> Scene)> Entries { get; }

    protected override void InitializeCore()
    {
        foreach (var (button, scene) in Entries)
        {
            BindClick(button, () => NavigationService.Current.NavigateAsync(scene()));
        }
    }
}

/// <summary>A menu below another. The footer may have led here directly; the way back still leads up.</summary>
public abstract class EquipSubMenuSceneBase : EquipMenuSceneBase
{
    /// <summary>On what waits for the lessons of the workshop.</summary>
    [Stored]
    public UIElement? WorkshopBalloon { get; set; }

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    protected override SceneArgsBase WayOut => new EquipMenuTopSceneArgs();

    /// <summary>An entry that isn't open yet is grey, and says why.</summary>
    protected void SetOpen(Button entry, bool isOpen)
    {
        entry.Interactable = isOpen;
        entry.GetComponentInChildren<GraphicGroup>()!.SetColor(Color.White, isGrayscale: !isOpen);
        WorkshopBalloon!.ShowInPlace(!isOpen);
    }

    /// <summary>Lets the lesson point at an entry, and goes on when it is pressed.</summary>
    protected static IObservable<Unit> PointAt(TutorialNavigator navigator, Button entry, TutorialMessageBoxSceneArgs? message, Func<SceneArgsBase> next)
    {
        navigator.Steps[0].SetSwapContainerElement(0, entry.GetComponent<UIElement>()!);
        return navigator.StepWithActionAsync(0, message).SelectMany(_ => ScreenLesson.GoTo(next));
    }
}
