namespace Talmet.Quorin.Components.UI;

/// <summary>What panels need of the things they place: elements, and records that stand for elements not made yet.</summary>
public interface ILayoutable
{
    Visibility Visibility { get; }

    /// <summary>The room asked for by the last measure, margins included.</summary>
    SizeReactiveProperty DesiredSize { get; }

    void Measure(Size availableSize, MeasureContext parentContext);

    void Arrange(Rectangle finalRect, ArrangeContext parentContext);

    void Convert(ConvertContext parentContext);

    /// <summary>A setting that another class attached, or none.</summary>
    T? GetProperty<T>(Func<T> factory)
        where T : UIProperty;
}
