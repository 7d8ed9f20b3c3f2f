using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.Note;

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

    /// <summary>The note's text may hold commas, so the two ids are read from the end. None for any other body.</summary>
    public static (string Text, int StampId, long TopicId)? Read(string? body) =>
        body?.Split(',') is [_, .., var stamp, var topic] fields && int.TryParse(stamp, out var stampId) && long.TryParse(topic, out var topicId)
            ? (string.Join(',', fields[..^2]), stampId, topicId)
            : null;

    public override void ReplaceModel(ChatMessageViewItem model)
    {
        base.ReplaceModel(model);
        var note = Read(Model.RawText);
        MessageText.Text = note?.Text ?? ChatMessageEntry.UnreadableText;
        StampImage.ShowStamp(note?.StampId ?? 0).AddTo(ModelDependentDisposables);
        OpenNoteButton.Show(NavigateByMessageEnabled && note is not null && Model.ChatRoomClient is not null);
        Bind(OpenNoteButton, () => NoteDetail.NavigateToNoteDetail(Model.ChatRoomClient!.RoomId.Value, note!.Value.TopicId, isDirectComment: false).ToUnit());
    }
}
