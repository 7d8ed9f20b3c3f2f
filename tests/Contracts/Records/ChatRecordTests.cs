/*
 * Pins the text forms in which chat messages are kept. Raw bodies are parsed into typed responses,
 * message contents are written with ToBody and compared with the stored text, and the Read methods
 * turn such text back into contents or into null. The last tests cover entries that parse their
 * body on demand and feed lines with player tags.
 */
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.Feed;

namespace Contracts.Tests.Records;

public class ChatRecordTests
{
    /// <summary>
    /// Nine fields are enough; the tenth and eleventh are optional flags. A missing or unreadable
    /// tenth, such as `x`, means closed, and a missing eleventh takes the value of the tenth: `0`
    /// alone gives open and not filled, `0,1` gives open and filled.
    /// </summary>
    [Theory]
    [InlineData("r,n,m,1,2,3,15,1,p", true, true)]
    [InlineData("r,n,m,1,2,3,15,1,p,0", false, false)]
    [InlineData("r,n,m,1,2,3,15,1,p,0,1", false, true)]
    [InlineData("r,n,m,1,2,3,15,1,p,x", true, true)]
    public void An_invitation_to_a_lobby_is_closed_unless_it_says_otherwise(string raw, bool isClosed, bool isFilled)
    {
        var body = Assert.IsType<LobbyInvitationMessageBodyResponse>(ChatMessageBodyResponseFactory.CreateBody(ChatMessageType.LobbyInvitation, raw));
        Assert.Equal((isClosed, isFilled), (body.IsClosed, body.IsFilled));
        Assert.Equal(("r", QuestDifficulty.Hard, PlayerPosition.Three, "p"), (body.LobbyRoomId, body.Difficulty, body.PlayerPosition, body.LobbyPassword));
    }

    /// <summary>
    /// Dots join room, quest and difficulty in the second field: `room7.3.2` is room7, quest 3,
    /// Hard. The flags behind it default as they do for a lobby invitation.
    /// </summary>
    [Theory]
    [InlineData("12,room7.3.2", true, true)]
    [InlineData("12,room7.3.2,0", false, false)]
    [InlineData("12,room7.3.2,0,1", false, true)]
    public void A_quest_set_names_its_room_and_quest(string raw, bool isClosed, bool isFilled)
    {
        var body = Assert.IsType<QuestSetMessageBodyResponse>(ChatMessageBodyResponseFactory.CreateBody(ChatMessageType.QuestSet, raw));
        Assert.Equal((12u, "room7", 3, QuestDifficulty.Hard), (body.RequestUserId, body.LobbyRoomId, body.QuestId, body.Difficulty));
        Assert.Equal((isClosed, isFilled), (body.IsClosed, body.IsFilled));
    }

    [Fact]
    public void Friend_battles_bots_and_plain_texts_are_read_too()
    {
        var battle = ChatMessageBodyResponseFactory.ParseFriendBattleInvitationMessageBody("5,ABCD,1");
        // The one flag given sets both IsClosed and IsFilled, and the missing fourth field is
        // replaced by a default text.
        Assert.Equal((5u, "ABCD", true, true, "戦闘力制限が設定されていません"), (battle.HostUid, battle.InvitationCode, battle.IsClosed, battle.IsFilled, battle.PowerLimitationText));

        // Only the first comma separates, so a bot's text may contain commas.
        var bot = ChatMessageBodyResponseFactory.ParseBotMessageBody("3,hello, you");
        Assert.Equal((3, "hello, you"), (bot.BotId, bot.Text));

        // A null body is accepted for a plain text and stays null.
        var text = Assert.IsType<TextMessageBodyResponse>(ChatMessageBodyResponseFactory.CreateBody(ChatMessageType.Information, null));
        Assert.Null(text.Text);
    }

    [Fact]
    public void Texts_that_can_not_be_read_say_why()
    {
        var error = Assert.Throws<InvalidOperationException>(() => ChatMessageBodyResponseFactory.CreateBody((ChatMessageType)16, "x"));
        Assert.Equal("ChatMessageType: 16 は使用できません", error.Message);
        // Eight fields are one short of the minimum; the message ends with the number found.
        Assert.EndsWith("要素数: 8", Assert.Throws<ArgumentException>(() => ChatMessageBodyResponseFactory.ParseLobbyInvitationMessageBody("1,2,3,4,5,6,7,8")).Message);
        // A quest number that can't be parsed throws, unlike an unreadable flag, which falls back
        // to its default.
        Assert.Throws<FormatException>(() => ChatMessageBodyResponseFactory.ParseQuestSetMessageBody("12,room.x.2"));
    }

