/*
 * Gives a new player first contacts among the residents, and a veteran a fuller social history.
 * Equip links one friend, files two friend requests and leaves an invitation to a group. Grow acts
 * on veterans: it adds friends, ends two friendships and sets two favourite rooms. Both pick
 * residents by their place in residents.Uids, so that the order and length of that list matter.
 */
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Solvane.Server;

/// <summary>Nobody comes to town alone: some residents have made contact already.</summary>
internal sealed class ChatSetUp(ChatTables tables, TalkRooms rooms, Talk talk, Friends friends, Players players, Residents residents, Store store, TimeProvider time)
    : IEquipsPlayers, IGrowsPlayers
{
    private const int TeaStamp = 1010;
    private const int ChargeStamp = 1004;

    /// <summary>The places in the table of residents of those who know a player.</summary>
    private static readonly Range askers = 1..3, neighbours = 3..6, veteransFriends = 6..17, veteransTeam = 6..10, veteransFormerFriends = 17..19;

    public void Equip(Player player)
    {
        if (player.IsResident)
        {
            return;
        }

        // Place 0 is the first friend. The ranges start at 1, so that nobody is drawn twice here.
        var first = players.Get(residents.Uids[0]);
        Friends.Link(player, first);
        talk.Recall(ChatRoomId.Peer(player.Uid, first.Uid), first, new PlainMessage("新來的？歡迎啊！有空來店裡坐，茶我請。"), TimeSpan.Zero);
        players.Show(first.Uid);
        foreach (var asker in Take(askers))
        {
            Friends.File(asker, player);
        }

        var group = rooms.OpenGroup("廟口泡茶會", TeaStamp, isHidden: false, [first.Uid, .. Uids(neighbours)]);
        talk.Recall(group, first, Talk.Naming(ChatMessageType.RoomInvited, player), TimeSpan.Zero);
        // The player isn't among the members passed to OpenGroup, and so comes in as a guest who
        // may still accept or decline.
        rooms.Take(rooms.Peek(group)!).Invited.Add(player.Uid);
    }

    public void Grow(Player player, Growth growth)
    {
        if (!growth.IsVeteran)
        {
            return;
        }

        foreach (var friend in Take(veteransFriends))
        {
            Friends.Link(player, friend);
            // Points come out as 0, 10 or 20, and completions as 0 to 3.
            player.Circle.Meters[friend.Uid] = new() { Points = 10 * growth.Random.Next(3), Completions = growth.Random.Next(4) };
        }

        foreach (var former in Take(veteransFormerFriends))
        {
            // Linked first, so that BreakUp has a friendship to end.
            Friends.Link(player, former);
            friends.BreakUp(player, former.Uid);
        }

        // GatherTeam opens the group while the arguments are evaluated. The second favourite is
        // the peer room with the resident at place 7.
        player.Section<TalkChoices>().Favorites.AddRange(GatherTeam(player), ChatRoomId.Peer(player.Uid, Uids(veteransFriends)[1]));
    }

    /// <summary>
    /// Slicing an array throws if the range goes past its end, so veterans need at least 19
    /// residents.
    /// </summary>
    private uint[] Uids(Range places) => residents.Uids.ToArray()[places];

    private Player[] Take(Range places) => [.. Uids(places).Select(players.Get)];

    /// <summary>A group with an evening's talk in it, all read, and a note.</summary>
    private ChatRoomId GatherTeam(Player player)
    {
        var team = Take(veteransTeam);
        var id = rooms.OpenGroup("夜市巡邏隊", ChargeStamp, isHidden: false, [player.Uid, .. Uids(veteransTeam)]);
        var gossip = Array.FindAll(tables.ResidentLine, static line => line.Occasion == LineOccasion.Gossip);
        // The team's four members speak in turn. With 5 lines the time spans are 15, 12, 9, 6 and
        // 3 minutes.
        foreach (var (index, line) in gossip.Select(ResidentTalk.ContentOf).Index())
        {
            talk.Recall(id, team[index % team.Length], line, TimeSpan.FromMinutes(3 * (gossip.Length - index)));
        }

        rooms.Take(rooms.Peek(id)!).MemberOf(player.Uid)!.ReadCount = gossip.Length;
        var post = new NotePost(store.NextId<NotePost>(), team[0].Uid, "巡邏時間：每天晚上九點，廟口集合。\n補師不夠，會補血的請舉手。", ChargeStamp, time.GetUtcNow().AddDays(-1));
        store.Add(new TalkNote { RoomId = id, Post = post, Likes = { [team[1].Uid] = 2, [team[2].Uid] = 1 } });
        return id;
    }
}
