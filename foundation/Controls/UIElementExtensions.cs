/*
 * Turns values from streams into writes on UI components. Every binding ends in Bind, which
 * subscribes and runs a small write action for each value as long as the target is alive. The
 * bindings for toggle sprites, patterns, colors and tints pass through BindChecked first, which
 * refuses a null source or a missing target when the binding is made. Show and ShowInPlace can be
 * called directly and also serve as write actions. The caller owns the returned subscription and
 * has to dispose it.
 */
using Talmet.Quorin.Components.Imprex;
using Talmet.Quorin.Components.UI.Controls;

namespace Talmet.Quorin.Components.UI;

/// <summary>
/// Shows and hides elements, and binds streams to what they show. A binding ends with the result's disposal. What comes after the
/// target's destruction is dropped.
/// </summary>
public static class UIElementExtensions
{
    /// <summary>Shows the element on the component's object, or takes it out of the layout. An object without one is switched on or off.</summary>
    public static void Show(this Component target, bool isShown)
    {
        // The cast comes first, so a target that is itself an element is used as it is; only other
        // components are searched for one on their object.
        if ((target as UIElement ?? target.GetComponent<UIElement>()) is { } element)
        {
            element.Visibility.Value = isShown ? Visibility.Visible : Visibility.Collapsed;
        }
        else if (target.IsAlive)
        {
            // Reached only without an element. A destroyed target is passed over silently, so a
            // late call does no harm here.
            target.SceneObject.SetActive(isShown);
        }
    }

    /// <summary>Shows the element on the component's object, or hides it and keeps its room.</summary>
    public static void ShowInPlace(this Component target, bool isShown)
    {
        if (target.IsAlive)
        {
            // There is no fallback to switching the object off, as in Show, because that couldn't
            // keep its room; ElementOf throws if the element is missing.
            ElementOf(target).Visibility.Value = isShown ? Visibility.Visible : Visibility.Hidden;
        }
    }

    public static IDisposable SubscribeToShow(this IObservable<bool> source, Component target) => source.Bind(target, Show);

    /// <summary>
    /// A target without an element isn't noticed when the binding is made: ElementOf throws only
    /// when the first value arrives.
    /// </summary>
    public static IDisposable SubscribeToShowInPlace(this IObservable<bool> source, Component target) => source.Bind(target, ShowInPlace);

    /// <summary>Shows the notice while there are no rows.</summary>
    public static IDisposable SubscribeToEmptyNotice<T>(this IReadOnlyReactiveCollection<T> rows, Component notice) =>
        rows.ObserveCountChanged(true).Select(static count => count == 0).SubscribeToShow(notice);

    public static IDisposable SubscribeToVisibility(
        this IObservable<bool> source, UIElement target, Visibility visibilityIfTrue, Visibility visibilityIfFalse) =>
        source.SubscribeToVisibility(target, value => value ? visibilityIfTrue : visibilityIfFalse);

    /// <summary>
    /// The selector runs inside the write action, once for each value, and not at all after the
    /// target's destruction.
    /// </summary>
    public static IDisposable SubscribeToVisibility<T>(this IObservable<T> source, UIElement target, Func<T, Visibility> selector) =>
        source.Bind(target, (target, value) => target.Visibility.Value = selector(value));

    /// <summary>Renews the layout with each new text unless told otherwise.</summary>
    public static IDisposable SubscribeToText(this IObservable<string> source, TextElement element, bool invalidateMeasureOnChange = true) =>
        source.SubscribeToText(element, static text => text, invalidateMeasureOnChange);

    /// <inheritdoc cref="SubscribeToText(IObservable{string}, TextElement, bool)"/>
    public static IDisposable SubscribeToText<T>(this IObservable<T> source, TextElement element, bool invalidateMeasureOnChange = true) =>
        source.SubscribeToText(element, static value => value?.ToString() ?? "", invalidateMeasureOnChange);

    /// <inheritdoc cref="SubscribeToText(IObservable{string}, TextElement, bool)"/>
    public static IDisposable SubscribeToText<T>(
        this IObservable<T> source, TextElement element, Func<T, string> selector, bool invalidateMeasureOnChange = true) =>
        source.Bind(element, (element, value) =>
        {
            if (invalidateMeasureOnChange)
            {
                // The element's setter compares first, so a repeated text costs no new layout; a
                // different one invalidates the measure.
                element.Text = selector(value);
            }
            else
            {
                // Writes past the element's setter, so nothing asks for a new measure. If "9"
                // becomes "10", the element keeps the size measured for "9" until something else
                // causes a layout. Suits texts whose room is fixed.
                element.Source!.text = selector(value);
            }
        });

    /// <summary>Leaves the layout as it is unless told otherwise.</summary>
    public static IDisposable SubscribeToImage(this IObservable<Sprite?> source, ImageElement element, bool invalidateMeasureOnChange = false) =>
        invalidateMeasureOnChange
            ? source.Bind(element, static (element, sprite) => element.Sprite = sprite)
            : source.Bind(element, static (element, sprite) => element.Source!.Sprite = sprite);

