/*
 * Draws over a label by using that label's own text layout, so the marks follow its characters.
 * The input field's display passes new marks to Show, which asks for a new mesh only if they
 * differ from the last. FillMesh then adds the selection, the underline and the caret, in that
 * order. Places count from the first character the label shows, not from the start of the edited
 * text.
 */
namespace Engine;

/// <summary>Draws caret, selection and the line under unfinished text over the label of an input field.</summary>
internal sealed class InputCaret : MaskableGraphic
{
    private const float UnderlineHeight = 2;

    private Text? label;
    private Marks marks;

    /// <summary>
    /// Presses must reach the field beneath, not the caret.
    /// </summary>
    public override bool RaycastTarget => false;

    /// <summary>Puts a caret over the label; both share one space.</summary>
    public static InputCaret Over(Text label)
    {
        var item = new SceneObject("Caret", typeof(RectTransform));
        item.Transform.SetParent(label.Transform, keepWorldPlace: false);
        ((RectTransform)item.Transform).Place(Vector2.Zero, Vector2.One, label.RectTransform.Pivot, Vector2.Zero, Vector2.Zero);
        var caret = item.AddComponent<InputCaret>();
        caret.label = label;
        return caret;
    }

    public void Show(in Marks next)
    {
        // Marks compare by value, so a blink, which only changes the caret's width, is enough to
        // redraw.
        if (marks != next)
        {
            marks = next;
            SetVerticesDirty();
        }
    }

    protected override void FillMesh(VertexHelper helper)
    {
        if (label.Alive() is not { } text)
        {
            return;
        }

        // Brings the layout up to date with the label's text before places are read from it.
        text.Refresh();
        AddRange(helper, text.Layout, marks.SelectionStart, marks.SelectionEnd, marks.SelectionColor, height: null);
        AddRange(helper, text.Layout, marks.UnderlineStart, marks.UnderlineEnd, marks.CaretColor, UnderlineHeight);
        var place = text.Layout.CaretAt(marks.Caret);
        helper.AddRect(new(place.X - (marks.CaretWidth / 2), place.Y, marks.CaretWidth, LineHeight(text.Layout)), new(0, 0, 1, 1), marks.CaretColor);
    }

    private static float LineHeight(TextLayout layout) => layout.Lines.Count > 0 ? layout.Lines[0].Height : 0;

    /// <summary>Adds a bar for each line that the characters from start to end reach.</summary>
    private static void AddRange(VertexHelper helper, TextLayout layout, int start, int end, Color color, float? height)
    {
        // Each character gets its own rectangle, from its caret place to the next one. Where the
        // two stand on different lines, as at a line break, nothing is drawn. An end at or before
        // the start adds nothing.
        for (var i = start; i < end; i++)
        {
            var (from, to) = (layout.CaretAt(i), layout.CaretAt(i + 1));
            if (from.Y == to.Y)
            {
                helper.AddRect(new(from.X, from.Y, to.X - from.X, height ?? LineHeight(layout)), new(0, 0, 1, 1), color);
            }
        }
    }

    /// <summary>Places are counted in the label's text.</summary>
    public readonly record struct Marks(int Caret, float CaretWidth, Color CaretColor)
    {
        public int SelectionStart { get; init; }

        public int SelectionEnd { get; init; }

        public Color SelectionColor { get; init; }

        public int UnderlineStart { get; init; }

        public int UnderlineEnd { get; init; }
    }
}
