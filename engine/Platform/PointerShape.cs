namespace Engine;

/// <summary>How the mouse pointer shows what a press would do.</summary>
public enum PointerShape
{
    Arrow = 0,

    /// <summary>It would press something.</summary>
    Hand = 1,

    /// <summary>It would put the caret into a text.</summary>
    Text = 2,
}
