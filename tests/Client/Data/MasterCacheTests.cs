using Solvane;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Data;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Data.Chat;
using Solvane.Quorin.Data.Colosseum;
using Solvane.Quorin.Data.Gather;
using Solvane.Quorin.Data.General;
using Solvane.Quorin.Data.Help;
using Solvane.Quorin.Data.Item;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Data.Scene;
using Solvane.Quorin.Data.Skill;
using Solvane.Quorin.Data.User;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.Colosseum;
using Solvane.Share.Responses.Gather;
using Solvane.Share.Responses.Help;
using Solvane.Share.Responses.Item;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.Scene;
using Solvane.Share.Responses.Shop;
using Solvane.Share.Responses.Skill;
using Solvane.Share.Responses.User;

namespace Client.Tests.Data;

/// <summary>What caches know beyond finding rows. Each test puts its own rows into a table.</summary>
public sealed class MasterCacheTests : LoadedGame
{
    public override void Dispose()
    {
        RegisterMaster();
        base.Dispose();
    }

    [Theory]
    [InlineData(100, 2)]
    [InlineData(99, 1)]
    [InlineData(-1, 1)]
    [InlineData(9999, 3)]
    public void Experience_makes_the_level(long exp, int level)
    {
        UserLevelMasterCache.Table.Register(
            new UserLevelMasterResponse { Level = 1 }, new() { Level = 2, TotalExp = 100 }, new() { Level = 3, TotalExp = 250 });

        Assert.Equal(level, UserLevelMasterCache.GetLevelByExp(exp).Level);
        Assert.Equal(150, UserLevelMasterCache.GetTotalNeedExpByLevel(2));
    }

    [Theory]
    [InlineData("2026-03-01", "now")]
    [InlineData("2026-03-31", "always")]
    [InlineData("2026-02-28", "always")]
    public void Hints_of_the_day_take_the_place_of_the_others(string now, string expected)
    {
        var (from, to) = (DateTime.Parse("2026-03-01"), DateTime.Parse("2026-03-31"));
        var set = new SceneHintSet(1, [new SceneHintMasterResponse { Text = "always", FromDate = from }, new() { Text = "now", FromDate = from, ToDate = to }]);

        Assert.Equal([expected], set.GetHintText(DateTime.Parse(now)));
    }

    [Theory]
    [InlineData(1, new[] { 10 })]
    [InlineData(2, new[] { 12 })]
    [InlineData(3, new[] { 12, 13 })]
    [InlineData(4, new[] { 12 })]
    public void Later_actions_repeat_the_effects_that_may_be_repeated(int action, int[] timelines)
    {
        CommandSkillfeatureEffectMasterCache.Table.Register(
            new CommandSkillfeatureEffectMasterResponse { CommandSkillId = 1, CommandSkillFeatureSeq = 1, TimelineId = 10 },
            new() { CommandSkillId = 1, CommandSkillFeatureSeq = 1, TimelineId = 12, ActionCount = 2, AdditionalActionTimelineOffset = 5 },
            new() { CommandSkillId = 1, CommandSkillFeatureSeq = 1, TimelineId = 13, ActionCount = 3 });

        var effects = CommandSkillfeatureEffectMasterCache.Get(1, CommandSkillEffectType.Short, 1, action);

        Assert.Equal(timelines, effects.Select(effect => (int)effect.TimelineId));
    }

    [Theory]
    [InlineData(10, 1)]
    [InlineData(30, 3)]
    [InlineData(99, 0)]
    public void Extra_effects_are_numbered_within_their_slot(int skill, int number)
    {
        AccessoryExtraEffectMasterCache.Table.Register(
            new AccessoryExtraEffectMasterResponse { AccessoryId = 1, Slot = 1, Sequence = 3, SupportSkillId = 30 },
            new() { AccessoryId = 1, Slot = 1, Sequence = 1, SupportSkillId = 10 },
            new() { AccessoryId = 1, Slot = 1, Sequence = 0 },
            new() { AccessoryId = 1, Slot = 2, Sequence = 1, SupportSkillId = 99 },
            new() { AccessoryId = 1, Slot = 1, Sequence = 2, SupportSkillId = 20 });

        Assert.Equal(number, AccessoryExtraEffectMasterCache.GetNumberByAccessoryIdAndSlotAndSkillId(1, 1, skill));
    }

