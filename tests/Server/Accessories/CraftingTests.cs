/*
 * Tests the workshop through the services a client calls: crafting, crafters, the accessory book
 * and the lessons. Players join fresh or prepared, and the tests reach into the server with TurnOf
 * where a state would take long to earn. Refused calls go through RefusalOf, often between two
 * readings of the stock or the purse that must agree.
 */
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Server.Tables;
using Solvane.Service.Api;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Accessory;

namespace Server.Tests.Accessories;

public sealed class CraftingTests : AccessoryServerTest
{
    [Fact]
    public async Task A_craft_takes_its_materials_and_only_the_first_has_the_bonus()
    {
        var ann = await JoinAsync();
        var bamboo = await CountAsync(ann, ObjectCategory.AccessoryMaterial, Bamboo);

        var first = await ann.Service<IAccessory>().CraftAccessoryAsync(HatRecipe, []).Reply;
        var second = await ann.Service<IAccessory>().CraftAccessoryAsync(HatRecipe, []).Reply;

        // Two crafts at two bamboos each make four.
        Assert.Equal(bamboo - 4, await CountAsync(ann, ObjectCategory.AccessoryMaterial, Bamboo));
        Assert.Equal((AccessoryRank.N, null), (first.FirstBonus, second.FirstBonus));
        // The second craft begins at the level that the first one reached: 1 to 2, then 2 to 3.
        Assert.Equal((1, 2, 2, 3), (first.BeforeCrafterLevel, first.AfterCrafterLevel, second.BeforeCrafterLevel, second.AfterCrafterLevel));
    }

