/*
 * Checks how a ChatRoomId derives its kind and text from its two numbers and its type, how pair
 * ids are normalized, and which ids are refused.
 */
using Solvane.Share.Enums;
using Solvane.Share.Logics;

namespace Contracts.Tests.Rules;

public class ChatRoomIdTests
{
    /// <summary>
    /// A first number of zero means a guild, so even Peer(0, 5) is one. For a guild battle the
    /// third number becomes the last digit of the second: 34 and 2 give 342. Kind and text can
    /// differ, as the cooking event prints as a guild.
    /// </summary>
    public static TheoryData<ChatRoomId, ChatRoomType, string> Rooms => new()
    {
        { ChatRoomId.Peer(7, 3), ChatRoomType.Peer, "(3:7)" },
        { ChatRoomId.Peer(0, 5), ChatRoomType.Guild, "(guild:5)" },
        { ChatRoomId.Guild(5), ChatRoomType.Guild, "(guild:5)" },
        { new(0, 5, ChatRoomIdType.Guild), ChatRoomType.Guild, "(guild:5)" },
        { ChatRoomId.GuildBattle(12, 34, 2, ChatRoomIdType.GuildBattleFieldB), ChatRoomType.GuildBattle, "(12:342:GuildBattleFieldB)" },
        { ChatRoomId.GuildUnion(9), ChatRoomType.GuildUnion, "(guildUnion:9)" },
        { new(0, 9, ChatRoomIdType.CookingEvent), ChatRoomType.CookingEvent, "(guild:9)" },
        { new(5, 0), ChatRoomType.Group, "(5:group)" },
    };

    [Theory]
    [MemberData(nameof(Rooms))]
    public void A_room_knows_its_kind_and_its_text(ChatRoomId room, ChatRoomType kind, string text)
    {
        Assert.Equal(kind, room.RoomType);
        Assert.Equal(text, room.ToString());
    }

    [Fact]
    public void Rooms_without_a_kind_say_so()
    {
        // The default id has a text but no kind, while a negative number has no text either.
        Assert.Equal("(Unspecified)", default(ChatRoomId).ToString());
        Assert.Equal("存在しないRoomTypeが指定されました", Assert.Throws<InvalidOperationException>(() => default(ChatRoomId).RoomType).Message);
        Assert.Equal("想定外のChatRoomIdTypeが指定されました", Assert.Throws<InvalidOperationException>(() => new ChatRoomId(1, 2, (ChatRoomIdType)700).RoomType).Message);
        Assert.Throws<InvalidOperationException>(() => new ChatRoomId(-1, 2).ToString());
    }

    [Fact]
    public void Rooms_of_two_players_put_the_smaller_id_first()
    {
        // Swapping 9 and 4 must give an id equal to one built without a type, whereas a pair
        // already in order is compared with one that still has Peer.
        Assert.Equal(new ChatRoomId(4, 9), new ChatRoomId(9, 4, ChatRoomIdType.Peer).NormalizePeerRoomId());
        Assert.Equal(new ChatRoomId(4, 9, ChatRoomIdType.Peer), new ChatRoomId(4, 9, ChatRoomIdType.Peer).NormalizePeerRoomId());
        Assert.Throws<InvalidOperationException>(() => new ChatRoomId(0, 4).NormalizePeerRoomId());
    }

    /// <summary>
    /// The names run one letter behind the fields: A is the ace field, so D is called FieldC.
    /// </summary>
    [Theory]
    [InlineData(ChatRoomIdType.GuildBattleFieldAll, Term.GuildBattle.FieldAce)]
    [InlineData(ChatRoomIdType.GuildBattleFieldA, Term.GuildBattle.FieldAce)]
    [InlineData(ChatRoomIdType.GuildBattleFieldD, Term.GuildBattle.FieldC)]
    public void Fields_of_a_guild_battle_have_names(ChatRoomIdType type, Term.GuildBattle expected) => Assert.Equal(expected, type.ToTerm());
}
