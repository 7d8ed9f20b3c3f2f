/*
 * Drives the accessory service as a joined player would, through mixing, limit breaks,
 * dissolution, crafting and remaking. A test first plants pieces with PieceAsync, whose callback
 * edits the player or the new accessory, then calls IAccessory and compares the reply with the
 * player's own state, read through TurnOf, CountAsync or StockAsync. RefusalOf stands for a call
 * that must be turned down, and several tests go on using the same pieces afterwards, so a refusal
 * that consumed something would also upset the later steps.
 */
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Accessory;

namespace Server.Tests.Accessories;

public sealed class MixingTests : AccessoryServerTest
{
    /// <summary>
    /// The first row adds up below the cap: 1 + 1 + 5 + 20 = 27. In the third, 20 + 20 = 40 stops
    /// at 30 and one material comes back. In the last, a material with luck 50 carries the result
    /// beyond 30, to 50, and the surplus of 1 also gives one material, so what comes back isn't
    /// counted per point of luck.
    /// </summary>
    [Theory]
    [InlineData(1, new[] { 1, 5, 20 }, 27, 0)]
    [InlineData(20, new[] { 10 }, 30, 0)]
    [InlineData(20, new[] { 20 }, 30, 1)]
    [InlineData(1, new[] { 50 }, 50, 1)]
    public async Task Luck_adds_up_to_its_cap_and_what_is_too_much_comes_back_as_a_material(int luck, int[] materials, int after, int back)
    {
        var ann = await JoinAsync();
        var piece = await PieceAsync(ann, PlainHat, (_, made) => made.Luck = luck);
        var ids = await Task.WhenAll(materials.Select(own => PieceAsync(ann, PlainHat, (_, made) => made.Luck = own)));

        // Counted before the mix, so that the later check measures only what the mix has added to
        // the player's stock.
        var held = await TurnOf(ann, player => Get<StackRecords>().AccessoryMaterials(player).Sum(static material => material.Num));
        var reply = await ann.Service<IAccessory>().NormalMixAsync(piece, ids).Reply;

        Assert.Equal((luck, after, back), (reply.BeforeLuck, reply.AfterBaseAccessory.Luck, reply.MixRewardMaterialResponse.Sum(static material => material.Num)));
        Assert.Equal(back, await TurnOf(ann, player => Get<StackRecords>().AccessoryMaterials(player).Sum(static material => material.Num)) - held);
        // One hat left means that the base piece has survived and all materials are gone.
        Assert.Equal(1, await CountAsync(ann, ObjectCategory.Accessory, PlainHat));
    }

    [Fact]
    public async Task Only_the_best_quality_breaks_a_cap_and_only_one_that_is_reached()
    {
        var ann = await JoinAsync();
        var service = ann.Service<IAccessory>();
        // A luck of 30 is the cap that a limit break needs to find reached; young stays below it.
        var (young, ripe) = (await PieceAsync(ann, PlainHat), await PieceAsync(ann, PlainHat, static (_, made) => made.Luck = 30));
        var (fine, best, spare, other) = (await PieceAsync(ann, FineHat), await PieceAsync(ann, BestHat), await PieceAsync(ann, BestHat), await PieceAsync(ann, 2013));

        // The refusals come first and must leave best and ripe untouched, because the accepted
        // limit break below spends them. They cover a cap not yet reached, a lesser quality,
        // another accessory, a normal mix into a piece already at its cap, and a piece mixed into
        // itself.
        await RefusalOf(service.LimitBreakMixAsync(young, best).Reply);
        await RefusalOf(service.LimitBreakMixAsync(ripe, fine).Reply);
        await RefusalOf(service.LimitBreakMixAsync(ripe, other).Reply);
        await RefusalOf(service.NormalMixAsync(ripe, [young]).Reply);
        await RefusalOf(service.NormalMixAsync(young, [young]).Reply);
        Assert.Equal(50, (await service.LimitBreakMixAsync(ripe, best).Reply).AfterBaseAccessory.Luck);
        // Refused although spare is the same hat as the one just accepted, so it is the state of
        // ripe, now at 50, that decides.
        await RefusalOf(service.LimitBreakMixAsync(ripe, spare).Reply);
    }

    [Theory]
    [InlineData("locked")]
    [InlineData("worn")]
    [InlineData("remade")]
    [InlineData("foreign")]
    [InlineData("twice")]
    public async Task What_is_not_free_to_go_is_never_used_up(string reason)
    {
        const int Shield = 2091;
        var (ann, bob) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync());
        var service = ann.Service<IAccessory>();
        var piece = await PieceAsync(ann, Shield);
        // Only the state that the reason names is set, the others get their neutral value. For
        // "foreign" and "twice" the piece itself is ordinary: there the owner, or the repeated id,
        // is what makes it unusable.
        var kept = await PieceAsync(reason == "foreign" ? bob : ann, Shield, (player, made) =>
        {
            made.Locked = reason == "locked" ? made.Since : null;
            player.AccessoryBox.Remake = reason == "remade" ? new(made.Id, []) : null;
            player.Looks.BySex.Values.First().AvatarHeaddressUserAccessoryId = reason == "worn" ? made.Id : 0;
        });
        long[] ids = reason == "twice" ? [kept, kept] : [kept];
        await GiveAsync(ann, Material(1028, 2));
        // Both stocks are added up, since the foreign piece lies with bob and must not vanish
        // there either.
        var before = await StockAsync(ann) + await StockAsync(bob);