    [Fact]
    public void Ranks_of_equal_points_are_passed_over()
    {
        ColosseumRankMasterCache.Table.Register(
            new ColosseumRankMasterResponse { Rank = 1 }, new() { Rank = 2, RequirePoint = 100 }, new() { Rank = 3, RequirePoint = 100 }, new() { Rank = 4, RequirePoint = 300 });

        Assert.Equal([2, 4, 4, null], Enumerable.Range(1, 4).Select(rank => ColosseumRankMasterCache.GetNext(rank)?.Rank));
        Assert.Equal([null, 1, 1, 2], Enumerable.Range(1, 4).Select(rank => ColosseumRankMasterCache.GetPrev(rank)?.Rank));
    }

    [Fact]
    public void Help_goes_from_page_to_page_through_the_chapters_that_exist()
    {
        HelpChapterMasterCache.Table.Register(new HelpChapterMasterResponse { ChapterId = 1 }, new() { ChapterId = 2 });
        HelpMasterCache.Table.Register(
            new HelpMasterResponse { ChapterId = 2, PageNumber = 1 }, new() { ChapterId = 1, PageNumber = 3 }, new() { ChapterId = 1, PageNumber = 1 }, new() { ChapterId = 9, PageNumber = 1 });

        Assert.Equal([(1, 1), (1, 3), (2, 1)], HelpMasterCache.GetOrderedAllHelp().Select(page => (page.ChapterId, page.PageNumber)));
    }

    [Theory]
    [InlineData("2026-05-20", 1)]
    [InlineData("2026-06-15", 1)]
    [InlineData("2026-07-01", 2)]
    public void Friend_rewards_change_with_the_season(string now, int set)
    {
        FriendMeterRewardMasterCache.Table.Register(
            new FriendMeterRewardMasterResponse { SelectId = 1, MaxCount = 1, FromDate = DateTime.Parse("2026-06-01") },
            new() { SelectId = 2, MaxCount = 1, FromDate = DateTime.Parse("2026-07-01") });
        Now = DateTime.Parse(now).AddSeconds(0.001);

        Assert.Equal(set, FriendMeterRewardMasterCache.SelectId);
        Assert.Null(FriendMeterRewardMasterCache.ByMaxCount(3));
    }

