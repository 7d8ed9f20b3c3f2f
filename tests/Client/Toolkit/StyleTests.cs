/*
 * Pins down which members a generated style can set on a component, and which of those refer to
 * other objects. For each row the test closes GeneratedStyle over the component type, reads the
 * keys of its Accessors and ReferenceAdjusters tables by reflection, and compares them with the
 * names in the row. Both sides go through Sort first, so the order in which names are written or
 * stored does not matter.
 */
using System.Collections;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Render;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Quorin.Features.UI.Buttons;
using Solvane.Quorin.Features.UI.Controls;
using Talmet.Quorin.Components.Imprex.Generated;

namespace Client.Tests.Toolkit;

/// <summary>What styles set on the toolkit's components. A member more or less changes what existing styles do.</summary>
public sealed class StyleTests
{
    /// <summary>
    /// Shared by the rows for layout elements. The space at the end separates it from the names
    /// that a row adds.
    /// </summary>
    private const string Element =
        "AttachedProperties enabled Height HorizontalAlignment IsActive Margin MaxHeight MaxWidth MinHeight MinWidth Pivot Scale useGUILayout VerticalAlignment Visibility Width ";

    /// <summary>
    /// A row holds the component, its settable names and the names of references among them, so a
    /// reference such as TargetElement belongs in both strings. Names must match the table keys
    /// exactly, in spelling and in case.
    /// </summary>
    [Theory]
    [InlineData(typeof(DynamicPlaceholder), Element + "Padding TargetElement", "TargetElement")]
    [InlineData(typeof(EffectHolderElement), Element + "AdjustSortingOrder AdjustSortingOrderOffset BaseScale EffectHeight EffectWidth ScalingMode", "")]
    [InlineData(typeof(SolvaneIgnoreArrangePanel), Element + "SpecificHeight SpecificWidth", "")]
    [InlineData(typeof(JustifiedPanel), Element + "JustificationHoriontalAlignment", "")]
    [InlineData(typeof(LayerDockPanel), Element + "FirstChildFill KeepSpaceDockBottom KeepSpaceDockLeft KeepSpaceDockRight KeepSpaceDockTop", "")]
    [InlineData(typeof(LayerPanel), Element, "")]
    [InlineData(typeof(ReverseStackPanel), Element + "Orientation Spacing", "")]
    [InlineData(typeof(SwapContainerElement), Element + "Padding Swapped TargetElement", "TargetElement")]
    [InlineData(typeof(UIElementBridge), Element + "ReportHeightAsInfinityToChildren ReportWidthAsInfinityToChildren UseLayoutSize", "")]
    [InlineData(
        typeof(TutorialMarker),
        Element + "AnimationDirection AnimationTarget DecorationBottom DecorationCenter DecorationLeft DecorationRight DecorationTop Destination Duration MarkerScale Position Rotation RotationTarget",
        "AnimationTarget DecorationBottom DecorationCenter DecorationLeft DecorationRight DecorationTop Destination RotationTarget")]
    [InlineData(typeof(TutorialMarkerAnimationContainer), Element + "Padding", "")]
    [InlineData(typeof(AggregateAnimation), "AnimationSource enabled IsActive Triggers useGUILayout", "AnimationSource")]
    [InlineData(
        typeof(SceneTriggerAggregateAnimation),
        "AnimationSourceBackEnter AnimationSourceBackLeave AnimationSourceEnter AnimationSourceLeave enabled IsActive Triggers useGUILayout",
        "AnimationSourceBackEnter AnimationSourceBackLeave AnimationSourceEnter AnimationSourceLeave")]
    [InlineData(typeof(ButtonReactivity), "AnimationSettingsOverride enabled useGUILayout", "AnimationSettingsOverride")]
    [InlineData(typeof(ButtonSound), "enabled Sound useGUILayout", "")]
    [InlineData(typeof(UIFeedback), "enabled IsActive useGUILayout", "")]
    [InlineData(typeof(PopupFeedbackSetting), "enabled FeedbackType useGUILayout", "")]
    [InlineData(typeof(AlphaMaskSpriteLight), "enabled maskSprite useGUILayout", "")]
    public void Styles_set_these_members(Type component, string members, string references)
    {
        // The component type is known only at run time, so the generic style is built by
        // reflection.
        var style = Activator.CreateInstance(typeof(GeneratedStyle<>).MakeGenericType(component))!;
        // Dropping empty entries matters here: a row of Element alone ends in a space, which would
        // otherwise add a blank name.
        Assert.Equal(Sort(members.Split(' ', StringSplitOptions.RemoveEmptyEntries)), KeysOf("Accessors"));
        Assert.Equal(Sort(references.Split(' ', StringSplitOptions.RemoveEmptyEntries)), KeysOf("ReferenceAdjusters"));

        // Looks the table up by its property name, so renaming Accessors or ReferenceAdjusters
        // breaks this test without a compile error.
        string KeysOf(string table) => Sort(((IDictionary)style.GetType().GetProperty(table)!.GetValue(style)!).Keys.Cast<string>());
    }

    /// <summary>
    /// Joins to one string, so a failure shows the names themselves. Ordinal order puts capitals
    /// first: "enabled Sound useGUILayout" becomes "Sound enabled useGUILayout".
    /// </summary>
    private static string Sort(IEnumerable<string> names) => string.Join(' ', names.Order(StringComparer.Ordinal));
}
