namespace Engine;

/// <summary>Lets the player edit a text. While it is selected it takes the keyboard, and draws what an input method is composing.</summary>
public class InputField : Selectable, IDragHandler, IUpdateSelectedHandler, ICancelHandler
{
    /// <summary>Nobody pastes so much at once on purpose into a field without a limit.</summary>
    private const int LongestPaste = 1000;

    private readonly TextEditor editor = new();
    private readonly InputDisplay display;
    private double pressedAt = double.NegativeInfinity;
    private int pressedIndex;

    /// <summary>What stood here before the player changed it.</summary>
    private string formerText = "";

    [Stored]
    private string text = "";

    public InputField() => display = new(this, editor);

    /// <summary>Shows the text.</summary>
    [Stored]
    public Text? TextComponent { get; set; }

    /// <summary>Shown while there is no text.</summary>
    [Stored]
    public Graphic? Placeholder { get; set; }

    public string Text
    {
        get => text;
        set
        {
            value ??= "";
            editor.Reset(CharacterLimit > 0 ? value[..TextEditor.Nearest(value, CharacterLimit)] : value);
            Publish();
            formerText = text;
        }
    }

    /// <summary>In code units; 0 is no limit.</summary>
    [Stored]
    public int CharacterLimit { get; set; }

    /// <summary>Decides input type, line type, keyboard and validation, unless it is custom.</summary>
    [Stored]
    public ContentType ContentType
    {
        get;
        set
        {
            field = value;
            ApplyContentType();
        }
    }

    [Stored]
    public InputType InputType { get; set; }

    [Stored]
    public LineType LineType { get; set; }

    [Stored]
    public KeyboardType KeyboardType { get; set; }

    [Stored]
    public CharacterValidation CharacterValidation { get; set; }

    /// <summary>Given the text, a place in it and a typed character, answers what to insert; the null character is nothing.</summary>
    public Func<string, int, char, char>? OnValidateInput { get; set; }

    /// <summary>Stands for each character of a password.</summary>
    [Stored]
    public char AsteriskChar { get; set; } = '●';

    [Stored]
    public bool ReadOnly { get; set; }

    /// <summary>For texts that are saved as soon as the player leaves the field: Escape leaves it with what stood here. Drafts stay.</summary>
    public bool EscapeRestores { get; set; }

    /// <summary>Whether the Enter that ends the text goes on to what else listens for it, as it should where the field is all that is asked for.</summary>
    [Stored]
    public bool PassesEnter { get; set; }

    /// <summary>Whether a phone hides the input line of its own keyboard.</summary>
    [Stored]
    public bool ShouldHideMobileInput { get; set; }

    /// <summary>How often a second the caret shows.</summary>
    [Stored]
    public float CaretBlinkRate { get; set; } = 0.85f;

    [Stored]
    public int CaretWidth { get; set; } = 2;

    /// <summary>Used if <see cref="CustomCaretColor"/> is set; otherwise the caret has the colour of the text.</summary>
    [Stored]
    public Color CaretColor { get; set; } = UIColors.Ink;

    [Stored]
    public bool CustomCaretColor { get; set; }

    [Stored]
    public Color SelectionColor { get; set; } = new(0.243f, 0.608f, 0.91f, 0.35f);

    public int CaretPosition
    {
        get => editor.Caret;
        set => editor.MoveTo(value, extend: false);
    }

    /// <summary>The end of the selection that stays when it grows.</summary>
    public int SelectionAnchorPosition
    {
        get => editor.Anchor;
        set => editor.Select(value, editor.Caret);
    }

    /// <summary>The end of the selection that moves, where the caret is.</summary>
    public int SelectionFocusPosition
    {
        get => editor.Caret;
        set => editor.Select(editor.Anchor, value);
    }

    public EventList<string> OnValueChanged { get => field ??= new(); set; }

    /// <summary>Told the text when the player has finished or left the field.</summary>
    public EventList<string> OnEndEdit { get => field ??= new(); set; }

    /// <summary>Whether keys change the text now.</summary>
    public bool IsFocused { get; private set; }

    internal override PointerShape PointerShape => PointerShape.Text;

