using System.Reactive.Linq;
using Grpc.Core;
using Microsoft.Extensions.DependencyInjection;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Cooking;

namespace Server.Tests;

public sealed class CookingTests : ServerTest
{
    private const long TeaGuild = 1;
    private const long Ally = 2;
    private const long Stranger = 7;
    private const int Pork = 101;
    private const int Milkfish = 201;
    private const int GuestsChicken = 102;

    private static readonly string[] prizes = ["料理活動的公會報酬", "料理活動的聯盟報酬"];

    private readonly Fight fight = new();

    [Fact]
    public async Task A_pot_takes_only_what_belongs_into_it()
    {
        var (ann, ben) = (await CookAsync(), await CookAsync());
        await FillAsync(ann, 0);
        await GiveAsync(ann, Food(Pork, 2), Food(GuestsChicken, 2));
        (string Name, uint Uid, long Guild, int[] Food)[] wrong =
        [
            ("for somebody else", ben.Uid, TeaGuild, [Pork]),
            ("a guest's food at home", ann.Uid, TeaGuild, [GuestsChicken]),
            ("a member's food as a guest", ann.Uid, Ally, [Pork]),
            ("more than there is", ann.Uid, TeaGuild, [Pork, Pork, Pork]),
            ("what doesn't exist", ann.Uid, TeaGuild, [9999]),
        ];
        foreach (var (name, uid, guild, food) in wrong)
        {
            Assert.True(await Record.ExceptionAsync(async () => await Of(ann).CookingFoodAsync(uid, guild, food).Reply) is RpcException, $"Anybody can put in {name}.");
        }

        Assert.Equal(CookingEventStatus.UnionInfoUpdating, (await Of(ann).CookingFoodAsync(ann.Uid, Stranger, [GuestsChicken]).Reply).EventStatus);
        Assert.Equal((2, 2), (await CountAsync(ann, ObjectCategory.PotIngredient, Pork), await CountAsync(ann, ObjectCategory.PotIngredient, GuestsChicken)));
        Assert.Equal(0, await TurnOf(ann, _ => PotOf(TeaGuild).Contents.Count));
    }

    [Fact]
    public async Task The_last_material_makes_a_dish_that_is_shown_until_it_was_seen()
    {
        var ann = await CookAsync();
        await FillAsync(ann, 17);
        await GiveAsync(ann, Food(Pork, 5));

        var reply = await Of(ann).CookingFoodAsync(ann.Uid, TeaGuild, [Pork, Pork, Pork, Pork, Pork]).Reply;

        Assert.Equal(2, await CountAsync(ann, ObjectCategory.PotIngredient, Pork));
        Assert.Empty(reply.CookingPot.PotMaterials);
        var meal = reply.CookingPopUpInfo.EatInfo;
        Assert.Equal((20, 17), (meal.Food.UseNormalMaterialNum + meal.Food.UseRareMaterialNum, meal.MvpUserUseMaterialCount));
        Assert.Equal(meal.Food.HistoryId, (await Of(ann).GetCookingRealTimeAsync(ann.Uid, TeaGuild).Reply).CookingPopUpInfo.EatInfo.Food.HistoryId);
        await Of(ann).DisplayedEatAnimationAsync(ann.Uid, TeaGuild).Reply;
        Assert.Null((await Of(ann).GetCookingRealTimeAsync(ann.Uid, TeaGuild).Reply).CookingPopUpInfo);
    }

    [Fact]
    public async Task A_pot_grows_with_its_dishes_and_feeds_the_whole_union()
    {
        var (ann, guest) = (await CookAsync(), await CookAsync(Ally));
        await FillAsync(ann, 19, 103, 203, 303, 403, 503, 603);
        await TurnOf(ann, _ => (PotOf(TeaGuild).Dishes, PotOf(TeaGuild).Satisfaction) = (8, 95));
        await GiveAsync(ann, Food(Pork, 1));

        var news = (await Of(ann).CookingFoodAsync(ann.Uid, TeaGuild, [Pork]).Reply).CookingPopUpInfo;

        Assert.True(news.LevelUpInfo is { IsLevelUp: true, IsRankUp: true });
        Assert.NotNull(news.EatInfo.SatisfactionReward);
        Assert.Single(news.ShareInfo, static share => share.Priority == 0);
        Assert.Contains((await Of(guest).GetCookingRealTimeAsync(guest.Uid, Ally).Reply).CookingPopUpInfo.ShareInfo, static share => share is { GuildId: TeaGuild, Priority: 1 });
        Assert.Equal(["半山茶友會分送的料理", "吃飽了的謝禮"], (await GiftsOf(ann)).Where(static text => text.Contains("半山") || text.Contains("吃飽")).Distinct().Order());
        Assert.Contains("半山茶友會分送的料理", await GiftsOf(guest));
    }

