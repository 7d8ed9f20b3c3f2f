using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Features.UI.RecyclableListView;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>Gives each kind of message its row. A kind without a row of its own is told in a line of text.</summary>
public sealed class ChatMessageRecyclableViewSelector : RecyclableViewSelectorBase<ChatMessageEntry, ChatMessageRecyclableViewHolder>
{
    /// <summary>No message is as high.</summary>
    private const float RoomForRow = 100_000;

    [Stored]
    public ChatMessageRecyclableViewHolder TextMessageView { get; set; } = null!;

    [Stored]
    public ChatMessageRecyclableViewHolder StampMessageView { get; set; } = null!;

    [Stored]
    public ChatMessageRecyclableViewHolder InfoMessageView { get; set; } = null!;

    [Stored]
    public ChatMessageRecyclableViewHolder? NoteMessageView { get; set; }

    [Stored]
    public ChatMessageRecyclableViewHolder? LobbyInvitationMessageView { get; set; }

    [Stored]
    public ChatMessageRecyclableViewHolder? FriendBattleInvitationMessageView { get; set; }

    [Stored]
    public ChatMessageRecyclableViewHolder? NewsShareView { get; set; }

    /// <summary>Whether messages may lead to other screens.</summary>
    [Stored]
    public bool NavigateByMessageEnabled { get; set; } = true;

    /// <inheritdoc cref="ChatMessagePresenterBase.IsInBattle"/>
    [Stored]
    public bool IsInBattle { get; set; }

    public SceneSharedParameters SceneShared { get; private set; } = null!;

    public ChatMessageLogViewModel ChatMessageLogViewState { get; private set; } = null!;

    public void Initialize(ChatMessageLogViewModel chatMessageLog, SceneSharedParameters sceneShared) => (ChatMessageLogViewState, SceneShared) = (chatMessageLog, sceneShared);

    protected override string GetViewName(ChatMessageEntry item) => item.Type.ToString();

    protected override ChatMessageRecyclableViewHolder CreateViewHolder(string viewName, ChatMessageEntry item)
    {
        var holder = SelectTemplate(item.Kind.View).SceneObject.Copy().GetComponent<ChatMessageRecyclableViewHolder>()!;
        holder.Presenter.AvatarIconPresenter?.AvatarIconCache = ChatMessageLogViewState.AvatarIconCache;
        (holder.Presenter.NavigateByMessageEnabled, holder.Presenter.IsInBattle) = (NavigateByMessageEnabled, IsInBattle);
        holder.SceneShared = SceneShared;
        return holder;
    }

    protected override void OnDataBind(ChatMessageRecyclableViewHolder viewHolder, int index, ChatMessageEntry item)
    {
        viewHolder.OnDataBind(new ChatMessageViewItem(ChatMessageLogViewState, item));
        var isShown = !(item.IsSystemMessage && ChatMessageLogViewState.IsSystemMessagesHidden.Value);
        viewHolder.UIElementBridge.Show(isShown);
        viewHolder.SceneObject.SetActive(isShown);
        if (isShown)
        {
            viewHolder.UIElementBridge.LayoutChildrenDirect(new(((RectTransform)viewHolder.Transform.Parent!).GetWidth(), RoomForRow));
        }
    }

    private ChatMessageRecyclableViewHolder SelectTemplate(ChatMessageView view) => view switch
    {
        ChatMessageView.Words => TextMessageView,
        ChatMessageView.Stamp => StampMessageView,
        ChatMessageView.Note => NoteMessageView,
        ChatMessageView.LobbyInvitation => LobbyInvitationMessageView,
        ChatMessageView.News => NewsShareView,
        ChatMessageView.FriendBattleInvitation => FriendBattleInvitationMessageView,
        _ => null,
    } ?? InfoMessageView;
}