    /// <summary>It stays white, or it would look switched off while the mouse rests where one writes.</summary>
    internal override float Light => 1;

    public override void OnPointerDown(PointerEventData data)
    {
        var wasFocused = IsFocused;
        base.OnPointerDown(data);
        if (data.Button != PointerButton.Left || !IsInteractable())
        {
            return;
        }

        Select();
        var index = display.IndexAt(data.Position, data.PressCamera) ?? editor.Caret;
        if (index == pressedIndex && Time.RealtimeSinceStartup - pressedAt < Input.DoubleClick)
        {
            editor.SelectWord(index);
        }
        else
        {
            editor.MoveTo(index, extend: wasFocused && Input.IsHeld(Key.Shift));
        }

        (pressedIndex, pressedAt) = (index, Time.RealtimeSinceStartup);
    }

    public virtual void OnDrag(PointerEventData data)
    {
        if (IsFocused)
        {
            editor.MoveTo(display.IndexAt(data.Position, data.PressCamera) ?? editor.Caret, extend: true);
        }
    }

    public override void OnSelect(BaseEventData data)
    {
        base.OnSelect(data);
        if (IsInteractable())
        {
            (IsFocused, formerText) = (true, text);
            editor.SelectAll();
            Input.BeginText();
        }
    }

    public override void OnDeselect(BaseEventData data)
    {
        base.OnDeselect(data);
        EndEditing();
    }

    /// <summary>Leaves the field with what the player has written, or with what stood here before.</summary>
    public virtual void OnCancel(BaseEventData data)
    {
        if (IsFocused && Input.Composition.Length == 0)
        {
            if (EscapeRestores)
            {
                Text = formerText;
            }

            EventSystem.Current?.Select(null);
        }
    }

    /// <summary>Arrow keys move the caret, not the selection of controls.</summary>
    public override void OnMove(AxisEventData data)
    {
        if (!IsFocused)
        {
            base.OnMove(data);
        }
    }

    public virtual void OnUpdateSelected(BaseEventData data)
    {
        if (Input.Composition.Length > 0 && editor.Selection.Length > 0 && !ReadOnly)
        {
            editor.Insert("");
            Publish();
        }

        foreach (var stroke in Input.Strokes)
        {
            if (!IsFocused)
            {
                return;
            }

            if (stroke.Text.Length > 0)
            {
                Type(stroke.Text);
            }
            else if (Input.Composition.Length == 0)
            {
                TakeKey(stroke);
            }
        }
    }

    /// <summary>The character that the field's own validation inserts for a typed one; the null character is nothing.</summary>
    public char Validate(string text, int index, char added) => CharacterRules.Check(CharacterValidation, text, index, added);

    protected override void OnAwake()
    {
        base.OnAwake();
        ApplyContentType();
        editor.Reset(text);
        editor.MoveTo(text.Length, extend: false);
    }

    protected override void OnLateUpdate() => display.Refresh();

    protected override void OnDisabled()
    {
        EndEditing();
        base.OnDisabled();
    }

    private void EndEditing()
    {
        if (IsFocused)
        {
            KeepComposition();
            IsFocused = false;
            Input.EndText();
            display.Refresh();
            OnEndEdit.Invoke(text);
        }
    }

    /// <summary>Whoever goes on to the next button in the middle of a word expects the word to stay.</summary>
    private void KeepComposition()
    {
        if (Input.Composition.Length > 0)
        {
            Type(Input.Composition);
        }
    }

    /// <summary>Takes over what the editor holds.</summary>
    private void Publish()
    {
        var isNew = text != editor.Text;
        text = editor.Text;
        display.Refresh();
        if (isNew)
        {
            OnValueChanged.Invoke(text);
        }
    }

