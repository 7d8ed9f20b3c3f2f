using Solvane.Share.Logics;
using Solvane.Share.Responses.Cooking;

namespace Solvane.Server;

/// <summary>The kitchen as clients see it.</summary>
internal sealed class CookingRecords(
    CookingEvent cooking, CookingTables tables, Guilds guilds, Unions unions, UnionRecords unionRecords, Players players, PlayerRecords users, Possessions possessions, Calendar calendar)
{
    public static ChatRoomId RoomOf(long guildId) => new(0, guildId, ChatRoomIdType.CookingEvent);

    public CookingHomeResponse Home(Player player, long guildId)
    {
        var (own, span) = (guilds.Of(player.Uid), cooking.Span);
        return new()
        {
            EventId = span.Number,
            EventStatus = cooking.StatusFor(player, guildId),
            FromDate = span.From,
            ToDate = span.To,
            UnionUsers = own is null ? [UserOf(player, null)] : [.. cooking.AlliesOf(own).Select(id => guilds.Peek(id)!).SelectMany(guild => guild.Uids.Select(uid => UserOf(players.Peek(uid)!, guild)))],
            RealTime = RealTime(player, guildId),
            UserRewardMasters = LadderOf(CookingRewardType.User),
            GuildRewardMaster = LadderOf(CookingRewardType.Guild),
            UnionRewardMaster = LadderOf(CookingRewardType.Union),
            UnionRankMaster = own is not null && unions.Of(own.Id) is { } union ? unionRecords.RankOf(union) : null!,
        };
    }

    /// <param name="added">What is new in the pot since the player last heard of it.</param>
    public CookingRealTimeResponse RealTime(Player player, long guildId, params Ingredient[] added)
    {
        var pot = Array.Find(cooking.TablesOf(player), guild => guild.Id == guildId);
        return new()
        {
            EventStatus = cooking.StatusFor(player, guildId),
            CookingUser = User(player),
            CookingPot = pot is null ? null! : PotOf(pot, added),
            CookingPopUpInfo = cooking.EffortOf(player).News.GetValueOrDefault(guildId) is { } news ? News(news) : null!,
        };
    }

    public CookingPotResponse PotOf(Guild guild, params Ingredient[] added)
    {
        var (pot, order) = (cooking.PotOf(guild), cooking.OrderOf(guild));
        var level = cooking.LevelOf(pot);
        return new()
        {
            GuildId = guild.Id,
            GuildName = guild.Name,
            Level = level,
            Rank = (int)cooking.TypeAt(level),
            Type = cooking.TypeAt(level),
            JewelNum = cooking.JewelsAt(level),
            Point = cooking.PointsOf(guild),
            SatisfactionGauge = pot.Satisfaction,
            SatisfactionGaugeMax = tables.CookingRule.MostSatisfaction,
            RequiredMaterialNum = tables.CookingRule.MaterialsPerDish,
            PotMaterials =
            [
                .. pot.Contents.Select(piece => tables.Material(piece.MaterialId))
                    .CountBy(static material => (material.CookingMaterialCategory, material.Rank))
                    .Select(static kind => new GuildCookingMaterialResponse { Category = kind.Key.CookingMaterialCategory, Rank = kind.Key.Rank, Num = kind.Value }),
            ],
            OrderMaterials = order.Order,
            CookingMemberUids = [.. pot.Contents.Select(static piece => piece.Uid).Reverse().Distinct()],
            NaviFacialExpression = CookingFacialExpressionType.Normal,
            NaviMessage = string.Format(tables.CookingLine.Last(line => line.Quality == 0 && line.FromMaterials <= pot.Contents.Count).Text, order.Name),
            UnionPoint = cooking.UnionPointsOf(guild),
            CookingLogs =
            [
                .. added.CountBy(static piece => piece)
                    .Select(static entry => new CookingLogResponse { LogCategory = CookingLogCategory.IngredientAdded, Uid = entry.Key.Uid, CookingMaterialId = entry.Key.MaterialId, Num = entry.Value, Message = "" }),
            ],
        };
    }

    public CookingUnionUserResponse UserOf(Player player, Guild? guild) =>
        new() { User = users.User(player), Point = cooking.PointsOf(player), GuildId = guild?.Id ?? 0, GuildName = guild?.Name ?? "", GuildRank = guild?.Rank ?? default };

    /// <summary>How much the player has for the pot of their own guild, or for those of others.</summary>
    public int FoodOf(Player player, bool isUnionFood) =>
        (int)tables.MaterialsFor(isUnionFood).Sum(material => possessions.Count(player, ObjectCategory.PotIngredient, material.CookingMaterialId));

    private CookingRewardMasterResponse[] LadderOf(CookingRewardType type) => Array.FindAll(tables.CookingReward, row => row.Type == type);

    private CookingUserResponse User(Player player) => new()
    {
        User = users.User(player),
        Materials =
        [
            .. tables.MaterialsFor(isUnionFood: false).Concat(tables.MaterialsFor(isUnionFood: true))
                .Select(material => new CookingMaterialResponse
                {
                    CookingMaterialId = material.CookingMaterialId,
                    Num = (int)possessions.Count(player, ObjectCategory.PotIngredient, material.CookingMaterialId),
                })
                .Where(static stack => stack.Num > 0),
        ],
        UserPoint = cooking.PointsOf(player),
        GuildPoint = guilds.Of(player.Uid) is { } own ? cooking.PointsOf(own) : 0,
        UnionPoint = guilds.Of(player.Uid) is { } allied ? cooking.UnionPointsOf(allied) : 0,
        DailyMissions =
        [
            .. cooking.MissionsToday(player).Select(mission => new CookingDailyMissionResponse
            {
                MissionId = mission.Id,
                Rank = mission.Rank,
                Title = mission.Title,
                Desc = mission.Desc,
                CurrentGaugeValue = Math.Min(mission.Target, cooking.EffortOf(player).Goals.GetValueOrDefault(mission.Goal)),
                MaxGaugeValue = mission.Target,
                LimitDate = calendar.Today.AddDays(1).ToDateTime(TimeOnly.MinValue),
            }),
        ],
    };

    private CookingPopUpInfoResponse News(CookingNews news) => new()
    {
        EatInfo = news.Dish is { } dish ? Eaten(dish) : null!,
        RewardInfo = new()
        {
            UserReward = news.OwnPrize is { } own ? new() { UserName = "", Id = own.Id, Reward = Step(own).Reward, UseMaterialCount = Step(own).Point } : null!,
            GuildReward = news.GuildPrize is { } guild ? new() { GuildName = "", Id = guild.Id, Reward = Step(guild).Reward, Point = Step(guild).Point } : null!,
        },
        LevelUpInfo = news.Growth is { } growth ? new() { IsLevelUp = true, IsRankUp = growth.IsNewPot, Id = growth.Id } : null!,
        ShareInfo = [.. news.Shares.Select(share => new CookingShareInfoResponse { GuildId = share.GuildId, GuildName = share.GuildName, Reward = tables.CookingRule.ShareReward.ToRecord(), Priority = share.IsFromAlly ? 1 : 0, Id = share.Id })],
    };

    private CookingRewardRow Step(CookingPrize prize) => Array.Find(tables.CookingReward, row => row.RewardId == prize.RewardId)!;

    private CookingEatInfoResponse Eaten(ServedDish dish)
    {
        var food = Array.Find(tables.CookingFood, row => row.Id == dish.FoodId)!;
        return new()
        {
            Food = new()
            {
                Id = food.Id,
                Name = food.Name,
                Quality = dish.Quality,
                Score = dish.Score,
                IsOrderComplete = dish.IsOrdered,
                UseNormalMaterialNum = dish.Normal,
                UseRareMaterialNum = dish.Rare,
                CookingFoodAssets = food.Picture,
                CookingFoodDishAssets = food.Emptied,
                HistoryId = dish.Id,
            },
            SatisfactionGauge = new() { BeforeValue = dish.SatisfactionBefore, AfterValue = dish.SatisfactionAfter, MaxValue = tables.CookingRule.MostSatisfaction },
            MvpUser = users.User(players.Peek(dish.BestUid)!),
            MvpUserUseMaterialCount = dish.BestCount,
            PotType = cooking.TypeAt(dish.Level),
            PotJewelNum = cooking.JewelsAt(dish.Level),
            SatisfactionReward = dish.SatisfactionAfter == tables.CookingRule.MostSatisfaction ? tables.CookingRule.ThanksReward.ToRecord() : null!,
            Message = string.Format(Array.Find(tables.CookingLine, line => line.Quality == dish.Quality)!.Text, food.Name),
            EmotionType = EmotionAbout(dish),
        };
    }

    private static CookingEmotionType EmotionAbout(ServedDish dish) => (dish.Quality, dish.Rare) switch
    {
        (CookingQuality.SHQ, _) => CookingEmotionType.Superb,
        (CookingQuality.HQ, > 0) => CookingEmotionType.VeryTasty,
        (CookingQuality.HQ, _) => CookingEmotionType.Tasty,
        (_, > 0) => CookingEmotionType.Ordinary,
        _ => CookingEmotionType.SoSo,
    };
}
