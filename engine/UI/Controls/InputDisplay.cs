/*
 * Keeps the label of an input field in step with its editor, and finds places in the text for
 * presses and arrow keys. Refresh chooses the shown text anew only when something that decides it
 * has changed, but updates the caret on each call while the field is focused. The label holds just
 * a part of the text, beginning at the field start: indexes have it subtracted on the way into the
 * label's layout and added on the way out.
 */
using Engine.Drawing;

namespace Engine;

/// <summary>Shows the text of an input field in its label, with the part around the caret if it doesn't fit.</summary>
internal sealed class InputDisplay(InputField owner, TextEditor editor)
{
    /// <summary>
    /// Lays out the whole text in lines, which the label can't do as it holds only the shown part.
    /// </summary>
    private readonly TextLayout ruler = new();
    private readonly TextFlow row = new();
    private InputCaret? caret;
    private State last;
    /// <summary>
    /// Blinking counts from here, so the caret is visible right after each change.
    /// </summary>
    private double changedAt;

    /// <summary>Which part of the text the label shows.</summary>
    private int start;

    private string Composition => owner is { IsFocused: true, ReadOnly: false } ? Input.Composition : "";

    public void Refresh()
    {
        if (owner.TextComponent.Alive() is not { } label)
        {
            return;
        }

        // A place in the text with the composition inserted: with the caret at 5 and the
        // composition's own caret at 2, it is 7.
        var focus = editor.Caret + Math.Min(Input.CompositionCaret, Composition.Length);
        var now = new State(editor.Text, focus, Composition, owner.IsFocused, owner.InputType, label.RectTransform.Size.X);
        if (now != last)
        {
            last = now;
            changedAt = Time.RealtimeSinceStartup;
            ShowText(label, focus);
        }

        // Blinking and the selection aren't part of the state compared above, so this runs even
        // when the text stays.
        ShowCaret(label, focus);
    }

    /// <summary>The place in the text under a point of the screen, or null if there is none.</summary>
    public int? IndexAt(Vector2 screenPoint, Camera? camera)
    {
        if (owner.TextComponent.Alive() is not { } label || !label.RectTransform.TryGetLocalPoint(screenPoint, camera, out var point))
        {
            return null;
        }

        label.Refresh();
        return start + label.Layout.IndexAt(point);
    }

    /// <summary>Where the caret goes one line up or down; beyond the last line it is the end.</summary>
    public int IndexOnNextLine(int direction)
    {
        var edge = direction < 0 ? 0 : editor.Text.Length;
        if (owner.TextComponent.Alive() is not { } label || owner.LineType == LineType.SingleLine)
        {
            return edge;
        }

        label.Refresh();
        var place = label.Layout.CaretAt(editor.Caret - start);
        var height = label.Layout.Lines[0].Height;
        // A caret place is at the bottom of its line, so this aims at the middle of the
        // neighbouring line: with a height of 20, 10 below the place for down and 30 above it for
        // up.
        var index = start + label.Layout.IndexAt(place + new Vector2(0, (height / 2) - (direction * height)));
        return label.Layout.CaretAt(index - start).Y == place.Y ? edge : index;
    }

    /// <summary>The first or last place of the line with the caret.</summary>
    public int IndexAtEdge(int direction)
    {
        if (owner.TextComponent.Alive() is not { } label || owner.LineType == LineType.SingleLine)
        {
            return direction < 0 ? 0 : editor.Text.Length;
        }

        label.Refresh();
        var height = label.Layout.CaretAt(editor.Caret - start).Y;
        var middle = height + (label.Layout.Lines[0].Height / 2);
        // A point as far left or right as possible, at the middle height of the line, hits its
        // first or last place.
        var index = label.Layout.IndexAt(new(direction * float.MaxValue, middle));

        // What follows a line that breaks by itself stands on the next.
        return start + (index > 0 && label.Layout.CaretAt(index).Y != height ? index - 1 : index);
    }

    private void ShowText(Text label, int focus)
    {
        var whole = Compose();
        (label.SupportRichText, label.IsTyped) = (false, true);
        label.HorizontalOverflow = owner.LineType == LineType.SingleLine ? HorizontalOverflow.Overflow : HorizontalOverflow.Wrap;
        // Also moves start, so it must run before the text is cut. It measures with the label's
        // settings, so those are set first.
        var end = FindWindow(label, whole, focus);
        label.text = whole[start..end];
        if (owner.Placeholder.Alive() is { } placeholder)
        {
            // A composition counts as text here, so the placeholder goes as soon as one begins.
            placeholder.enabled = whole.Length == 0;
        }
    }

    /// <summary>The text with what is being composed, or one mark for each character of a password.</summary>
    private string Compose()
    {
        // One mark for each code unit keeps the indexes of the shown text equal to those of the
        // editor.
        var text = owner.InputType == InputType.Password ? new string(owner.AsteriskChar, editor.Text.Length) : editor.Text;
        return Composition.Length == 0 ? text : text.Insert(editor.Caret, Composition);
    }

    /// <summary>Moves the shown part as little as needed for the caret to be in it, and tells its end.</summary>
    private int FindWindow(Text label, string whole, int focus)
    {
        // A caret left of the shown part pulls it back; a field without focus shows its beginning.
        start = owner.IsFocused ? Math.Min(start, focus) : 0;
        return owner.LineType == LineType.SingleLine ? FindPart(label, whole, focus) : FindLines(label, whole, focus);
    }

