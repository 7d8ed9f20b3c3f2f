namespace Engine;

/// <summary>A part of a scene object. Its constructor may build streams and bags, but not call the engine.</summary>
public abstract class Component : EngineObject
{
    /// <summary>Which method answers which notice.</summary>
    internal static readonly (Notice Notice, string Method)[] Callbacks =
    [
        (Notice.Awake, nameof(OnAwake)),
        (Notice.Enabled, nameof(OnEnabled)),
        (Notice.Start, nameof(OnStart)),
        (Notice.Update, nameof(OnUpdate)),
        (Notice.LateUpdate, nameof(OnLateUpdate)),
        (Notice.Disabled, nameof(OnDisabled)),
        (Notice.Destroyed, nameof(OnDestroyed)),
        (Notice.ParentChanged, nameof(OnParentChanged)),
        (Notice.ChildrenChanged, nameof(OnChildrenChanged)),
        (Notice.RectChanged, nameof(OnRectChanged)),
        (Notice.Paused, nameof(OnApplicationPause)),
        (Notice.Resumed, nameof(OnApplicationPause)),
        (Notice.Quit, nameof(OnApplicationQuit)),
    ];

    private Life life;

    [Flags]
    private enum Life : byte
    {
        Awake = 1,
        Enabled = 2,
        Started = 4,
        Gone = 8,
    }

    /// <summary>The object this component belongs to.</summary>
    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    /// <summary>The name of the component's object.</summary>
    public override string Name
    {
        get => SceneObject is null ? GetType().Name : SceneObject.Name;
        set => SceneObject.Name = value;
    }

    internal bool IsAwake => (life & Life.Awake) != 0;

    /// <summary>Told that it is enabled and not yet that it no longer is.</summary>
    internal bool IsRunning => (life & Life.Enabled) != 0;

    internal bool HasStarted => (life & Life.Started) != 0;

    /// <summary>Ending or ended.</summary>
    internal bool IsGone => (life & Life.Gone) != 0;

    internal virtual bool WantsToRun => true;

    internal ComponentType Kind => field ??= ComponentType.Of(GetType());

    public T? GetComponent<T>()
        where T : class => SceneObject.GetComponent<T>();

    public T[] GetComponents<T>()
        where T : class => SceneObject.GetComponents<T>();

    public T? GetComponentInChildren<T>(bool includeInactive = false)
        where T : class => SceneObject.GetComponentInChildren<T>(includeInactive);

    public T[] GetComponentsInChildren<T>(bool includeInactive = false)
        where T : class => SceneObject.GetComponentsInChildren<T>(includeInactive);

    public T? GetComponentInParent<T>()
        where T : class => SceneObject.GetComponentInParent<T>();

    public T AddComponent<T>()
        where T : Component => SceneObject.AddComponent<T>();

    /// <summary>Wakes the component if it never was, then enables it if it wants to run.</summary>
    internal void WakeUp()
    {
        if (!IsAwake && !IsGone)
        {
            life |= Life.Awake;
            Notify(Notice.Awake);
        }

        RefreshRunning();
    }

    /// <summary>Sends the enabled or disabled notice that the present state asks for.</summary>
    internal void RefreshRunning()
    {
        var runs = IsAwake && !IsGone && WantsToRun && SceneObject.ActiveInHierarchy;
        if (runs == IsRunning)
        {
            return;
        }

        if (runs)
        {
            life |= Life.Enabled;
            Loop.Register(this);
            Notify(Notice.Enabled);
        }
        else
        {
            life &= ~Life.Enabled;
            Loop.Unregister(this);
            Notify(Notice.Disabled);
        }
    }

    internal void StartOnce()
    {
        if (IsRunning && !HasStarted)
        {
            life |= Life.Started;
            Notify(Notice.Start);
        }
    }

    public override string ToString() => $"{SceneObject?.Path} ({GetType().Name})";

    internal override void DestroyNow()
    {
        End();
        SceneObject.Remove(this);
    }

    /// <summary>Disables the component, tells it of its end and marks it destroyed.</summary>
    internal void End()
    {
        if (IsGone)
        {
            return;
        }

        life |= Life.Gone;
        RefreshRunning();
        Notify(Notice.Destroyed);
        Routine.StopAll(this);
        MarkDestroyed();
    }

    /// <summary>Calls one callback; what it throws is logged with the component's path and goes no further.</summary>
    internal void Notify(Notice notice)
    {
        if (!Kind.Handles(notice))
        {
            return;
        }

        try
        {
            switch (notice)
            {
                case Notice.Awake: OnAwake(); break;
                case Notice.Enabled: OnEnabled(); break;
                case Notice.Start: OnStart(); break;
                case Notice.Update: OnUpdate(); break;
                case Notice.LateUpdate: OnLateUpdate(); break;
                case Notice.Disabled: OnDisabled(); break;
                case Notice.Destroyed: OnDestroyed(); break;
                case Notice.ParentChanged: OnParentChanged(); break;
                case Notice.ChildrenChanged: OnChildrenChanged(); break;
                case Notice.RectChanged: OnRectChanged(); break;
                case Notice.Paused: OnApplicationPause(true); break;
                case Notice.Resumed: OnApplicationPause(false); break;
                case Notice.Quit: OnApplicationQuit(); break;
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }
    }

    /// <summary>Once, as soon as the object is first active, whatever the enabled flag says.</summary>
    protected virtual void OnAwake()
    {
    }

    protected virtual void OnEnabled()
    {
    }

    /// <summary>Once, before the first update.</summary>
    protected virtual void OnStart()
    {
    }

    protected virtual void OnUpdate()
    {
    }

    /// <summary>Every frame, after all updates and animation.</summary>
    protected virtual void OnLateUpdate()
    {
    }

    protected virtual void OnDisabled()
    {
    }

    /// <summary>Also told to components that never awoke, so that subscriptions tied to them end.</summary>
    protected virtual void OnDestroyed()
    {
    }

    /// <summary>An ancestor changed.</summary>
    protected virtual void OnParentChanged()
    {
    }

    /// <summary>The set or order of direct children changed.</summary>
    protected virtual void OnChildrenChanged()
    {
    }

    /// <summary>The size of the object's rectangle changed.</summary>
    protected virtual void OnRectChanged()
    {
    }

    protected virtual void OnApplicationPause(bool paused)
    {
    }

    protected virtual void OnApplicationQuit()
    {
    }
}

/// <summary>A component that can be switched off.</summary>
public abstract class Behaviour : Component
{
    /// <summary>Whether the component is switched on; it runs while its object is active too.</summary>
    [Stored]
    public bool enabled
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                RefreshRunning();
            }
        }
    } = true;

    public bool IsActiveAndEnabled => enabled && SceneObject.ActiveInHierarchy;

    internal sealed override bool WantsToRun => enabled;
}

/// <summary>The base of components written for the game; it can run routines.</summary>
public abstract class ScriptComponent : Behaviour
{
    /// <summary>Whether the component takes part in immediate-mode layout. Kept for stored styles; nothing reads it.</summary>
    [Stored]
    public bool useGUILayout { get; set; } = true;

    /// <summary>Runs a routine that ends with this component. Its first step runs inside this call.</summary>
    public Routine StartRoutine(System.Collections.IEnumerator steps) => Routine.Start(steps, this);

    public void StopAllRoutines() => Routine.StopAll(this);
}
