namespace Solvane.Quorin.Areas.Chat.Presenters;

internal static class ChatBindings
{
    /// <summary>Cuts the text when the player has finished, so that an input method can go beyond the length while it composes.</summary>
    public static IDisposable CutOnEndEdit(this InputField field, Func<int> length) => field.OnEndEditAsObservable()
        .Where(text => text.Length > length())
        .Subscribe(text => field.Text = text.CutTo(length()));

    /// <summary>Yields when the player ends a line with the Enter key.</summary>
    public static IObservable<Unit> OnEnterAsObservable(this InputField field) => field.OnEndEditAsObservable().Where(static _ => Input.WasPressed(Key.Enter)).ToUnit();

    /// <summary>Enter sends the line, and the player can type on. In an empty line it ends the typing.</summary>
    public static IDisposable SubscribeEnter(this InputField field, Button submitButton, IReactiveProperty<bool> canUserInput, Func<IObservable<Unit>> submit)
    {
        var lines = field.OnEnterAsObservable().Where(_ => field.Text.Length > 0);

        // In this order, since sending empties the field.
        return StableCompositeDisposable.Create(
            lines.SelectMany(static _ => Observable.EveryEndOfFrame().Take(1)).Subscribe(_ =>
            {
                field.Select();
                field.CaretPosition = field.Text.Length;
            }),
            lines.Where(_ => submitButton.Interactable).SubscribeWithCondition(canUserInput, _ => submit()));
    }

    /// <summary>Empties the field as its text goes out. What wasn't taken comes back before what the player has typed since.</summary>
    public static IObservable<T> SendText<T>(this InputField field, Func<IObservable<T>> send, Func<T, bool> isTaken)
    {
        var (text, wasTaken) = (field.Text, false);
        var sending = send();
        field.Text = "";
        return sending.Do(result => wasTaken = isTaken(result), _ => PutBack(), PutBack);

        void PutBack()
        {
            if (!wasTaken)
            {
                field.Text = text + field.Text;
                field.CaretPosition = field.Text.Length;
            }
        }
    }

    /// <summary>Shows a badge with a count, and none for 0.</summary>
    public static IDisposable SubscribeToBadge(this IObservable<int> counts, UIElement badge, TextElement text, int most = 99) => counts.Subscribe(count =>
    {
        badge.Show(count > 0);
        text.Text = count.ToCounterStopText(most, isMultiplySymbolDisp: false);
    });
}
