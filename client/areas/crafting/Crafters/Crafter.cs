using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>One who makes accessories of a craft, better the more he has made.</summary>
/// <param name="itemHasNum">How many books the player has that change crafters; known on the screen for it.</param>
public sealed class Crafter(CrafterResponse response, int itemHasNum = 0) : DisposableLogicBase
{
    public CraftCategory CraftCategory { get; set; } = response.CraftCategory;

    public string Name { get; set; } = response.Name;

    public int CrafterLevel { get; set; } = response.CrafterLevel;

    public string ShortName { get; set; } = response.ShortName;

    public string Desc { get; set; } = response.Desc;

    public string NaviMessage { get; set; } = response.NaviMessage;

    /// <summary>Whether the player crafts with him now.</summary>
    public bool IsActive { get; set; } = response.IsActive;

    public string ExampleAccessory1 { get; set; } = response.ExampleAccessory1;

    public string ExampleAccessory2 { get; set; } = response.ExampleAccessory2;

    public string ExampleAccessory3 { get; set; } = response.ExampleAccessory3;

    public int ItemHasNum { get; set; } = itemHasNum;

    /// <summary>Leaving the beginners' crafter is free.</summary>
    public bool ChangeCostsBook => CraftCategory != CraftCategory.Initial;

    public bool LacksBook => ChangeCostsBook && ItemHasNum < 1;

    public static IObservable<Unit> OpenAccessoryRecipeListAsync() => Open(new AccessoryRecipeListSceneArgs());

    public static IObservable<Unit> OpenAccessoryMixAsync() => Open(new AccessoryMixBaseSelectSceneArgs());

    public static IObservable<Unit> OpenAccessoryRemakeAsync() => AccessoryRemake.ResumeOr(static () => Open(new AccessoryRemakeListSceneArgs()));

    public static IObservable<Unit> OpenAccessoryDissolutionAsync() => Open(new AccessoryDissolutionSceneArgs());

    public static IObservable<Unit> OpenCrafterDetailAsync() => Open(new CrafterDetailSceneArgs());

    /// <summary>Changes crafters and leads to the new one's workshop. A beginner is told first what they can make there.</summary>
    public static IObservable<Unit> ChangeCrafter(CraftCategory category) => new SolvaneClient().Accessory.ChangeCrafterAsync((int)category).SelectMany(reply =>
    {
        var user = ApplicationContext.Current.User;
        var costsBook = user.CrafterList.CurrentCrafter.ChangeCostsBook;
        user.CrafterList.UpdateCrafter(reply);
        user.CrafterList.CurrentCraftCategory.Value = category;
        if (costsBook)
        {
            user.UserItems.ByKey.GetValueOrDefault(BazaarConstants.CrafterChangeBookId)?.Num -= 1;
        }

        int[] released = costsBook ? [] : [.. user.AccessoryRecipeList.All.Where(recipe => recipe.CraftCategory == category).Select(static recipe => recipe.RecipeId)];
        return user.AccessoryRecipeList.OpenReleaseRecipeScene(released, hasWait: true).SelectMany(static _ => Open(new CrafterTopSceneArgs(isShowChanged: true)));
    });

    public static IObservable<Crafter> CreateCurrentAsync() => new SolvaneClient().Accessory.GetCurrentCrafterAsync().Select(reply => new Crafter(reply));

    public bool CanChange() => CraftCategory != CraftCategory.Initial || CrafterLevel >= GameRules.LevelToLeaveBeginner;

    public bool CanChangeTo(Crafter other) => CanChange() && other.CraftCategory != CraftCategory;

    public void SetLevel(int level)
    {
        CrafterLevel = level;
        ApplicationContext.Current.User.CrafterList.CheckUpdateMaxLevel(level);
    }

    private static IObservable<Unit> Open(SceneArgsBase scene) => NavigationService.Current.NavigateAsync(scene, SceneStackOperation.Clear);
}
