/*
 * Stores only U and V and maps Width and Height onto them by the orientation, so code can treat
 * rows and columns alike.
 */
namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>A size along an orientation (U) and across it (V).</summary>
public struct UVSize(Orientation orientation)
{
    public float U;
    public float V;

    /// <summary>
    /// A vertical size of width 30 and height 50 gives U = 50 and V = 30.
    /// </summary>
    public UVSize(Orientation orientation, float width, float height)
        : this(orientation) => (U, V) = orientation == Orientation.Horizontal ? (width, height) : (height, width);

    public float Width
    {
        readonly get => IsHorizontal ? U : V;
        set => (IsHorizontal ? ref U : ref V) = value;
    }

    public float Height
    {
        readonly get => IsHorizontal ? V : U;
        set => (IsHorizontal ? ref V : ref U) = value;
    }

    private readonly bool IsHorizontal => orientation == Orientation.Horizontal;
}
