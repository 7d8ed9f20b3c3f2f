using Talmet.Quorin.Reactive;

namespace Talmet.Quorin.Triggers;

/// <summary>Marks the constants that name the keys of a <see cref="TriggerBroker"/>.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TriggerAttribute : Attribute;

/// <summary>Lets the parts of a scene answer to named moments, such as its entry.</summary>
public class TriggerBroker : MessageBroker<string, Unit>
{
    /// <summary>The key that reaches every listener.</summary>
    public new const string PublishAll = "PublishAll";

    /// <inheritdoc cref="MessageBroker{TKey, TValue}.Register"/>
    public IDisposable Register(string key, Func<IObservable<Unit>> listener) => Register(key, _ => listener());

    /// <inheritdoc cref="MessageBroker{TKey, TValue}.Publish"/>
    public IObservable<Unit> Publish(string key) => key == PublishAll ? base.PublishAll(Unit.Default) : Publish(key, Unit.Default);
}
