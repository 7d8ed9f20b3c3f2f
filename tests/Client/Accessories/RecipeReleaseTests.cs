using Client.Tests.Data;
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Core;
using Solvane.Quorin.Data.Accessory;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Accessory;

namespace Client.Tests.Accessories;

public sealed class RecipeReleaseTests : HubSceneTest
{
    public RecipeReleaseTests()
    {
        AccessoryMaterialMasterCache.Table.Register([.. "甲乙".Select(static (name, i) => new AccessoryMaterialMasterResponse { AccessoryMaterialId = i, Name = $"{name}" })]);
        AccessoryMasterCache.Table.Register([.. Enumerable.Range(0, 4).Select(static id => new AccessoryMaster(new() { AccessoryId = id, RecipeId = id, Name = $"飾品{id}" }))]);
        AccessoryRecipeMasterCache.Table.Register([.. Enumerable.Range(0, 4).Select(static id => new AccessoryRecipeMaster(new()
        {
            RecipeId = id,
            BaseAccessoryId = id,
            CraftCategory = (int)CraftCategory.Initial,
            RequireLevel = id == 2 ? 10 : 1,
            KeyMaterialIds = id switch { 0 => [0], 1 => [0, 1], _ => [] },
        }))]);
        var user = ApplicationContext.Current.User;
        user.CrafterList.UpdateCrafter(new CrafterResponse { CraftCategory = CraftCategory.Smithing, CrafterLevel = 12 });
        user.CrafterList.CurrentCraftCategory.Value = CraftCategory.Smithing;
        user.AccessoryRecipeList.ReplaceAll([.. Enumerable.Range(0, 4).Select(static id => new AccessoryRecipe(new()
        {
            RecipeId = id,
            CraftCategory = id == 3 ? CraftCategory.Alchemy : CraftCategory.Smithing,
            IsAvailableByReleaseKey = true,
            CloseDatetime = DateTime.MaxValue,
        }))]);
        Server.Answer("AddUnlockReadRecipeIds", Unit.Default);
        Begin();
    }

    public override void Dispose()
    {
        base.Dispose();
        LoadedGame.RegisterMaster();
    }

    [Fact]
    public void New_recipes_are_announced_with_what_released_them()
    {
        var isRead = false;
        ApplicationContext.Current.User.AccessoryRecipeList.OpenReleaseRecipeScene([3, 2, 1, 0], hasWait: true).Subscribe(_ => isRead = true);
        StepUntil(static () => Service.CurrentScene.Value is AccessoryRecipeReleasePopupScene);
        Play(0.5f);

        var popup = (AccessoryRecipeReleasePopupScene)Service.CurrentScene.Value!;
        Assert.Equal(
            [("飾品0", "甲獲得"), ("飾品1", "甲\n乙\n獲得其中一種"), ("飾品2", "其中一個生產所Lv10達到")],
            popup.GetComponentsInChildren<AccessoryRecipeReleaseElementPresenter>().Select(static row => (row.NameText.Text, row.ReleaseConditionText!.Text)));
        Assert.False(isRead);
        popup.CloseButton.OnClick.Invoke();
        StepUntil(() => isRead);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void A_new_level_opens_recipes_for_beginners_only_to_those_who_never_had_it(int beginnersLevel, bool isNews)
    {
        var user = ApplicationContext.Current.User;
        user.CrafterList.Crafters.Clear();
        user.CrafterList.UpdateCrafter(new CrafterResponse { CraftCategory = CraftCategory.Initial, CrafterLevel = beginnersLevel });
        user.CrafterList.UpdateCrafter(new CrafterResponse { CraftCategory = CraftCategory.Smithing, CrafterLevel = 3 });
        user.AccessoryRecipeList.ReplaceAll([new(new() { CraftCategory = CraftCategory.Initial, RequireLevel = 3, IsAvailableByReleaseKey = true, CloseDatetime = DateTime.MaxValue })]);

        Finish(user.AccessoryRecipeList.OpenReleaseRecipeSceneByLevelUp(CraftCategory.Smithing, 2, 3));
        Assert.Equal(isNews, Server.Calls.Contains("AddUnlockReadRecipeIds"));
    }

    [Theory]
    [InlineData]
    [InlineData(3)]
    public void Recipes_for_other_crafters_are_not_announced(params int[] ids)
    {
        Finish(ApplicationContext.Current.User.AccessoryRecipeList.OpenReleaseRecipeScene(ids, hasWait: true));
        Assert.DoesNotContain("AddUnlockReadRecipeIds", Server.Calls);
    }
}
