using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Item.Presenters;
using Solvane.Quorin.Areas.Item.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Item.Scenes;

public sealed class ItemListSceneArgs() : SceneArgsBase(SceneNames.ItemList);

/// <summary>The items that the player can use.</summary>
public sealed class ItemListScene() : SolvaneObjectListSceneBase(new ItemList(), Term.Shared.CategoryUsableItem);

/// <summary>All things of one kind that the player holds.</summary>
public abstract class SolvaneObjectListSceneBase(SolvaneObjectList items, Term.Shared kind) : CampSceneBase
{
    [Stored]
    public SolvaneObjectListPresenter ListPresenter { get; set; } = null!;

    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    [Stored]
    public ListEmptyPanelPresenter ListEmptyPanelPresenter { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival == Arrival.Anew ? items.FetchAsync() : base.ArriveAsync(arrival);

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            ScrollViewer.ResetScrollPosition();
        }
    }

    protected override void InitializeCore()
    {
        ListPresenter.Initialize(items.Results, SceneShared);
        items.Results.SubscribeToEmptyNotice(ListEmptyPanelPresenter).AddTo(LifetimeDisposables);
        ListEmptyPanelPresenter.SetDescription(Term.Shared.EmptyCategory.GetTermFormat(kind.GetTerm()));
    }
}
