using Solvane.Quorin;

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
        second.AddComponent<Lamp>();
        Loop.Step(0.1f);
        Assert.False(second.IsAlive);
        Assert.Same(first, Lamp.Instance);

        Lamp.DestroyInstance();
        Loop.Step(0.1f);
        Assert.False(Lamp.IsExist);
    }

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

    private sealed class Lamp : SingletonBehaviour<Lamp>;
}
