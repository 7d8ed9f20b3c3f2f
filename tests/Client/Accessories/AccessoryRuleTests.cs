using Client.Tests.Data;
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Book.Scripts.AccessoryBookDetail;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Enums;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Enums;

namespace Client.Tests.Accessories;

public sealed class AccessoryRuleTests : HubSceneTest
{
    private const int PlainHat = 2021;
    private const int BestHat = 2023;

    private long lastId;

    [Theory]
    [InlineData(25, new[] { 1, 1 }, 27, 30)]
    [InlineData(25, new[] { 20 }, 30, 30)]
    [InlineData(25, new[] { 50 }, 50, 50)]
    [InlineData(30, new[] { 20 }, 50, 50)]
    [InlineData(40, new[] { 50 }, 50, 50)]
    public void The_preview_of_a_mix_never_passes_its_cap(int luck, int[] materials, int after, int cap)
    {
        var (piece, added) = (Piece(PlainHat, luck), Array.ConvertAll(materials, own => Piece(BestHat, own)));
        Assert.Equal((after, cap), (AccessoryMixMaterialSelect.GetAfterLuck(piece, added), AccessoryMixMaterialSelect.GetLuckCap(piece, added)));
    }

    [Fact]
    public void A_mix_takes_the_material_that_crosses_the_cap_but_none_after_it()
    {
        var thums = Enumerable.Range(0, 3).Select(_ => new AccessoryThumbnail(Piece(BestHat, 20))).ToArray();
        var picks = new AccessoryMixMaterialSelectList(5, new ReactiveCollection<AccessoryThumbnail>(thums), Piece(PlainHat, 1));

        Array.ForEach(thums, picks.Select);
        Assert.Equal([1, 2, 0], thums.Select(static thum => thum.SelectedNum.Value));

        picks.Select(thums[0]);
        picks.Select(thums[2]);
        Assert.Equal([0, 1, 2], thums.Select(static thum => thum.SelectedNum.Value));
    }

    [Fact]
    public void The_automatic_choice_spares_what_the_player_has_cared_for()
    {
        Accessory[] copies = [Piece(PlainHat, 2), Piece(PlainHat, 1), Piece(PlainHat, 1), Piece(PlainHat, 1), Piece(PlainHat, 1)];
        (copies[1].IsUsed, copies[2].LockedDateTime.Value) = (true, DateTime.MinValue);

        Assert.Equal(copies[3..].Select(static copy => copy.Key), AccessoryRecipeConfirmMaterialElementPresenter.ChoosePlainest(copies, 2));
        Assert.Empty(AccessoryRecipeConfirmMaterialElementPresenter.ChoosePlainest(copies, 3));
    }

    [Fact]
    public void Yields_are_summed_by_kind_also_where_ids_are_alike()
    {
        var yields = new[] { (ObjectCategory.Gil, 1003, 100), (ObjectCategory.AccessoryMaterial, 1003, 3), (ObjectCategory.AccessoryMaterial, 1028, 1), (ObjectCategory.AccessoryMaterial, 1003, 2) }
            .Select(static item => SolvaneObjectBase.Create(new() { ObjectCategory = item.Item1, ObjectId = item.Item2, Num = item.Item3 }));

        Assert.Equal(["龍鱗×1", "竹片×5", "100金幣"], AccessoryDissolutionObjectElement.GetUnitedAndOrdered(yields, hideNum: false).Select(static element => element.Text));
    }

    [Fact]
    public void Favourite_recipes_come_first_in_every_order()
    {
        // Their ranks are N, R, SR and N.
        var elements = new[] { 2071, 2081, 2101, 2021 }.Select(static id => new AccessoryRecipeElement(new(new() { BaseAccessoryId = id, IsFavorite = id == 2071, IsNew = id == 2081 }))).ToArray();

        Assert.Equal([2071, 2101, 2081, 2021], Order(AccessoryRecipeSortType.Rarity));
        Assert.Equal([2071, 2081, 2021, 2101], Order(AccessoryRecipeSortType.NotYetCrafted));

        IEnumerable<int> Order(AccessoryRecipeSortType type) => AccessoryRecipeElement.GetSorted(elements, type).Select(static element => element.AccessoryRecipe.BaseAccessoryId);
    }

    [Theory]
    [InlineData(1, 104)]
    [InlineData(10, 202)]
    public void The_next_recipe_is_one_that_the_player_does_not_have_yet(int beginnersLevel, int recipeId)
    {
        var crafters = new CrafterList([new() { CraftCategory = CraftCategory.Initial, CrafterLevel = beginnersLevel }, new() { CraftCategory = CraftCategory.Smithing, CrafterLevel = 1 }]);
        Assert.Equal(recipeId, CrafterTopInfoPresenter.FindNextRecipe(crafters.Crafters[CraftCategory.Smithing], crafters)?.RecipeId);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(1, false)]
    public void An_entry_of_the_book_knows_whether_its_materials_are_there(int rush, bool canCraft)
    {
        ApplicationContext.Current.User.AccessoryMaterialList.ReplaceAllByResponse([new() { AccessoryMaterialId = 1003, Num = 2 }, new() { AccessoryMaterialId = 1004, Num = rush }]);
        Assert.Equal(canCraft, new AccessoryBookDetail(new(102)).GetCanCraft());
    }

    private Accessory Piece(int accessoryId, int luck) =>
        new(new() { UserAccessoryId = ++lastId, AccessoryId = accessoryId, Luck = luck, BaseSkills = [], ExtraSkills = [], ActiveLuckBonusSkills = [] });
}