    [Fact]
    public async Task Without_a_union_nobody_is_asked_to_cook_for_allies()
    {
        var (allied, alone) = (await CookAsync(), await CookAsync(Stranger));
        var asked = new List<(bool, bool)>();
        for (var day = 0; day < 2; day++)
        {
            asked.Add((await IsAskedAsync(allied), await IsAskedAsync(alone)));
            Time.Now += 1.Days();
        }

        Assert.Equal([(false, false), (true, false)], asked.Order());

        Task<bool> IsAskedAsync(GameClient client) => TurnOf(client, player =>
        {
            var missions = Get<CookingEvent>().MissionsToday(player);
            Assert.Equal(3, missions.Length);
            return missions.Any(static mission => mission.Goal == CookingGoal.PutInForAllies);
        });
    }

    [Fact]
    public async Task Watchers_see_each_material_once_and_residents_leave_the_last_to_people()
    {
        var (ann, ben) = (await CookAsync(), await CookAsync());
        await FillAsync(ann, 10);
        await GiveAsync(ben, Food(Pork, 2), Food(Milkfish, 1));
        using var news = await Pushes.OpenAsync(ann.Service<Solvane.ServiceDefinitions.Hubs.ICookingClient>().NotifyReceived(TeaGuild));

        await Of(ben).CookingFoodAsync(ben.Uid, TeaGuild, [Pork, Pork]).Reply;
        var told = await news.NextAsync();
        Assert.Equal((ben.Uid, Pork, 2), told.CookingPot.CookingLogs.Select(static line => (line.Uid, line.CookingMaterialId, line.Num)).Single());
        await Of(ben).CookingFoodAsync(ben.Uid, TeaGuild, [Milkfish]).Reply;
        Assert.Equal(Milkfish, (await news.NextAsync()).CookingPot.CookingLogs.Single().CookingMaterialId);

        for (var i = 0; i < 12; i++)
        {
            await PassAsync(ResidentCooks.Pause);
        }

        Assert.Equal(19, await TurnOf(ann, _ => PotOf(TeaGuild).Contents.Count));
        Assert.Contains((await news.NextAsync()).CookingPot.CookingLogs, line => line.Uid != ben.Uid);
    }

    [Fact]
    public async Task The_event_pays_each_member_once_and_begins_anew()
    {
        var ann = await CookAsync();
        await TurnOf(ann, _ => PotOf(TeaGuild).Points = 900);
        var end = await TurnOf(ann, _ => Get<CookingEvent>().Span.To);

        await PassAsync(end - Time.Now.DateTime + TimeSpan.FromMinutes(1));
        Assert.Equal(CookingEventStatus.OutOfEventPeriod, (await Home(ann)).EventStatus);
        var paid = await GiftsOf(ann);
        Assert.Equal(3, paid.Count(text => text == prizes[0]));
        Assert.Contains(prizes[1], paid);

        await PassAsync(TimeSpan.FromHours(1));
        Assert.Equal((CookingEventStatus.Running, 0), ((await Home(ann)).EventStatus, await TurnOf(ann, _ => PotOf(TeaGuild).Points)));
        Assert.Equal(paid.Count(prizes.Contains), (await GiftsOf(ann)).Count(prizes.Contains));
    }

    [Fact]
    public async Task Allies_whose_own_pot_stayed_cold_get_the_union_s_prizes()
    {
        var (ann, guest) = (await CookAsync(), await CookAsync(Ally));
        await TurnOf(ann, _ => PotOf(TeaGuild).Points = 900);

        await PassAsync(await TurnOf(ann, _ => Get<CookingEvent>().Span.To) - Time.Now.DateTime + TimeSpan.FromMinutes(1));

        Assert.Equal([prizes[1]], (await GiftsOf(guest)).Where(prizes.Contains).Distinct());
    }

    [Fact]
    public async Task What_allied_residents_cook_counts_before_anybody_looks_into_their_pot()
    {
        var ann = await CookAsync();
        await Home(ann);
        await PassAsync(await TurnOf(ann, _ => Get<CookingEvent>().Span.To) - Time.Now.DateTime - TimeSpan.FromHours(1));
        var (own, union) = await PointsAsync();
        Assert.True(union > own);

        await Of(ann).GetCookingPotChoiceAsync(ann.Uid).Reply;

        Assert.Equal((own, union), await PointsAsync());

        async Task<(int Own, int Union)> PointsAsync() => (await Home(ann)).RealTime.CookingUser is var user ? (user.GuildPoint, user.UnionPoint) : default;
    }

