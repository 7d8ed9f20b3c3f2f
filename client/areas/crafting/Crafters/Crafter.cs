using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>One who makes accessories of a craft, better the more he has made.</summary>
/// <param name="itemHasNum">How many books the player has that change crafters; known on the screen for it.</param>
public sealed class Crafter(CrafterResponse response, int itemHasNum = 0) : DisposableLogicBase
{
    private const int LevelToLeaveBeginner = 10;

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

    public static IObservable<Crafter> CreateCurrentAsync() => new SolvaneClient().Accessory.GetCurrentCrafterAsync().Select(reply => new Crafter(reply));

    public bool CanChange() => CraftCategory != CraftCategory.Initial || CrafterLevel >= LevelToLeaveBeginner;

    public void SetLevel(int level)
    {
        CrafterLevel = level;
        ApplicationContext.Current.User.CrafterList.CheckUpdateMaxLevel(level);
    }
}
