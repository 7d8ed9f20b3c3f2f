/*
 * Lets a player give materials to another member of the same room, up to a daily number for each
 * rank. SubmitPresentAsync makes its checks first and takes the items last among them; then it
 * counts, delivers, announces and reports the gift. The tally belongs to the receiver, so gifts
 * from different senders share one limit.
 */
using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Logics;
using Solvane.Share.Responses.General;

namespace Solvane.Server;

/// <summary>How many materials of each rank a player has been given on a day.</summary>
internal sealed class PresentTally
{
    public DateOnly Day { get; set; }

    public Dictionary<AccessoryRank, int> Counts { get; set; } = [];
}

/// <summary>Materials that players give each other in a room.</summary>
internal sealed class Presents(
    Session session, TalkRooms rooms, Talk talk, Players players, Possessions possessions, GiftBoxes gifts, Ranks ranks, Deeds deeds, GameTables tables, Calendar calendar)
    : IAnswers<IChat>
{
    private const int MostOfRankInDay = 10;

    /// <summary>
    /// What is left for today: after 7 of a rank, 3 more may come.
    /// </summary>
    public int GetCanRecieveCountAsync(uint receiverUid, AccessoryRank rank) => MostOfRankInDay - TodayOf(players.Get(receiverUid)).GetValueOrDefault(rank);

    public GeneralBooleanResponse SubmitPresentAsync(
        long chatRoomIdX, long chatRoomIdY, ChatRoomIdType roomIdType, uint receiverUid, ObjectCategory objectCategory, int objectId, int num)
    {
        var (room, sender, present) = (new ChatRoomId(chatRoomIdX, chatRoomIdY, roomIdType), session.Player, new Reward(objectCategory, objectId, num));
        var material = Array.Find(tables.Master.AccessoryMaterialMasterResponse, row => row.AccessoryMaterialId == objectId);
        if (objectCategory != ObjectCategory.AccessoryMaterial || material is not { CanDeal: true } || !rooms.IsIn(room, sender.Uid) || !rooms.IsIn(room, receiverUid))
        {
            return new();
        }

        Refusal.Unless(!ranks.IsNewcomer(sender), $"玩家等級達到{Ranks.FirstOfKnown}級後，才能送禮物。");
        var (receiver, rank) = (players.Get(receiverUid), (AccessoryRank)material.Rank);
        // TryTake has to stay last, because it takes the items from the sender and the earlier
        // tests stop it from running. After 7 of a rank, a gift of 4 fails here and costs nothing.
        if (!Accepts(receiver, sender) || num <= 0 || num > GetCanRecieveCountAsync(receiverUid, rank) || !possessions.TryTake(sender, present))
        {
            return new();
        }

        var today = TodayOf(receiver);
        today[rank] = today.GetValueOrDefault(rank) + num;
        gifts.Send(receiver, $"{sender.Name}送的禮物", present);
        talk.Post(room, sender, Talk.Naming(ChatMessageType.Present, receiver));
        deeds.Report(sender, Deed.SendPresent);
        return new() { Value = true };
    }

    private static bool Accepts(Player receiver, Player sender) => receiver.Uid != sender.Uid && !Friends.AreEstranged(receiver, sender)
        && (!receiver.Settings.AcceptPresentOnlyFriend || receiver.Circle.Friends.Contains(sender.Uid));

    /// <summary>
    /// Returns the live dictionary, so that a write to it lands in the tally. On the first call of
    /// a new day the counts start empty, so no reset has to be scheduled.
    /// </summary>
    private Dictionary<AccessoryRank, int> TodayOf(Player player)
    {
        var tally = player.Section<PresentTally>();
        if (tally.Day != calendar.Today)
        {
            (tally.Day, tally.Counts) = (calendar.Today, []);
        }

        return tally.Counts;
    }
}
