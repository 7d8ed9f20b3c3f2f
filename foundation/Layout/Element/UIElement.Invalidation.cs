using Talmet.Quorin.Components.Imprex;
using Talmet.Quorin.Components.UI.Controls;

namespace Talmet.Quorin.Components.UI;

[Flags]
public enum InvalidateOptions
{
    None = 0,

    /// <summary>The call comes from an element below.</summary>
    Recursive = 1,

    Logging = 2,
}

/// <summary>What makes an element dirty, and who hears of it.</summary>
public partial class UIElement
{
    internal bool MeasureDirty { get; private protected set; } = true;

    internal bool ArrangeDirty { get; private protected set; } = true;

    internal bool ConvertDirty { get; private protected set; } = true;

    /// <summary>While true the layout leaves this element's rectangle alone, so that others can animate it.</summary>
    [ExcludeFromStyle]
    public bool IsSuspendedConvert
    {
        get;
        set
        {
            field = value;
            if (!value && ConvertDirty)
            {
                UISystem?.InvalidateConvert();
            }
        }
    }

    /// <summary>Dirty below a clean parent, because that passed over this element or failed before it came to it.</summary>
    private bool IsForgotten => Visibility.Value != UI.Visibility.Collapsed
        && VisualParent is { MeasureDirty: false, ArrangeDirty: false } parent && parent.Visibility.Value != UI.Visibility.Collapsed;

    public void InvalidateMeasure() => InvalidateMeasure(true);

    public void InvalidateMeasure(bool log) => InvalidateMeasure(log ? InvalidateOptions.Logging : InvalidateOptions.None);

    /// <summary>Marks this element and those above it, up to the first that is marked already.</summary>
    public virtual void InvalidateMeasure(InvalidateOptions options)
    {
        if (MeasureDirty && ArrangeDirty && !IsForgotten)
        {
            return;
        }

        MeasureDirty = ArrangeDirty = true;
        VisualParent?.InvalidateMeasure((options & ~InvalidateOptions.Logging) | InvalidateOptions.Recursive);
    }

    /// <summary>Has the rectangle written again; nothing is measured for it.</summary>
    public virtual void InvalidateConvert()
    {
        if (!ConvertDirty)
        {
            ConvertDirty = true;
            UISystem?.InvalidateConvert();
        }
    }

    /// <summary>Stores a setting and renews the layout if it is a new value.</summary>
    protected void SetMeasured<T>(ref T setting, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(setting, value))
        {
            setting = value;
            InvalidateMeasure();
        }
    }

    /// <summary>Tells a new tree what the element brings along.</summary>
    protected virtual void PropageteLayoutDirty()
    {
        if (VisualParent is not { } parent)
        {
            return;
        }

        if (MeasureDirty || ArrangeDirty)
        {
            parent.InvalidateMeasure(false);
        }

        if (ConvertDirty)
        {
            UISystem?.InvalidateConvert();
        }
    }

    /// <summary>Renews the layout with every value of the stream.</summary>
    protected IDisposable SubscribeWithInvalidateMeasure<T>(IObservable<T> stream) => stream.Subscribe(_ => InvalidateMeasure());

    /// <summary>Renews the layout with every value of the stream, as long as the element lives.</summary>
    protected void SubscribeToMeasure<T>(IObservable<T> stream) => LifetimeDisposables.Add(SubscribeWithInvalidateMeasure(stream));

    public void OnCompleted()
    {
    }

    public void OnError(Exception error)
    {
    }

    public virtual void OnNext(Stretch value) => OnMeasureInput();

    void IObserver<Length>.OnNext(Length value) => OnMeasureInput();

    void IObserver<Thickness>.OnNext(Thickness value) => OnMeasureInput();

    void IObserver<Point>.OnNext(Point value) => OnMeasureInput();

    void IObserver<Rectangle>.OnNext(Rectangle value) => OnMeasureInput();

    void IObserver<HorizontalAlignment>.OnNext(HorizontalAlignment value) => OnMeasureInput();

    void IObserver<VerticalAlignment>.OnNext(VerticalAlignment value) => OnMeasureInput();

    void IObserver<Orientation>.OnNext(Orientation value) => OnMeasureInput();

    void IObserver<StretchDirection>.OnNext(StretchDirection value) => OnMeasureInput();

    void IObserver<ScrollBarVisibility>.OnNext(ScrollBarVisibility value) => OnMeasureInput();

    void IObserver<Size>.OnNext(Size value) => OnConvertInput();

    void IObserver<Vector>.OnNext(Vector value) => OnConvertInput();

    void IObserver<Visibility>.OnNext(Visibility value)
    {
        if (!IsAlive || IsDisposed)
        {
            return;
        }

        SceneObject.SetActive(value == UI.Visibility.Visible);
        if (previousVisibility is { } previous && !KeepsPlace(previous, value))
        {
            InvalidateMeasure(false);
        }

        previousVisibility = value;
    }

    private static bool KeepsPlace(Visibility from, Visibility to) =>
        from != to && from != UI.Visibility.Collapsed && to != UI.Visibility.Collapsed;

    private void OnMeasureInput()
    {
        if (IsAlive && !IsDisposed)
        {
            areSettingsStale = true;
            InvalidateMeasure(true);
        }
    }

    private void OnConvertInput()
    {
        if (IsAlive && !IsDisposed)
        {
            InvalidateConvert();
        }
    }
}
