using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Deck;

namespace Server.Tests.Decks;

public sealed class DeckTests : ServerTest
{
    private const RoleType Role = RoleType.Fighter;
    private const int Keeper = 109;

    [Theory]
    [InlineData("1,101 2,102 3,103 4,104", "牌組至少要有5個角色。")]
    [InlineData("1,101 2,102 3,103 4,104 5,101", "同一個角色不能站兩個位置。")]
    [InlineData("1,101 2,102 3,103 4,104 5,999", "你沒有這個角色。")]
    [InlineData("1,101 2,102 3,103 4,104 8,109", "帶召喚技能的角色，只能站在最後兩個位置。")]
    [InlineData("1,101 2,102 3,103 4,104 11,105", "沒有這個位置。")]
    [InlineData("1,101 2,102 3,103 4,104 five", "編成的內容有誤。")]
    public async Task Members_against_the_rules_leave_the_deck_as_it_was(string members, string refusal)
    {
        var decks = (await JoinAsync(PreparedPlayer.Veteran)).Service<IDeck>();
        var before = await DeckAsync(decks, 1);

        Assert.Equal(refusal, await RefusalOf(decks.EditCharactersAsync(Role, 1, members.Split(' ')).Reply));
        Assert.Equal(before.Characters, (await DeckAsync(decks, 1)).Characters);
    }

    [Fact]
    public async Task A_swap_cannot_bring_a_special_skill_forward()
    {
        var decks = (await JoinAsync(PreparedPlayer.Veteran)).Service<IDeck>();
        var deck = await decks.EditCharacterAsync(Role, 1, 9, Keeper).Reply;

        Assert.Contains("召喚技能", await RefusalOf(decks.EditCharacterAsync(Role, 1, 9, deck.Characters[1]!.Value).Reply));
        Assert.Equal(Keeper, (await decks.ExchangeCharacterAsync(Role, 1, 9, 10).Reply).Characters[10]);
    }

    [Fact]
    public async Task The_recommended_deck_is_full_and_unchangeable_and_uses_nothing_up_until_it_is_copied()
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        var decks = ann.Service<IDeck>();

        var advised = await DeckAsync(decks, 0);
        Assert.DoesNotContain(null, advised.Characters.Values);
        Assert.Equal("推薦牌組不能更改。", await RefusalOf(decks.RemoveCharacterAsync(Role, 0, 1).Reply));
        Assert.False(await TurnOf(ann, static player => player.Accessories.Exists(static piece => piece.IsUsed)));

