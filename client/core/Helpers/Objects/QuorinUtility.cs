namespace Solvane.Tools;

public static class QuorinUtility
{
    /// <summary>Hides an object at once, takes it from its parent and destroys it.</summary>
    public static void SafeDelete(EngineObject? instance)
    {
        if (instance.Alive() is SceneObject target)
        {
            target.SetActive(false);
            target.Transform.SetParent(null, keepWorldPlace: true);
        }

        EngineObject.Destroy(instance);
    }

    public static void SafeDelete(List<SceneObject> list)
    {
        list.ForEach(SafeDelete);
        list.Clear();
    }

    /// <summary>Whether the text holds every keyword, whatever its case. The keywords must be in lower case.</summary>
    public static bool IsMatch(string? text, string[] keywords) =>
        !string.IsNullOrEmpty(text) && keywords.All(keyword => text.ToLowerInvariant().Contains(keyword, StringComparison.Ordinal));

    /// <summary>The cameras that draw a layer.</summary>
    public static Camera[] FindCameraForLayer(Quorin.Layer layer) => [.. Camera.All.Where(camera => camera.CullingMask.Contains((int)layer))];

    /// <param name="setChildLayer">Moves all that is below the object too.</param>
    public static void SetLayer(int source, SceneObject target, bool setChildLayer)
    {
        foreach (var part in setChildLayer ? target.DescendantsAndSelf() : [target])
        {
            part.Layer = source;
        }
    }

    public static void SetLayer(SceneObject sourceObject, SceneObject target, bool setChildLayer) => SetLayer(sourceObject.Layer, target, setChildLayer);
}
