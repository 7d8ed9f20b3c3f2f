namespace Solvane.Quorin.Features.Effect;

/// <summary>Hands on what the clips of a skill's effect call: when its numbers show and when it hurts.</summary>
public sealed class EffectEvents : ScriptComponent, IDisposable
{
    private readonly Subject<Unit> showsNumber = new();
    private readonly Subject<Unit> hurts = new();
    private readonly Subject<Unit> beginsToHurt = new();
    private readonly Subject<Unit> ceasesToHurt = new();

    public IObservable<Unit> OnShowNumberRequested => showsNumber;

    public IObservable<Unit> OnDamageRequested => hurts;

    public IObservable<Unit> OnSpecialDamageStartRequested => beginsToHurt;

    public IObservable<Unit> OnSpecialDamageEndRequested => ceasesToHurt;

    /// <summary>For subscriptions that end together with <see cref="Dispose"/>.</summary>
    public CompositeDisposable LastDisposable { get; } = [];

    public void ShowNumber() => showsNumber.OnNext(Unit.Default);

    public void Damage() => hurts.OnNext(Unit.Default);

    public void SpecialDamageStart() => beginsToHurt.OnNext(Unit.Default);

    public void SpecialDamageEnd() => ceasesToHurt.OnNext(Unit.Default);

    /// <summary>Ends what listens now; others may listen afterwards.</summary>
    public void Dispose() => LastDisposable.Clear();
}

/// <summary>Hands on a single moment that a clip calls.</summary>
public sealed class GeneralSingleAnimationTrigger : ScriptComponent
{
    private readonly Subject<Unit> moments = new();

    public IObservable<Unit> TriggeredAsObservable => moments;

    public void Trigger() => moments.OnNext(Unit.Default);
}

/// <summary>Marks an object below which everything may be cleared away.</summary>
public sealed class GeneralComponentMarker : ScriptComponent;