    private void TakeKey(KeyStroke stroke)
    {
        var extends = (stroke.Modifiers & KeyModifiers.Shift) != 0;
        var byWord = (stroke.Modifiers & (KeyModifiers.Control | KeyModifiers.Alt)) != 0;
        switch (stroke.Key)
        {
            case Key.Left or Key.Right:
                editor.Step(stroke.Key == Key.Left ? -1 : 1, extends, byWord);
                break;
            case Key.Up or Key.Down:
                editor.MoveTo(display.IndexOnNextLine(stroke.Key == Key.Up ? -1 : 1), extends);
                break;
            case Key.Home or Key.End:
                var isHome = stroke.Key == Key.Home;
                editor.MoveTo(!byWord ? display.IndexAtEdge(isHome ? -1 : 1) : isHome ? 0 : text.Length, extends);
                break;
            case Key.Backspace or Key.Delete when !ReadOnly:
                editor.Delete(stroke.Key == Key.Backspace ? -1 : 1, byWord);
                Publish();
                break;
            case Key.Enter when LineType == LineType.MultiLineNewline:
                Type("\n");
                break;
            case Key.Enter when Input.WasPressed(Key.Enter):
                EventSystem.Current?.Select(null);
                if (!PassesEnter)
                {
                    Input.Consume(Key.Enter);
                }

                break;
            default:
                if ((stroke.Modifiers & KeyModifiers.Control) != 0)
                {
                    TakeCommand(stroke.Key, extends);
                }

                break;
        }
    }

    private void TakeCommand(Key key, bool isShifted)
    {
        if (key is Key.C or Key.X && InputType != InputType.Password && editor.Selection.Length > 0)
        {
            Clipboard.Text = editor.Selection;
        }

        switch (key)
        {
            case Key.A:
                editor.SelectAll();
                break;
            case Key.X when !ReadOnly && editor.Selection.Length > 0:
                editor.Insert("");
                Publish();
                break;
            case Key.V:
                Type(Clipboard.Text);
                break;
            case Key.Z or Key.Y when !ReadOnly:
                editor.Undo(again: key == Key.Y || isShifted);
                Publish();
                break;
        }
    }

    /// <summary>Inserts what validation and limit allow.</summary>
    private void Type(string added)
    {
        var accepted = ReadOnly ? "" : Accept(LineType == LineType.MultiLineNewline ? added.ReplaceLineEndings("\n") : added.Trim('\r', '\n').ReplaceLineEndings(" "));
        if (accepted.Length > 0)
        {
            editor.Insert(accepted);
        }

        Publish();
    }

    private string Accept(string added)
    {
        var (before, after) = (editor.Text[..editor.Start], editor.Text[editor.End..]);
        var room = CharacterLimit > 0 ? CharacterLimit - before.Length - after.Length : LongestPaste;
        foreach (var character in added)
        {
            var place = before.Length;
            var text = before + after;
            var accepted = OnValidateInput?.Invoke(text, place, character) ?? Validate(text, place, character);

            // The second half of a character comes in only after the first.
            var isPossible = !char.IsLowSurrogate(accepted) || (place > 0 && char.IsHighSurrogate(before[^1]));
            if (accepted != '\0' && isPossible && room >= (char.IsHighSurrogate(accepted) ? 2 : 1))
            {
                before += accepted;
                room--;
            }
        }

        return before[editor.Start..];
    }

    private void ApplyContentType()
    {
        (InputType, KeyboardType, CharacterValidation) = ContentType switch
        {
            ContentType.Autocorrected => (InputType.AutoCorrect, KeyboardType.Default, CharacterValidation.None),
            ContentType.IntegerNumber => (InputType.Standard, KeyboardType.NumberPad, CharacterValidation.Integer),
            ContentType.DecimalNumber => (InputType.Standard, KeyboardType.NumbersAndPunctuation, CharacterValidation.Decimal),
            ContentType.Alphanumeric => (InputType.Standard, KeyboardType.AsciiCapable, CharacterValidation.Alphanumeric),
            ContentType.Name => (InputType.Standard, KeyboardType.NamePhonePad, CharacterValidation.Name),
            ContentType.EmailAddress => (InputType.Standard, KeyboardType.EmailAddress, CharacterValidation.EmailAddress),
            ContentType.Password => (InputType.Password, KeyboardType.Default, CharacterValidation.None),
            ContentType.Pin => (InputType.Password, KeyboardType.NumberPad, CharacterValidation.Integer),
            _ => (InputType, KeyboardType, CharacterValidation),
        };
        LineType = ContentType is ContentType.Standard or ContentType.Autocorrected or ContentType.Custom ? LineType : LineType.SingleLine;
    }
}