    /// <inheritdoc cref="SubscribeToImage(IObservable{Sprite}, ImageElement, bool)"/>
    public static IDisposable SubscribeToImage(this IObservable<Sprite?> source, ImagePanel element, bool invalidateMeasureOnChange = false) =>
        invalidateMeasureOnChange
            ? source.Bind(element, static (element, sprite) => element.Sprite = sprite)
            : source.Bind(element, static (element, sprite) => element.Source!.Sprite = sprite);

    /// <summary>
    /// The overloads for int, long and float are all needed, because a stream of one value type
    /// can't be passed as a stream of another.
    /// </summary>
    public static IDisposable SubscribeToGaugeValue(this IObservable<int> source, Gauge gauge) =>
        source.Bind(gauge, static (gauge, value) => gauge.Value.Value = value);

    public static IDisposable SubscribeToGaugeValue(this IObservable<long> source, Gauge gauge) =>
        source.Bind(gauge, static (gauge, value) => gauge.Value.Value = value);

    public static IDisposable SubscribeToGaugeValue(this IObservable<float> source, Gauge gauge) =>
        source.Bind(gauge, static (gauge, value) => gauge.Value.Value = value);

    /// <summary>
    /// The toggle may be null by its type so that a GetComponent result can be passed straight in;
    /// BindChecked then throws at once, naming the toggle.
    /// </summary>
    public static IDisposable SubscribeToToggleSprite(this IObservable<bool> source, ToggleSprite? toggle) =>
        source.BindChecked(toggle, nameof(toggle), static (toggle, value) => toggle.Enabled.Value = value);

    /// <summary>Dresses the object anew whenever the pattern changes.</summary>
    public static IDisposable SubscribeToImprexPattern(
        this IObservable<bool> source, ImprexApplier? imprexApplier, ImprexPattern patternIfTrue, ImprexPattern patternIfFalse) =>
        source.BindChecked(imprexApplier, nameof(imprexApplier), (applier, value) => applier.SwitchPattern(value ? patternIfTrue : patternIfFalse));

    /// <summary>Binds the toggle on the image's object.</summary>
    public static IDisposable SubscribeToToggleSprite(this IObservable<bool> source, Image image) =>
        source.SubscribeToToggleSprite(image.GetComponent<ToggleSprite>());

    /// <summary>Binds the toggle on the button's object.</summary>
    public static IDisposable SubscribeToToggleSprite(this IObservable<bool> source, Button button) =>
        source.SubscribeToToggleSprite(button.GetComponent<ToggleSprite>());

    /// <summary>Gives the image a toggle between two sprites if it has none.</summary>
    public static IDisposable SubscribeToToggleSprite(this IObservable<bool> source, Image image, Sprite enableSprite, Sprite disableSprite)
    {
        // A toggle already on the object is reused and its sprites are overwritten. Two calls for
        // one image therefore share one toggle: the later sprites win, while both streams go on
        // writing its state.
        var toggle = image.SceneObject.GetOrAddComponent<ToggleSprite>();
        (toggle.EnabledSprite, toggle.DisabledSprite) = (enableSprite, disableSprite);
        // Subscribing comes last, since a source that holds a current value may send it during the
        // call, and the sprites should be in place by then.
        return source.SubscribeToToggleSprite(toggle);
    }

    public static IDisposable SubscribeToColor(this IObservable<bool> source, Image image, Color trueColor, Color falseColor) =>
        source.BindChecked(image, nameof(image), (image, value) => image.Color = value ? trueColor : falseColor);

    public static IDisposable SubscribeToColorTint(this IObservable<bool> source, ValueColorTint tint) =>
        source.BindChecked(tint, nameof(tint), static (tint, value) => tint.Enable.Value = value);

    /// <summary>
    /// The name is that of the caller's own parameter, so the exception points to the argument that
    /// was wrong.
    /// </summary>
    private static IDisposable BindChecked<T, TTarget>(this IObservable<T> source, TTarget? target, string name, Action<TTarget, T> write)
        where TTarget : EngineObject
    {
        ArgumentNullException.ThrowIfNull(source);
        // Alive gives null for a destroyed object too, so both cases are refused here. A target
        // destroyed later raises nothing; Bind just drops the values.
        return source.Bind(target.Alive() ?? throw new ArgumentNullException(name), write);
    }

    private static UIElement ElementOf(Component target) => target as UIElement
        ?? target.GetComponent<UIElement>()
        ?? throw new InvalidOperationException($"{target.Name} has no element that could be shown or hidden.");

    /// <summary>
    /// Holds the target until the subscription is disposed; the target's destruction doesn't end
    /// it.
    /// </summary>
    private static IDisposable Bind<T, TTarget>(this IObservable<T> source, TTarget target, Action<TTarget, T> write)
        where TTarget : EngineObject => source.Subscribe(value =>
        {
            // Asked again for each value, because the target can be destroyed at any time between
            // two of them.
            if (target.IsAlive)
            {
                write(target, value);
            }
        });
}