        var copy = await decks.CopyDeckAsync(Role, 2, 0).Reply;
        Assert.Equal(advised.Characters, copy.Characters);
        Assert.NotEmpty(WornIn(copy));
        Assert.Equal(WornIn(advised).Order(), await TurnOf(ann, static player => player.Accessories.Where(static piece => piece.IsUsed).Select(static piece => piece.Id).Order().ToArray()));
    }

    [Fact]
    public async Task Others_see_a_player_as_strong_as_they_are_now()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        var before = await SeenAsync();
        Assert.Equal(before, await SeenAsync());

        await TurnOf(bob, static player => player.Characters.ForEach(static character => character.Exp += 10_000));

        Assert.True(await SeenAsync() > before);

        async Task<int> SeenAsync() => (await ann.Service<IUser>().GetUserDataListByUidsAsync([bob.Uid], false).Reply).Single().User.MaxTotalPower;
    }

    [Fact]
    public async Task An_accessory_needs_an_open_slot_that_fits_and_no_twin_in_the_deck()
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        var decks = ann.Service<IDeck>();
        var bracelets = await TurnOf(ann, static player => player.Accessories.Where(static piece => piece.AccessoryId / 10 == 201).Select(static piece => piece.Id).ToArray());
        var others = await TurnOf(await JoinAsync(PreparedPlayer.Veteran), static player => player.Accessories[0].Id);

        Assert.Contains("放不進", await RefusalOf(decks.SetAccessoryAsync(Role, 1, AccessoryCategory.Head, 1, bracelets[0]).Reply));
        Assert.Contains("還沒有解鎖", await RefusalOf(decks.SetAccessoryAsync(Role, 1, AccessoryCategory.Hand, 2, bracelets[0]).Reply));
        Assert.Contains("找不到", await RefusalOf(decks.SetAccessoryAsync(Role, 1, AccessoryCategory.Hand, 1, others).Reply));
        await decks.SetAccessoryAsync(Role, 1, AccessoryCategory.Hand, 1, bracelets[0]).Reply;
        Assert.Contains("同一種", await RefusalOf(decks.SetAccessoryAsync(Role, 1, AccessoryCategory.Other, 1, bracelets[1]).Reply));

        var moved = await decks.ShiftAccessoryAsync(Role, 1, AccessoryCategory.Hand, 1, AccessoryCategory.Other, 1).Reply;
        Assert.Equal(AccessoryCategory.Other, moved.Accessories.Single(static slot => slot.UserAccessoryId is not null).AccessoryCategory);
        await decks.SetAccessoryAsync(RoleType.Healer, 3, AccessoryCategory.Hand, 1, bracelets[0]).Reply;
        var changed = await decks.RemoveAccessoryByAllDeckAsync(bracelets[0]).Reply;
        Assert.Equal([0, 0], changed.Select(static deck => WornIn(deck).Length));
    }

    [Fact]
    public async Task A_slot_is_paid_for_once_and_sub_slots_wait_for_the_main_ones()
    {
        var ann = await JoinAsync(PreparedPlayer.Veteran);
        var decks = ann.Service<IDeck>();
        var silk = await CountAsync(ann, ObjectCategory.AccessoryMaterial, 1007);

        Assert.Contains("還沒有達成", await RefusalOf(decks.UnlockAccessorySlotAsync(AccessoryCategory.Head, 2).Reply));
        foreach (var category in new[] { AccessoryCategory.FaceEar, AccessoryCategory.Neck, AccessoryCategory.Back, AccessoryCategory.Body })
        {
            await decks.UnlockAccessorySlotAsync(category, 1).Reply;
        }

        Assert.Contains("已經解鎖", await RefusalOf(decks.UnlockAccessorySlotAsync(AccessoryCategory.Body, 1).Reply));
        Assert.Equal(silk - 4, await CountAsync(ann, ObjectCategory.AccessoryMaterial, 1007));
        var opened = await decks.UnlockAccessorySlotAsync(AccessoryCategory.Head, 2).Reply;
        Assert.All(opened.Decks, static deck => Assert.Equal(8, deck.Accessories.Count(static slot => slot.IsAvailable)));
    }

    [Theory]
    [InlineData(" ")]
    [InlineData("一二三四五六七八九")]
    public async Task Names_that_are_blank_or_too_long_are_refused(string name)
    {
        var ann = await JoinAsync();

        Assert.Contains("1到8", await RefusalOf(ann.Service<IDeck>().EditNameAsync(Role, 1, name).Reply));
        Assert.Contains("1到6", await RefusalOf(ann.Service<IUser>().UpdateNameAsync(name).Reply));
    }

    [Theory]
    [InlineData(11, 1, 0, 0)]
    [InlineData(1, 99, 0, 0)]
    [InlineData(1, 1, 102, 0)]
    [InlineData(1, 1, 0, 22)]
    public async Task An_avatar_wears_only_what_is_owned_and_made_for_its_sex_and_job(int hairId, int hairColorId, int hatId, int clothId)
    {
        var user = (await JoinAsync()).Service<IUser>();
        var look = (await user.GetUserDataAsync().Reply).AvatarInfos[CharacterSex.Female];
        (look.AvatarHairId, look.AvatarHairColorId, look.AvatarHeaddressId, look.AvatarJobInfos) = (hairId, hairColorId, hatId, [new() { JobId = 1, ClothId = clothId }]);

        Assert.Contains("不能使用", await RefusalOf(user.UpdateAvatarInfoByResponseAsync(CharacterSex.Female, [look]).Reply));
    }

    private static long[] WornIn(DeckResponse deck) => [.. deck.Accessories.Select(static slot => slot.UserAccessoryId).OfType<long>()];

    private static async Task<DeckResponse> DeckAsync(IDeck decks, int id) => (await decks.GetAllDataAsync().Reply).Decks.Single(deck => deck.RoleType == Role && deck.DeckId == id);
}
