using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Features.UI.Animations;

/// <summary>The items come in together, in turn from one side and the other.</summary>
public class CollectionAlternatenessInAnimation : CollectionAnimationBase
{
    protected override IEnumerable<IObservable<Unit>> SelectItem(
        IEnumerable<UIElement> children, Direction direction, IAnimationSettings settings, int order) =>
        children.Select((item, index) => Slide(item, direction, SideOf(index), 0, settings, order));
}

/// <summary>The items leave together, in turn to one side and the other.</summary>
public class CollectionAlternatenessOutAnimation : CollectionAnimationBase
{
    protected override IEnumerable<IObservable<Unit>> SelectItem(
        IEnumerable<UIElement> children, Direction direction, IAnimationSettings settings, int order) =>
        children.Select((item, index) => Slide(item, direction, 0, SideOf(index), settings, order));
}
