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

    /// <summary>The place itself, or the nearest before it that is in the text and not inside of a character.</summary>
    public static int Nearest(string text, int place)
    {
        place = Math.Clamp(place, 0, text.Length);
        return IsInsideCharacter(text, place) ? place - 1 : place;
    }

    /// <summary>Replaces everything; the caret stays as far as it can.</summary>
    public void Reset(string text)
    {
        Text = text;
        Select(Anchor, Caret);
    }

    /// <summary>Each end goes to the nearest place that can be meant.</summary>
    public void Select(int anchor, int caret) => (Anchor, Caret) = (Nearest(Text, anchor), Nearest(Text, caret));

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

    private int Neighbour(int direction)
    {
        var next = Caret + direction;
        return IsInsideCharacter(Text, next) ? next + direction : next;
    }

    /// <summary>Some characters take two code units.</summary>
    private static bool IsInsideCharacter(string text, int place) => place > 0 && place < text.Length && char.IsSurrogatePair(text[place - 1], text[place]);
}
