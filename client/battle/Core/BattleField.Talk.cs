using Solvane.Quorin.Areas.Battle.Scripts.Message;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Battle.Scripts;

// What the players say, as bubbles, stamps and shouts. A mode without a chat is silent.
public abstract partial class BattleField
{
    public BattleChat? Chat { get; private set; }

    public ShoutModel? Shout { get; private set; }

    public virtual IObservable<BattleAvatarMessage> GetSerifObservable(Player player) => SaidBy(player, ChatMessageType.Text, BattleAvatarMessageType.NormalChat);

    public virtual IObservable<BattleAvatarMessage> GetStampObservable(Player player) => SaidBy(player, ChatMessageType.Stamp, BattleAvatarMessageType.Stamp);

    public virtual IObservable<ShoutMessageBase> GetShoutObservable() => GetNewChatMessageObservable()
        .Where(static entry => entry.Type == ChatMessageType.EmphaticText)
        .Select(static entry => new ShoutMessage(entry.UserName, entry.Body as TextMessageBodyResponse));

    public virtual IObservable<Unit> Emote(int emotionId) => Observable.ReturnUnit();

    /// <summary>What is said now. The log also adds older messages while it is read.</summary>
    protected IObservable<ChatMessageEntry> GetNewChatMessageObservable() => Chat?.BattleChatRoom is { } room
        ? room.Messages.ObserveAdd().Where(_ => !room.IsRoomSwitching).Select(static added => added.Value)
            .Where(entry => !room.Messages.Any(other => other.RoomId == entry.RoomId && other.MessageId > entry.MessageId))
        : Observable.Never<ChatMessageEntry>();

    /// <summary>Gives the field its chat. This comes before the players' views ask what they say.</summary>
    protected IObservable<Unit> OpenChatAsync(ChatRoomClient? room) =>
        (room is null ? Observable.ReturnUnit() : BattleChat.CreateAsync(room, CanOperateTalk, showTabs: true).Do(chat => Chat = Own(chat)).ToUnit())
        .Do(_ => Shout = Own(new ShoutModel(GetShoutObservable())));

    /// <summary>Opens the chat when the user asks for it.</summary>
    protected void ObserveChatRequests() => On(CurrentPlayer.ChatOpenRequested, _ =>
    {
        TapSound.Play();
        Chat?.Show();
    });

    private IObservable<BattleAvatarMessage> SaidBy(Player player, ChatMessageType type, BattleAvatarMessageType shownAs) => GetNewChatMessageObservable()
        .Where(entry => !player.IsCpuPlayer && entry.Type == type && entry.Uid == player.Uid)
        .Select(entry => new BattleAvatarMessage(shownAs, entry.Body as TextMessageBodyResponse));
}
