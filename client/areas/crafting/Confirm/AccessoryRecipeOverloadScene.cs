using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class AccessoryRecipeOverloadSceneArgs() : PopupSceneArgsBase(SceneNames.AccessoryRecipeOverload);

/// <summary>Says that there is no room for another accessory, and how to make some.</summary>
public sealed class AccessoryRecipeOverloadScene : ArgumentPopupSceneBase<AccessoryRecipeOverloadSceneArgs>
{
    [Stored]
    public Button Dissolusion { get; set; } = null!;

    [Stored]
    public Button Extend { get; set; } = null!;

    [Stored]
    public Button Close { get; set; } = null!;

    [Stored]
    public TextElement Num { get; set; } = null!;

    protected override void InitializeCore()
    {
        BindClick(Dissolusion, static () => NavigationService.Current.NavigateAsync(new AccessoryDissolutionSceneArgs()));
        BindClick(Extend, static () => CloseAsync().SelectMany(_ => NavigationService.Current.NavigateAsync(new ShopAccessoryExtendSceneArgs(), keepCurrentScene: true)));
        RegisterAsDefaultCancelButton(Close);
    }

    /// <summary>The player may have made room meanwhile.</summary>
    protected override void OnReturn() => Fill(Args);

    protected override void Fill(AccessoryRecipeOverloadSceneArgs args)
    {
        var owned = ApplicationContext.Current.User.AccessoryList;
        Num.Text = $"{$"{owned.All.Count}".ToEnclosedInColorTag(SolvaneColor.UIFontColor.WarningForLight)}/{owned.MaxHasNum.Value}";
    }
}