    [Fact]
    public async Task The_reels_stop_on_the_skills_that_the_accessory_has()
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        for (var i = 0; i < 10; i++)
        {
            var reply = await ann.Service<IAccessory>().CraftAccessoryAsync(204, []).Reply;
            // Single also demands that each reel has exactly one selected cell, and the order of
            // the reels must be that of the skills.
            Assert.Equal(
                reply.CraftedAccessory.ExtraSkills.Select(static skill => skill.Master.SupportSkillId),
                reply.EffectReelList.Select(static reel => reel.Single(static cell => cell.IsSelected).SupportSkillId));
        }
    }

    [Fact]
    public async Task Qualities_come_as_often_as_the_help_says()
    {
        const int Rolls = 20000;
        var ann = await JoinAsync();
        // A fixed seed, so that the counts are the same in every run.
        var luck = new Random(1);

        var counts = await TurnOf(ann, player => Enumerable.Range(0, Rolls).CountBy(_ => Get<Crafting>().RollQuality(player, luck)).ToDictionary());

        var help = Get<GameTables>().Master.HelpMasterResponses.Single(static page => page.ArticleId == 810010).Body;
        // Rounds a share to the nearest five percent, as the help gives it: 6100 of 20000 makes
        // 6.1, which rounds to 6 and reads "30%". Qualities that never came are left out here, so
        // the count below makes sure that three did.
        Assert.All(Enum.GetValues<AccessoryQuality>().Where(counts.ContainsKey), quality => Assert.Contains($"{quality}{Math.Round(20.0 * counts[quality] / Rolls) * 5}%", help));
        Assert.Equal(3, counts.Count);
    }

    [Theory]
    [InlineData("level", 105)]
    [InlineData("another craft", 201)]
    [InlineData("unknown", 999)]
    [InlineData("materials", HatRecipe)]
    [InlineData("full box", HatRecipe)]
    [InlineData("an accessory too many", HatRecipe)]
    public async Task A_refused_craft_costs_nothing(string fault, int recipeId)
    {
        var ann = await JoinAsync();
        var spare = await PieceAsync(ann, PlainHat);
        await GiveAsync(ann, Material(1002, 9));
        await TurnOf(ann, player =>
        {
            // A box exactly as large as what is in it has no room for one more.
            player.AccessoryBox.Size = fault == "full box" ? player.Accessories.Count : player.AccessoryBox.Size;
            // Taking 13 leaves too little for the recipe; the other cases lose one and fail for
            // their own reason.
            Get<Possessions>().Take(player, Material(1004, fault == "materials" ? 13 : 1));
        });
        var before = await StockAsync(ann);

        // Only the last case adds the spare hat to the call, which this recipe doesn't accept.
        await RefusalOf(ann.Service<IAccessory>().CraftAccessoryAsync(recipeId, fault == "an accessory too many" ? [spare] : []).Reply);

        Assert.Equal(before, await StockAsync(ann));
    }

    [Fact]
    public async Task The_first_change_of_crafters_is_free_and_each_keeps_his_level()
    {
        var ann = await JoinAsync();
        // The first crafter needs experience before any change is allowed, free or not.
        await RefusalOf(ChangeTo(CraftCategory.Sewing));
        await TurnOf(ann, player => Get<Crafters>().AddExp(player, CraftCategory.Initial, 1125));

        await ChangeTo(CraftCategory.Sewing);
        await TurnOf(ann, player => Get<Crafters>().AddExp(player, CraftCategory.Sewing, 250));
        // The free change is spent and the player has no item to pay with.
        await RefusalOf(ChangeTo(CraftCategory.Alchemy));
        await GiveAsync(ann, Reward.Item(10000, 2));
        // Sewing is the present craft. The refusal must not use up an item, as both are needed for
        // the two changes that follow.
        await RefusalOf(ChangeTo(CraftCategory.Sewing));

        Assert.Equal(1, (await ChangeTo(CraftCategory.Alchemy)).CrafterLevel);
        // Level 3 comes from the 250 points earned before the change to alchemy, which itself
        // begins at 1.
        Assert.Equal(3, (await ChangeTo(CraftCategory.Sewing)).CrafterLevel);
        Assert.Equal(0, await CountAsync(ann, ObjectCategory.ConsumableItem, 10000));

        IObservable<CrafterResponse> ChangeTo(CraftCategory craft) => ann.Service<IAccessory>().ChangeCrafterAsync((int)craft).Reply;
    }

    [Fact]
    public async Task A_key_material_releases_its_recipe_once()
    {
        var ann = await JoinAsync();

        Assert.Equal(205, Assert.Single(await GiveKey()));
        // The material can be given again, but its recipe is already released.
        Assert.Empty(await GiveKey());

        Task<int[]> GiveKey() => TurnOf(ann, player => Get<Possessions>().Give(player, Material(1026, 1)).ReleasedRecipeIds.ToArray());
    }

    [Fact]
    public async Task The_book_pays_once_and_only_for_what_the_player_crafted()
    {
        var ann = await JoinAsync();
        var bare = await StockAsync(ann);
        // Nothing has been crafted yet, so collecting everything pays nothing.
        await ann.Service<IBook>().ReceiveAccessoryBookRewardMultiAsync().Reply;
        Assert.Equal(bare, await StockAsync(ann));

        var made = (await ann.Service<IAccessory>().CraftAccessoryAsync(HatRecipe, []).Reply).CraftedAccessory.AccessoryId;
        // Read after the craft, so that what the craft itself costs doesn't blur the reward.
        var unpaid = await Purse();
        await ann.Service<IBook>().ReceiveAccessoryBookRewardAsync(HatRecipe).Reply;
        var paid = await Purse();
        // Collecting everything must pass over the entry that was just paid.
        await ann.Service<IBook>().ReceiveAccessoryBookRewardMultiAsync().Reply;

        Assert.True(paid > unpaid);
        Assert.Equal(paid, await Purse());
        Assert.Equal(made, (await ann.Service<IBook>().GetAllAccessoryBookAsync().Reply).Single(static entry => entry.ReceiveReward).AccessoryId);

        // Adds both currencies, so the test needn't know in which one the book pays.
        async Task<long> Purse() => await CountAsync(ann, ObjectCategory.Gil) + await CountAsync(ann, ObjectCategory.Jewel);
    }

    [Fact]
    public async Task The_lessons_give_their_accessory_only_at_their_end_and_only_once()
    {
        var ann = await JoinAsync();
        var service = ann.Service<IAccessory>();
        // Puts the lesson back to its beginning, so that its steps can be taken in order.
        await TurnOf(ann, static player => player.Section<AccessoryLessonState>().Crafting = AccessoryTutorialStatus.None);
        var before = await StockAsync(ann);

        await service.CraftAccessoryTutorialAsync().Reply;
        // Finishing is refused until both status updates below have been made.
        await RefusalOf(service.FinishCrafterTutorialAsync(RoleType.Fighter, 1).Reply);
        await service.UpdateNextAccessoryTutorialStatusAsync().Reply;
        await service.UpdateNextAccessoryTutorialStatusAsync().Reply;
        // Even the lesson's craft leaves the stock alone; the accessory comes with the finish.
        Assert.Equal(before, await StockAsync(ann));

        var end = await service.FinishCrafterTutorialAsync(RoleType.Fighter, 1).Reply;
        Assert.Equal(2, end.AccessoryCraftResultResponse.CraftedAccessory.Luck);
        // A second finish would otherwise hand out another accessory.
        await RefusalOf(service.FinishCrafterTutorialAsync(RoleType.Fighter, 1).Reply);
    }

    [Fact]
    public void Every_material_drops_somewhere()
    {
        var master = Get<GameTables>().Master;
        // A material without a drop could never be gathered in battle.
        Assert.All(master.AccessoryMaterialMasterResponse, material => Assert.NotEmpty(MaterialSources.DropsOf(master, material.AccessoryMaterialId)));
    }
}
