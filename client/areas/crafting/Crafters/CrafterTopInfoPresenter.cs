using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Data.Accessory;
using Solvane.Share.Logics;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>What a crafter has to look forward to.</summary>
public sealed class CrafterTopInfoPresenter : ScriptComponent
{
    [Stored]
    public AccessoryThumbnailLightPresenter Picture { get; set; } = null!;

    [Stored]
    public TextElement Message { get; set; } = null!;

    [Stored]
    public TextElement AccessoryName { get; set; } = null!;

    /// <summary>The recipe that the fewest further levels would open.</summary>
    public static AccessoryRecipeMaster? FindNextRecipe(Crafter crafter, CrafterList crafters) => AccessoryRecipeMasterCache.All
        .Where(recipe => recipe.ReleaseDateTime <= SystemClock.Now && SystemClock.Now <= recipe.CloseDateTime
            && (recipe.CraftCategory == crafter.CraftCategory || recipe.CraftCategory == CraftCategory.Initial)
            && recipe.RequireLevel > crafters.LevelFor(recipe.CraftCategory, crafter.CrafterLevel))
        .MinBy(static recipe => recipe.RequireLevel);

    public void ShowNextRecipe(Crafter crafter)
    {
        var isBeginner = crafter.CraftCategory == CraftCategory.Initial;
        var next = isBeginner ? null : FindNextRecipe(crafter, ApplicationContext.Current.User.CrafterList);
        Message.Text = isBeginner ? Term.Accessory.CrafterRecipeInfomationChangeFactory.GetTermFormat(GameRules.LevelToLeaveBeginner)
            : next is null ? Term.Accessory.CrafterRecipeInfomationNextUpdateSchedule.GetTerm()
            : Term.Accessory.CrafterRecipeInfomationLevel.GetTermFormat(next.RequireLevel);
        Message.Source!.Alignment = isBeginner ? TextAnchor.MiddleCenter : TextAnchor.MiddleLeft;
        Picture.Show(next is not null);
        AccessoryName.Show(next is not null);
        if (next is not null)
        {
            var accessory = AccessoryMasterCache.ByAccessoryId[next.BaseAccessoryId];
            Picture.ShowRecipe(accessory);
            AccessoryName.Text = accessory.Name;
        }
    }
}
