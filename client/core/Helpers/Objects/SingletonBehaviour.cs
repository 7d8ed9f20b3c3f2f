namespace Solvane.Quorin;

/// <summary>The base of a component of which there is one at most. A second one destroys its object when it wakes.</summary>
public abstract class SingletonBehaviour<T> : ScriptComponent
    where T : SingletonBehaviour<T>
{
    private static T? instance;

    public static T? Instance => instance.Alive() ?? (instance = SceneManager.FindAll<T>().FirstOrDefault());

    public static bool IsExist => Instance is not null;

    /// <summary>The instance, made below the parent if there is none.</summary>
    public static T CreateInstance(SceneObject? parent = null)
    {
        if (Instance is { } existing)
        {
            return existing;
        }

        var created = new SceneObject(typeof(T).Name).AddComponent<T>();
        created.Transform.SetParent(parent?.Transform, keepWorldPlace: false);
        return instance = created;
    }

    public static void DestroyInstance()
    {
        if (Instance is { } existing)
        {
            existing.SceneObject.SetActive(false);
            Destroy(existing.SceneObject);
            instance = null;
        }
    }

    protected override void OnAwake() => CheckInstance();

    protected virtual void CheckInstance()
    {
        if (Instance is { } existing && existing != this)
        {
            SceneObject.SetActive(false);
            Destroy(SceneObject);
        }
    }
}
