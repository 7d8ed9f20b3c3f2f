namespace Solvane.Quorin.Areas.Battle.Presenters.Message;

/// <summary>A bubble above its tail. Near the edge of the screen it moves aside, while the tail stays.</summary>
public sealed class SpeechBubble : ScriptComponent
{
    public const int MaxLengthWithoutClipLetter = 16;

    /// <summary>Knows the triggers "Open", "Close" and "Hide".</summary>
    [Stored]
    private Animator _animator = null!;

    [Stored]
    private RectTransform _body = null!;

    [Stored]
    private Text? Text { get; set; }

    [Stored]
    private Image? Stamp { get; set; }

    /// <summary>What the bubble is wider than its text.</summary>
    [Stored]
    private float Margin { get; set; }

    public static string Clip(string text) =>
        text.Length > MaxLengthWithoutClipLetter ? text.CutTo(MaxLengthWithoutClipLetter) + Term.Other.SerifClipLetter.GetTerm() : text;

    public void Open(string text)
    {
        Text!.text = Clip(text);
        _body.SetWidth(Text.PreferredWidth + Margin);
        Open();
    }

    public void Open(Sprite? stamp)
    {
        Stamp!.Sprite = stamp;
        Open();
    }

    public void Close() => _animator.SetTrigger("Close");

    /// <summary>Closes at once.</summary>
    public void Hide() => _animator.SetTrigger("Hide");

    private void Open()
    {
        var tail = GetComponentInParent<Canvas>()!.Transform.InverseTransformPoint(Transform.Position).X;
        _body.AnchoredPosition(x: FieldUIPlaces.KeepInside(new(tail, 0), _body.Size).X - tail);
        _animator.SetTrigger("Open");
    }
}
