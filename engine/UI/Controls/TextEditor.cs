using System.Globalization;

namespace Engine;

/// <summary>A text with a caret and a selection, and what keys do to them.</summary>
internal sealed class TextEditor
{
    private readonly EditHistory history = new();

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
        if (place == 0 || place == text.Length || (IsSimple(text[place - 1]) && IsSimple(text[place])))
        {
            return place;
        }

        // Signs of several parts, such as a family or a flag, can only be told from the line's start.
        var next = text.LastIndexOf('\n', place - 1) + 1;
        int start;
        do
        {
            start = next;
            next += StringInfo.GetNextTextElementLength(text, start);
        }
        while (next <= place);
        return start;
    }

    /// <summary>Replaces everything, which can't be undone; the caret stays as far as it can.</summary>
    public void Reset(string text)
    {
        if (Text != text)
        {
            Text = text;
            history.Clear();
        }

        Select(Anchor, Caret);
    }

    /// <summary>Each end goes to the nearest place that can be meant.</summary>
    public void Select(int anchor, int caret) => (Anchor, Caret) = (Nearest(Text, anchor), Nearest(Text, caret));

    public void SelectAll() => Select(0, Text.Length);

    /// <summary>Selects the word around a place.</summary>
    public void SelectWord(int place) =>
        Select(Words.EdgeBefore(Text, Math.Min(place + 1, Text.Length), skipsSpaces: false), Words.EdgeAfter(Text, place, skipsSpaces: false));

    /// <summary>Moves the caret; with <paramref name="extend"/> the selection follows it.</summary>
    public void MoveTo(int place, bool extend) => Select(extend ? Anchor : place, place);

    /// <summary>Goes one character or word on, or to the end of the selection if there is one to leave.</summary>
    public void Step(int direction, bool extend, bool byWord = false)
    {
        var hasToLeave = Start != End && !extend && !byWord;
        MoveTo(hasToLeave ? (direction < 0 ? Start : End) : Neighbour(direction, byWord), extend);
    }

    /// <summary>Puts text in place of the selection.</summary>
    public void Insert(string added)
    {
        history.Keep(new(Text, Anchor, Caret), isTyping: added.Length == 1 && !char.IsWhiteSpace(added[0]));
        var start = Start;
        Text = string.Concat(Text.AsSpan(0, start), added, Text.AsSpan(End));
        (Anchor, Caret) = (start + added.Length, start + added.Length);
    }

    /// <summary>Takes away the selection, or else the character or word before or after the caret.</summary>
    public void Delete(int direction, bool byWord = false)
    {
        if (Start == End)
        {
            MoveTo(Neighbour(direction, byWord), extend: true);
        }

        if (Start != End)
        {
            Insert("");
        }
    }

    /// <summary>Takes back the last change, or with <paramref name="again"/> the last taking back.</summary>
    public void Undo(bool again) => (Text, Anchor, Caret) = history.Travel(new(Text, Anchor, Caret), again);

    private static bool IsSimple(char character) => character < '\u0300' || char.IsBetween(character, '\u3000', '\u9FFF');

    private int Neighbour(int direction, bool byWord)
    {
        if (byWord)
        {
            return direction < 0 ? Words.EdgeBefore(Text, Caret, skipsSpaces: true) : Words.EdgeAfter(Text, Caret, skipsSpaces: true);
        }

        return direction < 0 ? Nearest(Text, Caret - 1) : Caret + (Caret < Text.Length ? StringInfo.GetNextTextElementLength(Text, Caret) : 0);
    }
}
