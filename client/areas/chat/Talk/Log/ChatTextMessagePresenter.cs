namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>Words in a bubble. Holding it copies them.</summary>
public sealed class ChatTextMessagePresenter : ChatMessagePresenterBase
{
    [Stored]
    public TextElement BodyText { get; set; } = null!;

    public override void ReplaceModel(ChatMessageViewItem model)
    {
        base.ReplaceModel(model);
        BodyText.Text = Model.GetText();
        BodyText.Source!.Color = Model.Type == ChatMessageType.EmphaticText ? new Color(1, 0, 0) : Color.Black;
        BindHold(this, () =>
        {
            Clipboard.Text = Model.GetText();
            return NavigationService.Current.TellAsync(Term.Chat.ConfirmDialogTitle, "已複製");
        });
    }
}
