namespace Solvane.Quorin.Features.Input;

/// <summary>A part of a screen that opens above it. The device's back key closes it before it leads away from the screen.</summary>
public sealed class ClosesOnBack : ScriptComponent
{
    [Stored]
    public Button CloseButton { get; set; } = null!;

    private bool IsOpen => CloseButton.IsInteractable() && IsShown(Transform) && IsShown(CloseButton.Transform);

    /// <summary>Closes what lies on top in a screen, which may be made of several scenes. False if nothing is open there.</summary>
    public static bool CloseTop(TalmetSceneBase screen)
    {
        var top = screen.RequiredScenes.Select(static scene => SceneManager.Find(scene.SceneName)).Append(screen.SceneObject.Scene).OfType<Scene>()
            .SelectMany(static scene => scene.Roots).SelectMany(static root => root.GetComponentsInChildren<ClosesOnBack>()).LastOrDefault(static part => part.IsOpen);
        top?.CloseButton.OnClick.Invoke();
        return top is not null;
    }

    /// <summary>Neither it nor anything around it is hidden.</summary>
    private static bool IsShown(Transform? place) =>
        place is null || (place.GetComponent<UIElement>() is not { Visibility.Value: not Visibility.Visible } && IsShown(place.Parent));
}
