/*
 * Reads a preferred size as the largest that the layout elements on the object give.
 */
namespace Solvane.Quorin.Features.UI.RecyclableListView;

/// <summary>Asks objects that lay themselves out how large they want to be.</summary>
public static class LayoutUtilityEx
{
    public static float GetPreferredWidth(RectTransform rect, float defaultValue) => Ask(rect, static element => element.PreferredWidth, defaultValue);

    public static float GetPreferredHeight(RectTransform rect, float defaultValue) => Ask(rect, static element => element.PreferredHeight, defaultValue);

    /// <summary>
    /// The default counts only when there is no such element; a single answer of 0 stays 0,
    /// whatever the default.
    /// </summary>
    private static float Ask(RectTransform rect, Func<ILayoutElement, float> question, float defaultValue) =>
        rect.GetComponents<ILayoutElement>().Select(question).DefaultIfEmpty(defaultValue).Max();
}
