using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class CrafterChangeSelectSceneArgs() : SolvaneSceneArgsBase(SceneNames.CrafterChangeSelect);

/// <summary>The crafters that the player can change to.</summary>
public sealed class CrafterChangeSelectScene : CrafterSceneBase
{
    private CrafterChange model = null!;

    [Stored]
    public PanelBase Root { get; set; } = null!;

    [Stored]
    public ChangeCrafterElementPresenter ChangeCrafterElementPrefab { get; set; } = null!;

    [Stored]
    public TextElement HasNum { get; set; } = null!;

    [Stored]
    public UIElement Books { get; set; } = null!;

    public override bool HasHeader => true;

    protected override SceneArgsBase WayOut => new CrafterTopSceneArgs();

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => CrafterChange.CreateAsync().Do(change => ApplicationContext.Current.User.CrafterList.UpdateCrafter((model = change).ActiveCrafter)).ToUnit();

    protected override void InitializeCore()
    {
    }

    protected override void Fill(Arrival arrival)
    {
        HasNum.Text = Term.Accessory.CrafterChangeHasnum.GetTermFormat(Term.Accessory.CrafterChangeItem.GetTerm(), model.ActiveCrafter.ItemHasNum);
        Books.Show(model.ActiveCrafter.ChangeCostsBook);
        Root.Refill(ChangeCrafterElementPrefab, model.TargetCrafter, (row, crafter) => row.Initialize(crafter, SceneShared));
    }
}
