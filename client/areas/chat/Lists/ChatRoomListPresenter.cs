using Solvane.Quorin.Areas.Chat.Scripts;

namespace Solvane.Quorin.Areas.Chat.Presenters;

public sealed class ChatRoomListPresenter : RowListPresenter<ChatRoom, ChatRoomRowPresenterBase>
{
    /// <summary>For rooms of two.</summary>
    [Stored]
    public ChatMemberPanelPresenter MemberTemplate { get; set; } = null!;

    /// <inheritdoc cref="ChatRoomRowPresenterBase.Choose"/>
    public Func<ChatRoom, IObservable<Unit>>? Choose { get; set; }

    /// <inheritdoc cref="ChatRoomRowPresenterBase.ShowsMembers"/>
    public bool ShowsMembers { get; set; } = true;

    protected override SceneObject SelectTemplate(ChatRoom item) => item.RoomId.RoomType == ChatRoomType.Peer ? MemberTemplate.SceneObject : base.SelectTemplate(item);

    protected override void Fill(ChatRoomRowPresenterBase row, ChatRoom model)
    {
        (row.Choose, row.ShowsMembers) = (Choose, ShowsMembers);
        base.Fill(row, model);
    }
}
