using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Features.UI.Animations;

/// <summary>The items come in one after another.</summary>
public class CollectionSequencyInAnimation : CollectionAnimationBase
{
    /// <summary>For items that were just made: they stay hidden for one frame, while the layout finds their places.</summary>
    public IObservable<Unit> PlayAfterNextFrame()
    {
        var target = GetComponent<UIElement>() ?? throw new ComponentMissingException<UIElement>();
        return OverrideDefaultSettings
            ? Play(target, this, 0)
            : PlayAfterNextFrameCore(target, CampAnimationHelper.GetSettings(this), 0);
    }

    protected virtual IObservable<Unit> PlayAfterNextFrameCore(UIElement target, IAnimationSettings settings, int order) =>
        target.SceneObject.ActiveInHierarchy ? PlayAfterNextFrame(target, Direction, settings, order) : Observable.ReturnUnit();

    protected IObservable<Unit> PlayAfterNextFrame(UIElement target, Direction direction, IAnimationSettings settings, int order)
    {
        var panel = AsPanel<StackPanel>(target);
        var viewport = new Viewport(panel);
        var items = panel.InternalChildren.Where(static item => item.SceneObject.ActiveInHierarchy).ToArray();
        Array.ForEach(items, static item => item.SceneObject.SetActive(false));
        return Observable.NextFrame().SelectMany(_ =>
        {
            var present = items.Where(static item => item.IsAlive).ToArray();
            Array.ForEach(present, static item => item.SceneObject.SetActive(true));
            return Observable.WhenAll(SelectItem(present.Where(viewport.Overlaps), direction, settings, order));
        });
    }

    protected override IEnumerable<IObservable<Unit>> SelectItem(
        IEnumerable<UIElement> children, Direction direction, IAnimationSettings settings, int order) =>
        children.Select((item, index) => Slide(item, direction, Outside, 0, settings, order + index));
}

/// <summary>The items leave one after another.</summary>
public class CollectionSequencyOutAnimation : CollectionAnimationBase
{
    protected override IEnumerable<IObservable<Unit>> SelectItem(
        IEnumerable<UIElement> children, Direction direction, IAnimationSettings settings, int order) =>
        children.Select((item, index) => Slide(item, direction, 0, -Outside, settings, order + index));
}
