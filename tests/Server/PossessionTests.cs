/*
 * Exercises how a player's goods are given, taken and counted, partly through client calls to the
 * shop, quest and gift services and partly on the server's Possessions directly. Tests of the
 * second kind pass a function to TurnOf, which hands them the joined player, so they can arrange
 * state such as an empty purse before they act. Several also look at the holdings after a refusal,
 * because a refused price must leave them as they were.
 */
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Server.Tables;
using Solvane.Service.Api;
using Solvane.Share.Enums;
using Solvane.Share.Logics.Shop;
using Solvane.Share.Responses.Item;
using Solvane.Share.Responses.Shared.GettingItems;

namespace Server.Tests;

public sealed class PossessionTests : ServerTest
{
    [Fact]
    public async Task Potions_cost_jewels_and_bring_stamina_back()
    {
        var client = await JoinAsync();
        var user = await client.Service<IUser>().GetUserDataAsync().Reply;
        // Potions lift stamina above MaxAp: two of them add 2 × MaxAp to whatever the player has,
        // with no cap at the maximum.
        var filled = user.UserAp.Ap + (2 * user.MaxAp);

        var bought = await client.Service<IShop>().BuyStaminaByGemAsync(3).Reply;
        Assert.False(bought.IsJewelDeficiency);
        Assert.Equal((35, 0, 3), (bought.FreeJewel, bought.PayJewel, bought.UserItems.Single(IsPotion).Num));

        var drunk = await client.Service<IQuest>().HealApByItemAsync(StaminaPotions.ItemId, 2).Reply;
        Assert.Equal((filled, 1), (drunk.AfterAp.Ap, drunk.UserItems.Single(IsPotion).Num));
        Assert.Equal(filled, (await client.Service<IUser>().GetUserDataAsync().Reply).UserAp.Ap);
        await RefusalOf(client.Service<IQuest>().HealApByItemAsync(StaminaPotions.ItemId, 2).Reply);
    }

    [Fact]
    public async Task Nobody_buys_potions_that_they_can_t_pay()
    {
        var client = await JoinAsync();

        // A potion costs 5 jewels, so eleven would cost 55 of the 50 that a player starts with.
        // That is an ordinary reply with a flag, whereas the counts below end in an error.
        var reply = await client.Service<IShop>().BuyStaminaByGemAsync(11).Reply;
        Assert.True(reply.IsJewelDeficiency);
        Assert.Equal((50, 0), (reply.FreeJewel, reply.UserItems.Count(IsPotion)));
        foreach (var count in (int[])[-5, 0, 100])
        {
            await RefusalOf(client.Service<IShop>().BuyStaminaByGemAsync(count).Reply);
        }
    }

    /// <summary>
    /// The first amount may be paid with both kinds of jewel, the second with paid ones only. From
    /// 50 free and 100 paid, a price of 70 takes 50 free and 20 paid and leaves 0 and 80. A price
    /// of 101 paid jewels fails although there are 150 in all.
    /// </summary>
    [Theory]
    [InlineData(30, 0, 20, 100)]
    [InlineData(70, 0, 0, 80)]
    [InlineData(50, 100, 0, 0)]
    [InlineData(0, 60, 50, 40)]
    [InlineData(151, 0, 50, 100)]
    [InlineData(0, 101, 50, 100)]
    [InlineData(51, 100, 50, 100)]
    [InlineData(-5, 10, 50, 100)]
    public async Task Free_jewels_are_spent_first_and_a_price_is_paid_whole_or_not_at_all(int any, int paid, int freeLeft, int paidLeft) =>
        await TurnOf(await JoinAsync(), player =>
        {
            var possessions = Get<Possessions>();
            // Empties the purse, so that the rows start from exactly 50 and 100 whatever a new
            // player owns.
            possessions.Take(player, Reward.Jewels((int)possessions.Count(player, ObjectCategory.Jewel)));
            possessions.Give(player, Reward.Jewels(50), new(ObjectCategory.PaidJewel, 0, 100));

            var isPaid = possessions.TryTake(player, Reward.Jewels(any), new(ObjectCategory.PaidJewel, 0, paid));

            var left = possessions.Of(player).Jewels;
            Assert.Equal((freeLeft + paidLeft < 150, freeLeft, paidLeft), (isPaid, left.FreeJewel, left.PayJewel));
        });

    [Fact]
    public async Task A_thing_named_twice_is_owed_twice_and_a_used_up_stack_stays_as_a_row() => await TurnOf(await JoinAsync(), player =>
    {
        var possessions = Get<Possessions>();
        possessions.Give(player, Reward.Item(StaminaPotions.ItemId, 3));
        var all = Reward.Item(StaminaPotions.ItemId, (int)possessions.Count(player, ObjectCategory.ConsumableItem, StaminaPotions.ItemId));

        // Either claim alone could be met, but together they ask for one more than there is. The
        // Take below needs the full stack, so it also shows that the refusal took nothing.
        Assert.False(possessions.TryTake(player, all, all with { Count = 1 }));
        possessions.Take(player, all);

        Assert.Contains(possessions.Of(player).Items, stack => stack is { ItemId: StaminaPotions.ItemId, Num: 0 });
    });

