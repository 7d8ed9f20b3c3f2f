namespace Engine;

/// <summary>Tells a layout group how much room an object wants. A negative size says nothing.</summary>
public interface ILayoutElement
{
    float MinWidth => 0;

    float PreferredWidth => -1;

    /// <summary>The object's share of the room that is left over.</summary>
    float FlexibleWidth => -1;

    float MinHeight => 0;

    float PreferredHeight => -1;

    float FlexibleHeight => -1;

    /// <summary>Of several elements on one object, those of the highest priority decide.</summary>
    int LayoutPriority => 0;

    /// <summary>Called before the widths are read, children first.</summary>
    void CalculateLayoutInputHorizontal()
    {
    }

    /// <summary>Called before the heights are read, once the widths are set.</summary>
    void CalculateLayoutInputVertical()
    {
    }
}
