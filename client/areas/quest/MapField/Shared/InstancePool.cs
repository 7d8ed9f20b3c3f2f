namespace Solvane.Quorin.Areas.Quest.Components;

/// <summary>Keeps copies of a template for the next time. It grows as needed and never shrinks.</summary>
public class InstancePool<T>
    where T : Component
{
    private readonly SceneObject holder;
    private readonly T template;
    private readonly HashSet<T> cachedObjects = [];
    private readonly Subject<T> created = new();
    private readonly Subject<T> taken = new();
    private readonly Subject<T> released = new();

    public InstancePool(SceneObject poolParent, T template, string poolName)
    {
        this.template = template;
        holder = new($"[Pooled]: {poolName}");
        holder.Transform.SetParent(poolParent.Transform);
    }

    public IObservable<T> OnCreateInstanceAsObservable() => created;

    public IObservable<T> OnGetInstanceAsObservable() => taken;

    public IObservable<T> OnReleaseInstanceAsObservable() => released;

    /// <summary>One that was given back is still inactive.</summary>
    public T Get(SceneObject parent)
    {
        if (cachedObjects.FirstOrDefault() is not { } item || !cachedObjects.Remove(item))
        {
            item = template.Copy(holder.Transform);
            created.OnNext(item);
        }

        item.Transform.SetParent(parent.Transform, keepWorldPlace: false);
        taken.OnNext(item);
        return item;
    }

    /// <summary>Ignores what is destroyed or has been given back already.</summary>
    public void Release(T? target)
    {
        if (target.Alive() is not { } item || !cachedObjects.Add(item))
        {
            return;
        }

        released.OnNext(item);
        item.SceneObject.SetActive(false);
        item.Transform.SetParent(holder.Transform, keepWorldPlace: false);
    }
}
