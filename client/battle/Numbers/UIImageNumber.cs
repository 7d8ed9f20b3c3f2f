using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Features.Render;

namespace Solvane.Quorin.Features.UI;

/// <summary>A drawn number on a page, as high as its rectangle.</summary>
public class UIImageNumber : MaskableGraphic
{
    private int[]? _digits;

    [Stored]
    public BattleImageNumber? Sprites
    {
        get;
        set
        {
            field = value;
            SetAllDirty();
        }
    }

    /// <summary>Not below 0.</summary>
    [Stored]
    public long Number
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                _digits = null;
                Redraw();
            }
        }
    }

    /// <summary>On the left it begins at the left edge, on the right it stands in the middle, and in the middle it ends at the right edge.</summary>
    [Stored]
    public HorizontalAlignment HorizontalAlignment
    {
        get;
        set => Change(ref field, value);
    } = HorizontalAlignment.Right;

    /// <summary>The room between two glyphs.</summary>
    [Stored]
    public float Spacing
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Glyphs of the style, the last one first. What is set stays until the number changes.</summary>
    public int[] Digits
    {
        get => _digits ??= ImageNumberHelper.CreateDigitsArray(Number);
        set
        {
            _digits = value;
            Redraw();
        }
    }

    public override Texture? MainTexture => Sprites.Alive()?.GetSprite(0).Texture;

    /// <summary>The middle of each glyph, the last one first.</summary>
    public Vector3[] CalcPositions() => [.. Places().Select(static place => new Vector3(place.Center, 0))];

    /// <summary>The size that the glyphs have by themselves.</summary>
    public Vector2 CalcNativeSize()
    {
        var sizes = Array.ConvertAll(Digits, SizeOf);
        return sizes.Length == 0 ? Vector2.Zero : new(sizes.Sum(static size => size.X) + (Spacing * (sizes.Length - 1)), sizes.Max(static size => size.Y));
    }

    public override void SetNativeSize()
    {
        if (Sprites.Alive() is not null && Digits.Length > 0)
        {
            RectTransform.AnchorMax = RectTransform.AnchorMin;
            RectTransform.SizeDelta = CalcNativeSize();
            SetAllDirty();
        }
    }

    protected override void FillMesh(VertexHelper helper)
    {
        if (Sprites.Alive() is { } style)
        {
            foreach (var (digit, place) in Digits.Zip(Places()))
            {
                helper.AddRect(place, style.GetSprite(digit).UvRect, Color);
            }
        }
    }

    private void Change<T>(ref T setting, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(setting, value))
        {
            setting = value;
            Redraw();
        }
    }

    private void Redraw()
    {
        SetVerticesDirty();
        SetLayoutDirty();
    }

    private IEnumerable<Rect> Places()
    {
        var (room, native) = (RectTransform.Rect, CalcNativeSize());
        var scale = native.Y > 0 ? room.Height / native.Y : 1;
        var width = ((native.X - (Spacing * (Digits.Length - 1))) * scale) + (Spacing * (Digits.Length - 1));
        var end = HorizontalAlignment switch
        {
            HorizontalAlignment.Left => room.X + width,
            HorizontalAlignment.Center => room.X + room.Width,
            _ => room.Center.X + (width / 2),
        };
        foreach (var digit in Digits)
        {
            var size = SizeOf(digit) * scale;
            yield return new(end - size.X, room.Center.Y - (size.Y / 2), size.X, size.Y);
            end -= size.X + Spacing;
        }
    }

    private Vector2 SizeOf(int digit)
    {
        var glyph = Sprites!.GetSprite(digit);
        return glyph.Size * ((Canvas?.ReferencePixelsPerUnit ?? glyph.PixelsPerUnit) / glyph.PixelsPerUnit);
    }
}
