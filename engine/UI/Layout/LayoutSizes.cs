/*
 * Combines the answers of all active layout elements on one object into the sizes that groups and
 * fitters work with. Each of the three values is asked for separately, so the minimum may come
 * from one component and the preferred size from another.
 */
namespace Engine;

/// <summary>What a rectangle wants along one axis: 0 is its width, 1 its height.</summary>
public readonly record struct LayoutSizes(float Min, float Preferred, float Flexible)
{
    /// <summary>Asks the layout elements of an object; those of a higher priority hide the others.</summary>
    public static LayoutSizes Of(RectTransform rectangle, int axis)
    {
        var sizes = new LayoutSizes(
            Ask(rectangle, axis == 0 ? static element => element.MinWidth : static element => element.MinHeight),
            Ask(rectangle, axis == 0 ? static element => element.PreferredWidth : static element => element.PreferredHeight),
            Ask(rectangle, axis == 0 ? static element => element.FlexibleWidth : static element => element.FlexibleHeight));
        // Groups grow children from minimum to preferred size, so the latter must not be smaller.
        return sizes with { Preferred = Math.Max(sizes.Min, sizes.Preferred) };
    }

    private static float Ask(RectTransform rectangle, Func<ILayoutElement, float> question)
    {
        var (answer, priority) = (0f, int.MinValue);
        foreach (var component in rectangle.SceneObject.ComponentSpan)
        {
            // A negative answer is skipped without raising the priority, so a LayoutElement left
            // at -1 lets a Text's width through. Equal priorities yield the larger value, and no
            // answer at all yields 0.
            if (component is ILayoutElement element && component is not Behaviour { IsActiveAndEnabled: false } && element.LayoutPriority >= priority
                && question(element) is >= 0 and var value)
            {
                answer = element.LayoutPriority > priority ? value : Math.Max(answer, value);
                priority = element.LayoutPriority;
            }
        }

        return answer;
    }
}
