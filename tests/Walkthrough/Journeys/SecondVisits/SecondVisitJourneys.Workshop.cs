using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Core.Enums;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;

namespace Walkthrough;

internal sealed partial class SecondVisitJourneys
{
    private static readonly Openings accessories = new()
    {
        static n => new AccessoryDetailSceneArgs(Accessory(n), AccessoryDetailType.Normal, null),
        static n => new AccessoryCommonInfoPopupSceneArgs(Recipe(n), AccessoryCommonInfoViewType.TypeA),
        static n => new AccessorySkillListSceneArgs(Accessory(n).AccessoryId, new AccessoryCommonInfo(Await(AccessoryCommonInfo.GetInfo(Recipe(n))), AccessoryCommonInfoViewType.TypeA).ExtraSkillsAll),
        static n => new AccessoryDetailLuckBonusSceneArgs(Accessory(n).AccessoryId, [Luck(n)], n),
        static n => new AccessoryMaterialDetailSceneArgs(Material(n)),
        static n => new AccessoryMaterialUsesListSceneArgs(Material(n)),
        static n => new AccessoryMaterialUsesCharacterListSceneArgs(Material(n)),
        static n => new AccessoryMaterialQuestListSceneArgs([new() { QuestId = Quest(n), Difficulty = QuestDifficulty.Normal }]),
        static n => new AccessorySortSettingSceneArgs(new() { LockOnly = n == 0 }, (AccessorySortDispType)n, (AccessoryCategory)(n * 3)),
        static n => new AccessoryMaterialSortSettingSceneArgs(new() { AccessoryMaterialSortType = (AccessoryMaterialSortType)(n + 1) }, (AccessoryMaterialSortDispType)n),
        static n => new AccessoryMixBaseDetailSceneArgs(Accessory(n), [new(Accessory(n))]),
        static n => new AccessoryMixMaterialSelectSceneArgs(Accessory(n)),
        static n => new AccessoryMixLuckOverConfirmSceneArgs(10 + n),
        static n => new AccessoryMixMaterialConfirmSceneArgs(Mix(n)),
        static n => new AccessoryMixMaterialResultSceneArgs(new() { AfterBaseAccessory = Piece(n), BeforeLuck = n, MixRewardMaterialResponse = [] }),
        static n => new AccessoryMixMaterialSelectPopupSceneArgs(Mix(n), [Accessory(n + 2)]),
        static n => new AccessoryDissolutionPreviewSceneArgs([Accessory(n)]),
        static n => new AccessoryDissolutionComfirmSceneArgs([Accessory(n)]),
        static n => new AccessoryDissolutionResultSceneArgs(new(new() { DissolutionFixObjectResponses = [Item(n)], DissolutionRandomObjectResponses = [], AfterMaterialResponses = [], ReleasedRecipeIds = [] })),
        static n => new AccessoryRemakeConfirmSceneArgs(Remake(n), Accessory(n)),
        static n => new AccessoryRemakeFinishedSceneArgs(new() { IsChanged = n == 0, RemadeAccessory = Piece(n) }),
        static n => new AccessoryRemakeResultSelectSceneArgs(Await(AccessoryRemake.GetResumeRemake(new() { RecipeId = Recipe(n), RemadeAccessory = Piece(n), UseMaterials = [] }))),
        static n => new AccessoryRemakeLackItemPopupSceneArgs((SolvaneObjectBase)Thing(n)),
        static n => new TotalLuckCraftAccessoryConfirmPopupSceneArgs(RecipeOf(n)),
        static n => new TotalLuckEquipAccessoryConfirmPopupSceneArgs(new(Accessory(n))),
        static n => new TotalLuckRemoveAccessoryConfirmPopupSceneArgs([Accessory(n)], 20 + n, 10 + n),
    };

    private static readonly Openings workshop = new()
    {
        static n => new AccessoryRecipeListSceneArgs((AccessoryCategory)(n + 1)),
        static n => new AccessoryRecipeConfirmSceneArgs(Recipe(n)),
        static n => new AccessoryRecipeConfirmPopupSceneArgs(RecipeOf(n), [], isExistHasLuck: n == 0, isExistOverSR: n == 1),
        static n => new AccessoryRecipeMaterialSelectSceneArgs([Accessory(n)], 1 + n, new([])),
        static n => new AccessoryRecipeReleasePopupSceneArgs([RecipeOf(n)]),
        static n => new AccessoryRecipeUnlockReadPopupSceneArgs([Recipe(n)]),
        static n => new AccessoryRecipeResultSceneArgs(Await(AccessoryRecipe.CraftAccessory(Craftable(n).RecipeId, []))),
        static n => new AccessoryRecipeSortSettingSceneArgs(new() { CanCraftOnly = n == 0 }, (AccessoryCategory)(n * 3)),
        static n => new CrafterTopSceneArgs(isShowChanged: n == 0),
        static n => new CrafterChangeConfirmSceneArgs(User.CrafterList.CurrentCrafter, User.CrafterList.Crafters.Values.Where(static crafter => !crafter.IsActive).ElementAt(n), isViewDetail: n == 0),
        static n => new CrafterSkillDetailPopUpSceneArgs(new(new() { Name = n == 0 ? "巧手" : "慧眼", Desc = n == 0 ? "做得快。" : "看得準。", SkillLevel = 1 + n, IsAvailable = n == 0, Icon = Picture(n) })),
    };

    private static Accessory Accessory(int n) => User.AccessoryList.All.DistinctBy(static accessory => accessory.Master.RecipeId).ElementAt(n);

    private static int Recipe(int n) => Accessory(n).Master.RecipeId;

    private static AccessoryRecipe RecipeOf(int n) => User.AccessoryRecipeList.All.ElementAt(n);

    private static AccessoryRecipe Craftable(int n) => User.AccessoryRecipeList.All.Where(static recipe => recipe.CanCraft() && recipe.RequireAccessoryIdWithNums.Length == 0).ElementAt(n);

    private static AccessoryResponse Piece(int n) => new()
    {
        UserAccessoryId = Accessory(n).UserAccessoryId,
        AccessoryId = Accessory(n).AccessoryId,
        CrafterName = "",
        BaseSkills = [],
        ExtraSkills = [],
        ActiveLuckBonusSkills = [],
        LuckBonusResponses = [],
        DissolutionFixObjectResponses = [],
        DissolutionRandomObjectResponses = [],
        Luck = 3 + n,
    };

    private static AccessoryLuckBonusResponse Luck(int n) => new() { LuckFrom = 10 + n, SupportSkillId = 1, SupportSkillTypeId = 1, Rate = 1 + n };

    private static AccessoryMixMaterialSelect Mix(int n)
    {
        var model = new AccessoryMixMaterialSelect(new());
        model.Reset(Accessory(n));
        model.SetSelectedResult([Accessory(n + 2)]);
        return model;
    }

    private static AccessoryRemake Remake(int n)
    {
        var model = new AccessoryRemake();
        Await(model.GetTargetResponse());
        return model;
    }

    private static int Material(int n) => AccessoryMaterialMasterCache.ByAccessoryMaterialId.Keys.Order().ElementAt(n * 9);

    private static QuorinAssetSourceResponse Picture(int n) => AccessoryMaterialMasterCache.ByAccessoryMaterialId[Material(n)].IconWithFrame;

    private static SolvaneObjectResponse Item(int n) => new() { ObjectCategory = ObjectCategory.AccessoryMaterial, ObjectId = Material(n), Num = 5 + n };

    private static ISolvaneObject Thing(int n) => SolvaneObjectBase.Create(Item(n));
}
