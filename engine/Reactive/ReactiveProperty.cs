namespace Engine;

/// <summary>A value that can be set and observed. What holds its value in content files uses one of the named forms.</summary>
public class ReactiveProperty<T> : ReactiveCell<T>
{
    private readonly IDisposable? source;

    public ReactiveProperty()
        : base(default!)
    {
    }

    public ReactiveProperty(T initialValue)
        : base(initialValue)
    {
    }

    /// <summary>Follows a stream, and ends with it. The property has no value until the stream gives one.</summary>
    public ReactiveProperty(IObservable<T> source) => this.source = source.Subscribe(value => Value = value, Dispose);

    /// <summary>Follows a stream from a first value on, and ends with it.</summary>
    public ReactiveProperty(IObservable<T> source, T initialValue)
        : base(initialValue) => this.source = source.Subscribe(value => Value = value, Dispose);

    protected override void Dispose(bool disposing)
    {
        source?.Dispose();
        base.Dispose(disposing);
    }
}
