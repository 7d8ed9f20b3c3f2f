/*
 * Pins down the two tables that GeneratedStyle offers for a component type, Accessors and
 * ReferenceAdjusters, both keyed by member name. One test counts the entries for a long list of
 * types through reflection, and the other spells out the names for Button and samples StackPanel.
 * The counts notice a member that is added or lost, but not one that is exchanged for another,
 * which only the spelled-out names can show.
 */
using System.Collections;
using Talmet.Quorin.Components.Imprex;
using Talmet.Quorin.Components.Imprex.Generated;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Components.UI.Controls.Primitives;

namespace Foundation.Tests.Styles;

/// <summary>Stored styles name members by these tables. A member more or less is a change to them that should be meant.</summary>
public class StyleTableTests
{
    /// <summary>
    /// Each row gives a component type, the size of its Accessors and the size of its
    /// ReferenceAdjusters. Button has 11 and 2, the same names that the test below lists one by
    /// one. The numbers cover the whole table, down to general members such as enabled and
    /// useGUILayout, so a change to a shared member can move several rows at once.
    /// </summary>
    [Theory]
    [InlineData(typeof(Graphic), 5, 0)]
    [InlineData(typeof(MaskableGraphic), 7, 0)]
    [InlineData(typeof(Image), 17, 0)]
    [InlineData(typeof(RawImage), 9, 0)]
    [InlineData(typeof(Text), 22, 0)]
    [InlineData(typeof(Mask), 3, 0)]
    [InlineData(typeof(RectMask2D), 2, 0)]
    [InlineData(typeof(Selectable), 10, 2)]
    [InlineData(typeof(Button), 11, 2)]
    [InlineData(typeof(Toggle), 15, 4)]
    [InlineData(typeof(ToggleGroup), 3, 0)]
    [InlineData(typeof(Slider), 19, 4)]
    [InlineData(typeof(Scrollbar), 16, 3)]
    [InlineData(typeof(ScrollRect), 22, 4)]
    [InlineData(typeof(Dropdown), 18, 7)]
    [InlineData(typeof(InputField), 35, 4)]
    [InlineData(typeof(RectTransform), 21, 1)]
    [InlineData(typeof(LayoutGroup), 4, 0)]
    [InlineData(typeof(HorizontalOrVerticalLayoutGroup), 7, 0)]
    [InlineData(typeof(HorizontalLayoutGroup), 7, 0)]
    [InlineData(typeof(VerticalLayoutGroup), 7, 0)]
    [InlineData(typeof(GridLayoutGroup), 10, 0)]
    [InlineData(typeof(LayoutElement), 9, 0)]
    [InlineData(typeof(ContentSizeFitter), 4, 0)]
    [InlineData(typeof(AspectRatioFitter), 4, 0)]
    [InlineData(typeof(CanvasScaler), 12, 0)]
    [InlineData(typeof(BaseMeshEffect), 2, 0)]
    [InlineData(typeof(Shadow), 5, 0)]
    [InlineData(typeof(Outline), 5, 0)]
    [InlineData(typeof(PositionAsUV1), 2, 0)]
    [InlineData(typeof(UIComponent), 2, 0)]
    [InlineData(typeof(EventSystem), 5, 1)]
    [InlineData(typeof(EventTrigger), 3, 0)]
    [InlineData(typeof(BaseInputModule), 2, 0)]
    [InlineData(typeof(PointerInputModule), 2, 0)]
    [InlineData(typeof(StandaloneInputModule), 9, 0)]
    [InlineData(typeof(BaseRaycaster), 2, 0)]
    [InlineData(typeof(GraphicRaycaster), 4, 0)]
    [InlineData(typeof(PhysicsRaycaster), 3, 0)]
    [InlineData(typeof(Physics2DRaycaster), 3, 0)]
    [InlineData(typeof(UIElement), 16, 0)]
    [InlineData(typeof(UISystem), 16, 0)]
    [InlineData(typeof(PanelBase), 16, 0)]
    [InlineData(typeof(Panel), 16, 0)]
    [InlineData(typeof(UnclippedPanel), 16, 0)]
    [InlineData(typeof(StackPanel), 18, 0)]
    [InlineData(typeof(DockPanel), 17, 0)]
    [InlineData(typeof(WrapPanel), 19, 0)]
    [InlineData(typeof(DockedWrapPanel), 19, 0)]
    [InlineData(typeof(UniformWrapPanel), 18, 0)]
    [InlineData(typeof(UniformGrid), 19, 0)]
    [InlineData(typeof(GraphicCast), 5, 0)]
    [InlineData(typeof(TextSpacing), 5, 1)]
    [InlineData(typeof(ValueColorTint), 7, 0)]
    [InlineData(typeof(ContentControl), 17, 0)]
    [InlineData(typeof(Placeholder), 21, 0)]
    [InlineData(typeof(ImageElement), 22, 0)]
    [InlineData(typeof(ImagePanel), 22, 0)]
    [InlineData(typeof(RawImageElement), 20, 0)]
    [InlineData(typeof(TiledImage), 19, 0)]
    [InlineData(typeof(TextElement), 19, 0)]
    [InlineData(typeof(Gauge), 26, 0)]
    [InlineData(typeof(ProgressiveGauge), 27, 0)]
    [InlineData(typeof(DropShadow), 6, 0)]
    [InlineData(typeof(RichOutline), 6, 0)]
    [InlineData(typeof(ScrollViewer), 23, 0)]
    [InlineData(typeof(ScrollContentHost), 17, 0)]
    [InlineData(typeof(ScrollBarElement), 19, 0)]
    [InlineData(typeof(StatusBar), 16, 0)]
    [InlineData(typeof(FixedAspectRatio), 21, 0)]
    [InlineData(typeof(ImprexizedToggle), 2, 0)]
    [InlineData(typeof(VirtualizedPanelBase), 17, 0)]
    [InlineData(typeof(VirtualizedStackPanel), 19, 0)]
    [InlineData(typeof(VirtualizedWrapPanel), 20, 0)]
    [InlineData(typeof(VirtualizedUniformWrapPanel), 19, 0)]
    public void Each_kind_of_component_has_its_table(Type component, int members, int references)
    {
        // The component type is known only at run time, so the generic type is closed and created
        // by reflection. This needs a public constructor without parameters and a type that meets
        // the constraints of GeneratedStyle, or the row fails with an exception before anything is
        // counted.
        var style = Activator.CreateInstance(typeof(GeneratedStyle<>).MakeGenericType(component))!;
        Assert.Equal((members, references), (Count("Accessors"), Count("ReferenceAdjusters")));

        // Since style is a plain object here, the tables are looked up by the names of their
        // properties. Renaming a property still compiles but fails at run time, as GetProperty
        // then returns null. The table also has to implement the non-generic ICollection, as
        // Dictionary does, for the cast to work.
        int Count(string table) => ((ICollection)style.GetType().GetProperty(table)!.GetValue(style)!).Count;
    }

