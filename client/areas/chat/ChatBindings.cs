namespace Solvane.Quorin.Areas.Chat.Presenters;

internal static class ChatBindings
{
    /// <summary>Cuts the text when the player has finished, so that an input method can go beyond the length while it composes.</summary>
    public static IDisposable CutOnEndEdit(this InputField field, Func<int> length) => field.OnEndEditAsObservable()
        .Where(text => text.Length > length())
        .Subscribe(text => field.Text = text.CutTo(length()));

    /// <summary>Yields when the player ends a line with the Enter key.</summary>
    public static IObservable<Unit> OnEnterAsObservable(this InputField field) => field.OnEndEditAsObservable().Where(static _ => Input.WasPressed(Key.Enter)).ToUnit();

    /// <summary>Shows a badge with a count, and none for 0.</summary>
    public static IDisposable SubscribeToBadge(this IObservable<int> counts, UIElement badge, TextElement text, int most = 99) => counts.Subscribe(count =>
    {
        badge.Show(count > 0);
        text.Text = count.ToCounterStopText(most, isMultiplySymbolDisp: false);
    });
}