    [Fact]
    public async Task A_thing_is_new_until_the_player_has_had_one() => await TurnOf(await JoinAsync(), player =>
    {
        var possessions = Get<Possessions>();
        Reward[] goods = [Reward.Item(StaminaPotions.ItemId), new(ObjectCategory.Accessory, 2021, 1), Reward.Gil(5)];
        // Empties both the box and the book, so that no accessory the player joined with counts as
        // had before.
        player.AccessoryBox.Pieces.Clear();
        player.Section<AccessoryBookPages>().Entries.Clear();

        var first = possessions.Give(player, goods);
        possessions.Take(player, goods);

        Assert.Equal([true, true, false], first.Objects.Select(static thing => thing.IsNew));
        // The goods were taken away in between, so newness depends on having had a thing, not on
        // holding it now.
        Assert.DoesNotContain(possessions.Give(player, goods).Objects, static thing => thing.IsNew);
    });

    [Fact]
    public async Task What_finds_no_room_waits_in_the_gift_box_until_there_is_some()
    {
        var client = await JoinAsync();
        var receipt = await TurnOf(client, player => Get<Possessions>().Give(player, Reward.Item(StaminaPotions.ItemId, 10_005)));
        var (gift, rest) = (await TurnOf(client, player => player.GiftBox.LastId), Assert.Single(receipt.Overflow));
        Assert.Equal((9_999, 10_005), (await CountAsync(client, rest.Category, rest.Id), Assert.Single(receipt.Given).Count + rest.Count));

        var full = await client.Service<IGift>().OpenGiftAsync(gift, 1).Reply;
        // Makes exactly the room that the gift needs: 10,005 less the 9,999 that fit is 6 for a
        // player who had none.
        await TurnOf(client, player => Get<Possessions>().Take(player, rest));
        var opened = await client.Service<IGift>().OpenGiftAsync(gift, 1).Reply;
        var again = await client.Service<IGift>().OpenGiftAsync(gift, 1).Reply;

        // The pairs are things opened and gifts held back for lack of room. A full stack blocks
        // the gift but keeps it, the next call delivers it, and the third finds nothing left.
        Assert.Equal([(0, 1), (1, 0), (0, 0)], new[] { full, opened, again }.Select(reply => (reply.OpenedObjects.Count, reply.MaxHasNumOverCount)));
        Assert.Equal(9_999, await CountAsync(client, rest.Category, rest.Id));
    }

    [Fact]
    public async Task A_set_is_unpacked_and_what_is_had_once_never_doubles() => await TurnOf(await JoinAsync(), player =>
    {
        var possessions = Get<Possessions>();
        Get<GameTables>().Master.ShopSetMasterResponses =
            [new() { SetId = 1, Items = [new Reward(ObjectCategory.RareMedal, 0, 7).ToRecord(), new Reward(ObjectCategory.Title, 5, 1).ToRecord()] }];

        // Three sets of 7 medals make 21, while the title is kept once and its two spare copies do
        // not become overflow.
        var receipt = possessions.Give(player, new Reward(ObjectCategory.ItemSet, 1, 3));

        Assert.Equal((21, 1), (possessions.Of(player).User.FrindPoint.Medal, possessions.Count(player, ObjectCategory.Title, 5)));
        Assert.Empty(receipt.Overflow);
    });

    [Fact]
    public async Task A_gift_can_be_a_character()
    {
        var client = await JoinAsync();
        var gifts = await client.Service<IGift>().GetPagedUserGiftsAsync(1).Reply;
        var opened = await client.Service<IGift>().OpenGiftAsync(gifts.PagedUserGifts.First(gift => gift.Object.ObjectCategory == ObjectCategory.Character).UserGiftId, 1).Reply;

        var got = Assert.Single(opened.CharacterGetResults).CharacterGetResult;
        // IsFirstGet is false, so the player already has this character and the gift adds
        // experience and skill to it.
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
        // The record in known is the player's own, so this Give starts from the values just set.
        // Level 20 is the end for this rank, so the experience turns into a reward, while skill
        // level 9 still has one step left.
        var last = Welcome();
        Assert.Equal((true, 20, 10, 1, 0), (last.CharacterGetResult.IsSkillLevelMax, last.CharacterGetResult.AfterLevel, known.SkillLevel, last.LevelExcessRewards.Length, last.SkillLevelExcessRewards.Length));
        // Skill level is 10 by now, so one more copy pays out for skill too.
        Assert.Single(Welcome().SkillLevelExcessRewards);
        Assert.Single(player.Characters);

        GotCharacterResponse Welcome() => Assert.Single(Get<Possessions>().Give(player, new Reward(ObjectCategory.Character, 1010, 1)).Characters);
    });

    private static bool IsPotion(UserItemResponse item) => item.ItemId == StaminaPotions.ItemId;
}
