/*
 * Offers an exact zero test for numbers and a search among direct children that takes the first
 * match in child order.
 */
namespace Talmet.Quorin.Components.UI.Internal;

internal static class InternalExtensions
{
    /// <summary>
    /// Exact, without tolerance: -0 counts as zero, 0.0001 and NaN don't.
    /// </summary>
    public static bool IsZero(this float single) => single.Equals(0);

    /// <summary>The first direct child object that carries such a component.</summary>
    public static T? FirstChild<T>(this Transform transform)
        where T : Component
    {
        for (var i = 0; i < transform.ChildCount; i++)
        {
            if (transform.GetChild(i).GetComponent<T>() is { } found)
            {
                return found;
            }
        }

        return null;
    }
}
