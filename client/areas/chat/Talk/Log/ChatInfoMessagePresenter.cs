using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>A line in the middle of the log that tells what has happened. A call to a quest has a button to follow it.</summary>
public sealed class ChatInfoMessagePresenter : ChatMessagePresenterBase
{
    [Stored]
    public TextElement InfoText { get; set; } = null!;

    [Stored]
    public Button ClickButton { get; set; } = null!;

    /// <summary>Stands in place of the button when the call is over.</summary>
    [Stored]
    public TextElement ButtonClosedText { get; set; } = null!;

    public override void ReplaceModel(ChatMessageViewItem model)
    {
        base.ReplaceModel(model);
        InfoText.Text = Model.GetText();
        InfoText.Source!.Color = Model.CustomColor ?? Color.White;
        TimestampText.Show(Model.Kind.HasTimestamp);
        var action = NavigateByMessageEnabled ? Model.GetAdditionalButtonActionOrNull() : null;
        var isOpen = Model.Body is QuestSetMessageBodyResponse { IsClosed: false, IsFilled: false };
        ClickButton.Show(action is not null && isOpen);
        ButtonClosedText.Show(action is not null && !isOpen);
        Bind(ClickButton, () => action!);
    }
}
