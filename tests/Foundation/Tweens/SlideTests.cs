/*
 * Checks where UIAnimationHelper lets an element slide in from. LayoutTest provides the root, to
 * which the constructor adds a canvas, as the helper needs one above the element. The test puts
 * the element at the slide's start and measures its corner on the screen.
 */
using Foundation.Tests.Layout;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Animation;

namespace Foundation.Tests;

public sealed class SlideTests : LayoutTest
{
    public SlideTests() => Root.SceneObject.AddComponent<Canvas>();

    /// <summary>
    /// The element is 200 by 100. From the left its corner starts at -200, so its right side
    /// touches 0; from the right and the top it starts at the far edges, 640 and 1136.
    /// </summary>
    [Theory]
    [InlineData(Direction.LeftToRight, -200, 0)]
    [InlineData(Direction.RightToLeft, 640, 0)]
    [InlineData(Direction.BottomToTop, 0, -100)]
    [InlineData(Direction.TopToBottom, 0, 1136)]
    public void An_element_slides_in_from_just_outside_the_edge(Direction direction, float left, float bottom)
    {
        var element = AddContent(Root, 200, 100);
        Step();

        var slide = UIAnimationHelper.GetPosition(element, direction, 1, 0);

        var stands = element.Transform.LocalPosition;
        Assert.Equal((stands.X, stands.Y), (slide.To.X, slide.To.Y), Near);
        element.Transform.LocalPosition = new(slide.From, 0);
        var canvas = element.GetComponentInParent<Canvas>()!;
        // This is the lower left corner, half the size away from the centre.
        var corner = UIAnimationHelper.WorldToScreen(element.Transform.TransformPoint(new(-100, -50, 0)), canvas);
        // Relies on the two horizontal directions coming first in the enum.
        Assert.Equal(direction <= Direction.RightToLeft ? left : bottom, direction <= Direction.RightToLeft ? corner.X : corner.Y, 0.01);
    }

    [Fact]
    public void Canvases_in_the_world_are_refused()
    {
        var element = AddContent(Root, 200, 100);
        element.GetComponentInParent<Canvas>()!.Mode = CanvasMode.World;
        Assert.StartsWith(
            "PositionAnimation does not support for Canvas.RenderMode:",
            Assert.Throws<NotImplementedException>(() => UIAnimationHelper.GetPosition(element, Direction.LeftToRight, 1, 0)).Message);
    }

    private static bool Near((float X, float Y) a, (float X, float Y) b) => Math.Abs(a.X - b.X) + Math.Abs(a.Y - b.Y) < 0.01f;
}
