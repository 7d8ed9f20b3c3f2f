namespace Engine;

/// <summary>A text with a caret and a selection, and what keys do to them.</summary>
internal sealed class TextEditor
{
    public string Text { get; private set; } = "";

    /// <summary>The end of the selection that moves.</summary>
    public int Caret { get; private set; }

    /// <summary>The end of the selection that stays.</summary>
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);

    public int End => Math.Max(Caret, Anchor);

    public string Selection => Text[Start..End];

    /// <summary>Replaces everything; the caret stays as far as it can.</summary>
    public void Reset(string text)
    {
        Text = text;
        Select(Anchor, Caret);
    }

    public void Select(int anchor, int caret) => (Anchor, Caret) = (Math.Clamp(anchor, 0, Text.Length), Math.Clamp(caret, 0, Text.Length));

    public void SelectAll() => Select(0, Text.Length);

    /// <summary>Moves the caret; with <paramref name="extend"/> the selection follows it.</summary>
    public void MoveTo(int place, bool extend) => Select(extend ? Anchor : place, place);

    /// <summary>Goes one character on, or to the end of the selection if there is one to leave.</summary>
    public void Step(int direction, bool extend)
    {
        var hasToLeave = Start != End && !extend;
        MoveTo(hasToLeave ? (direction < 0 ? Start : End) : Neighbour(direction), extend);
    }

    public void Insert(string added)
    {
        var start = Start;
        Text = string.Concat(Text.AsSpan(0, start), added, Text.AsSpan(End));
        MoveTo(start + added.Length, extend: false);
    }

    /// <summary>Takes away the selection, or else the character before or after the caret.</summary>
    public void Delete(int direction)
    {
        if (Start == End)
        {
            MoveTo(Neighbour(direction), extend: true);
        }

        Insert("");
    }

    /// <summary>Characters that take two code units are passed as one.</summary>
    private int Neighbour(int direction)
    {
        var next = Math.Clamp(Caret + direction, 0, Text.Length);
        return next > 0 && next < Text.Length && char.IsSurrogatePair(Text[next - 1], Text[next]) ? next + direction : next;
    }
}
