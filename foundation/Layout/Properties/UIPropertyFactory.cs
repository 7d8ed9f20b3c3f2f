/*
 * Holds functions rather than instances, so that each call gives a new property whose text and
 * source no other caller shares.
 */
using Talmet.Quorin.Components.UI.Controls;

namespace Talmet.Quorin.Components.UI;

/// <summary>Makes the attached properties that the framework itself uses.</summary>
public static class UIPropertyFactory
{
    public static Func<UIElement.UnclippedDesiredSizeProperty> UnclippedDesiredSizeProperty { get; } = static () => new();

    public static Func<UIElement.SharedSizeProperty> SharedSizeProperty { get; } = static () => new();

    public static Func<DockPanel.DockProperty> DockProperty { get; } = static () => new();
}
