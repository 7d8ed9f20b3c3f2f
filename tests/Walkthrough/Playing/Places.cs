namespace Walkthrough;

/// <summary>Where things lie on the screen, and what a finger would meet there.</summary>
internal static class Places
{
    public static Rect WholeScreen => new(0, 0, Screen.Size.X, Screen.Size.Y);

    /// <summary>All graphics that are drawn, though perhaps below others.</summary>
    public static List<Graphic> ShownGraphics()
    {
        var shown = new List<Graphic>();
        foreach (var canvas in SceneManager.FindAll<Canvas>().Where(static canvas => canvas.IsActiveAndEnabled && canvas.RootCanvas == canvas))
        {
            foreach (ref readonly var entry in canvas.Contents.Entries)
            {
                if (entry is { IsMask: false, Graphic: { } graphic } && canvas.Contents.AlphaOf(entry) * graphic.Color.A > 0.05f)
                {
                    shown.Add(graphic);
                }
            }
        }

        return shown;
    }

    /// <summary>A point for things of the world.</summary>
    public static Rect Of(SceneObject item) => Of(item, item.Transform is RectTransform place ? place.Rect : default);

    /// <param name="own">In the object's own space.</param>
    public static Rect Of(SceneObject item, Rect own)
    {
        var camera = CameraOf(item);
        var (a, b) = (ToScreen(own.Min), ToScreen(own.Max));
        return Rect.FromMinMax(Vector2.Min(a, b), Vector2.Max(a, b));

        Vector2 ToScreen(Vector2 corner)
        {
            var point = item.Transform.TransformPoint(new(corner, 0));
            return (camera?.WorldToScreenPoint(point) ?? point).AsVector2();
        }
    }

    /// <summary>What lies in front at a point.</summary>
    public static SceneObject? HitAt(Vector2 point) => HitsAt(point).FirstOrDefault();

    /// <summary>All that a tap could meet, what lies in front first.</summary>
    public static SceneObject[] HitsAt(Vector2 point)
    {
        var hits = new List<RaycastResult>();
        EventSystem.Current?.RaycastAll(new(EventSystem.Current) { Position = point }, hits);
        return [.. hits.Select(static hit => hit.SceneObject!)];
    }

    /// <summary>Whether a tap on a graphic, over which nothing lies, goes through it to something that isn't part of its button.</summary>
    public static bool LetsThrough(Graphic graphic, Vector2 point, SceneObject button)
    {
        if (graphic.RaycastTarget)
        {
            return false;
        }

        graphic.RaycastTarget = true;
        var hits = HitsAt(point);
        graphic.RaycastTarget = false;
        return hits.FirstOrDefault() == graphic.SceneObject && !(hits.ElementAtOrDefault(1) is { } behind && IsWithin(behind, button));
    }

    /// <summary>A point at which a tap comes to the object, to a part of it or to the control that it is part of.</summary>
    public static Vector2? Reach(SceneObject item)
    {
        var owner = UIEvents.PointerClick.FindHandler(item) ?? UIEvents.PointerDown.FindHandler(item);
        var parts = item.GetComponentsInChildren<Graphic>().Where(static graphic => graphic.RaycastTarget).Select(static graphic => Of(graphic.SceneObject).Center);
        return PointsIn(Of(item)).Concat(parts).Where(WholeScreen.Contains).Cast<Vector2?>().FirstOrDefault(point => HitAt(point!.Value) is { } hit && Belongs(hit));

        bool Belongs(SceneObject hit) => item.GetComponent<Selectable>() is not null
            ? hit.GetComponentInParent<Selectable>()?.SceneObject == item && (UIEvents.PointerClick.FindHandler(hit) ?? item) == item
            : IsWithin(hit, item) || (owner is not null && (UIEvents.PointerClick.FindHandler(hit) ?? UIEvents.PointerDown.FindHandler(hit)) == owner);
    }

    public static bool IsWithin(SceneObject item, SceneObject around) => Lineage(item).Contains(around);

    /// <summary>The object and all above it.</summary>
    public static IEnumerable<SceneObject> Lineage(SceneObject item)
    {
        for (var level = item; level is not null; level = level.Parent)
        {
            yield return level;
        }
    }

    /// <summary>Scene and the last names, enough to find it in the scene's file.</summary>
    public static string Describe(SceneObject item) => $"{item.Scene?.Name}: {string.Join('/', Lineage(item).Take(4).Reverse().Select(NameOf))}";

    public static string NameOf(SceneObject item) => item.Name.Replace("(Copy)", "");

    private static IEnumerable<Vector2> PointsIn(Rect place) =>
        from y in (float[])[0.5f, 0.15f, 0.85f]
        from x in (float[])[0.5f, 0.15f, 0.85f]
        select place.Min + (place.Size * new Vector2(x, y));

    private static Camera? CameraOf(SceneObject item) => item.GetComponentInParent<Canvas>() is { } canvas
        ? canvas.EventCamera
        : SceneManager.FindAll<PhysicsRaycaster>().Select(static caster => caster.EventCamera).FirstOrDefault(camera => camera?.CullingMask.Contains(item.Layer) == true);
}
