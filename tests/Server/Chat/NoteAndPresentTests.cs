/*
 * Runs the chat service through test clients to check two things: notes that members of a group
 * post, like and comment on, and materials that one player gives another through their room of
 * two. The tests join fresh players, call the service, and read the outcome back from replies, the
 * chat log, a listener or a player's state inside a turn. A forbidden note action arrives as an
 * error, which RefusalOf awaits. A present that can't be given mostly comes back as a false value,
 * which SendAsync unwraps.
 */
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.General;

namespace Server.Tests.Chat;

public sealed class NoteAndPresentTests : ChatTest
{
    /// <summary>
    /// Both common materials draw on the same daily allowance of rank N, so seven of one leave room
    /// for three of the other.
    /// </summary>
    private const int CommonMaterial = 1001;
    private const int OtherCommonMaterial = 1002;
    /// <summary>
    /// A gift of this one is turned down even though the giver holds five.
    /// </summary>
    private const int UntradableMaterial = 1030;

    [Fact]
    public async Task All_members_like_and_comment_but_only_authors_change_and_delete()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        await TurnOf(ann, player => Friends.Link(player, Get<Players>().Get(bob.Uid)));
        // The second group is Bob's own and serves only to ask for the topic through the wrong
        // room.
        var (x, elsewhere) = ((await GroupAsync(ann, bob.Uid)).X, (await GroupAsync(bob)).X);
        var topic = (await Chat(ann).AddNoteTopicAsync(x, 0, default, "六點,廟口", Stamp).Reply).Topic.TopicId;
        // The text has a comma of its own, so cutting the body at its first comma would lose half
        // the note. The stamp and the topic id are the last two pieces.
        Assert.Equal($"六點,廟口,{Stamp},{topic}", Assert.Single(await LogAsync(bob, new(x, 0))).Body);

        // Likes add up for each player, so two from Bob make the 2 that the dictionary shows
        // below.
        await Chat(bob).AddLikeToNoteTopicAsync(x, 0, default, topic).Reply;
        await Chat(bob).AddLikeToNoteTopicAsync(x, 0, default, topic).Reply;
        var comment = Assert.Single((await Chat(bob).AddNoteTopicCommentAsync(x, 0, default, topic, "好", 0).Reply).Comments).MessageId;
        // Being the topic's author gives Ann no power over Bob's comment, just as his comment
        // gives him none over her topic. An empty text is refused too.
        await RefusalOf(Chat(bob).UpdateNoteTopicAsync(x, 0, default, topic, "七點", 0).Reply);
        await RefusalOf(Chat(bob).DeleteNoteTopicAsync(x, 0, default, topic).Reply);
        await RefusalOf(Chat(ann).UpdateNoteTopicCommentAsync(x, 0, default, topic, comment, "不好", 0).Reply);
        await RefusalOf(Chat(ann).DeleteNoteTopicCommentAsync(x, 0, default, comment, topic).Reply);
        await RefusalOf(Chat(ann).AddNoteTopicAsync(x, 0, default, "", 0).Reply);
        // A topic asked for through a room that doesn't hold it comes back marked as deleted, not
        // as an error.
        Assert.True((await Chat(bob).GetNoteTopicWithCommentsAsync(elsewhere, 0, default, topic).Reply).Topic.Deleted);

