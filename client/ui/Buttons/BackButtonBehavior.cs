using Solvane.Quorin.Areas.Camp.Scenes;

namespace Solvane.Quorin.Features.UI.Buttons;

/// <summary>Holding a back button of a hub screen does what the device's back key does.</summary>
public class BackButtonBehavior : ScriptComponent
{
    protected override void OnAwake() => SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>()
        .OnLongPointerDownAsObservable().Subscribe(GoBack).AddTo(this);

    private static void GoBack(PointerEventData press)
    {
        if (NavigationService.Current?.CurrentScene.Value is CampSceneBase { CanGlobalBack: true } scene)
        {
            press.ClickTarget = null;
            scene.GlobalBack(GlobalBackType.HardwareBackButton).Subscribe();
        }
    }
}
