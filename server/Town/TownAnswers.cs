/*
 * Answers the client's calls about the town, its places and its expeditions for the player of the
 * session. The classes keep no state of their own: they let Gathering or Expeditions change the
 * town and TownRecords write the answer. Where an answer shows what was just changed, the change
 * has to come first, as a statement or as an argument that is evaluated before the record is
 * built.
 */
using Solvane.Share.Responses.Gather;
using Solvane.Share.Responses.MyTown;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Server;

internal sealed class TownAnswers(Session session, TownRecords records, Expeditions expeditions, Gathering gathering, Hooks hooks) : IAnswers<IMyTown>
{
    /// <summary>The shop and the market add their badges.</summary>
    public MyTownStatusResponse GetMyTownStatusAsync(bool withGetRewards)
    {
        var player = session.Player;
        // Finished visits stay in the list, so this applies only to a town with no visit on
        // record.
        if (player.Town.Visits.Count == 0)
        {
            expeditions.SendResident(player);
        }

        return hooks.Fill(player, new MyTownStatusResponse
        {
            GatherResponse = records.Of(player, withGetRewards),
            MyTownBadges = gathering.IsBoosted ? [MyTownBadgeType.GatherEvent] : [],
        });
    }
}

internal sealed class GatherAnswers(
    Session session, GameTables tables, TownTables town, TownRecords records, Gathering gathering, Expeditions expeditions, Players players, PlayerRecords users, UserCards cards, Random random)
    : IAnswers<IGather>
{
    private const int TargetsOffered = 10;

    private Player Player => session.Player;

    public GatherResponse GetGatherStatusAsync(bool withRewards) => records.Of(Player, withRewards);

    /// <summary>
    /// Of catches up again after the picking. Without the earlier call, a place that had stood full
    /// for an hour would be refilled at once out of that hour.
    /// </summary>
    public GatherResponse GatheringAsync(GatherId gatherId, long[] stockIds)
    {
        // A full place begins to ripen only now.
        gathering.CatchUp(Player);
        return records.Of(Player, settles: false, gathering.Pick(Player, gatherId, stockIds ?? []));
    }

    public GatherResponse BeginCharacterHelpAsync(int crystalId, GatherId gatherId)
    {
        // Collects the finds of a pet that is done; otherwise Feed would refuse because it is
        // still at work.
        gathering.CatchUp(Player);
        gathering.Feed(Player, crystalId, gatherId);
        return records.Of(Player);
    }

    public SolvaneObjectResponse[] GetGatherCrystalsAsync() => [.. tables.Master.GatherCrystalMasterResponses.Select(row => records.Of(Player, row).SolvaneObject)];

    /// <summary>
    /// Friends come first, and among them people before residents; the rest is random. The random
    /// key is drawn once for each target, so the sort stays consistent. The places of a target are
    /// read without a CatchUp, so they show the stock as it was last laid out.
    /// </summary>
    public ExpeditionSelectResponse GetExpeditionSelectAsync()
    {
        var relations = cards.RelationsOf(Player);
        return new()
        {
            HealTimeSpan = Expeditions.Duration,
            ExpeditionTargetResponse = [.. players.All
                .Where(other => other.Uid != Player.Uid && PlayerRecords.HasBegun(other) && !Friends.AreEstranged(Player, other))
                .Select(other => (Host: other, Relation: relations(other.Uid)))
                .OrderByDescending(static target => target.Relation.HasFlag(PlayerRelationshipFlags.Friend))
                .ThenByDescending(static target => target.Relation.HasFlag(PlayerRelationshipFlags.Friend) && !target.Host.IsResident)
                .ThenBy(_ => random.Next())
                .Take(TargetsOffered)
                .Select(target => new ExpeditionTargetResponse
                {
                    User = users.User(target.Host),
                    GatherResponses = town.GatherPlace.ToDictionary(static row => row.Place, row => records.Of(target.Host, row)),
                    IsExpUp = gathering.IsBoosted,
                    IsFriend = target.Relation.HasFlag(PlayerRelationshipFlags.Friend),
                    IsGuildMember = target.Relation.HasFlag(PlayerRelationshipFlags.GuildMember),
                    IsAssociationMember = target.Relation.HasFlag(PlayerRelationshipFlags.GuildUnion),
                })],
        };
    }

    public ExpeditionStatusResponse DepartureExpeditionAsync(uint targetUid, string message) => records.Of(expeditions.Depart(Player, targetUid, message));

    public ExpeditionStatusResponse ReturrnHomeAsync() => records.ComeHome(Player);

    /// <summary>
    /// Employ runs before Of, so the visit is no longer among the waiting ones in the answer, and
    /// what it brought is the single result.
    /// </summary>
    public GatherResponse SelectHelpGatherPlaceAsync(long id, GatherId gatherId) => records.Of(Player, settles: false, expeditions.Employ(Player, id, gatherId));

    /// <summary>
    /// New visits are added at the end of the list, so Reverse puts the newest first.
    /// </summary>
    public ExpeditionStatusResponse[] GetRecevieExpeditionHistoriesAsync() =>
        [.. Player.Town.Visits.Where(static visit => visit.Status != ExpeditionStatus.Open).Reverse().Select(records.Of)];

    /// <summary>
    /// Only shows what the host has already been given. A visit that is still open has no finds, so
    /// its answer is empty.
    /// </summary>
    public SolvaneObjectResponse[] GetExpeditionRewardAsync(long expeditionId) =>
        [.. (Player.Town.Visits.Find(visit => visit.Id == expeditionId) ?? throw Refusal.Because("找不到這筆紀錄。")).Finds.Select(static find => find.Reward.ToRecord())];
}