        await Chat(bob).UpdateNoteTopicCommentAsync(x, 0, default, topic, comment, "很好", 0).Reply;
        var note = await Chat(ann).UpdateNoteTopicAsync(x, 0, default, topic, "八點", 0).Reply;
        Assert.Equal(("八點", 2, "很好"), (note.Topic.Message, note.Topic.LikeUidDictionary[bob.Uid], note.Comments[0].Comment));
        Assert.Empty((await Chat(bob).DeleteNoteTopicCommentAsync(x, 0, default, comment, topic).Reply).Comments);
        Assert.Empty(await Chat(ann).DeleteNoteTopicAsync(x, 0, default, topic).Reply);
        // The chat message outlives its topic and has followed the edit: there is still one entry,
        // now with the later text.
        Assert.Equal("八點", NoteMessage.Read(Assert.Single(await LogAsync(bob, new(x, 0))).Body)!.Text);
        // Commenting on a deleted topic reports the deletion in the reply, while liking it is
        // refused.
        Assert.True((await Chat(bob).AddNoteTopicCommentAsync(x, 0, default, topic, "咦", 0).Reply).Topic.Deleted);
        await RefusalOf(Chat(bob).AddLikeToNoteTopicAsync(x, 0, default, topic).Reply);
    }

    [Fact]
    public async Task A_board_shows_all_that_it_holds_and_tells_those_who_read_it_of_each_change()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        await TurnOf(ann, player => Friends.Link(player, Get<Players>().Get(bob.Uid)));
        var room = await GroupAsync(ann, bob.Uid);
        for (var count = 0; count < 25; count++)
        {
            // Likes and messages are turned away after ten at one instant, so the clock moves
            // before each of the 25 posts.
            Time.Now += 1.Seconds();
            await Chat(ann).AddNoteTopicAsync(room.X, 0, default, $"{count}", 0).Reply;
        }

        var notes = await Chat(bob).GetNoteTopicsAsync(room.X, 0, default).Reply;
        Assert.Equal(25, notes.Length);
        // Listening starts after the posts, so the first thing heard is the like.
        using var news = await ListenAsync(bob, room);
        await Chat(ann).AddLikeToNoteTopicAsync(room.X, 0, default, notes[^1].TopicId).Reply;
        Assert.Equal($"0,0,{notes[^1].TopicId}", (await news.NextAsync()).Body);
        for (var count = 0; count < 25; count++)
        {
            Time.Now += 1.Seconds();
            await Chat(ann).AddNoteTopicCommentAsync(room.X, 0, default, notes[0].TopicId, $"{count}", 0).Reply;
        }

        Assert.Equal(25, (await Chat(bob).GetNoteTopicWithCommentsAsync(room.X, 0, default, notes[0].TopicId).Reply).Comments.Length);
    }

    [Fact]
    public async Task Ten_materials_of_a_rank_go_to_a_gift_box_each_day()
    {
        // Ann has to be a veteran because players below level 5 can't give presents.
        var (ann, bob) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync());
        await GiveAsync(ann, Material(CommonMaterial, 30), Material(OtherCommonMaterial, 30));
        var held = await CountAsync(ann, ObjectCategory.AccessoryMaterial, CommonMaterial);

        Assert.True(await SendAsync(ann, bob.Uid, Material(CommonMaterial, 7)));
        Assert.Equal(3, await Chat(ann).GetCanRecieveCountAsync(bob.Uid, AccessoryRank.N).Reply);
        // Seven are used up, and four more would make eleven.
        Assert.False(await SendAsync(ann, bob.Uid, Material(OtherCommonMaterial, 4)));
        await PassAsync(TimeSpan.FromDays(1));
        Assert.True(await SendAsync(ann, bob.Uid, Material(CommonMaterial, 10)));

        // Only what went through is taken: 7 and 10 make 17.
        Assert.Equal(held - 17, await CountAsync(ann, ObjectCategory.AccessoryMaterial, CommonMaterial));
        var gifts = await TurnOf(bob, static player => player.GiftBox.Gifts.TakeLast(2).Select(static gift => gift.Reward).ToArray());
        Assert.Equal([Material(CommonMaterial, 7), Material(CommonMaterial, 10)], gifts);
    }

    [Fact]
    public async Task What_cannot_be_given_stays_with_its_owner()
    {
        var (ann, bob) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync());
        await GiveAsync(ann, Material(CommonMaterial, 5), Material(UntradableMaterial, 5));
        var held = await CountAsync(ann, ObjectCategory.AccessoryMaterial, CommonMaterial);
        // In turn: none, a negative count, an untradable material, one that the test gave her none
        // of, and money under a material's id.
        foreach (var present in new[] { Material(CommonMaterial, 0), Material(CommonMaterial, -1), Material(UntradableMaterial, 1), Material(1026, 10), Reward.Gil(1) with { Id = CommonMaterial } })
        {
            Assert.False(await SendAsync(ann, bob.Uid, present));
        }

        // Ann and Bob were never linked as friends, so this setting shuts her out.
        await TurnOf(bob, static player => player.Settings.AcceptPresentOnlyFriend = true);
        Assert.False(await SendAsync(ann, bob.Uid, Material(CommonMaterial, 1)));
        Assert.Equal(held, await CountAsync(ann, ObjectCategory.AccessoryMaterial, CommonMaterial));
        Assert.Empty(await LogAsync(bob, ChatRoomId.Peer(ann.Uid, bob.Uid)));

        // Bob hasn't played yet.
        await GiveAsync(bob, Material(CommonMaterial, 5));
        Assert.Equal("玩家等級達到5級後，才能送禮物。", await RefusalOf(Send(bob, ann.Uid, Material(CommonMaterial, 1))));
    }

    private static Reward Material(int id, int count) => new(ObjectCategory.AccessoryMaterial, id, count);

    private static async Task<bool> SendAsync(GameClient from, uint to, Reward present) => (await Send(from, to, present)).Value;

    /// <summary>
    /// The reply is handed back unawaited, so that a caller can either read its value or await its
    /// refusal.
    /// </summary>
    private static IObservable<GeneralBooleanResponse> Send(GameClient from, uint to, Reward present)
    {
        var room = ChatRoomId.Peer(from.Uid, to);
        return Chat(from).SubmitPresentAsync(room.X, room.Y, default, to, present.Category, present.Id, present.Count).Reply;
    }
}
