/*
 * Adds a row of marks to a paged list and keeps marks, pager and view together. Initialize links
 * the pager's Current and the view's current page in both directions. The overrides for adding,
 * removing, moving and resetting let the base change the pages first, then repeat the change on
 * the indicator panel, if there is one. A tap on a mark calls Select on its page item, and the
 * pager's answer comes back through IsSelected.
 */
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Talmet.Quorin;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>What pages with indicators share.</summary>
public sealed class PagingCollectionParameters<TControl, TSceneShared>(TSceneShared sceneShared, TControl pager)
    where TControl : IPager
{
    public TSceneShared SceneShared { get; } = sceneShared;

    public TControl Pager { get; } = pager;
}

/// <summary>Pages with a row of marks. Marks, pager and view keep each other on the same page.</summary>
public abstract class IndicatedPagingCollectionPresenter<TControl, TPage, TSceneShared>
    : PagingCollectionPresenter<TPage, PagingCollectionParameters<TControl, TSceneShared>>
    where TControl : IPager
    where TPage : IPagerItem
{
    /// <summary>
    /// Decides both the axis that Transition moves along and the current-page property that is
    /// written to the pager.
    /// </summary>
    protected virtual Orientation Orientation => Orientation.Horizontal;

    protected abstract PanelBase? IndicatorPanel { get; }

    public override void Initialize(IReadOnlyReactiveCollection<TPage> argument, PagingCollectionParameters<TControl, TSceneShared> sceneShared)
    {
        base.Initialize(argument, sceneShared);
        var current = sceneShared.Pager.Current;
        // The two subscriptions form a circle that comes to rest, because Transition does nothing
        // if the view is already at the page. With Current set to 2, the view glides there,
        // reports 2 on arrival, and writes back the value that Current already has.
        current.Subscribe(page => Transition(page, Orientation)).AddTo(LifetimeDisposables);
        (Orientation == Orientation.Horizontal ? HorizontalCurrentPage : VerticalCurrentPage)
            .Subscribe(page => current.Value = page)
            .AddTo(LifetimeDisposables);
    }

    /// <summary>What to copy for a page's mark; none leaves it without.</summary>
    protected abstract SceneObject? SelectIndicatorTemplate(TPage page);

    /// <summary>
    /// The template needs a PagingCollectionIndicatorPresenter, unless a subclass overrides this.
    /// </summary>
    protected virtual void OnAfterIndicatorAdd(SceneObject indicator, TPage page, int index) =>
        indicator.GetComponent<PagingCollectionIndicatorPresenter>()!.Initialize(page);

    protected virtual void OnBeforeIndicatorRemove(SceneObject indicator, TPage page, int index)
    {
    }

    protected virtual void OnAfterIndicatorMove(SceneObject indicator, TPage page, int oldIndex, int newIndex)
    {
    }

    protected virtual void OnAfterIndicatorReset()
    {
    }

    protected override void AddItem(TPage model, int index)
    {
        base.AddItem(model, index);
        if (IndicatorPanel is { } panel && SelectIndicatorTemplate(model) is { } template)
        {
            OnAfterIndicatorAdd(panel.AddCopy(template, index), model, index);
        }
    }

    protected override void RemoveItem(TPage model, int index)
    {
        base.RemoveItem(model, index);
        if (IndicatorPanel is { } panel)
        {
            // The mark is found by position alone, which relies on the panel having one child for
            // each page, in the same order.
            var indicator = panel.Transform.GetChild(index).SceneObject;
            // Runs before the mark is destroyed, so a subclass can still read it or let go of what
            // it tied to it.
            OnBeforeIndicatorRemove(indicator, model, index);
            indicator.DestroyDetached();
            panel.OnTransformChildrenChanged();
        }
    }

    protected override void MoveItem(TPage model, int oldIndex, int newIndex)
    {
        base.MoveItem(model, oldIndex, newIndex);
        if (IndicatorPanel is { } panel)
        {
            var indicator = panel.Transform.GetChild(oldIndex);
            indicator.SiblingIndex = newIndex;
            panel.OnTransformChildrenChanged();
            OnAfterIndicatorMove(indicator.SceneObject, model, oldIndex, newIndex);
        }
    }

    protected override void ResetCollection()
    {
        base.ResetCollection();
        if (IndicatorPanel is { } panel)
        {
            // Walks a copy, because destroying the marks changes the children.
            foreach (var indicator in panel.Transform.Children.ToArray())
            {
                indicator.SceneObject.DestroyDetached();
            }

            panel.OnTransformChildrenChanged();
            OnAfterIndicatorReset();
        }
    }
}

/// <summary>The mark of a page. A tap opens it.</summary>
public class PagingCollectionIndicatorPresenter : SimplePresenterBase<IPagerItem>
{
    [Stored]
    public Button IndicatorButton { get; set; } = null!;

    public override void Initialize(IPagerItem argument)
    {
        // A tap doesn't touch the sprite. It changes when the page item's IsSelected does.
        argument.IsSelected.SubscribeToToggleSprite(GetComponent<ToggleSprite>()).AddTo(this);
        IndicatorButton.OnClickAsObservable().Subscribe(_ => argument.Select()).AddTo(this);
    }
}
