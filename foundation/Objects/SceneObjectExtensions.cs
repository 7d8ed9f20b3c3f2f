namespace Talmet.Quorin.Extensions;

public static class SceneObjectExtensions
{
    /// <summary>Takes the object out of its parent and out of sight at once, and destroys it at the end of the frame.</summary>
    public static void DestroyDetached(this SceneObject sceneObject)
    {
        sceneObject.SetActive(false);
        sceneObject.Transform.SetParent(null);
        EngineObject.Destroy(sceneObject);
    }

    /// <summary>The first component of a class, added when there is none.</summary>
    public static T GetOrAddComponent<T>(this Component selfComponent)
        where T : Component => selfComponent.SceneObject.GetOrAddComponent<T>();

    /// <inheritdoc cref="GetOrAddComponent{T}(Component)"/>
    public static Component GetOrAddComponent(this SceneObject sceneObject, Type type) =>
        sceneObject.GetComponent(type) ?? sceneObject.AddComponent(type)!;

    /// <inheritdoc cref="GetOrAddComponent{T}(Component)"/>
    public static Component GetOrAddComponent(this Component selfComponent, Type type) => selfComponent.SceneObject.GetOrAddComponent(type);
}
