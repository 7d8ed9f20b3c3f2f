/*
 * Checks helpers for scene objects: a behaviour with a single instance, resizing a rectangle,
 * fitting a picture of fixed shape to a screen, and a signal for activation. Destruction is
 * checked after a step of the loop.
 */
using Solvane.Quorin;
using Solvane.Quorin.Core.Extensions;
using Solvane.Quorin.Features;

namespace Client.Tests.Helpers;

public sealed class ObjectTests
{
    [Fact]
    public void There_is_one_of_a_kind()
    {
        Assert.False(Lamp.IsExist);
        var first = Lamp.CreateInstance();
        Assert.Same(first, Lamp.CreateInstance());

        var second = new SceneObject("second");
        // A second Lamp loses its whole object, not just the component, and the first stays the
        // instance.
        second.AddComponent<Lamp>();
        Loop.Step(0.1f);
        Assert.False(second.IsAlive);
        Assert.Same(first, Lamp.Instance);

        Lamp.DestroyInstance();
        Loop.Step(0.1f);
        Assert.False(Lamp.IsExist);
    }

    /// <summary>
    /// The edges start at 0 and 100. The pivot divides the 100 added: at 0.5, 50 goes to each side,
    /// giving -50 and 150.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 200)]
    [InlineData(0.5f, -50, 150)]
    [InlineData(1, -100, 100)]
    public void A_rectangle_grows_around_its_pivot(float pivot, float left, float right)
    {
        var place = (RectTransform)new SceneObject("place", typeof(RectTransform)).Transform;
        (place.SizeDelta, place.Pivot, place.AnchoredPosition) = (new(100, 50), new(pivot, 0), new(100 * pivot, 0));
        place.SetWidth(200);
        Assert.Equal((left, right), (place.Rect.Min.X + place.Position.X, place.Rect.Max.X + place.Position.X));
        Assert.Equal(new((left + right) / 2, 25), place.GetCenterWorldPosition());
    }

    /// <summary>
    /// The shapes are compared as width over height. 1080/2340 is 0.4615 against 0.5634, so the
    /// picture takes 0.8192 of the height and half of the rest, 0.0904, lies below it. A wider
    /// screen leaves room at the sides instead.
    /// </summary>
    [Theory]
    [InlineData(1080, 2340, 0, 0.0904, 1, 0.8192)]
    [InlineData(1536, 2048, 0.1244, 0, 0.7512, 1)]
    [InlineData(640, 1136, 0, 0, 1, 1)]
    public void A_picture_of_a_fixed_shape_stands_in_the_middle_of_any_screen(float width, float height, double x, double y, double roomWidth, double roomHeight)
    {
        var room = FixedAspectCamera.FindRoom(640f / 1136, width / height);
        Assert.Equal([x, y, roomWidth, roomHeight], new[] { room.X, room.Y, room.Width, room.Height }.Select(static part => Math.Round(part, 4)));
    }

    [Fact]
    public void An_object_tells_that_it_is_there_and_each_time_that_it_comes_back()
    {
        var item = new SceneObject("item");
        var heard = item.OnActiveAsObservable().Record();
        Assert.Equal("()", heard.ToString());
        item.SetActive(false);
        item.SetActive(true);
        Assert.Equal("() ()", heard.ToString());
    }

    private sealed class Lamp : SingletonBehaviour<Lamp>;
}