    [Fact]
    public void A_table_holds_the_names_as_the_component_has_them()
    {
        // The names stand in alphabetical order regardless of case, and a new one has to be put in
        // its place, because the comparison below goes by position.
        string[] expected =
        [
            "AnimationTriggers", "Colors", "enabled", "Image", "Interactable", "Navigation", "OnClick", "SpriteState", "TargetGraphic", "Transition", "useGUILayout",
        ];
        // The keys are sorted because the order within a table doesn't matter. Ignoring case puts
        // enabled between Colors and Image; a purely ordinal order would move it behind
        // Transition.
        Assert.Equal(expected, new GeneratedStyle<Button>().Accessors.Keys.Order(StringComparer.OrdinalIgnoreCase));
        // Both names are among the 11 above as well, so a member with a reference adjuster has an
        // accessor too.
        Assert.Equal(["Image", "TargetGraphic"], new GeneratedStyle<Button>().ReferenceAdjusters.Keys.Order());
        Assert.Contains("Spacing", new GeneratedStyle<StackPanel>().Accessors.Keys);
        // The row for StackPanel only fixes the number 18. This keeps Padding from slipping in for
        // some other member without the count showing it.
        Assert.DoesNotContain("Padding", new GeneratedStyle<StackPanel>().Accessors.Keys);
        // Two styles for the same component share one table object, so an entry changed through
        // one of them would be changed for the other.
        Assert.Same(new GeneratedStyle<Button>().Accessors, new GeneratedStyle<Button>().Accessors);
    }
}