    [Theory]
    [InlineData(-1, null, false, 1, false)]
    [InlineData(1, null, false, 1, true)]
    [InlineData(1, -1, false, 1, false)]
    [InlineData(1, 1, false, 0, true)]
    [InlineData(1, 1, true, 0, false)]
    public void Items_can_be_used_in_their_time(int hoursSinceStart, int? hoursToEnd, bool hideZero, int num, bool isEnabled)
    {
        ItemMasterCache.Table.Register(new ItemMasterResponse { ItemId = 1, UseFromDate = Now.AddHours(-hoursSinceStart), IsZeroHide = hideZero });
        var items = new UserItemCache([new UserItemResponse { ItemId = 1, Num = num, UseToDate = new((long)(Now.AddHours(hoursToEnd ?? 0) - DateTime.UnixEpoch).TotalMilliseconds, hoursToEnd.HasValue) }]);

        Assert.Equal(isEnabled, items.GetEnableItems().Count == 1);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 2)]
    [InlineData(3, null)]
    public void A_shop_has_its_banner_while_it_is_open(int hours, int? picture)
    {
        PaymentShopBannerMasterCache.Table.Register(
            new PaymentShopBannerMasterResponse { BannerTypeId = 2, StartDate = Now },
            new() { BannerTypeId = 2, StartDate = Now, EndDate = Now.AddHours(2), HomeImageAsset = Picture(1) },
            new() { BannerTypeId = 2, StartDate = Now, EndDate = Now.AddHours(3), HomeImageAsset = Picture(2) });
        Now = Now.AddHours(hours);

        Assert.Equal(picture?.ToString(), PaymentShopBannerMasterCache.GetCurrentByBannerId(PaymentShopBannerType.ComebackShop)?.HomeImageAsset.Value?.AssetName);

        static QuorinAssetSourceResponseNullable Picture(int name) => new(new() { AssetName = $"{name}" }, true);
    }

    [Fact]
    public void Guilds_choose_among_the_times_of_the_day()
    {
        GuildBattleEntryMasterCache.Table.Register(
            new GuildBattleEntryMasterResponse { EntryId = 2, FromTime = new(21, 0, 0), ToTime = new(21, 30, 0) },
            new() { EntryId = 1, FromTime = new(1, 7, 3, 0), ToTime = new(8, 0, 0) });

        Assert.Equal(["1", "2", "0"], GuildBattleEntryMasterCache.FromTimeStringbyEntryIdWithNoEntry.Keys);
        Assert.Equal(["0", "1", "2"], GuildBattleEntryMasterCache.FromTimeStringbyEntryIdWithAnyTime.Keys);
        Assert.Equal(["07:03", "21:00"], GuildBattleEntryMasterCache.FromTimeStringbyEntryId.Values);
        Assert.Equal("21:30", GuildBattleEntryMasterCache.ToTimeStringbyEntryId[2]);
        Assert.Equal(1, GuildBattleEntryMasterCache.FirstEntry.EntryId);
        Assert.Equal([1, 2, 1], Array.ConvertAll(new[] { 8, 9, 22 }, static hour => GuildBattleEntryMasterCache.NextOf([2, 1], TimeSpan.FromHours(hour), isMatched: true)));
        Assert.Equal([2, 1], Array.ConvertAll(new[] { true, false }, static isMatched => GuildBattleEntryMasterCache.NextOf([2, 1], new(21, 15, 0), isMatched)));
        Assert.Equal(0, GuildBattleEntryMasterCache.NextOf([0, 0], TimeSpan.Zero, isMatched: true));
        Assert.Equal([2, 2, 0], new[] { GuildTexts.FirstEntry(2, 1), GuildTexts.FirstEntry(0, 2), GuildTexts.FirstEntry(0, 0) });
    }

    [Fact]
    public void A_place_has_one_picture_for_each_level()
    {
        GatherMasterCache.Table.Register(new GatherMasterResponse { GatherId = (GatherId)77, Assets = [new() { Level = 2, Asset = new() }, new() { Level = 2, Asset = new() }] });

        var picture = GatherMasterCache.AssetByGatherIdAndGrownLevel((GatherId)77, 2);

        Assert.NotNull(picture);
        Assert.Same(picture, GatherMasterCache.AssetByGatherIdAndGrownLevel((GatherId)77, 2));
        Assert.Null(GatherMasterCache.AssetByGatherIdAndGrownLevel((GatherId)77, 3));

        GatherMasterCache.Table.Register(new GatherMasterResponse { GatherId = (GatherId)77, Assets = [new() { Level = 2, Asset = new() }] });
        Assert.NotSame(picture, GatherMasterCache.AssetByGatherIdAndGrownLevel((GatherId)77, 2));
    }

    [Fact]
    public void Characters_are_found_by_their_group_stage_after_stage()
    {
        CharacterMasterCache.Table.Register([.. new[] { (30, 3, 0), (12, 1, 1), (11, 1, 2), (10, 1, 0) }
            .Select(row => new CharacterMaster(new() { CharacterId = row.Item1, CharacterGroupId = row.Item2, EvolutionCount = row.Item3 }))]);
        CharacterRankMasterCache.Table.Register(new CharacterRankMasterResponse { Rank = CharacterRank.R, MaxLevel = 50, BreakGrowLevel = 5 });

        Assert.Equal([1, 3], CharacterMasterCache.CharacterGroupIds);
        Assert.Equal([10, 12, 11], CharacterMasterCache.ByCharacterGroupId[1].Select(character => character.CharacterId));
        Assert.Equal(12, CharacterMasterCache.ByCharacterGroupIdAndEvolutionCount[(1, 1)].CharacterId);
        Assert.Equal(60, CharacterRankMasterCache.GetMaxLevel(CharacterRank.R, evolutionCount: 2));
    }

    [Fact]
    public void Of_several_rewards_the_last_to_start_counts()
    {
        QuestClearLoopRewardMasterCache.Table.Register(
            new QuestClearLoopRewardMasterResponse { QuestClearLoopRewardId = 1, FromDateTime = Now.AddDays(-9), ToDateTime = Now.AddDays(1) },
            new() { QuestClearLoopRewardId = 2, FromDateTime = Now.AddDays(-2), ToDateTime = Now.AddDays(1) },
            new() { QuestClearLoopRewardId = 3, FromDateTime = Now.AddDays(-1), ToDateTime = Now.AddHours(-1) });

        Assert.Equal(2, QuestClearLoopRewardMasterCache.GetLatestLoopMaster(0, QuestDifficulty.None)?.QuestClearLoopRewardId);
        Assert.Null(QuestClearLoopRewardMasterCache.GetLatestLoopMaster(1, QuestDifficulty.None));
    }

    [Fact]
    public void Every_master_table_has_a_name_of_its_own()
    {
        var tables = MasterTables.Groups.SelectMany(group => group).ToArray();

        Assert.Equal(tables.Length, tables.DistinctBy(table => table.Name).Count());
    }
}