    /// <summary>Players have kept their talk in these forms.</summary>
    public static TheoryData<IChatMessageContent, string> Written => new()
    {
        { new PlainMessage("六點,廟口\n見"), "六點,廟口\n見" },
        { new StampMessage(1010), "1010" },
        { new PlayersMessage(ChatMessageType.Present, new NamedPlayer(7, "阿,燁")), "7,阿，燁" },
        { new PlayersMessage(ChatMessageType.RoomInvited, new(7, "阿燁"), new(8, "星\n蘿")), "7,阿燁\n8,星 蘿" },
        { new RoomNameChangedMessage("茶,會", "夜市"), "茶,會\n夜市" },
        { new NoteMessage("六點,廟口", 0, 42), "六點,廟口,0,42" },
        { new NewsMessage("燈會, 開始", 6), "燈會， 開始,6" },
        { new StoryMessage(105, QuestDifficulty.Hard), "105,2" },
        { new BotMessageBodyResponse { BotId = 3, Text = "大吉,+5%" }, "3,大吉,+5%" },
        { new FriendBattleInvitationMessageBodyResponse { HostUid = 5, InvitationCode = "123456", PowerLimitationText = "戰鬥力不設限" }, "5,123456,0,戰鬥力不設限" },
        { new QuestSetMessageBodyResponse { RequestUserId = 12, LobbyRoomId = "7", QuestId = 3, Difficulty = QuestDifficulty.Normal, IsFilled = true }, "12,7.3.1,0,1" },
        {
            new LobbyInvitationMessageBodyResponse
            {
                // A comma or line break inside a name or message would split the record, so they
                // are written as a full-width comma and a space: `茶,館` becomes `茶，館`. The flags
                // become 1 or 0, and IsFilled, unset here, gives the final 0.
                LobbyRoomId = "7", LobbyName = "茶,館", Message = "來\n吧", QuestId = 3, Difficulty = QuestDifficulty.Hard, PlayerPosition = PlayerPosition.Three,
                RoleLimitation = CharacterRoleTypes.All, IsNotification = true, LobbyPassword = "0123", IsClosed = true,
            },
            "7,茶，館,來 吧,3,2,3,15,1,0123,1,0"
        },
    };

    [Theory]
    [MemberData(nameof(Written))]
    public void Messages_are_written_as_those_that_are_stored(IChatMessageContent content, string body) => Assert.Equal(body, content.ToBody());

    [Fact]
    public void What_was_written_is_read_as_it_was_meant()
    {
        // Each line is one player; blank lines between or after them are skipped.
        Assert.Equal([new(7, "阿燁"), new(8, "星蘿")], PlayersMessage.Read("7,阿燁\n\n8,星蘿\n")!);
        Assert.Equal(new("舊", "新"), RoomNameChangedMessage.Read("舊\n新"));
        // The two numbers are taken from the end, so commas before them belong to the text, which
        // may also be empty.
        Assert.Equal(new("六點,廟口", 1001, 42), NoteMessage.Read("六點,廟口,1001,42"));
        Assert.Equal(new("", 1001, 42), NoteMessage.Read(",1001,42"));
        Assert.Equal(new("燈會", 6), NewsMessage.Read("燈會,6"));
        // News without a readable number keeps its text and gets null for the number, where a note
        // or story is rejected as a whole.
        Assert.Equal(new("燈會", null), NewsMessage.Read("燈會,沒有號碼"));
        Assert.Equal(new(105, QuestDifficulty.Hard), StoryMessage.Read("105,2"));
    }

    [Fact]
    public void What_makes_no_sense_is_read_as_none() =>
        Assert.All<object?>([PlayersMessage.Read("阿燁"), RoomNameChangedMessage.Read(""), NoteMessage.Read("1001,42"), NoteMessage.Read("六點,廟口,見"), StoryMessage.Read("9,x")], Assert.Null);

    /// <summary>
    /// A new ChatMessageType value needs a kind that Find can return, or this fails.
    /// </summary>
    [Fact]
    public void Every_kind_of_message_is_known() => Assert.All(Enum.GetValues<ChatMessageType>(), static type => Assert.NotNull(ChatMessageKind.Find(type)));

    [Fact]
    public void A_recent_entry_reads_its_body_anew_each_time()
    {
        IChatMessageResponse entry = new ChatRoomRecentEntryResponse { MessageType = ChatMessageType.Text, Body = "t", ChatRoomIdX = 5, ChatRoomIdType = ChatRoomIdType.Group };
        // Two reads give two objects, so a caller can't rely on reference equality or on changes
        // made to an earlier result.
        Assert.NotSame(entry.MessageBody, entry.MessageBody);
        Assert.Equal(new ChatRoomId(5, 0, ChatRoomIdType.Group), entry.ChatRoomId());
    }

    /// <summary>
    /// The first tag supplies uid and name, and each tag in the line is replaced by its name. A
    /// name ends at the first closing bracket, so `[uid:5name:A]B]` leaves `B]` behind. `A$1` must
    /// come through literally, though a regex replacement pattern would read `$1` as a group.
    /// </summary>
    [Theory]
    [InlineData("[uid:42name:Ann] joined", 42, "Ann", "Ann joined")]
    [InlineData("nobody", 0, "", "nobody")]
    [InlineData("[uid:5name:A]B]", 5, "A", "AB]")]
    [InlineData("[uid:5name:A$1] met [uid:6name:B]", 5, "A$1", "A$1 met B")]
    public void A_feed_line_shows_names_for_its_player_tags(string message, uint uid, string name, string replaced)
    {
        var info = new FeedResponse { Message = message }.GetMessageInfo();
        Assert.Equal((uid, name, replaced), (info.Uid, info.Name, info.ReplacedMessage));
    }

    /// <summary>
    /// 4294967296 is one more than a uint can hold; it must fail, not wrap round to 0.
    /// </summary>
    [Fact]
    public void A_tag_with_an_impossible_uid_fails() =>
        Assert.Throws<OverflowException>(() => new FeedResponse { Message = "[uid:4294967296name:A]" }.GetMessageInfo());
}
