/*
 * Keeps one live component of each listed class across scene changes and disables or destroys the
 * others. CaptureUniqueComponents moves the first one found under a pool object that outlives the
 * scenes and records it in CapturedComponents. Suspended wraps a load and changes a shared count
 * through Suspend, which turns the kept components that must rest on again only when that count is
 * back at zero.
 */
namespace Talmet.Quorin.Scene;

/// <remarks>
/// Each scene may bring its own event system, so that it can run alone. The first one is kept for the whole game.
/// </remarks>
public partial class NavigationService
{
    private static readonly Dictionary<Type, UniqueComponentSettings> DefaultUniqueComponents = new()
    {
        [typeof(EventSystem)] = new() { RequireSuspend = true, DisableType = DuplicatedUniqueComponentDisableType.RemoveSceneObject },
        [typeof(StandaloneInputModule)] = new() { DisableType = DuplicatedUniqueComponentDisableType.RemoveSceneObject },
    };

    private SceneObject? capturedComponentsPool;
    /// <summary>
    /// Loads that hold the components at rest. Two that overlap take it through 1, 2, 1, 0, so the
    /// first to end doesn't wake them.
    /// </summary>
    private int suspensions;

    /// <summary>The classes of which the game keeps only one component.</summary>
    protected virtual IReadOnlyDictionary<Type, UniqueComponentSettings> UniqueComponents => DefaultUniqueComponents;

    /// <summary>The kept components, by class.</summary>
    protected Dictionary<Type, Behaviour> CapturedComponents { get; } = [];

    /// <summary>A component was found that is kept from now on.</summary>
    protected virtual void OnCaptureUniqueComponent(Type type, Behaviour component)
    {
    }

    private static void Remove(Behaviour duplicate, Type type, DuplicatedUniqueComponentDisableType disableType)
    {
        Logger.Verbose($"Disable duplicated unique component:{type.Name}(Name:{duplicate.Name})");
        switch (disableType)
        {
            case DuplicatedUniqueComponentDisableType.RemoveSceneObject:
                // Takes the whole object, with whatever other components sit on it.
                EngineObject.Destroy(duplicate.SceneObject);
                break;
            case DuplicatedUniqueComponentDisableType.DisableSceneObject:
                duplicate.SceneObject.SetActive(false);
                break;
            default:
                duplicate.enabled = false;
                break;
        }
    }

    /// <summary>Loads while the components that must rest meanwhile do so: no input reaches the screen.</summary>
    private IObservable<TalmetSceneBase[]> Suspended(IObservable<TalmetSceneBase> loading) => Observable.Using(
        () =>
        {
            Suspend(1);
            // Acts once, though disposed twice: when the array arrives, before later steps see it,
            // and by Using, which also covers a failed or cancelled load.
            return Disposable.Create(() => Suspend(-1));
        },
        suspension => loading.ObserveOnMainThread().Distinct().ToArray().Do(_ => suspension.Dispose()));

    private void Suspend(int change)
    {
        suspensions += change;
        foreach (var (type, component) in CapturedComponents)
        {
            if (component.IsAlive && UniqueComponents[type].RequireSuspend)
            {
                component.enabled = suspensions == 0;
            }
        }
    }

    private void CaptureUniqueComponents()
    {
        if (capturedComponentsPool.Alive() is null)
        {
            capturedComponentsPool = new SceneObject("CapturedComponentsPool");
            SceneManager.KeepAlive(capturedComponentsPool);
        }

        var present = SceneManager.FindAll<Behaviour>();
        foreach (var (type, settings) in UniqueComponents)
        {
            // Instances of subclasses count as well.
            var found = present.FindAll(type.IsInstanceOfType);
            // A kept component that was destroyed counts as none, so the next one found replaces
            // it.
            if (found.Count > 0 && CapturedComponents.GetValueOrDefault(type).Alive() is null)
            {
                Capture(found[0], type, settings);
            }

            // The lookup can't miss: if anything was found, the step above has left an entry, and
            // otherwise the filter never runs.
            foreach (var duplicate in found.Where(component => component.enabled && component != CapturedComponents[type]))
            {
                Remove(duplicate, type, settings.DisableType);
            }
        }
    }

    private void Capture(Behaviour component, Type type, UniqueComponentSettings settings)
    {
        CapturedComponents[type] = component;
        component.Transform.SetParent(capturedComponentsPool!.Transform);
        OnCaptureUniqueComponent(type, component);
        // Comes after the hook, so it overrides what a subclass set there. A component that must
        // rest stays off until Suspend reaches zero.
        component.enabled = !settings.RequireSuspend;
    }
}
