using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>A crafter on offer. A tap on his house introduces him.</summary>
public sealed class ChangeCrafterElementPresenter : SolvanePresenterBase<Crafter>
{
    [Stored]
    public new TextElement Name { get; set; } = null!;

    [Stored]
    public TextElement Desc { get; set; } = null!;

    [Stored]
    public CrafterHouse House { get; set; } = null!;

    [Stored]
    public Button Submit { get; set; } = null!;

    /// <summary>Marks the one whom the player has.</summary>
    [Stored]
    public UIElement CurrentCrafter { get; set; } = null!;

    [Stored]
    public UIElement RequireItem { get; set; } = null!;

    public override void Initialize(Crafter presenterArgument, SceneSharedParameters sceneShared)
    {
        var (offered, current) = (presenterArgument, ApplicationContext.Current.User.CrafterList.CurrentCrafter);
        var isCurrent = offered.CraftCategory == current.CraftCategory;
        (Name.Text, Desc.Text) = (offered.Name, offered.Desc);
        House.ShowCrafter(offered.CraftCategory, offered.CrafterLevel);
        CurrentCrafter.Show(isCurrent);
        RequireItem.Show(!isCurrent && current.ChangeCostsBook);
        Submit.Show(!isCurrent);
        Submit.Interactable = current.CanChangeTo(offered);
        Submit.SubscribeClick(sceneShared.CanUserInput, () => NavigationService.Current.NavigateAsync(
            current.LacksBook ? new CrafterShopLinkSceneArgs() : new CrafterChangeConfirmSceneArgs(current, offered, isViewDetail: false), keepCurrentScene: true)).AddTo(LifetimeDisposables);
        House.SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>().SubscribeClickOrLongPointerDown(
            sceneShared.CanUserInput, () => NavigationService.Current.NavigateAsync(new CrafterChangeConfirmSceneArgs(current, offered, isViewDetail: true), keepCurrentScene: true)).AddTo(LifetimeDisposables);
    }
}
