/*
 * Checks the arithmetic of Transform and RectTransform: places under turned and scaled parents,
 * angles, anchors and edges. Each test begins with a new parent and child that are not yet
 * connected, and joins them itself, because whether SetParent keeps the world place is often the
 * point. Adding a RectTransform replaces the plain transform, so the tests of rectangles go on
 * with the component that AddComponent returns. Expected values are worked out by hand, and most
 * are compared with a small tolerance.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class TransformTests
{
    private readonly Transform parent = new SceneObject("parent").Transform;
    private readonly Transform child = new SceneObject("child").Transform;

    [Fact]
    public void A_change_of_parent_keeps_the_place_in_the_world_if_asked()
    {
        parent.LocalPosition = new(10, 20, 0);
        parent.LocalEulerAngles = new(0, 0, 90);
        parent.LocalScale = new(2, 2, 1);
        child.LocalPosition = new(1, 2, 3);

        child.SetParent(parent);
        AssertNear(new(1, 2, 3), child.Position);
        AssertNear(new(1, 1, 1), child.LossyScale);

        child.SetParent(null, keepWorldPlace: false);
        child.LocalPosition = new(1, 0, 0);
        child.SetParent(parent, keepWorldPlace: false);
        // The local (1, 0, 0) is doubled to (2, 0, 0), turned by 90 degrees to (0, 2, 0) and moved
        // by (10, 20, 0).
        AssertNear(new(10, 22, 0), child.Position);
    }

    [Fact]
    public void An_axis_scaled_to_nothing_still_has_a_way_back()
    {
        parent.LocalScale = new(2, 2, 0);
        child.LocalPosition = new(4, 6, 8);
        child.SetParent(parent);
        AssertNear(new(4, 6, 0), child.Position);
        // On the flattened axis the way back gives 0 instead of dividing by zero; the others are
        // halved as usual.
        AssertNear(new(2, 3, 0), parent.InverseTransformPoint(new(4, 6, 5)));
    }

    [Fact]
    public void No_object_becomes_its_own_descendant()
    {
        child.SetParent(parent);
        Assert.Throws<ArgumentException>(() => parent.SetParent(child));
    }

    /// <summary>
    /// The angles themselves are compared, so 270 has to come back as 270 and not as -90. At 90
    /// degrees around x the other two axes coincide, and the split between them must still come out
    /// as it went in.
    /// </summary>
    [Theory]
    [InlineData(30, 40, 50)]
    [InlineData(0, 0, 270)]
    [InlineData(90, 0, 0)]
    public void Angles_survive_the_way_through_a_rotation(float x, float y, float z) =>
        AssertNear(new(x, y, z), Angles.FromRotation(Angles.ToRotation(new(x, y, z))), 0.05f);

    [Fact]
    public void Anchors_follow_the_parents_rectangle()
    {
        var frame = parent.SceneObject.AddComponent<RectTransform>();
        frame.SizeDelta = new(200, 100);
        child.SetParent(frame, false);
        var box = child.SceneObject.AddComponent<RectTransform>();
        (box.AnchorMin, box.AnchorMax) = (Vector2.Zero, Vector2.One);
        (box.OffsetMin, box.OffsetMax) = (new(10, 20), new(-30, -5));

        // The width is 200 - 10 - 30 = 160 and the height 100 - 20 - 5 = 75. The edges lie at -90
        // and 70 and at -30 and 45, which puts the middle at (-10, 7.5).
        Assert.Equal(new Vector2(160, 75), box.Rect.Size);
        Assert.Equal(new Vector3(-10, 7.5f, 0), box.LocalPosition);

        frame.SizeDelta = new(300, 100);
        // The offsets stay, so the box takes up the whole growth of its parent: 300 - 40 = 260.
        Assert.Equal(260, box.Rect.Width);
        Assert.Equal(new Vector3(-10, 7.5f, 0), box.Position);
    }

    /// <summary>
    /// The parent reaches from -100 to 100. From the left, 5 inwards gives -95 and 30 more gives
    /// -65; from the right the same numbers are mirrored.
    /// </summary>
    [Theory]
    [InlineData(RectEdge.Left, 5, 30, -95, -65)]
    [InlineData(RectEdge.Right, 5, 30, 65, 95)]
    public void An_edge_holds_the_rectangle_at_its_distance(RectEdge edge, float inset, float size, float left, float right)
    {
        var frame = parent.SceneObject.AddComponent<RectTransform>();
        frame.SizeDelta = new(200, 100);
        child.SetParent(frame, false);
        var box = child.SceneObject.AddComponent<RectTransform>();
        box.SetInsetAndSizeFromParentEdge(edge, inset, size);

        Span<Vector3> corners = stackalloc Vector3[4];
        box.GetWorldCorners(corners);
        // Corners 0 and 2 lie opposite each other, so they give the left and the right edge.
        Assert.Equal(left, corners[0].X, 0.001);
        Assert.Equal(right, corners[2].X, 0.001);
    }

    [Fact]
    public void A_new_size_is_told_to_all_whose_size_follows()
    {
        var frame = parent.SceneObject.AddComponent<RectTransform>();
        child.SetParent(frame, false);
        var box = child.SceneObject.AddComponent<RectTransform>();
        var witness = child.SceneObject.AddComponent<SizeWitness>();

        frame.SizeDelta = new(300, 300);
        // The anchors still lie on one point, so the box keeps its size and isn't told.
        Assert.Equal(0, witness.Changes);

        (box.AnchorMin, box.AnchorMax) = (Vector2.Zero, Vector2.One);
        // Moving the anchors may itself change the rectangle, so the count starts again here.
        witness.Changes = 0;
        frame.SizeDelta = new(400, 400);
        Assert.Equal(1, witness.Changes);
    }

    private static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 0.001f) =>
        Assert.True((expected - actual).Length() < tolerance, $"Expected {expected}, got {actual}");

    private sealed class SizeWitness : ScriptComponent
    {
        public int Changes { get; set; }

        protected override void OnRectChanged() => Changes++;
    }
}
