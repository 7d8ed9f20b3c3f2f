namespace Walkthrough;

/// <summary>Taps and swipes as a player does.</summary>
internal static class Finger
{
    /// <summary>Taps the middle of a button below a component: the first of that name or made from a template of that name.</summary>
    public static void Tap(Component scene, string name) =>
        Input.Tap(PlaceOf(scene.GetComponentsInChildren<Button>().FirstOrDefault(button => button.Name == name || button.Name == name + "(Copy)")
            ?? throw new InvalidOperationException($"{scene.Name} shows no button '{name}', only {string.Join(", ", scene.GetComponentsInChildren<Button>().Select(static button => button.Name).Distinct())}.")));

    /// <summary>Swipes over a part of the screen, from one side of its middle to the other.</summary>
    /// <param name="way">In pixels; less than 0 to the left.</param>
    public static void Swipe(Component part, float way)
    {
        var middle = PlaceOf(part);
        Input.Press(middle - new Vector2(way / 2, 0));
        Input.MoveTo(middle);
        Input.Release(middle + new Vector2(way / 2, 0));
    }

    /// <summary>Taps the middle of the screen, which leads on wherever there is nothing but something to look at.</summary>
    public static void TapAnywhere() => Input.Tap(Screen.Size / 2);

    /// <summary>Taps through the login bonuses of the day until another scene comes; false if none does.</summary>
    public static bool TakeLoginBonuses(string next)
    {
        for (var tries = 0; tries < 100; tries++)
        {
            if (Eyes.See(next, 2))
            {
                return true;
            }

            if (Eyes.Scene?.SceneName.EndsWith("LoginBonus", StringComparison.Ordinal) == true)
            {
                TapAnywhere();
            }
        }

        return false;
    }

    private static Vector2 PlaceOf(Component part)
    {
        var place = (RectTransform)part.Transform;
        var middle = place.TransformPoint(new(place.Rect.Center, 0));
        middle = part.GetComponentInParent<Canvas>()!.EventCamera?.WorldToScreenPoint(middle) ?? middle;
        return new(middle.X, middle.Y);
    }
}