        await RefusalOf(service.NormalMixAsync(piece, ids).Reply);
        // The free piece goes in together with the one that isn't free, and the whole request has
        // to fail: piece is still needed for the last craft.
        await RefusalOf(service.DissolutionAsync([piece, .. ids]).Reply);
        await RefusalOf(service.CraftAccessoryAsync(206, ids).Reply);

        Assert.Equal(before, await StockAsync(ann) + await StockAsync(bob));
        // The same craft goes through with a free piece of the same kind, which shows that the
        // refusal above was due to the accessory and not to a missing ingredient.
        await service.CraftAccessoryAsync(206, [piece]).Reply;
    }

    [Fact]
    public async Task A_deck_keeps_its_accessory_from_being_taken_apart_and_wears_what_it_is_mixed_into()
    {
        var ann = await JoinAsync();
        var piece = await PieceAsync(ann, PlainHat);
        var worn = await PieceAsync(ann, PlainHat, static (player, made) => player.Decks[^1].Accessories.Add(new(AccessoryCategory.Head, 1, made.Id)));

        await RefusalOf(ann.Service<IAccessory>().DissolutionAsync([worn]).Reply);
        var reply = await ann.Service<IAccessory>().NormalMixAsync(piece, [worn]).Reply;

        Assert.True(reply.AfterBaseAccessory.IsUsed);
        // Mixing is allowed where dissolution is not, because the deck's entry can move on to the
        // base piece. Single also makes sure that no second entry is left behind.
        Assert.Equal(piece, await TurnOf(ann, static player => player.Decks[^1].Accessories.Single().UserAccessoryId));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_remake_changes_nothing_until_the_player_has_chosen(bool takesNew)
    {
        var ann = await JoinAsync();
        var service = ann.Service<IAccessory>();
        var piece = await PieceAsync(ann, 2101);
        await GiveAsync(ann, Reward.Item(Remaking.ItemId, 20));
        var old = await Extras();
        // With no roll pending there is nothing to finish, whichever way the player decides.
        await RefusalOf(service.RemakeFinishAsync(piece, takesNew).Reply);

        // A roll may come out as the old skills.
        int[] rolled;
        // Only a roll that differs from the old skills lets the end of the test tell taking from
        // declining. Each equal roll has to be declined first, because a pending one is handed out
        // again and the loop would never end.
        while ((rolled = Numbers((await service.RemakeAsync(piece).Reply).RemadeAccessory)).SequenceEqual(old))
        {
            await service.RemakeFinishAsync(piece, false).Reply;
        }

        // Counted after the first roll, to show that asking again while it is pending returns the
        // same skills and costs nothing.
        var left = await CountAsync(ann, ObjectCategory.ConsumableItem, Remaking.ItemId);
        Assert.Equal(rolled, Numbers((await service.RemakeAsync(piece).Reply).RemadeAccessory));
        Assert.Equal(left, await CountAsync(ann, ObjectCategory.ConsumableItem, Remaking.ItemId));
        Assert.Equal(old, await Extras());
        Assert.Equal(rolled, Numbers((await service.GetResumeRemakeAsync().Reply)!.RemadeAccessory));
        await service.RemakeFinishAsync(piece, takesNew).Reply;
        Assert.Equal(takesNew ? rolled : old, await Extras());
        Assert.Null(await service.GetResumeRemakeAsync().Reply);

        static int[] Numbers(AccessoryResponse record) => [.. record.ExtraSkills.Select(static skill => skill.Number)];

        Task<int[]> Extras() => TurnOf(ann, player => player.GetAccessory(piece).Extras);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(9999)]
    public async Task Taking_apart_gives_what_the_accessory_promised_whether_or_not_there_is_room(int held)
    {
        var ann = await JoinAsync();
        await GiveAsync(ann, new Reward(ObjectCategory.AccessoryMaterial, Bamboo, held));
        var piece = await PieceAsync(ann, PlainHat);
        // Read before the dissolution, since the piece can't be looked up once it is gone.
        var promise = await TurnOf(ann, player => Get<AccessoryRecords>().Of(player, player.GetAccessory(piece)));
        var bamboo = await CountAsync(ann, ObjectCategory.AccessoryMaterial, Bamboo);

        var reply = await ann.Service<IAccessory>().DissolutionAsync([piece]).Reply;

        // The fixed part has to match in content and order, while of the random part any selection
        // from the promised rewards will do.
        Assert.Equal(promise.DissolutionFixObjectResponses.Select(Reward.Of), reply.DissolutionFixObjectResponses.Select(Reward.Of));
        Assert.Subset(promise.DissolutionRandomObjectResponses.Select(Reward.Of).ToHashSet(), reply.DissolutionRandomObjectResponses.Select(Reward.Of).ToHashSet());
        // The stock ends at 9999: a player who holds that many stays there, and the dissolution
        // still succeeds.
        Assert.Equal(Math.Min(bamboo + 1, 9999), reply.AfterMaterialResponses.Single(static material => material.AccessoryMaterialId == Bamboo).Num);
        await RefusalOf(ann.Service<IAccessory>().DissolutionAsync([piece]).Reply);
    }
}