    private int FindPart(Text label, string whole, int focus)
    {
        row.Fill(whole, label.Settings, new(float.PositiveInfinity));
        var room = label.RectTransform.Size.X;
        // Moves right until the caret fits, but not so far that room stays empty after the end.
        // With ten characters of width 10, room for 50 and the caret at 8, a start of 0 becomes 3;
        // a start of 7 becomes 5.
        start = Math.Min(Math.Max(start, FirstBefore(focus)), FirstBefore(whole.Length));
        var used = 0f;
        foreach (var character in row.Characters)
        {
            used += character.Index >= start ? character.Advance : 0;
            // The cut never falls before the caret, and at least one character stays even if the
            // label is narrower than it.
            if (used > room && character.Index > start && character.Index >= focus)
            {
                return character.Index;
            }
        }

        return whole.Length;

        // The first place from which everything up to another fits.
        int FirstBefore(int place)
        {
            // Adds widths backwards from the place until the room is exceeded. If not even one
            // character fits, the place itself is the answer.
            var (first, width) = (place, 0f);
            for (var i = row.Characters.Count - 1; i >= 0; i--)
            {
                var character = row.Characters[i];
                if (character.Index < place)
                {
                    width += character.Advance;
                    if (width > room)
                    {
                        break;
                    }

                    first = character.Index;
                }
            }

            return first;
        }
    }

    /// <summary>Shows as many whole lines as there is room for.</summary>
    private int FindLines(Text label, string whole, int focus)
    {
        // Overflow keeps the lines beyond the label's height, which are needed to choose among
        // them.
        ruler.Update(whole, label.Settings with { VerticalOverflow = VerticalOverflow.Overflow }, label.RectTransform.Size, default);
        var lines = ruler.Lines;
        var (first, current) = (LineOf(start), LineOf(focus));
        while (first < current && BottomOf(current) - lines[first].Top > label.RectTransform.Size.Y)
        {
            first++;
        }

        // When the text has become shorter, earlier lines come back as long as everything down to
        // the end still fits.
        while (first > 0 && BottomOf(lines.Count - 1) - lines[first - 1].Top <= label.RectTransform.Size.Y)
        {
            first--;
        }

        var last = current;
        while (last < lines.Count - 1 && BottomOf(last + 1) - lines[first].Top <= label.RectTransform.Size.Y)
        {
            last++;
        }

        // Start moves to the beginning of a line, so the label breaks its part where the whole
        // text breaks.
        start = lines[first].Start;
        return last < lines.Count - 1 ? lines[last].Start + lines[last].Length : whole.Length;

        float BottomOf(int line) => lines[line].Top + lines[line].Height;

        int LineOf(int index)
        {
            var line = 0;
            // An index where a new line starts belongs to that line, not to the one before.
            while (line < lines.Count - 1 && lines[line + 1].Start <= index)
            {
                line++;
            }

            return line;
        }
    }

    private void ShowCaret(Text label, int focus)
    {
        if (!owner.IsFocused)
        {
            caret.Alive()?.SceneObject.SetActive(false);
            return;
        }

        // Made at the first focus, and again if the former one has been destroyed.
        caret = caret.Alive() ?? InputCaret.Over(label);
        caret.SceneObject.SetActive(true);
        // Visible for the first half of each cycle: at a rate of 0.85 a cycle takes about 1.18
        // seconds and the caret shows for 0.59. A rate of 0 or less keeps it steady.
        var isShown = owner.CaretBlinkRate <= 0 || (Time.RealtimeSinceStartup - changedAt) * owner.CaretBlinkRate % 1 < 0.5;
        // Hiding by a width of 0 leaves selection and underline visible. The selection is clipped
        // to the shown part, as it may begin before it or end after it.
        caret.Show(new(focus - start, isShown ? owner.CaretWidth : 0, owner.CustomCaretColor ? owner.CaretColor : label.Color)
        {
            SelectionStart = Math.Max(editor.Start - start, 0),
            SelectionEnd = Math.Min(editor.End - start, label.text.Length),
            SelectionColor = owner.SelectionColor,
            UnderlineStart = editor.Caret - start,
            UnderlineEnd = editor.Caret - start + Composition.Length,
        });
        TellPlace(label, focus);
    }

    /// <summary>The input method shows its list at the caret.</summary>
    private void TellPlace(Text label, int focus)
    {
        label.Refresh();
        var caretPlace = label.Layout.CaretAt(focus - start);
        var (left, right) = (label.RectTransform.Rect.Min.X, label.RectTransform.Rect.Max.X);
        var height = label.Layout.Lines.Count > 0 ? label.Layout.Lines[0].Height : 0;
        var camera = owner.GetComponentInParent<Canvas>()?.EventCamera;
        // The area spans the label's full width at the height of the caret's line; the caret
        // itself is told as a distance from its left edge.
        var (low, high, at) = (ToScreen(new(left, caretPlace.Y)), ToScreen(new(right, caretPlace.Y + height)), ToScreen(caretPlace));
        Input.TextPlace = (Rect.FromMinMax(low, high), at.X - low.X);

        Vector2 ToScreen(Vector2 place)
        {
            var world = Vector3.Transform(new(place, 0), label.Transform.LocalToWorld);
            // Without an event camera, world coordinates are taken as screen coordinates.
            var point = camera?.WorldToScreenPoint(world) ?? world;
            return new(point.X, point.Y);
        }
    }

    /// <summary>Whatever decides which text is shown.</summary>
    private readonly record struct State(string Text, int Focus, string Composition, bool IsFocused, InputType Type, float Room);
}
