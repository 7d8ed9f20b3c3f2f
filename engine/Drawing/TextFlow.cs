using System.Runtime.InteropServices;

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

    /// <summary>More lines than this are read like a page.</summary>
    private const int MostBalanced = 4;

    /// <summary>A line that ends behind a mark may be so much shorter than the longest.</summary>
    private const float ShortestShare = 0.4f;

    private readonly RichText reader = new();

    /// <summary>Where the lines of a paragraph end.</summary>
    private readonly List<int> ends = [];

    /// <summary>For each character whether a word begins with it. Empty until somebody asks.</summary>
    private readonly List<bool> words = [];
    private bool isTyped;
    private float lineSpacing;
    private int baseSize;

    /// <summary>What may end a line, from the best to the last resort.</summary>
    private enum Pause
    {
        Mark,
        Word,
        Character,
    }

    public List<StyledCharacter> Characters { get; } = [];

    /// <summary>Start and length count in <see cref="Characters"/>.</summary>
    public List<TextLine> Lines { get; } = [];

    public Vector2 Size { get; private set; }

    /// <summary>Lays the text out for an area and tells the font size, which best fit may choose.</summary>
    public int Fill(string text, in TextSettings settings, Vector2 area)
    {
        isTyped = settings.IsTyped;
        words.Clear();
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
        if (settings.IsRichText)
        {
            JoinLoneMarks();
        }

        Lines.Clear();
        lineSpacing = settings.LineSpacing;
        baseSize = fontSize;
        BreakLines(settings.HorizontalOverflow == HorizontalOverflow.Wrap ? area.X + Tolerance : float.PositiveInfinity);
        if (settings.VerticalOverflow == VerticalOverflow.Truncate && !settings.IsBestFit)
        {
            CutBelow(area.Y + Tolerance);
        }
    }

    /// <summary>The mark that ends a sentence stays with it, also where the text asks for a new line before it. In plain texts players have asked for it.</summary>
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
        for (var start = 0; start <= Characters.Count;)
        {
            var end = start;
            while (end < Characters.Count && Characters[end].Character != '\n')
            {
                end++;
            }

            BreakParagraph(start, end, width);
            start = end + 1;
        }

        Size = new(0, Lines[^1].Top + Lines[^1].Height);
        foreach (var line in Lines)
        {
            Size = Size with { X = Math.Max(Size.X, line.Width) };
        }
    }

    /// <summary>Takes as few lines as there can be. With so many they end behind a mark or a word, and are about equally long.</summary>
    private void BreakParagraph(int start, int end, float width)
    {
        var count = FindEnds(start, end, width, Pause.Character);
        if (count > 1 && !isTyped && !(count <= MostBalanced && TryPause(Pause.Mark)) && !TryPause(Pause.Word))
        {
            TryPause(Pause.Character);
        }

        foreach (var lineEnd in ends)
        {
            EndLine(start, lineEnd);
            start = lineEnd;
        }

        bool TryPause(Pause pause) => FindEnds(start, end, width, pause) == count && (count > MostBalanced || Balance(start, end, width, pause) || pause != Pause.Mark);
    }

    /// <summary>Finds the narrowest lines of the same number. False if one is still much shorter than another.</summary>
    private bool Balance(int start, int end, float width, Pause pause)
    {
        const int steps = 8;
        var (count, low, high) = (ends.Count, 0f, width);
        for (var step = 0; step < steps; step++)
        {
            var middle = (low + high) / 2;
            (low, high) = FindEnds(start, end, middle, pause) == count ? (low, middle) : (middle, high);
        }

        FindEnds(start, end, high, pause);
        var (shortest, longest) = (float.PositiveInfinity, 0f);
        foreach (var lineEnd in ends)
        {
            var length = Advance(start, lineEnd);
            (shortest, longest, start) = (Math.Min(shortest, length), Math.Max(longest, length), lineEnd);
        }

        return shortest >= longest * ShortestShare;
    }

    /// <summary>Fills line after line, and tells how many there are; 0 if something is longer than a line.</summary>
    private int FindEnds(int start, int end, float width, Pause pause)
    {
        ends.Clear();
        var (first, lastBreak, used) = (start, start, 0f);
        for (var i = start; i < end; i++)
        {
            if (i > start && MayEndBefore(i, pause))
            {
                lastBreak = i;
            }

            used += Characters[i].Advance;
            if (used > width && i > start && !LineBreaks.IsSpace(Characters[i].Character))
            {
                if (lastBreak == start)
                {
                    if (pause != Pause.Character)
                    {
                        return 0;
                    }

                    lastBreak = i;
                }

                ends.Add(lastBreak);
                start = lastBreak;
                used = Advance(start, i + 1);
            }
        }

        if (ends.Count > 0 && IsAlone(start, end))
        {
            GiveCompany(first, end, width, pause);
        }

        ends.Add(end);
        return ends.Count;
    }

    /// <summary>A character that would stand alone on the last line gets company from the line above.</summary>
    private void GiveCompany(int first, int end, float width, Pause pause)
    {
        var above = ends.Count > 1 ? ends[^2] : first;
        for (var i = ends[^1] - 1; i > above + 1 && Advance(i, end) <= width; i--)
        {
            if (MayEndBefore(i, pause))
            {
                ends[^1] = i;
                return;
            }
        }
    }

    private bool MayEndBefore(int index, Pause pause) => LineBreaks.IsAllowedBetween(Characters[index - 1].Character, Characters[index].Character) && pause switch
    {
        Pause.Mark => LineBreaks.IsMark(Characters[index - 1].Character),
        Pause.Word => IsWordAt(index),
        _ => true,
    };

    /// <summary>Particles belong to the word before them.</summary>
    private bool IsWordAt(int index)
    {
        if (words.Count == 0)
        {
            MarkWords();
        }

        return words[index] && !(LineBreaks.LeansBack(Characters[index].Character) && (index + 1 == words.Count || words[index + 1]));
    }

    private void MarkWords()
    {
        var letters = new char[Characters.Count];
        for (var i = 0; i < letters.Length; i++)
        {
            letters[i] = Characters[i].Character <= char.MaxValue ? (char)Characters[i].Character : '\uFFFD';
        }

        CollectionsMarshal.SetCount(words, letters.Length);
        Words.Mark(letters, CollectionsMarshal.AsSpan(words));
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
