namespace Talmet.Quorin.Extensions;

/// <summary>The first component of a class, added when there is none.</summary>
public static class SceneObjectExtensions
{
    public static T GetOrAddComponent<T>(this Component selfComponent)
        where T : Component => selfComponent.SceneObject.GetOrAddComponent<T>();

    public static Component GetOrAddComponent(this SceneObject sceneObject, Type type) =>
        sceneObject.GetComponent(type) ?? sceneObject.AddComponent(type)!;

    public static Component GetOrAddComponent(this Component selfComponent, Type type) => selfComponent.SceneObject.GetOrAddComponent(type);
}
