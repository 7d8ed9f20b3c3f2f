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

    public override IObservable<Unit> PrepareAsync() => items.FetchAsync().SelectMany(_ => base.PrepareAsync());

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        if (options.HasFlag(NavigationOptions.NavigateBack) || options.HasFlag(NavigationOptions.Popup))
        {
            return base.AdaptAsync(stayVisible, options);
        }

        ScrollViewer.ResetScrollPosition();
        return items.FetchAsync().SelectMany(_ => base.AdaptAsync(stayVisible, options));
    }

    protected override void InitializeCore()
    {
        ListPresenter.Initialize(items.Results, SceneShared);
        items.Results.SubscribeToEmptyNotice(ListEmptyPanelPresenter).AddTo(LifetimeDisposables);
        ListEmptyPanelPresenter.SetDescription(Term.Shared.EmptyCategory.GetTermFormat(kind.GetTerm()));
    }
}