    [Fact]
    public async Task What_residents_have_cooked_stays_when_they_go_and_its_reward_is_told_with_the_next_dish()
    {
        var ann = await CookAsync();
        await PassAsync(TimeSpan.FromDays(2));
        var before = (await Home(ann)).RealTime.CookingUser.GuildPoint;
        await PassAsync(TimeSpan.FromDays(5));
        var points = (await Home(ann)).RealTime.CookingUser.GuildPoint;
        Assert.InRange(points, before + 150, 300);

        await TurnOf(ann, player =>
        {
            var guild = Get<Guilds>().Own(player);
            guild.Uids.Where(uid => uid != guild.MasterUid && uid != player.Uid).ToList().ForEach(uid => Get<Guilds>().Release(guild, uid));
        });
        Assert.Equal(points, (await Home(ann)).RealTime.CookingUser.GuildPoint);

        await FillAsync(ann, 19);
        await GiveAsync(ann, Food(Pork, 1));
        Assert.Equal(150, (await Of(ann).CookingFoodAsync(ann.Uid, TeaGuild, [Pork]).Reply).CookingPopUpInfo.RewardInfo.GuildReward.Point);
    }

    [Fact]
    public async Task The_basket_is_for_those_who_have_played()
    {
        var newcomer = await CookAsync();
        await Home(newcomer);
        Assert.Equal(0, await CountAsync(newcomer, ObjectCategory.PotIngredient, Pork));

        await TurnOf(newcomer, player => Get<Ranks>().AddExp(player, 1000));
        await Home(newcomer);

        Assert.Equal(4, await CountAsync(newcomer, ObjectCategory.PotIngredient, Pork));
    }

    [Fact]
    public async Task The_basket_waits_once_in_an_event_and_only_members_cook()
    {
        var loner = await JoinAsync(PreparedPlayer.Veteran);
        Assert.Equal(CookingEventStatus.NotInGuild, (await Home(loner)).EventStatus);
        var basket = await CountAsync(loner, ObjectCategory.PotIngredient, Pork);
        Assert.True(basket > 0);

        await Home(loner);

        Assert.Equal(basket, await CountAsync(loner, ObjectCategory.PotIngredient, Pork));
        Assert.Equal(CookingEventStatus.NotInGuild, (await Of(loner).CookingFoodAsync(loner.Uid, TeaGuild, [Pork]).Reply).EventStatus);
    }

    [Fact]
    public async Task Whoever_fights_in_a_tournament_cannot_cook()
    {
        var (ann, ben) = (await CookAsync(), await CookAsync());
        fight.Fighter = ann.Uid;

        Assert.Equal((CookingEventStatus.DuringGuildBattle, CookingEventStatus.Running), ((await Home(ann)).EventStatus, (await Home(ben)).EventStatus));
    }

    [Fact]
    public async Task Quests_are_found_that_drop_a_material()
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);

        Assert.NotEmpty((await Of(ann).SearchQuestByCookingMaterialAsync(ann.Uid, CookingMaterialCategory.Meat, CookingRank.N, isUnionFood: false).Reply).QuestList);
    }

    protected override void AddServices(IServiceCollection services) => services.AddSingleton<IKnowsTournaments>(fight);

    private static ICooking Of(GameClient client) => client.Service<ICooking>();

    private static Reward Food(int id, int count) => new(ObjectCategory.PotIngredient, id, count);

    private static async Task<CookingHomeResponse> Home(GameClient client) => await Of(client).GetCookingHomeAsync(client.Uid, 0).Reply;

    private CookingPot PotOf(long guild) => Get<CookingEvent>().PotOf(Get<Guilds>().Get(guild));

    private async Task<GameClient> CookAsync(long guild = TeaGuild)
    {
        var cook = await JoinAsync();
        await TurnOf(cook, player => Get<Guilds>().Admit(Get<Guilds>().Get(guild), player));
        return cook;
    }

    /// <summary>Puts so many materials of a resident into the pot, and nothing else.</summary>
    private Task FillAsync(GameClient client, int count, params int[] food) => TurnOf(client, _ =>
    {
        var (cook, kinds) = (Get<Guilds>().Get(TeaGuild).Uids.First(), food is [] ? [Pork] : food);
        PotOf(TeaGuild).Contents = [.. Enumerable.Range(0, count).Select(i => new Ingredient(cook, kinds[i % kinds.Length]))];
    });

    private Task<string[]> GiftsOf(GameClient client) => TurnOf(client, static player => player.GiftBox.Gifts.Select(static gift => gift.Message).ToArray());

    private sealed class Fight : IKnowsTournaments
    {
        public uint Fighter { get; set; }

        public bool IsInTournament(uint uid) => uid == Fighter;
    }
}
