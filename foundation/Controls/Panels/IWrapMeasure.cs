namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>What is wrapped: real children, or records that stand for them.</summary>
internal interface IWrapMeasure
{
    /// <summary>In pixels; not a number if automatic.</summary>
    float ItemWidth { get; }

    /// <summary>In pixels; not a number if automatic.</summary>
    float ItemHeight { get; }

    Orientation Orientation { get; }

    ReadOnlySpan<ILayoutable> InternalChildren { get; }
}

/// <summary>Notes how far each line reaches across, and in which line each child stands.</summary>
internal sealed class WrapArrangeResult
{
    public List<float> LineSizes { get; } = [];

    public List<int> LineIndexByChildIndexes { get; } = [];

    public void Add(int count, float lineSize)
    {
        for (var i = 0; i < count; i++)
        {
            LineIndexByChildIndexes.Add(LineSizes.Count);
        }

        LineSizes.Add(lineSize);
    }

    public void Clear()
    {
        LineSizes.Clear();
        LineIndexByChildIndexes.Clear();
    }
}
