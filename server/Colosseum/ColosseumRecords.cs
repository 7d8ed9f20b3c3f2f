using Solvane.Share.Responses.General;

namespace Solvane.Server;

/// <summary>A player's place in the colosseum while it is closed.</summary>
internal sealed class ColosseumRecords : IFills<InitialUserDataResponse>
{
    private const int FirstRank = 1;

    public void Fill(Player player, InitialUserDataResponse record) => record.ColosseumInfo = new()
    {
        User = new() { Uid = player.Uid, Rank = FirstRank, BestRecordRank = FirstRank, GuildName = "" },
        Deck = new()
        {
            ColosseumDeckId = 1,
            Name = "",
            FighterDeckId = player.ColosseumDeckId(RoleType.Fighter),
            SorcererDeckId = player.ColosseumDeckId(RoleType.Sorcerer),
            HealerDeckId = player.ColosseumDeckId(RoleType.Healer),
            SupporterDeckId = player.ColosseumDeckId(RoleType.Hunter),
            OperationRoleType = player.Role,
        },
        RankingBattle = new()
        {
            User = new(),
            JoinConditionDesc = "",
            MatchingScheduleTimes = [],
            RankUpRewards = [],
            RankingRewards = [],
            RankRewards = [],
            BattleRewards = [],
            RemainBattleNumShopInfos = [],
            BattleRewardBoxIcons = [],
            LoseRewards = [],
        },
        SpecialEffects = [],
    };
}
