using Solvane.Quorin.Areas.Battle.Scripts.Message;
using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Battle.Scripts.Guild;

// What is called from place to place, and the deeds that the server tells everybody of.
public abstract partial class GuildFieldBase<TField, TFrameResponse, TState>
{
    public override IObservable<ShoutMessageBase> GetShoutObservable() => GetNewChatMessageObservable()
        .Where(static entry => entry.Type == ChatMessageType.EmphaticText)
        .Select(static entry => new GuildBattleShoutMessage(
            entry.UserName, entry.RoomId.ChatRoomIdType, entry.IsEmphaticButOtherField, entry.Body as TextMessageBodyResponse));

    public IObservable<ShoutMessageBase> GetFeedObservable() =>
        guildService.OnGuildFeed().Select(feed => GuildFeeds.CreateMessage(feed, RoomType)).OfType<ShoutMessageBase>();
}
