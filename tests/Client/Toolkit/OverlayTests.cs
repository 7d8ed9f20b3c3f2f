/*
 * Checks how a placeholder and two swap containers work across two canvases: the base class's
 * screen, which holds a button, and an overlay with sorting order 7 made in the constructor. The
 * tests add such an element to the overlay's panel, hand it the button through TargetElement or
 * SetAndSwap, and then look at the button's place, components and parent. Where the layout has to
 * catch up, Steps runs before the assertions. Dispose destroys the overlay before the base class
 * cleans up.
 */
using Solvane.Quorin.Features.UI.Controls;
using Solvane.Quorin.Features.UI.EngineUI;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Client.Tests.Toolkit;

/// <summary>A screen with a button, and an overlay above it that points at the button.</summary>
public sealed class OverlayTests : ToolkitTest
{
    private readonly SceneObject overlay;
    private readonly Panel layer;
    private readonly Button button;

    public OverlayTests()
    {
        // It is laid out after the screen, which is older.
        overlay = new("overlay", typeof(Canvas), typeof(GraphicRaycaster), typeof(UISystem));
        // The lifted button is expected at 8, one above this order, so a change here changes that
        // assertion too.
        overlay.GetComponent<Canvas>()!.SortingOrder = 7;
        layer = UIElement.Create<Panel>(overlay, null);
        button = Add<StackPanel>(
            "<StackPanel Margin='20, 30, 0, 0'><Panel Height='200'/><ImageElement with='Button' Width='100' Height='40' Margin='10, 10'/></StackPanel>")
            .GetComponentInChildren<Button>()!;
    }

    public override void Dispose()
    {
        EngineObject.DestroyImmediate(overlay);
        base.Dispose();
    }

    /// <param name="isRenewed">Whether the overlay is laid out anew at the same moment.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_placeholder_keeps_its_content_around_the_element_when_that_moves(bool isRenewed)
    {
        var frame = Add<DynamicPlaceholder>("<DynamicPlaceholder HorizontalAlignment='Left' VerticalAlignment='Top'><ImageElement/></DynamicPlaceholder>", layer.SceneObject);
        frame.TargetElement = button.GetComponent<UIElement>();
        Steps(2);
        Assert.Equal(PlaceOf(button), PlaceOf(frame.Content!));
        // The content covers the button with its margin: 100 + 2 × 10 wide and 40 + 2 × 10 high.
        // As the margin is the same on both sides, the two places still agree.
        Assert.Equal(new Vector2(120, 60), frame.Content!.RectTransform.Size);

        // The spacer is the first child of the StackPanel. Making it 300 instead of 200 high
        // pushes the button down by 100 without touching the button or the frame.
        var spacer = ((PanelBase)button.GetComponent<UIElement>()!.VisualParent!).InternalChildren[0];
        spacer.Height.Value = Length.FromAbsolute(300);
        if (isRenewed)
        {
            frame.InvalidateMeasure();
        }

        var former = PlaceOf(button);
        Steps(2);
        // Y grows upwards here, so a button that moved down by 100 has a Y that is smaller by 100.
        Assert.Equal(former.Y - 100, PlaceOf(button).Y);
        Assert.Equal(PlaceOf(button), PlaceOf(frame.Content!));
    }

    [Fact]
    public void A_container_lifts_the_element_above_the_overlay_and_puts_it_down_again()
    {
        var container = Add<SwapContainerElement>("<SwapContainerElement/>", layer.SceneObject);
        container.TargetElement = button.GetComponent<UIElement>();
        Assert.Null(button.GetComponent<Canvas>());

        container.Swapped.Value = true;
        var canvas = button.GetComponent<Canvas>()!;
        // The order is the overlay's 7 + 1. The canvas exists just while the button is lifted,
        // which is why it was null before the swap.
        Assert.Equal((true, 8, "TutorialUI"), (canvas.OverrideSorting, canvas.SortingOrder, canvas.SortingLayerName));

        var raycaster = button.GetComponent<GraphicRaycaster>()!;
        container.BlockInteraction.Value = true;
        Assert.False(raycaster.enabled);
        container.BlockInteraction.Value = false;
        Assert.True(raycaster.enabled);

        // Hiding the container must take both added components off the button, showing it must
        // lift the button again, and destroying it must put the button down for good.
        container.SceneObject.SetActive(false);
        Assert.Null(button.GetComponent<Canvas>());
        Assert.Null(button.GetComponent<GraphicRaycaster>());
        container.SceneObject.SetActive(true);
        Assert.NotNull(button.GetComponent<Canvas>());
        EngineObject.DestroyImmediate(container.SceneObject);
        Assert.Null(button.GetComponent<Canvas>());
    }

    [Fact]
    public void Only_the_lifted_element_takes_taps_through_an_overlay()
    {
        var taps = button.OnClickAsObservable().Record();
        // This panel fills the overlay and so lies over the button. The first tap is expected to
        // stop there and leave the record empty.
        Add<Panel>("<ImagePanel Stretch='Fill'/>", layer.SceneObject);
        Input.Tap(PlaceOf(button));
        Steps(12);
        Assert.Equal("", taps.ToString());

        // With Swapped set in the markup, the lift happens when the target is assigned. The same
        // tap now reaches the button, and the record holds one "()", the text of a Unit.
        var container = Add<SwapContainerElement>("<SwapContainerElement Swapped='true'/>", layer.SceneObject);
        container.TargetElement = button.GetComponent<UIElement>();
        Input.Tap(PlaceOf(button));
        Steps(3);
        Assert.Equal("()", taps.ToString());
    }

    [Fact]
    public void A_node_of_the_job_board_comes_back_to_its_place()
    {
        var container = Add<JobBoardSwapContainerObject>("<Panel with='JobBoardSwapContainerObject'/>", layer.SceneObject);
        var (parent, place, sibling) = (button.Transform.Parent, button.Transform.Position, button.Transform.SiblingIndex);
        // Returning is valid only between SetAndSwap and the first return. Before and after that,
        // ReturnObject throws.
        Assert.Throws<InvalidOperationException>(container.ReturnObject);
        var (room, spacer) = (Add<Placeholder>("<Placeholder/>"), Add<Panel>("<Panel/>", layer.SceneObject));
        // The last argument is the scale that the button has while it hangs in the container. The
        // return must restore parent, position, sibling index and a scale of 1.
        container.SetAndSwap(button, (RectTransform)Screen.Transform, room, spacer, 2);
        Assert.Equal((container.Transform, 2), (button.Transform.Parent, button.Transform.LocalScale.X));

        container.ReturnObject();
        Assert.Equal((parent, place, sibling, 1), (button.Transform.Parent, button.Transform.Position, button.Transform.SiblingIndex, button.Transform.LocalScale.X));
        Assert.Throws<InvalidOperationException>(container.ReturnObject);
    }
}
