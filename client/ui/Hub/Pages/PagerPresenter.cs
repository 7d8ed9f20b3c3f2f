/*
 * Draws one mark for each page of a pager and turns a tap on a mark into a change of page.
 * PagerPresenter passes the pager's pages to the list presenter, which copies ItemPrefab for an
 * added page and initialises the copy with that page's item. The tap calls Select on the item, so
 * the marks never need to know the pager itself.
 */
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Talmet.Quorin;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>Shows the marks of a pager.</summary>
public class PagerPresenter : SolvanePresenterBase<IPager>
{
    [Stored]
    public PagerItemListPresenter PagerItemListPresenter { get; set; } = null!;

    public override void Initialize(IPager pager, SceneSharedParameters sceneShared) => PagerItemListPresenter.Initialize(pager.Pages, sceneShared);
}

/// <summary>A row of marks.</summary>
public class PagerItemListPresenter : SolvaneCollectionPresenterBase<IPagerItem>
{
    [Stored]
    public PanelBase ListPanel { get; set; } = null!;

    [Stored]
    public PagerItemPresenter ItemPrefab { get; set; } = null!;

    protected override PanelBase Panel => ListPanel;

    protected override SceneObject SelectTemplate(IPagerItem item) => ItemPrefab.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, IPagerItem model, int index) =>
        presenter.GetComponent<PagerItemPresenter>()!.Initialize(model);
}

/// <summary>One mark. A tap opens its page.</summary>
public class PagerItemPresenter : SimplePresenterBase<IPagerItem>
{
    [Stored]
    public Button? PagerButton { get; set; }

    /// <summary>Disposed with the component.</summary>
    protected CompositeDisposable LifetimeDisposables { get; } = [];

    /// <summary>
    /// Without a button the mark is for display and takes no taps.
    /// </summary>
    public override void Initialize(IPagerItem item) => PagerButton?.OnClickAsObservable().Subscribe(_ => item.Select()).AddTo(LifetimeDisposables);

    protected override void OnDestroyed() => LifetimeDisposables.Dispose();
}
