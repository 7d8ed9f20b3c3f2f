namespace Walkthrough;

/// <summary>Taps and swipes as a player does.</summary>
internal static class Finger
{
    /// <summary>Taps the middle of a button below a component. There must be one of that name.</summary>
    public static void Tap(Component scene, string name) =>
        Input.Tap(PlaceOf(scene.GetComponentsInChildren<Button>().FirstOrDefault(button => button.Name == name)
            ?? throw new InvalidOperationException($"{scene.Name} shows no button '{name}'.")));

    /// <summary>Swipes over a part of the screen, from one side of its middle to the other.</summary>
    /// <param name="way">In pixels; less than 0 to the left.</param>
    public static void Swipe(Component part, float way)
    {
        var middle = PlaceOf(part);
        Input.Press(middle - new Vector2(way / 2, 0));
        Input.MoveTo(middle);
        Input.Release(middle + new Vector2(way / 2, 0));
    }

    private static Vector2 PlaceOf(Component part)
    {
        var place = (RectTransform)part.Transform;
        var middle = part.GetComponentInParent<Canvas>()!.EventCamera!.WorldToScreenPoint(place.TransformPoint(new(place.Rect.Center, 0)));
        return new(middle.X, middle.Y);
    }
}
