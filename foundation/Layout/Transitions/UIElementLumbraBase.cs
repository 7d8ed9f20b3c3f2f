namespace Talmet.Quorin.Components.UI.Animation;

/// <summary>
/// Lets an element glide to where a new layout puts it instead of jumping there. Stands beside the element; the first
/// layout after the component was enabled isn't animated.
/// </summary>
[RequiresComponent(typeof(UIElement))]
public abstract class UIElementLumbraBase : ScriptComponent, ILumbraSettings
{
    private readonly SerialDisposable afterConvert = new();
    private Subject<Unit>? transitionEnd;

    [Stored]
    public virtual float Duration { get; set; }

    [Stored]
    public virtual float Delay { get; set; }

    [Stored]
    public virtual EasingSettings EasingSettings { get; set; } = new();

    [Stored]
    public virtual bool IgnoreTimeScale { get; set; }

    /// <summary>Uses the settings below, or without them the component's own, instead of those for all of its kind.</summary>
    [Stored]
    public bool OverrideDefaultSettings { get; set; }

    [Stored]
    public LumbraSettings? OverrideSettings { get; set; }

    private ILumbraSettings Settings =>
        !OverrideDefaultSettings ? LumbraHelper.GetSettings(this) : OverrideSettings.Alive() is { } chosen ? chosen : this;

    /// <summary>One value for every transition that ends, and for every layout that needed none.</summary>
    public IObservable<Unit> TransitionEndAsObservable() => transitionEnd ??= new();

    protected void PublishTransitionEnd() => transitionEnd?.OnNext(Unit.Default);

    protected override void OnAwake() => afterConvert.AddTo(this);

    protected override void OnEnabled() => afterConvert.Disposable = GetComponent<UIElement>()!.AfterConvertAsObservable()
        .Skip(1).SelectMany(BeginTransition).Subscribe(_ => PublishTransitionEnd());

    /// <summary>Stops the transitions under way; the next layout puts the element where it belongs.</summary>
    protected override void OnDisabled()
    {
        afterConvert.Disposable = Disposable.Empty;
        GetComponent<UIElement>()?.InvalidateConvert();
    }

    protected virtual IObservable<Unit> BeginTransition(RectTransformSettingsChangeSet changeSet)
    {
        var settings = Settings;
        return settings.Duration == 0 ? Observable.ReturnUnit() : BeginTransitionCore(settings, changeSet);
    }

    /// <summary>Starts to move; the stream gives one value at the end, or at once if there is nothing to do.</summary>
    protected abstract IObservable<Unit> BeginTransitionCore(ILumbraSettings settings, RectTransformSettingsChangeSet changeSet);

    /// <summary>Sets a tween off from where the layout found the element.</summary>
    private protected static IObservable<Unit> Begin<TTween, T>(Tween<TTween, T> tween, T from, ILumbraSettings settings)
        where TTween : Tween<TTween, T>
    {
        tween.value = tween.From = from;
        tween.Delay = settings.Delay;
        tween.ShowsStartWhileDelayed = true;
        return tween.SetEasing(settings.EasingSettings.ToEasing()).OnCompleteAsObservable();
    }
}
