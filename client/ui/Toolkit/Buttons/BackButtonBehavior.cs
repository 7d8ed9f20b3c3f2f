/*
 * On a long press, asks the scene that is current at that moment to go back. Nothing happens if
 * there is no such scene, if its CanGlobalBack is false or if it is a popup.
 */
using Solvane.Quorin.Core.Enums;
using Solvane.Quorin.Core.Scene;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Scene;

namespace Solvane.Quorin.Features.UI.Buttons;

/// <summary>Holding a back button does what the device's back key does.</summary>
public class BackButtonBehavior : ScriptComponent
{
    protected override void OnAwake() => SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>()
        .OnLongPointerDownAsObservable().Subscribe(static _ => GoBack()).AddTo(this);

    private static void GoBack()
    {
        if (NavigationService.Current?.CurrentScene.Value is SolvaneSceneBase { CanGlobalBack: true } scene and not IPopup)
        {
            scene.GlobalBack(GlobalBackType.HardwareBackButton).Subscribe();
        }
    }
}
