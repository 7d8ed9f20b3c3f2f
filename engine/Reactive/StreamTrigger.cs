namespace Engine;

/// <summary>The base of components that turn engine notices into streams. The streams complete when the component is destroyed.</summary>
public abstract class StreamTrigger : ScriptComponent
{
    /// <summary>The same stream on every call, made on the first.</summary>
    protected IObservable<T> Open<T>(ref Subject<T>? subject)
    {
        if (subject is null)
        {
            subject = new();
            Belongings.Add(Disposable.Create(subject, static subject => subject.OnCompleted()));
        }

        return subject;
    }
}

/// <summary>Tells when its object becomes active and inactive.</summary>
public sealed class ActivityTrigger : StreamTrigger
{
    private Subject<Unit>? enabling;
    private Subject<Unit>? disabling;

    public IObservable<Unit> OnEnableAsObservable() => Open(ref enabling);

    public IObservable<Unit> OnDisableAsObservable() => Open(ref disabling);

    protected override void OnEnabled() => enabling?.OnNext(Unit.Default);

    protected override void OnDisabled() => disabling?.OnNext(Unit.Default);
}

/// <summary>Ticks every frame while its object is active.</summary>
public sealed class UpdateTrigger : StreamTrigger
{
    private Subject<Unit>? updates;

    public IObservable<Unit> UpdateAsObservable() => Open(ref updates);

    protected override void OnUpdate() => updates?.OnNext(Unit.Default);
}

/// <summary>The notices of an object as streams; they add the triggers they need.</summary>
public static class TriggerStreams
{
    extension(Component component)
    {
        public IObservable<Unit> OnEnableAsObservable() => component.SceneObject.OnEnableAsObservable();

        public IObservable<Unit> OnDisableAsObservable() => component.SceneObject.OnDisableAsObservable();

        /// <summary>Ticks every frame while the component's object is active.</summary>
        public IObservable<Unit> UpdateAsObservable() => component.SceneObject.UpdateAsObservable();
    }

    extension(SceneObject target)
    {
        public IObservable<Unit> OnEnableAsObservable() => target.GetOrAddComponent<ActivityTrigger>().OnEnableAsObservable();

        public IObservable<Unit> OnDisableAsObservable() => target.GetOrAddComponent<ActivityTrigger>().OnDisableAsObservable();

        /// <summary>Ticks every frame while the object is active.</summary>
        public IObservable<Unit> UpdateAsObservable() => target.GetOrAddComponent<UpdateTrigger>().UpdateAsObservable();
    }
}
