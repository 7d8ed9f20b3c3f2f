/*
 * Turns the listener lists of buttons and other input controls into streams. Each subscription
 * joins one listener, and disposing it takes that listener out; nothing here completes a stream,
 * so the subscriber has to end it. Streams of values go through FromNow, which puts the present
 * reading before the changes.
 */
namespace Engine;

/// <summary>
/// The events of controls as streams. They keep an observer that throws, as the events themselves do,
/// so that a button still works after one failed click.
/// </summary>
public static class ControlStreams
{
    public static IObservable<T> AsObservable<T>(this EventList<T> list) => new EventStream<T>(observer =>
    {
        // Held in a local so that Add and Remove get the same delegate.
        Action<T> listener = observer.OnNext;
        list.Add(listener);
        return Disposable.Create(() => list.Remove(listener));
    });

    public static IObservable<Unit> AsObservable(this EventList list) => new EventStream<Unit>(observer =>
    {
        var listener = () => observer.OnNext(Unit.Default);
        list.Add(listener);
        return Disposable.Create(() => list.Remove(listener));
    });

    public static IObservable<Unit> OnClickAsObservable(this Button button) => button.OnClick.AsObservable();

    /// <summary>The present value, then each change.</summary>
    public static IObservable<bool> OnValueChangedAsObservable(this Toggle toggle) => FromNow(toggle.OnValueChanged, () => toggle.IsOn);

    /// <inheritdoc cref="OnValueChangedAsObservable(Toggle)"/>
    public static IObservable<float> OnValueChangedAsObservable(this Slider slider) => FromNow(slider.OnValueChanged, () => slider.Value);

    /// <inheritdoc cref="OnValueChangedAsObservable(Toggle)"/>
    public static IObservable<float> OnValueChangedAsObservable(this Scrollbar bar) => FromNow(bar.OnValueChanged, () => bar.Value);

    /// <inheritdoc cref="OnValueChangedAsObservable(Toggle)"/>
    public static IObservable<int> OnValueChangedAsObservable(this Dropdown dropdown) => FromNow(dropdown.OnValueChanged, () => dropdown.Value);

    /// <inheritdoc cref="OnValueChangedAsObservable(Toggle)"/>
    public static IObservable<string> OnValueChangedAsObservable(this InputField field) => FromNow(field.OnValueChanged, () => field.Text);

    /// <inheritdoc cref="OnValueChangedAsObservable(Toggle)"/>
    public static IObservable<Vector2> OnValueChangedAsObservable(this ScrollRect scroll) =>
        FromNow(scroll.OnValueChanged, () => scroll.NormalizedPosition);

    /// <summary>
    /// Reads when somebody subscribes, not when the stream is made: a slider moved from 0.2 to 0.5
    /// in between gives 0.5 first. The listener joins only afterwards, so a change that the
    /// observer makes during this first call isn't reported to it, and if the call throws, nothing
    /// joins.
    /// </summary>
    private static IObservable<T> FromNow<T>(EventList<T> list, Func<T> read) => new EventStream<T>(observer =>
    {
        observer.OnNext(read());
        return list.AsObservable().Subscribe(observer);
    });

    /// <summary>
    /// Passes the observer on unwrapped, where Observable.Create would detach it after a throw.
    /// Inside this class the name hides the namespace's EventStream, which completes with its
    /// owner.
    /// </summary>
    private sealed class EventStream<T>(Func<IObserver<T>, IDisposable> subscribe) : IObservable<T>
    {
        public IDisposable Subscribe(IObserver<T> observer) => subscribe(observer);
    }
}
