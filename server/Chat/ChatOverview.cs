/*
 * Builds the chat state that one player sees from the player's circle, the rooms and the saved
 * choices. The list of rooms is settled first, because the favourites are then filtered against
 * it.
 */
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Solvane.Server;

/// <summary>All that a player's chat begins with.</summary>
internal sealed class ChatOverview(TalkRooms rooms, TalkRecords records, UserCards cards, Players players)
{
    public ChatInfoResponse Of(Player player)
    {
        var uid = player.Uid;
        var acquaintances = player.Circle.Friends.Concat(rooms.MatesOf(uid, ChatRoomType.Guild)).Concat(rooms.MatesOf(uid, ChatRoomType.GuildUnion));
        // Existing peer rooms with friends and mates are added to the listed ones, and UnionBy
        // drops a second entry with the same RoomId. The least recently active room comes first.
        TalkRoom[] listed =
        [
            .. rooms.ListedFor(uid)
                .UnionBy(acquaintances.Select(other => rooms.Peek(ChatRoomId.Peer(uid, other))).OfType<TalkRoom>(), static room => room.RoomId)
                .OrderBy(static room => room.LastActive),
        ];
        return new()
        {
            Friends = [.. player.Circle.Friends.Select(friend => cards.FriendOf(player, players.Peek(friend)!))],
            Rooms = [.. listed.Select(room => records.Status(room, uid))],
            InvitedGroupRooms = [.. rooms.Inviting(uid).Select(room => records.Status(room, uid))],
            FaroviteRoomIds = [.. player.Section<TalkChoices>().Favorites.Intersect(listed.Select(static room => room.RoomId))],
            HiddenRoomIds = [.. player.Circle.Blocked.Select(other => ChatRoomId.Peer(uid, other))],
        };
    }
}
