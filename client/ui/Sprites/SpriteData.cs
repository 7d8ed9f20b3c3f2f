namespace Solvane.Tools.PackedSprite;

/// <summary>One picture of an atlas: its place in the texture, in pixels from the upper left corner, and its borders.</summary>
public sealed class SpriteData
{
    public string name = "Sprite";
    public int x;
    public int y;
    public int width;
    public int height;
    public int borderLeft;
    public int borderRight;
    public int borderTop;
    public int borderBottom;

    /// <summary>The left edge as a fraction of the texture. The atlas renews all four edges when it is asked for the entry.</summary>
    public float u0;

    /// <summary>The upper edge, counted from below.</summary>
    public float v0;

    /// <summary>The right edge.</summary>
    public float u1 = 1;

    /// <summary>The lower edge, counted from below.</summary>
    public float v1 = 1;

    public bool HasBorder => (borderLeft, borderRight, borderTop, borderBottom) != default;

    internal Rect Place => new(x, y, width, height);

    public void SetSize(int width, int height) => (this.width, this.height) = (width, height);

    public void SetRect(int x, int y, int width, int height)
    {
        (this.x, this.y) = (x, y);
        SetSize(width, height);
    }

    public void SetBorder(int left, int bottom, int right, int top) =>
        (borderLeft, borderBottom, borderRight, borderTop) = (left, bottom, right, top);

    /// <summary>Takes over name, place and borders.</summary>
    public void CopyFrom(SpriteData source)
    {
        name = source.name;
        SetRect(source.x, source.y, source.width, source.height);
        CopyBorderFrom(source);
    }

    public void CopyBorderFrom(SpriteData source) =>
        SetBorder(source.borderLeft, source.borderBottom, source.borderRight, source.borderTop);
}
