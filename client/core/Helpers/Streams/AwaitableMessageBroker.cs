using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Features.Reactive;

/// <inheritdoc/>
public class AwaitableMessageBroker<TKey, TValue> : MessageBroker<TKey, TValue>
    where TKey : notnull;

/// <summary>
/// Lets others answer to messages of a type, and whoever sends one wait until all have done so. The type is that of the
/// call, not that of the value.
/// </summary>
public sealed class AwaitableMessageBroker : AwaitableMessageBroker<Type, object>
{
    public IDisposable Register<T>(Func<T, IObservable<Unit>> listener)
        where T : notnull => Register(typeof(T), value => listener((T)value));

    public IObservable<Unit> Publish<T>(T value)
        where T : notnull => Publish(typeof(T), value);
}
