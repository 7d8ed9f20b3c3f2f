using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Features.Input;

namespace Solvane.Quorin.Features.UI.Buttons;

/// <summary>Holding a back button of a hub screen does what the device's back key does.</summary>
public class BackButtonBehavior : ScriptComponent
{
    protected override void OnAwake() => SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>()
        .OnLongPointerDownAsObservable().Subscribe(GoBack).AddTo(this);

    private static void GoBack(PointerEventData press)
    {
        if (NavigationService.Current?.CurrentScene.Value is CampSceneBase { CanGlobalBack: true })
        {
            press.ClickTarget = null;
            HardwareBackButtonObserver.GoBack(GlobalBackType.HardwareBackButton);
        }
    }
}
