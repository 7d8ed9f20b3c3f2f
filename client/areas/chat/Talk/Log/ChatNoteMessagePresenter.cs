using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.Note;
using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>Tells of a new note, and leads to it.</summary>
public sealed class ChatNoteMessagePresenter : ChatMessagePresenterBase
{
    [Stored]
    public ImageElement StampImage { get; set; } = null!;

    [Stored]
    public TextElement MessageText { get; set; } = null!;

    [Stored]
    public Button OpenNoteButton { get; set; } = null!;

    public override void ReplaceModel(ChatMessageViewItem model)
    {
        base.ReplaceModel(model);
        var note = NoteMessage.Read(Model.RawText);
        MessageText.Text = note?.Text ?? ChatMessageEntry.UnreadableText;
        StampImage.ShowStamp(note?.StampId ?? 0).AddTo(ModelDependentDisposables);
        OpenNoteButton.Show(NavigateByMessageEnabled && note is not null && Model.ChatRoomClient is not null);
        Bind(OpenNoteButton, () => NoteDetail.NavigateToNoteDetail(Model.ChatRoomClient!.RoomId.Value, note!.TopicId, isDirectComment: false).ToUnit());
    }
}
