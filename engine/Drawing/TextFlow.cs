namespace Engine.Drawing;

/// <summary>Breaks a text into lines.</summary>
internal sealed class TextFlow
{
    /// <summary>
    /// The room of a line for a font size of 1, above and below its base line. Fixed, so that a screen looks alike with every font,
    /// and chosen so that Chinese characters stand in the middle.
    /// </summary>
    public const float Ascent = 0.98f;
    public const float Descent = 0.22f;

    /// <summary>Rounding must not break a line in a rectangle that was measured for it.</summary>
    private const float Tolerance = 0.05f;

    private readonly RichText reader = new();
    private float lineSpacing;
    private int baseSize;

    public List<StyledCharacter> Characters { get; } = [];

    /// <summary>Start and length count in <see cref="Characters"/>.</summary>
    public List<TextLine> Lines { get; } = [];

    public Vector2 Size { get; private set; }

    /// <summary>Lays the text out for an area and tells the font size, which best fit may choose.</summary>
    public int Fill(string text, in TextSettings settings, Vector2 area)
    {
        if (!settings.IsBestFit)
        {
            FillAt(text, settings, settings.FontSize, area);
            return settings.FontSize;
        }

        var (low, high) = (settings.BestFitMinSize, Math.Max(settings.BestFitMinSize, settings.BestFitMaxSize));
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            FillAt(text, settings, middle, area);
            var fits = Size.X <= area.X + Tolerance && Size.Y <= area.Y + Tolerance;
            (low, high) = fits ? (middle, high) : (low, middle - 1);
        }

        FillAt(text, settings, low, area);
        return low;
    }

    private void FillAt(string text, in TextSettings settings, int fontSize, Vector2 area)
    {
        reader.Read(text, settings, fontSize, Characters);
        JoinLoneMarks();
        Lines.Clear();
        lineSpacing = settings.LineSpacing;
        baseSize = fontSize;
        BreakLines(settings.HorizontalOverflow == HorizontalOverflow.Wrap ? area.X + Tolerance : float.PositiveInfinity);
        if (settings.VerticalOverflow == VerticalOverflow.Truncate && !settings.IsBestFit)
        {
            CutBelow(area.Y + Tolerance);
        }
    }

    /// <summary>The mark that ends a sentence stays with it, also where the text asks for a new line before it.</summary>
    private void JoinLoneMarks()
    {
        for (var i = Characters.Count - 2; i > 0; i--)
        {
            if (Characters[i].Character == '\n' && Characters[i - 1].Character != '\n' && LineBreaks.EndsSentence(Characters[i + 1].Character))
            {
                Characters.RemoveAt(i);
            }
        }
    }

    private void BreakLines(float width)
    {
        var start = 0;
        var lastBreak = 0;
        var used = 0f;
        for (var i = 0; i < Characters.Count; i++)
        {
            var character = Characters[i];
            if (character.Character == '\n')
            {
                EndParagraph(start, i);
                start = lastBreak = i + 1;
                used = 0;
                continue;
            }

            if (i > start && LineBreaks.IsAllowedBetween(Characters[i - 1].Character, character.Character))
            {
                lastBreak = i;
            }

            used += character.Advance;
            if (used > width && i > start && !LineBreaks.IsSpace(character.Character))
            {
                // A word longer than the line is broken where it must be.
                lastBreak = lastBreak > start ? lastBreak : i;
                EndLine(start, lastBreak);
                start = lastBreak;
                used = Advance(start, i + 1);
            }
        }

        EndParagraph(start, Characters.Count);
        Size = new(0, Lines[^1].Top + Lines[^1].Height);
        foreach (var line in Lines)
        {
            Size = Size with { X = Math.Max(Size.X, line.Width) };
        }
    }

    /// <summary>A character that would stand alone on the last line gets company from the line above.</summary>
    private void EndParagraph(int start, int end)
    {
        if (Lines is [.., var above] && above.Start + above.Length == start && IsAlone(start, end))
        {
            for (var i = start - 1; i > above.Start + 1; i--)
            {
                if (LineBreaks.IsAllowedBetween(Characters[i - 1].Character, Characters[i].Character))
                {
                    Lines.RemoveAt(Lines.Count - 1);
                    EndLine(above.Start, i);
                    start = i;
                    break;
                }
            }
        }

        EndLine(start, end);
    }

    private bool IsAlone(int start, int end)
    {
        var count = 0;
        for (var i = start; i < end; i++)
        {
            count += LineBreaks.IsMark(Characters[i].Character) ? 0 : 1;
        }

        return count == 1;
    }

    private void EndLine(int start, int end)
    {
        var visibleEnd = end;
        while (visibleEnd > start && LineBreaks.IsSpace(Characters[visibleEnd - 1].Character))
        {
            visibleEnd--;
        }

        var size = end > start ? 0f : baseSize;
        for (var i = start; i < end; i++)
        {
            size = Math.Max(size, Characters[i].Size);
        }

        var height = size * (Ascent + Descent);
        var top = Lines.Count == 0 ? 0 : Lines[^1].Top + (Lines[^1].Height * lineSpacing);
        var width = Advance(start, visibleEnd);
        Lines.Add(new(start, end - start, top, height, width));
    }

    private float Advance(int start, int end)
    {
        var sum = 0f;
        for (var i = start; i < end; i++)
        {
            sum += Characters[i].Advance;
        }

        return sum;
    }

    /// <summary>Leaves out the lines that don't fit, but never the first.</summary>
    private void CutBelow(float height)
    {
        while (Lines.Count > 1 && Lines[^1].Top + Lines[^1].Height > height)
        {
            Lines.RemoveAt(Lines.Count - 1);
            Size = Size with { Y = Lines[^1].Top + Lines[^1].Height };
        }
    }
}
