using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Features.UI.Animations;

/// <summary>Slides the items of a panel that the player sees, each in its own way or time.</summary>
public abstract class CollectionAnimationBase : DirectableAnimationBase
{
    /// <summary>How far outside an item waits, measured from its place to just beyond the edge.</summary>
    protected const float Outside = 1.1f;

    protected override IObservable<Unit> Play(UIElement target, Direction direction, IAnimationSettings settings, int order)
    {
        var panel = AsPanel<PanelBase>(target);
        var viewport = new Viewport(panel);
        var items = panel.InternalChildren.Where(item => item.SceneObject.ActiveInHierarchy && viewport.Overlaps(item)).ToArray();
        return Observable.WhenAll(SelectItem(items, direction, settings, order)).Do(_ =>
        {
            panel.GetUISystem()!.InvalidateConvert(true);
            LayoutScheduler.Instance.Layout("CollectionAnimationBase.Play:Completed");
        });
    }

    /// <summary>Starts the movement of each item.</summary>
    protected abstract IEnumerable<IObservable<Unit>> SelectItem(
        IEnumerable<UIElement> children, Direction direction, IAnimationSettings settings, int order);

    protected static TPanel AsPanel<TPanel>(UIElement target)
        where TPanel : PanelBase => target as TPanel
        ?? throw new InvalidOperationException($"'{target.SceneObject.Path}' is no {typeof(TPanel).Name}.");

    private protected IObservable<Unit> Slide(UIElement item, Direction direction, float from, float to, IAnimationSettings settings, int order) =>
        Play(item, UIAnimationHelper.GetPosition(item, direction, from, to), settings, order);

    /// <summary>Odd items come from the side that the direction names, even ones from the other.</summary>
    private protected static float SideOf(int index) => index % 2 == 1 ? 1 : -1;
}
