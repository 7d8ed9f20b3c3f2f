using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.Feed;

namespace Contracts.Tests.Records;

public class ChatRecordTests
{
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
        Assert.Equal((5u, "ABCD", true, true, "戦闘力制限が設定されていません"), (battle.HostUid, battle.InvitationCode, battle.IsClosed, battle.IsFilled, battle.PowerLimitationText));

        var bot = ChatMessageBodyResponseFactory.ParseBotMessageBody("3,hello, you");
        Assert.Equal((3, "hello, you"), (bot.BotId, bot.Text));

        var text = Assert.IsType<TextMessageBodyResponse>(ChatMessageBodyResponseFactory.CreateBody(ChatMessageType.Information, null));
        Assert.Null(text.Text);
    }

    [Fact]
    public void Texts_that_can_not_be_read_say_why()
    {
        var error = Assert.Throws<InvalidOperationException>(() => ChatMessageBodyResponseFactory.CreateBody((ChatMessageType)16, "x"));
        Assert.Equal("ChatMessageType: 16 は使用できません", error.Message);
        Assert.EndsWith("要素数: 8", Assert.Throws<ArgumentException>(() => ChatMessageBodyResponseFactory.ParseLobbyInvitationMessageBody("1,2,3,4,5,6,7,8")).Message);
        Assert.Throws<FormatException>(() => ChatMessageBodyResponseFactory.ParseQuestSetMessageBody("12,room.x.2"));
    }

    [Fact]
    public void A_recent_entry_reads_its_body_anew_each_time()
    {
        IChatMessageResponse entry = new ChatRoomRecentEntryResponse { MessageType = ChatMessageType.Text, Body = "t", ChatRoomIdX = 5, ChatRoomIdType = ChatRoomIdType.Group };
        Assert.NotSame(entry.MessageBody, entry.MessageBody);
        Assert.Equal(new ChatRoomId(5, 0, ChatRoomIdType.Group), entry.ChatRoomId());
    }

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

    [Fact]
    public void A_tag_with_an_impossible_uid_fails() =>
        Assert.Throws<OverflowException>(() => new FeedResponse { Message = "[uid:4294967296name:A]" }.GetMessageInfo());
}
