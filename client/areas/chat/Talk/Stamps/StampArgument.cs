using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.Note;
using Solvane.Quorin.Areas.User.Scripts;

namespace Solvane.Quorin.Areas.Chat.Presenters;

public enum SendStampTarget
{
    Talk = 1,
    Note = 2,
    NoteComment = 3,
}

/// <summary>Which stamps a picker offers, and where the chosen one goes.</summary>
/// <param name="stampPanelFieldVisibility">The opener's switch for the picker; a choice turns it off.</param>
public sealed class StampArgument(
    UserStamps stamp, ChatRoomClient? chatClient, SendStampTarget target, ReactiveProperty<bool>? stampPanelFieldVisibility, IReadOnlyReactiveProperty<bool>? stampShoutEnabled = null)
{
    public UserStamps Stamp { get; set; } = stamp;

    /// <summary>For talk.</summary>
    public ChatRoomClient? ChatClient { get; set; } = chatClient;

    public SendStampTarget Target { get; set; } = target;

    public ReactiveProperty<bool>? StampPanelFieldVisibility { get; set; } = stampPanelFieldVisibility;

    public IReadOnlyReactiveProperty<bool>? StampShoutEnabled { get; set; } = stampShoutEnabled;

    /// <summary>For comments: the note, which is replaced by what the server answers.</summary>
    public ReactiveProperty<NoteDetail>? NoteDetailProperty { get; set; }

    /// <summary>For notes: takes the choice.</summary>
    public ReactiveProperty<int>? SelectedStampIdProperty { get; set; }

    public IObservable<Unit> Choose(int stampId)
    {
        StampPanelFieldVisibility?.Value = false;
        switch (Target)
        {
            case SendStampTarget.Talk:
                return ChatClient!.SendStamp(stampId, StampShoutEnabled?.Value ?? false).SelectMany(ChatClient.HandleSendResult);
            case SendStampTarget.Note:
                SelectedStampIdProperty!.Value = stampId;
                return Observable.ReturnUnit();
            case SendStampTarget.NoteComment:
                return NoteDetailProperty!.Value.AddStampComment(stampId).SelectMany(note => note.ShowInOrLeave(NoteDetailProperty));
            default:
                throw new ArgumentException("存在しないSendStampTargetが指定されました");
        }
    }
}
