using Solvane.Quorin.Features.Config;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>Which rooms stand under which tab.</summary>
public static class ChatRoomExtension
{
    extension(IEnumerable<ChatRoom> rooms)
    {
        /// <summary>The union's and the guild's room always count.</summary>
        public IEnumerable<ChatRoom> Favorites() => rooms.OfKind(ChatRoomType.GuildUnion)
            .Concat(rooms.OfKind(ChatRoomType.Guild))
            .Concat(rooms.Where(static room => room is { RoomId.RoomType: ChatRoomType.Peer or ChatRoomType.Group, IsFavorite: true }));

        /// <summary>The rooms of two with those of the player's guild.</summary>
        public IEnumerable<ChatRoom> Guilds() => rooms.OfKind(ChatRoomType.Peer).Where(static room => room.GetPeerMember().IsGuildMember);

        /// <summary>Groups, and strangers who have said something, if the player lets them.</summary>
        public IEnumerable<ChatRoom> GroupsAndOthers() => rooms.Where(static room => room.RoomId.RoomType == ChatRoomType.Group
            || (room is { IsNotFriendOrGuildMemberOrUnionMemberChat: true, MessageCount.Value: > 0 } && !SystemSettings.TalkFriendOnlyEnable));

        public IEnumerable<ChatRoom> FriendAndGuildMembersAndUnionMembers() =>
            rooms.OfKind(ChatRoomType.Peer).Where(static room => !room.IsNotFriendOrGuildMemberOrUnionMemberChat);

        private IEnumerable<ChatRoom> OfKind(ChatRoomType type) => rooms.Where(room => room.RoomId.RoomType == type);
    }
}
