namespace Engine.Tests;

/// <summary>Writes down what a stream says.</summary>
public sealed class Recording<T>
{
    private readonly List<string> heard = [];

    public Recording(IObservable<T> source) => Subscription = source.Subscribe(
        value => heard.Add($"{value}"),
        error => heard.Add(error.GetType().Name),
        () => heard.Add("end"));

    public IDisposable Subscription { get; }

    public override string ToString() => string.Join(" ", heard);
}

/// <summary>An observer that reaches the stream as it is, without the library's own wrapping.</summary>
public sealed class Listener<T>(Action<T> onNext) : IObserver<T>
{
    public void OnNext(T value) => onNext(value);

    public void OnError(Exception error) => throw error;

    public void OnCompleted()
    {
    }
}

public static class RecordingExtensions
{
    public static Recording<T> Record<T>(this IObservable<T> source) => new(source);
}
