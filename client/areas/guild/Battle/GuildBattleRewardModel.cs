using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Scripts;

/// <summary>What battles bring guilds of the chosen rank with as many members as chosen.</summary>
public sealed class GuildBattleRewardModel(GuildBattleModel model)
{
    public GuildBattleModel Model { get; set; } = model;

    public ReactiveProperty<GuildRank> CurrentGuildRank { get; } = new(GuildRank.S);

    public ReactiveProperty<EntryNumRewardSegment> CurrentEntryNumRewardSegment { get; } = new(EntryNumRewardSegment.LargerEqualsThan10);

    private GuildBattleRewardListResponse? Tables => Model.Rewards.Value;

    public GuildBattleRewardResponse[] GuildRewards() => OfSegmentBySeq(Tables?.GuildRewards);

    public GuildBattleRewardResponse[] PersonalEntryRewards() => OfSegmentBySeq(Tables?.PersonalEntryRewards);

    public GuildBattleRewardResponse[] PersonalWinRewards() => OfSegmentBySeq(Tables?.PersonalWinRewards);

    public GuildBattleRewardResponse[] UnionRewards() => OfSegmentBySeq(Tables?.UnionRewards);

    /// <param name="winNum">How many fields the guild has won.</param>
    public GuildBattleRewardResponse[] FieldWinRewards(int winNum) =>
        OfSegmentBySeq(Tables?.PersonalFieldWinRewards?.Where(entry => entry.FieldWinNum == winNum).SelectMany(static entry => entry.Rewards));

    /// <param name="fieldType">The field that the guild has won.</param>
    public GuildBattleRewardResponse[] FieldTypeWinRewards(GuildBattleFieldType fieldType) =>
    [
        .. OfRank(Tables?.PersonalFieldTypeWinRewards?.Where(entry => entry.FieldType == fieldType).SelectMany(static entry => entry.Rewards))
            .OrderBy(static row => row.Seq),
    ];

    /// <summary>One for each place, also without rewards.</summary>
    public GuildBattleTornamentRewardResponse[] TournamentRankRewards() =>
        [.. (Tables?.TornamentRankRewards ?? []).Select(place => new GuildBattleTornamentRewardResponse { RequireRank = place.RequireRank, Rewards = [.. OfRank(place.Rewards)] })];

    /// <summary>Whether the number of members makes a difference at the chosen rank.</summary>
    public bool EnableCurrentRankMemberSegment() => OfRank(Tables?.PersonalWinRewards).Select(static row => row.RequireMemberNum).Distinct().Skip(1).Any();

    private IEnumerable<GuildBattleRewardResponse> OfRank(IEnumerable<GuildBattleRewardResponse>? rows) =>
        (rows ?? []).Where(row => row.GuildRank == CurrentGuildRank.Value);

    /// <summary>The rows of the highest segment that the chosen one reaches.</summary>
    private GuildBattleRewardResponse[] OfSegmentBySeq(IEnumerable<GuildBattleRewardResponse>? rows)
    {
        var reached = OfRank(rows).Where(row => row.RequireMemberNum <= CurrentEntryNumRewardSegment.Value).ToLookup(static row => row.RequireMemberNum);
        return reached.Count == 0 ? [] : [.. reached.MaxBy(static segment => segment.Key)!.OrderBy(static row => row.Seq)];
    }
}
