namespace Solvane.Quorin.Features.Effect;

/// <summary>Hands on the values with which a clip calls it.</summary>
public abstract class SingleValueAnimationTriggerBase<T> : ScriptComponent
{
    private readonly Subject<T> values = new();

    public IObservable<T> TriggeredAsObservable => values;

    public void Trigger(T value) => values.OnNext(value);
}
