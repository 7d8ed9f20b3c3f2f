using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

public sealed class BazaarBuyMaterialTopSceneArgs() : SceneArgsBase(SceneNames.BazaarBuyMaterialTop);

public sealed class BazaarBuyMaterialTopScene : BazaarSearchSceneBase
{
    /// <summary>Holds a button for each category, in the order of their values.</summary>
    [Stored]
    public PanelBase Categories { get; set; } = null!;

    /// <summary>The way back leads through the market, wherever the player came from.</summary>
    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        NavigationService.Current.SceneStack.Clear();
        return base.Enter(options);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => BazaarMaterial.GetBuyMaterialTop().Do(reply => Recommended = reply.BazaarRecommendItemResponses).ToUnit();

    protected override void InitializeCore()
    {
        base.InitializeCore();
        foreach (var (button, category) in Categories.GetComponentsInChildren<Button>(true).Zip(Enum.GetValues<AccessoryMaterialCategory>().Where(static category => category != 0)))
        {
            BazaarAction.Write(button, category.ToTermText());
            Lead(button, () => new BazaarBuyMaterialCategoryItemListSceneArgs(category));
        }
    }
}
