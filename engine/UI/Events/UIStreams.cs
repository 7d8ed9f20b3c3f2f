/*
 * Turns the callbacks of objects and controls into observables. Object events go through the
 * EventStreams component of the target, added if it lacks one, whose stream for the kind is cast
 * to the data type. Control events are built by handing EventStream a function that adds a
 * listener and returns the action that removes it. Value streams pass through Follow, which puts
 * the present value in front of what Listen reports.
 */
namespace Engine;

/// <summary>What players do with objects and controls, as streams that complete when these are destroyed.</summary>
public static class UIStreams
{
    extension(SceneObject target)
    {
        /// <summary>One kind of event on this object, for example <c>UIEvents.PointerDown</c>. The object handles it from then on.</summary>
        public IObservable<TData> On<THandler, TData>(UIEvent<THandler, TData> kind)
            where THandler : class
            where TData : BaseEventData => target.GetOrAddComponent<EventStreams>().Open(kind.Kind).Cast<TData>();
    }

    extension(Component component)
    {
        /// <inheritdoc cref="On{THandler, TData}(SceneObject, UIEvent{THandler, TData})"/>
        public IObservable<TData> On<THandler, TData>(UIEvent<THandler, TData> kind)
            where THandler : class
            where TData : BaseEventData => component.SceneObject.On(kind);
    }

    public static IObservable<Unit> OnClickAsObservable(this Button button) => new EventStream<Unit>(button, tell =>
    {
        // Kept in a local because Remove must get the same delegate as Add; a lambda written anew
        // there would be another one and leave this listener attached.
        var listener = () => tell(Unit.Default);
        button.OnClick.Add(listener);
        return () => button.OnClick.Remove(listener);
    });

    /// <summary>The present value, then each change.</summary>
    public static IObservable<bool> OnValueChangedAsObservable(this Toggle toggle) => Follow(toggle, toggle.OnValueChanged, () => toggle.IsOn);

    /// <inheritdoc cref="OnValueChangedAsObservable(Toggle)"/>
    public static IObservable<float> OnValueChangedAsObservable(this Slider slider) => Follow(slider, slider.OnValueChanged, () => slider.Value);

    /// <inheritdoc cref="OnValueChangedAsObservable(Toggle)"/>
    public static IObservable<float> OnValueChangedAsObservable(this Scrollbar bar) => Follow(bar, bar.OnValueChanged, () => bar.Value);

    /// <inheritdoc cref="OnValueChangedAsObservable(Toggle)"/>
    public static IObservable<Vector2> OnValueChangedAsObservable(this ScrollRect scroll) => Follow(scroll, scroll.OnValueChanged, () => scroll.NormalizedPosition);

    /// <inheritdoc cref="OnValueChangedAsObservable(Toggle)"/>
    public static IObservable<int> OnValueChangedAsObservable(this Dropdown dropdown) => Follow(dropdown, dropdown.OnValueChanged, () => dropdown.Value);

    /// <inheritdoc cref="OnValueChangedAsObservable(Toggle)"/>
    public static IObservable<string> OnValueChangedAsObservable(this InputField field) => Follow(field, field.OnValueChanged, () => field.Text);

    /// <summary>
    /// Skips Follow, so a subscriber gets no text up front, only what later ends of editing report.
    /// </summary>
    public static IObservable<string> OnEndEditAsObservable(this InputField field) => Listen(field, field.OnEndEdit);

    /// <summary>
    /// Defer runs the lambda for each subscription, so the first value is the one at subscribing: a
    /// slider moved from 0.2 to 0.7 after this call, but before subscribing, starts with 0.7.
    /// </summary>
    private static IObservable<T> Follow<T>(Component owner, EventList<T> changes, Func<T> read) =>
        Observable.Defer(() => Listen(owner, changes).StartWith(read()));

    private static IObservable<T> Listen<T>(Component owner, EventList<T> news) => new EventStream<T>(owner, listener =>
    {
        news.Add(listener);
        return () => news.Remove(listener);
    });
}
