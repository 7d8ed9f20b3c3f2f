using System.Reactive.Linq;
using Grpc.Core;
using Solvane.Server;
using Solvane.Server.Tables;
using Solvane.Service.Api;
using Solvane.Share.Enums;
using Solvane.Share.Logics.Shop;

namespace Server.Tests;

public sealed class PossessionTests : ServerFolder
{
    [Fact]
    public async Task Potions_cost_jewels_and_bring_stamina_back()
    {
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        var before = (await client.Service<IUser>().GetUserDataAsync().Reply).UserAp.Ap;

        var bought = await client.Service<IShop>().BuyStaminaByGemAsync(3).Reply;
        Assert.False(bought.IsJewelDeficiency);
        Assert.Equal((35, 0, 3), (bought.FreeJewel, bought.PayJewel, Assert.Single(bought.UserItems).Num));

        var drunk = await client.Service<IQuest>().HealApByItemAsync(StaminaPotions.ItemId, 2).Reply;
        Assert.Equal((before + 100, 1), (drunk.AfterAp.Ap, Assert.Single(drunk.UserItems).Num));
        Assert.Equal(before + 100, (await client.Service<IUser>().GetUserDataAsync().Reply).UserAp.Ap);
        await AssertRefused(client.Service<IQuest>().HealApByItemAsync(StaminaPotions.ItemId, 2).Reply);
    }

    [Fact]
    public async Task Nobody_buys_potions_that_they_can_t_pay()
    {
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();

        var reply = await client.Service<IShop>().BuyStaminaByGemAsync(11).Reply;
        Assert.True(reply.IsJewelDeficiency);
        Assert.Equal((50, 0), (reply.FreeJewel, reply.UserItems.Length));
        foreach (var count in (int[])[-5, 0, 100])
        {
            await AssertRefused(client.Service<IShop>().BuyStaminaByGemAsync(count).Reply);
        }
    }

    [Fact]
    public async Task A_gift_can_be_a_character()
    {
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        var gifts = await client.Service<IGift>().GetPagedUserGiftsAsync(1).Reply;
        var opened = await client.Service<IGift>().OpenGiftAsync(gifts.PagedUserGifts.First(gift => gift.Object.ObjectCategory == ObjectCategory.Character).UserGiftId, 1).Reply;

        var got = Assert.Single(opened.CharacterGetResults).CharacterGetResult;
        Assert.Equal((false, 0L, 400L, 10000, 20000), (got.IsFirstGet, got.BeforeExp, got.AfterExp, got.BeforeRawSkillLevel, got.AfterRawSkillLevel));
        var known = opened.SolvaneUserData.Characters.Single(character => character.CharacterId == got.SolvaneObject.ObjectId);
        Assert.Equal((got.AfterLevel, got.AfterExp, got.AfterRawSkillLevel), (known.Level, known.Exp, known.RawSkillLevel));
    }

    [Fact]
    public void A_character_comes_for_the_first_time_grows_and_then_brings_something_else()
    {
        var tables = GameTables.Load(Path.Combine(Content, "master"));
        var arrivals = new CharacterArrivals(tables, new(tables, Time), Time);
        var player = new Player { Uid = 1, Name = "", Proposal = "", Token = "", Secret = "", Registered = default };

        Assert.True(arrivals.Welcome(player, 1010).CharacterGetResult.IsFirstGet);
        var known = Assert.Single(player.Characters);
        var next = arrivals.Welcome(player, 1010);
        Assert.Equal((false, false, 0, 0), (next.CharacterGetResult.IsFirstGet, next.CharacterGetResult.IsSkillLevelMax, next.LevelExcessRewards.Length, next.SkillLevelExcessRewards.Length));

        (known.Exp, known.SkillLevel) = (tables.Growth.GetNeedExpByLevel(CharacterRank.SR, 20), 9);
        var last = arrivals.Welcome(player, 1010);
        Assert.Equal((true, 20, 100000, 1, 0), (last.CharacterGetResult.IsSkillLevelMax, last.CharacterGetResult.AfterLevel, known.SkillLevel * 10000, last.LevelExcessRewards.Length, last.SkillLevelExcessRewards.Length));
        Assert.Single(arrivals.Welcome(player, 1010).SkillLevelExcessRewards);
        Assert.Single(player.Characters);
    }

    private static async Task AssertRefused<T>(IObservable<T> call) =>
        Assert.Equal(StatusCode.FailedPrecondition, (await Assert.ThrowsAsync<RpcException>(async () => await call)).StatusCode);
}
