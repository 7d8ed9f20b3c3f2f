using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Server.Tables;
using Solvane.Service.Api;
using Solvane.Share.Enums;
using Solvane.Share.Logics.Shop;
using Solvane.Share.Responses.Shared.GettingItems;

namespace Server.Tests;

public sealed class PossessionTests : ServerTest
{
    [Fact]
    public async Task Potions_cost_jewels_and_bring_stamina_back()
    {
        var client = await JoinAsync();
        var before = (await client.Service<IUser>().GetUserDataAsync().Reply).UserAp.Ap;

        var bought = await client.Service<IShop>().BuyStaminaByGemAsync(3).Reply;
        Assert.False(bought.IsJewelDeficiency);
        Assert.Equal((35, 0, 3), (bought.FreeJewel, bought.PayJewel, Assert.Single(bought.UserItems).Num));

        var drunk = await client.Service<IQuest>().HealApByItemAsync(StaminaPotions.ItemId, 2).Reply;
        Assert.Equal((before + 100, 1), (drunk.AfterAp.Ap, Assert.Single(drunk.UserItems).Num));
        Assert.Equal(before + 100, (await client.Service<IUser>().GetUserDataAsync().Reply).UserAp.Ap);
        await RefusalOf(client.Service<IQuest>().HealApByItemAsync(StaminaPotions.ItemId, 2).Reply);
    }

    [Fact]
    public async Task Nobody_buys_potions_that_they_can_t_pay()
    {
        var client = await JoinAsync();

        var reply = await client.Service<IShop>().BuyStaminaByGemAsync(11).Reply;
        Assert.True(reply.IsJewelDeficiency);
        Assert.Equal((50, 0), (reply.FreeJewel, reply.UserItems.Length));
        foreach (var count in (int[])[-5, 0, 100])
        {
            await RefusalOf(client.Service<IShop>().BuyStaminaByGemAsync(count).Reply);
        }
    }

    [Fact]
    public async Task A_gift_can_be_a_character()
    {
        var client = await JoinAsync();
        var gifts = await client.Service<IGift>().GetPagedUserGiftsAsync(1).Reply;
        var opened = await client.Service<IGift>().OpenGiftAsync(gifts.PagedUserGifts.First(gift => gift.Object.ObjectCategory == ObjectCategory.Character).UserGiftId, 1).Reply;

        var got = Assert.Single(opened.CharacterGetResults).CharacterGetResult;
        Assert.Equal((false, 0L, 400L, 10000, 20000), (got.IsFirstGet, got.BeforeExp, got.AfterExp, got.BeforeRawSkillLevel, got.AfterRawSkillLevel));
        var known = opened.SolvaneUserData.Characters.Single(character => character.CharacterId == got.SolvaneObject.ObjectId);
        Assert.Equal((got.AfterLevel, got.AfterExp, got.AfterRawSkillLevel), (known.Level, known.Exp, known.RawSkillLevel));
    }

    [Fact]
    public async Task A_character_comes_for_the_first_time_grows_and_then_brings_something_else() => await TurnOf(await JoinAsync(), player =>
    {
        player.Characters.Clear();
        Assert.True(Welcome().CharacterGetResult.IsFirstGet);
        var known = Assert.Single(player.Characters);
        var next = Welcome();
        Assert.Equal((false, false, 0, 0), (next.CharacterGetResult.IsFirstGet, next.CharacterGetResult.IsSkillLevelMax, next.LevelExcessRewards.Length, next.SkillLevelExcessRewards.Length));

        (known.Exp, known.SkillLevel) = (Get<GameTables>().Growth.GetNeedExpByLevel(CharacterRank.SR, 20), 9);
        var last = Welcome();
        Assert.Equal((true, 20, 10, 1, 0), (last.CharacterGetResult.IsSkillLevelMax, last.CharacterGetResult.AfterLevel, known.SkillLevel, last.LevelExcessRewards.Length, last.SkillLevelExcessRewards.Length));
        Assert.Single(Welcome().SkillLevelExcessRewards);
        Assert.Single(player.Characters);

        GotCharacterResponse Welcome() => Assert.Single(Get<Possessions>().Give(player, new Reward(ObjectCategory.Character, 1010, 1)).Characters);
    });
}
