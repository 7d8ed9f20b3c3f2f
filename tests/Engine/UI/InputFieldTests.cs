/*
 * Drives an InputField with simulated keys, taps and composed text, and checks its text, its
 * label, its caret and the events it raises. The constructor builds the field with a label and a
 * placeholder as its children, and xUnit runs it anew for each test case. A test usually queues
 * input through the static Input, calls Steps to let the field take it in, and only then asserts.
 * Input, Clipboard and EventSystem are static, so what they hold is shared beyond one instance.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class InputFieldTests : ControlTest
{
    private readonly InputField field;
    private readonly Text label;
    private readonly Image placeholder;

    public InputFieldTests()
    {
        // The field covers (0, 0) to (200, 40) of the canvas, so a tap at (100, 20) hits its
        // middle and one at (500, 500) misses it.
        field = Add<Image>(0, 0, 200, 40).AddComponent<InputField>();
        label = Add<Text>(0, 0, 200, 40, field);
        placeholder = Add<Image>(0, 0, 10, 10, field);
        (field.TextComponent, field.Placeholder) = (label, placeholder);
    }

    [Fact]
    public void A_tapped_field_takes_keys_and_tells_changes_and_the_end()
    {
        var (changes, ends) = (new List<string>(), new List<string>());
        field.OnValueChanged.Add(changes.Add);
        field.OnEndEdit.Add(ends.Add);
        Steps(1);
        Assert.True(placeholder.enabled);

        Tap(new(100, 20));
        Assert.True(Input.IsTextWanted);
        Input.Type("茶");
        Input.Type("山x");
        Input.Strike(Key.Backspace);
        Steps(1);
        // One entry for each Type or Strike, even though all three are handled in the same step:
        // "山x" arrives as one change, not two.
        Assert.Equal(["茶", "茶山x", "茶山"], changes);
        Assert.Equal("茶山", label.text);
        Assert.False(placeholder.enabled);

        Input.Strike(Key.Enter);
        Steps(1);
        Assert.Equal(["茶山"], ends);
        Assert.False(Input.IsTextWanted);
    }

    /// <summary>
    /// In the first row the Enter is used up by the end of the step; in the second PassesEnter
    /// leaves it for others to hear.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void Enter_only_ends_the_text_unless_the_field_is_all_that_is_asked_for(bool passes, bool isHeard)
    {
        var hadEnter = false;
        field.PassesEnter = passes;
        // Reads the key while OnEndEdit runs, because a look after the step can't tell what the
        // handler saw. The handler finds the Enter pressed in both rows.
        field.OnEndEdit.Add(_ => hadEnter = Input.WasPressed(Key.Enter));
        field.Select();
        Input.Strike(Key.Enter);
        Steps(1);
        Assert.False(field.IsFocused);
        Assert.Equal((true, isHeard), (hadEnter, Input.WasPressed(Key.Enter)));
    }

    [Fact]
    public void An_Enter_that_is_still_held_ends_no_other_text()
    {
        field.Select();
        HoldEnter();
        Assert.False(field.IsFocused);
        field.Select();
        HoldEnter();
        Assert.True(field.IsFocused);

        // Sends a key down with no key up after it, so the second call reports a key that is
        // already held. Input.Strike would not do here, as the test depends on the missing
        // release.
        void HoldEnter()
        {
            Input.Send(new(Platform.InputEventKind.KeyDown) { Stroke = new(Key.Enter) });
            Steps(1);
        }
    }

    /// <summary>
    /// With EscapeRestores off the typed "new" stays as a draft; with it on the text goes back to
    /// "old", as it was when editing began. OnEndEdit reports whichever text is left.
    /// </summary>
    [Theory]
    [InlineData(false, "new")]
    [InlineData(true, "old")]
    public void Escape_keeps_a_draft_or_gives_back_what_would_be_saved_over_and_closes_nothing_else(bool restores, string left)
    {
        var ends = new List<string>();
        field.OnEndEdit.Add(ends.Add);
        (field.Text, field.EscapeRestores) = ("old", restores);
        field.Select();
        // Select marks the whole text, so typing replaces "old" instead of adding to it.
        Input.Type("new");
        Steps(1);
        Input.Strike(Key.Escape);
        Steps(1);
        Assert.Equal(left, field.Text);
        Assert.Equal([left], ends);
        Assert.False(field.IsFocused);
        // The field uses the Escape up, so nothing that looks for the key after it reacts as well.
        Assert.False(Input.WasPressed(Key.Escape));
    }

    [Fact]
    public void A_field_that_gets_the_keys_while_it_is_hidden_takes_them_when_it_is_tapped_again()
    {
        // Selecting an inactive field must leave nothing behind: the selection is empty after a
        // step, and the later tap has to focus the field as if for the first time.
        field.SceneObject.SetActive(false);
        field.Select();
        Steps(1);
        Assert.Null(EventSystem.Current!.Selected);

        field.SceneObject.SetActive(true);
        Steps(1);
        Tap(new(100, 20));
        Assert.True(field.IsFocused);
    }

    [Fact]
    public void Changes_are_taken_back_and_made_again_a_run_of_typing_at_a_time()
    {
        field.Text = "old";
        field.Select();
        // Makes three runs, "new", " " and "one", although each letter comes by itself. The first
        // run also replaces "old".
        Type("n", "e", "w", " ", "o", "n", "e");
        // Undo takes away "one", then the space, then puts "old" back; the fourth finds nothing
        // left to undo, and redo brings "new". Select is lazy, so each key is struck and stepped
        // as Assert.Equal walks the sequence.
        Assert.Equal(["new ", "new", "old", "old", "new"], new[] { Key.Z, Key.Z, Key.Z, Key.Z, Key.Y }.Select(key =>
        {
            Input.Strike(key, KeyModifiers.Control);
            Steps(1);
            return field.Text;
        }));

        // New typing after an undo drops what could still be redone, so Control+Y no longer adds
        // the space and "one".
        Type("er");
        Input.Strike(Key.Y, KeyModifiers.Control);
        Steps(1);
        Assert.Equal("newer", field.Text);
    }

    /// <summary>
    /// The bar marks the caret. From the end, Left stops at 7, before "now"; with only ", " behind
    /// the word it passes both signs and stops at 5, after "up". Backspace removes the same stretch
    /// that Left would cross.
    /// </summary>
    [Theory]
    [InlineData("go up, now", Key.Left, "go up, |now")]
    [InlineData("go up, ", Key.Left, "go up|, ")]
    [InlineData("go up, now", Key.Backspace, "go up, |")]
    public void Control_makes_keys_work_on_words(string text, Key key, string expected)
    {
        field.Text = text;
        field.Select();
        Input.Strike(Key.End);
        Input.Strike(key, KeyModifiers.Control);
        Steps(1);
        Assert.Equal(expected, field.Text.Insert(field.CaretPosition, "|"));
    }

    [Fact]
    public void A_second_press_chooses_the_word_and_shift_reaches_further()
    {
        (label.FontSize, field.Text) = (20, "one two three");
        // Index 5 is the "w" of "two", which spans 4 to 7. Font size and text have to be set
        // before PlaceOf, since it measures the label.
        Tap(PlaceOf(5));
        Tap(PlaceOf(5));
        Assert.Equal((4, 7), (field.SelectionAnchorPosition, field.SelectionFocusPosition));

        // Shift goes down and is not released, so it is held during the tap. The anchor stays at 4
        // and only the focus moves, to 9.
        Input.Send(new(Platform.InputEventKind.KeyDown) { Stroke = new(Key.Shift) });
        Tap(PlaceOf(9));
        Assert.Equal((4, 9), (field.SelectionAnchorPosition, field.SelectionFocusPosition));
    }

    [Fact]
    public void Copying_nothing_leaves_what_was_copied_before()
    {
        Clipboard.Text = "kept";
        field.Text = "a";
        field.Select();
        // End drops the selection that Select made, so copy and cut both meet an empty one and
        // must not overwrite the clipboard.
        Input.Strike(Key.End);
        Input.Strike(Key.C, KeyModifiers.Control);
        Input.Strike(Key.X, KeyModifiers.Control);
        Steps(1);
        Assert.Equal("kept", Clipboard.Text);
    }

    /// <summary>
    /// One Backspace removes the whole sign, however many chars it takes: the family is 8 (three
    /// pairs and two joiners), the flag 4, and the thumb with its skin tone 4, which leaves the 1
    /// of "茶".
    /// </summary>
    [Theory]
    [InlineData("👩‍👩‍👧", 0)]
    [InlineData("🇹🇼", 0)]
    [InlineData("茶👍🏽", 1)]
    public void A_sign_of_several_parts_is_one_step(string text, int expected)
    {
        field.Text = text;
        field.Select();
        Input.Strike(Key.End);
        Input.Strike(Key.Backspace);
        Steps(1);
        Assert.Equal(expected, field.Text.Length);
    }

    [Fact]
    public void The_input_method_learns_where_the_caret_is()
    {
        field.Text = "茶山";
        field.Select();
        Input.Strike(Key.End);
        Steps(1);
        var (line, caret) = Input.TextPlace;
        // The line starts at the label's left edge, and the caret is given as a distance from
        // there: the width of the two characters before it.
        Assert.Equal((label.RectTransform.WorldBox.Min.X, label.Layout.CaretAt(2).X - label.Layout.CaretAt(0).X), (line.X, caret));
    }

    [Fact]
    public void A_press_elsewhere_ends_editing()
    {
        Tap(new(100, 20));
        Tap(new(500, 500));
        Assert.False(field.IsFocused);
    }

    [Fact]
    public void Composing_text_shows_at_the_caret_without_being_part_of_the_text()
    {
        field.Text = "茶山";
        field.Select();
        // Has to follow Select, which marks the whole text; setting the caret drops that
        // selection, so both characters survive what is typed later.
        field.CaretPosition = 1;
        Input.Compose("ㄉㄥ", 2);
        Steps(1);
        Assert.Equal("茶ㄉㄥ山", label.text);
        Assert.Equal("茶山", field.Text);

        // The empty composition takes the unfinished signs away before the finished character is
        // typed, so only "燈" enters the text.
        Input.Compose("", 0);
        Input.Type("燈");
        Steps(1);
        Assert.Equal("茶燈山", field.Text);
    }

    [Fact]
    public void Composing_text_stays_when_the_player_goes_elsewhere()
    {
        var ends = new List<string>();
        field.OnEndEdit.Add(ends.Add);
        field.Text = "茶山";
        field.Select();
        field.CaretPosition = 2;
        Input.Compose("的燈", 2);
        Steps(1);
        Tap(new(500, 500));

        // The composed signs join the text before OnEndEdit is raised, so listeners get them too,
        // and Input holds no composition afterwards.
        Assert.Equal(["茶山的燈"], ends);
        Assert.Equal(("茶山的燈", ""), (field.Text, Input.Composition));
    }

    [Fact]
    public void Composing_text_stays_when_the_player_looks_into_another_window()
    {
        field.Select();
        Input.Compose("燈", 1);
        Steps(1);
        // Makes "燈" part of the text without ending the editing. The next composition, "山", is
        // then only shown behind it in the label.
        Input.KeepComposition();
        Input.Compose("山", 1);
        Steps(1);
        Assert.Equal(("燈", "燈山", true), (field.Text, label.text, field.IsFocused));
    }

    /// <summary>
    /// A minus counts only at the front and a decimal point only once. A name gets capitals and
    /// single spaces; an address loses spaces, a second @ and a repeated dot. In a single line
    /// "\r\n" turns into one space, and the break at the end leaves nothing.
    /// </summary>
    [Theory]
    [InlineData(ContentType.IntegerNumber, "-12-a3.", "-123")]
    [InlineData(ContentType.DecimalNumber, "1.5.2", "1.52")]
    [InlineData(ContentType.Alphanumeric, "a茶-B2", "aB2")]
    [InlineData(ContentType.Name, "mei  lin", "Mei Lin")]
    [InlineData(ContentType.EmailAddress, "a b@c@d..e", "ab@cd.e")]
    [InlineData(ContentType.Standard, "two\r\nlines\n", "two lines")]
    public void Only_characters_of_the_content_type_come_in(ContentType type, string typed, string expected)
    {
        field.ContentType = type;
        field.Select();
        Input.Type(typed);
        Steps(1);
        Assert.Equal(expected, field.Text);
    }

    [Fact]
    public void The_last_of_several_validators_decides_and_the_limit_never_splits_a_character()
    {
        field.Select();
        // A multicast delegate returns the result of its last handler, so this '\0', which alone
        // would refuse every character, is overruled by the upper-casing one.
        field.OnValidateInput += (_, _, _) => '\0';
        field.OnValidateInput += (_, _, added) => char.ToUpperInvariant(added);
        field.CharacterLimit = 4;
        // After "abc" one char of the limit of 4 is left. The emoji needs two and is left out
        // whole, while the "d" behind it still fits.
        Input.Type("abc😀d");
        Steps(1);
        Assert.Equal("ABCD", field.Text);

        // Assigned text is cut to the limit too: half an emoji would fit, but it is dropped whole.
        // The validators don't touch it, so it stays in lower case.
        field.Text = "abc😀";
        Assert.Equal("abc", field.Text);
    }

    [Fact]
    public void Nothing_is_typed_into_the_middle_of_a_character()
    {
        field.Text = "x";
        field.Select();
        Input.Strike(Key.End);
        Steps(1);
        // The caret stood at 1, behind "x". In the new text that is between the two chars of the
        // emoji, so it has to move to the front before "a" goes in.
        field.Text = "😀";
        Input.Type("a");
        Steps(1);
        Assert.Equal("a😀", field.Text);
    }

    [Fact]
    public void Keys_move_select_copy_and_replace()
    {
        field.Text = "a😀bc";
        field.Select();
        Input.Strike(Key.End);
        Input.Strike(Key.Left);
        Input.Strike(Key.Left);
        // The caret went from 5 to 4 to 3, so this selects 1 to 3, both chars of the emoji, and
        // the cut leaves no half behind.
        Input.Strike(Key.Left, KeyModifiers.Shift);
        Input.Strike(Key.X, KeyModifiers.Control);
        Steps(1);
        Assert.Equal("abc", field.Text);

        Input.Strike(Key.Home);
        Input.Strike(Key.V, KeyModifiers.Control);
        Steps(1);
        Assert.Equal("😀abc", field.Text);
    }

    [Fact]
    public void A_long_text_scrolls_with_the_caret_and_a_password_hides_itself()
    {
        field.Text = new string('茶', 50) + "end";
        field.Select();
        Input.Strike(Key.End);
        Steps(1);
        Assert.EndsWith("end", label.text);
        // The label holds only the part that fits its width of 200, not all 53 characters. The
        // bounds are loose because the exact number depends on the font.
        Assert.InRange(label.text.Length, 5, 20);

        Input.Strike(Key.Home);
        Steps(1);
        Assert.StartsWith("茶", label.text);
        Assert.DoesNotContain("end", label.text);

        field.ContentType = ContentType.Password;
        Steps(1);
        Assert.Equal(['●'], label.text.Distinct());
    }

    [Fact]
    public void Lines_that_dont_fit_scroll_with_the_caret()
    {
        (field.LineType, label.FontSize) = (LineType.MultiLineNewline, 10);
        field.Text = "一一\n二二\n三三\n四四\n五五";
        field.Select();
        Input.Strike(Key.End, KeyModifiers.Control);
        Steps(1);
        // Three lines of size 10 fit into the height of 40, so with the caret on the last line the
        // first two are scrolled out.
        Assert.Equal("三三\n四四\n五五", label.text);

        Input.Strike(Key.Up);
        Input.Strike(Key.Up);
        // Two steps up from the end of the fifth line lead to the end of the third, where the mark
        // goes in.
        Input.Type("!");
        Steps(1);
        Assert.Equal("一一\n二二\n三三!\n四四\n五五", field.Text);

        // Without Control, Home and End stay within the caret's line; with Control, as further
        // down, they go to the ends of the whole text.
        Input.Strike(Key.Home);
        Input.Type("?");
        Input.Strike(Key.End);
        Input.Type(".");
        Steps(1);
        Assert.Equal("一一\n二二\n?三三!.\n四四\n五五", field.Text);

        Input.Strike(Key.Home, KeyModifiers.Control);
        Steps(1);
        Assert.StartsWith("一一\n二二", label.text);
    }

    /// <summary>
    /// Hands each text to Input separately but steps only once, so the field meets them as single
    /// inputs within one frame.
    /// </summary>
    private static void Type(params string[] texts)
    {
        foreach (var text in texts)
        {
            Input.Type(text);
        }

        Steps(1);
    }

    /// <summary>The screen place just behind the beginning of a character.</summary>
    private Vector2 PlaceOf(int index)
    {
        // Brings the layout up to date with the text and size just set; CaretAt would otherwise
        // measure the earlier ones.
        label.Refresh();
        return label.RectTransform.WorldBox.Min + label.Layout.CaretAt(index) + new Vector2(1, 5);
    }
}
