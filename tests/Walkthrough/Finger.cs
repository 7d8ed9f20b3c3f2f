namespace Walkthrough;

/// <summary>Taps as a player does.</summary>
internal static class Finger
{
    /// <summary>Taps the middle of a button below a component. There must be one of that name.</summary>
    public static void Tap(Component scene, string name)
    {
        var button = scene.GetComponentsInChildren<Button>().FirstOrDefault(button => button.Name == name)
            ?? throw new InvalidOperationException($"{scene.Name} shows no button '{name}'.");
        var place = (RectTransform)button.Transform;
        var middle = button.GetComponentInParent<Canvas>()!.EventCamera!.WorldToScreenPoint(place.TransformPoint(new(place.Rect.Center, 0)));
        Input.Tap(new(middle.X, middle.Y));
    }
}
