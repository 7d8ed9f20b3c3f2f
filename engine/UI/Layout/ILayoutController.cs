namespace Engine;

/// <summary>Sets sizes and places from what layout elements want: those of its children, or its own.</summary>
public interface ILayoutController
{
    /// <summary>Whether it sizes its own object, which has to come before placing the children.</summary>
    bool IsForItself => false;

    /// <summary>Called once all widths are known, parents first.</summary>
    void SetLayoutHorizontal();

    /// <summary>Called once all heights are known, parents first.</summary>
    void SetLayoutVertical();
}
