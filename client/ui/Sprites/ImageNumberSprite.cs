/*
 * Turns Number, or glyph codes written into Digits, into a mesh with one quad for each glyph.
 * Changes only raise isChanged, and OnLateUpdate redraws at most once a frame, when the flag is up
 * and a style is there. Number and Digits share one array, so a new Number overwrites codes
 * written by hand. Draw starts from the width that CalcNativeSize finds, so both must count sizes
 * and spacing alike.
 */
using Solvane.Quorin.Areas.Battle.Components;

namespace Solvane.Quorin.Features.Render;

/// <summary>Draws a number in the world with the glyphs of a style, which share one texture. The number stands around its middle.</summary>
[RequiresComponent(typeof(MeshFilter))]
[RequiresComponent(typeof(MeshRenderer))]
public sealed class ImageNumberSprite : ScriptComponent
{
    private readonly Mesh mesh = new();
    private readonly MaterialPropertyBlock overrides = new();
    private int[]? digits;
    /// <summary>
    /// True at first, so that the first frame with a style draws.
    /// </summary>
    private bool isChanged = true;

    /// <summary>
    /// Becomes the array's length on first use. A Number must not have more digits than this; 10
    /// are enough for the longest int.
    /// </summary>
    [Stored]
    private int maxDigitCount = 10;

    [Stored]
    private Color color = Color.Black;

    [Stored]
    private float scale = 1;

    [Stored]
    public int SortingOrder { get; set; }

    /// <summary>The room between two glyphs.</summary>
    [Stored]
    public float Spacing { get; set; }

    [Stored]
    public BattleImageNumber? Sprites
    {
        get;
        set
        {
            // The |= keeps an earlier change pending when this value is the same.
            isChanged |= field != value;
            field = value;
        }
    }

    public int Number
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                UpdateDigitsByNumber();
            }
        }
    }

    /// <summary>Codes of glyphs, the last one first. Whoever writes them calls <see cref="InvalidateDigits"/>.</summary>
    public int[] Digits
    {
        get
        {
            InitializeDigits();
            return digits!;
        }
    }

    public float Scale => scale;

    public Color Color
    {
        get => color;
        set
        {
            isChanged |= color != value;
            color = value;
        }
    }

    public void InitializeDigits()
    {
        if (digits is null)
        {
            digits = new int[maxDigitCount];
            ImageNumberHelper.Clear(digits);
        }
    }

    public void InvalidateDigits() => isChanged = true;

    public void UpdateDigitsByNumber()
    {
        // Clearing removes digits left over from a longer number: from 123 to 45 the array goes
        // from 3, 2, 1 to 5, 4, -1.
        ImageNumberHelper.Clear(Digits);
        ImageNumberHelper.FillDigitsArray(Number, ImageNumberHelper.DigitCount(Number), Digits, 0);
        isChanged = true;
    }

    public Vector2 CalcNativeSize()
    {
        // Each glyph adds one Spacing, but there is one gap fewer than glyphs. Three glyphs of
        // width 1 with a Spacing of 0.5 give -0.5 + 4.5 = 4.
        var size = new Vector2(-Spacing, 0);
        foreach (var digit in Digits)
        {
            if (digit != ImageNumberHelper.NoValue)
            {
                var glyph = SizeOf(Sprites!.GetSprite(digit));
                size = new(size.X + glyph.X + Spacing, MathF.Max(size.Y, glyph.Y));
            }
        }

        return new(MathF.Max(size.X, 0), size.Y);
    }

    protected override void OnLateUpdate()
    {
        if (Sprites.Alive() is not { } style)
        {
            return;
        }

        var renderer = GetComponent<MeshRenderer>()!;
        // Set in each frame that has a style, because SortingOrder doesn't raise isChanged.
        renderer.SortingOrder = SortingOrder;
        if (isChanged)
        {
            isChanged = false;
            overrides.SetTexture("_MainTex", style.GetSprite(0).Texture);
            renderer.SetPropertyBlock(overrides);
            GetComponent<MeshFilter>()!.Mesh = mesh;
            Draw(style);
        }
    }

    protected override void OnDestroyed() => Destroy(mesh);

    private Vector2 SizeOf(Sprite glyph) => glyph.Size * (scale / glyph.PixelsPerUnit);

    private void Draw(BattleImageNumber style)
    {
        mesh.Clear();
        // The last digit comes first, so drawing runs from the right edge to the left. For 42 with
        // glyphs 1 wide and no spacing, the 2 covers 0 to 1 and the 4 covers -1 to 0.
        var right = CalcNativeSize().X / 2;
        foreach (var digit in Digits)
        {
            if (digit != ImageNumberHelper.NoValue)
            {
                var glyph = style.GetSprite(digit);
                var size = SizeOf(glyph);
                var place = new Rect(right - size.X, -size.Y / 2, size.X, size.Y);
                mesh.AddQuad(place, glyph.UvRect, color);
                right = place.X - Spacing;
            }
        }
    }
}
