using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Data.Accessory;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

/// <param name="recipeIdTrigger">Is given the choice once the popup has closed.</param>
public sealed class BazaarBuyAccessorySearchSelectSceneArgs(int[] recipeIds, Func<int, IObservable<Unit>> recipeIdTrigger)
    : PopupSceneArgsBase(SceneNames.BazaarBuyAccessorySearchSelect)
{
    public int[] RecipeIds => recipeIds;

    public Func<int, IObservable<Unit>> RecipeIdTrigger => recipeIdTrigger;
}

public sealed class BazaarBuyAccessorySearchSelectScene : BazaarPopupSceneBase<BazaarBuyAccessorySearchSelectSceneArgs>
{
    private const int NameLength = 6;

    [Stored]
    public BazaarListPresenter List { get; set; } = null!;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        List.Initialize(SceneShared);
    }

    protected override void Fill(BazaarBuyAccessorySearchSelectSceneArgs args)
    {
        Begin(new(Term.Bazaar.BuyAccessoryTopItemSelect.GetTerm(), "", Submit: null) { HasForm = true, Cancel = Close });
        List.ShowRows(
            args.RecipeIds.Select(static id => AccessoryMasterCache.ByRecipeId[id].First()).Select(master =>
                new BazaarRow(new BazaarGoods(ObjectCategory.Accessory, master.AccessoryId, 1, 0).Item, master.Name.ToTruncatedText(NameLength))
                {
                    HasQuality = false,
                    Footnote = master.Desc,
                    OnClickEvent = () => NavigationService.Current.BackFirstAsync(() => args.RecipeIdTrigger(master.RecipeId)),
                    LongTapEvent = () => NavigationService.Current.ShowPopupAsync(new AccessoryCommonInfoPopupSceneArgs(master.RecipeId, AccessoryCommonInfoViewType.TypeB)),
                }),
            Term.Bazaar.BuyItemEmpty.GetTerm());
    }
}
