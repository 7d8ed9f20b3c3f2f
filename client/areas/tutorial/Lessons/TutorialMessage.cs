namespace Solvane.Quorin.Areas.Tutorial.Scripts;

/// <summary>What the message box of a lesson says.</summary>
public sealed class TutorialMessage
{
    public TutorialMessage(string? title, string body, VerticalAlignment position)
    {
        if (position == VerticalAlignment.Stretch)
        {
            throw new ArgumentException("チュートリアルメッセージの位置に VerticalAlignment.Stretch を指定することはできません。", nameof(position));
        }

        (Title, Body, Position) = (new(title), new(body), new(position));
        HasTitle = Title.Select(static title => !string.IsNullOrEmpty(title)).ToReadOnlyReactiveProperty();
    }

    public ReactiveProperty<string?> Title { get; }

    public ReactiveProperty<string> Body { get; }

    public ReadOnlyReactiveProperty<bool> HasTitle { get; }

    public ReactiveProperty<VerticalAlignment> Position { get; }
}
