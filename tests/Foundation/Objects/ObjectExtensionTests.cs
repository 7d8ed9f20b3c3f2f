/*
 * Checks small extension methods: setting single coordinates of a transform, vector maths,
 * fetching or adding a component, and disposing after use. Each test gets its own scene object,
 * which Dispose destroys at once.
 */
using Talmet.Quorin.Extensions;

namespace Foundation.Tests;

public sealed class ObjectExtensionTests : IDisposable
{
    private readonly SceneObject item = new("item", typeof(RectTransform));

    public void Dispose() => EngineObject.DestroyImmediate(item);

    [Fact]
    public void Only_the_given_parts_of_a_place_change()
    {
        var rect = (RectTransform)item.Transform;
        rect.LocalPosition = new(1, 2, 3);
        // Arguments left out keep their old values, so only y changes; SizeDelta without arguments
        // below changes nothing.
        rect.PositionLocal(y: 5);
        Assert.Equal(new Vector3(1, 5, 3), rect.LocalPosition);
        rect.SizeDelta = new(10, 20);
        rect.SizeDelta(x: 7);
        rect.SizeDelta();
        Assert.Equal(new Vector2(7, 20), rect.SizeDelta);
    }

    [Fact]
    public void Vectors_turn_counter_clockwise()
    {
        var turned = new Vector2(1, 0).Rotate(MathF.PI / 2);
        // The cosine of a quarter turn is not exactly 0 in floats, hence the comparison through
        // Near.
        Assert.Equal((0, 1), (turned.X, turned.Y), new Near());
        Assert.Equal((1, -1), (Vector2.UnitX.Cross(Vector2.UnitY), Vector2.UnitY.Cross(Vector2.UnitX)));
        // IsZero has no tolerance: negative zero passes, 1e-30 does not.
        Assert.True((-0f).IsZero());
        Assert.False(1e-30f.IsZero() || float.NaN.IsZero());
    }

    [Fact]
    public void A_component_is_added_once()
    {
        var added = item.Transform.GetOrAddComponent(typeof(CanvasGroup));
        Assert.Same(added, item.Transform.GetOrAddComponent<CanvasGroup>());
    }

    [Fact]
    public void What_was_used_is_disposed_even_after_an_error()
    {
        var used = new BooleanDisposable();
        Assert.Throws<FormatException>(() => used.Using<BooleanDisposable, int>(_ => throw new FormatException()));
        Assert.True(used.IsDisposed);
    }

    private sealed class Near : IEqualityComparer<(float X, float Y)>
    {
        public bool Equals((float X, float Y) a, (float X, float Y) b) => Math.Abs(a.X - b.X) + Math.Abs(a.Y - b.Y) < 1e-5f;

        /// <summary>
        /// Pairs within the tolerance count as equal and must share a hash code, which only a
        /// constant ensures.
        /// </summary>
        public int GetHashCode((float X, float Y) value) => 0;
    }
}
