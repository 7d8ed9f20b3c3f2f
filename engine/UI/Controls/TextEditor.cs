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

    /// <summary>Places beyond the text or inside of a character become the next ones that can be meant.</summary>
    public void Select(int anchor, int caret) => (Anchor, Caret) = (Nearest(anchor), Nearest(caret));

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
        return IsInsideCharacter(next) ? next + direction : next;
    }

    private int Nearest(int place)
    {
        place = Math.Clamp(place, 0, Text.Length);
        return IsInsideCharacter(place) ? place - 1 : place;
    }

    /// <summary>Some characters take two code units.</summary>
    private bool IsInsideCharacter(int place) => place > 0 && place < Text.Length && char.IsSurrogatePair(Text[place - 1], Text[place]);
}
