/*
 * Checks that tweens bring components of a scene object to their end values. The constructor
 * builds an item with the needed components below a parent, the tests add tweens to it, and
 * Loop.Step runs them. Destroying the parent in Dispose takes the item with it.
 */
using Talmet.Quorin.Components.UI.Animation;

namespace Foundation.Tests;

public sealed class ElementTweenTests : IDisposable
{
    private readonly SceneObject parent = new("parent");
    private readonly SceneObject item = new("item", typeof(RectTransform));

    public ElementTweenTests()
    {
        item.Transform.SetParent(parent.Transform, false);
        item.AddComponent<SpriteRenderer>().Color = new(0.1f, 0.2f, 0.3f, 0.5f);
        item.AddComponent<CanvasGroup>();
    }

    public void Dispose() => EngineObject.DestroyImmediate(parent);

    [Fact]
    public void Fades_and_places_end_where_they_should()
    {
        // Moving the parent tells world from local places: world X 7 is local X 2 here.
        parent.Transform.Position = new(5, 0, 0);
        // The pivot is off centre so that a size tween that moved it would show.
        var rect = (RectTransform)item.Transform;
        (rect.SizeDelta, rect.Pivot) = (new(1, 1), new(0, 1));
        TweenSpriteRendererAlpha.Add(item, 0.1f, 1);
        TweenCanvasGroupAlpha.Add(item, 0.1f, 0.25f);
        TweenWorldPosition.Add(item, 0.1f, 7, 8, 9);
        TweenSizeDelta.Add(item, 0.1f, new Vector2(30, 40));
        TweenLocalScale.Add(item, 0.1f, new Vector3(2, 3, 4));
        // The step is twice the duration, so the tweens must stop at their ends and not run past
        // them.
        Loop.Step(0.2f);

        Assert.Equal(new Color(0.1f, 0.2f, 0.3f, 1), item.GetComponent<SpriteRenderer>()!.Color);
        Assert.Equal(0.25f, item.GetComponent<CanvasGroup>()!.Alpha);
        Assert.Equal(new Vector3(7, 8, 9), rect.Position);
        Assert.Equal((new Vector2(30, 40), new Vector2(0, 1)), (rect.SizeDelta, rect.Pivot));
        Assert.Equal(new Vector3(2, 3, 4), rect.LocalScale);

        // A Vector2 sets Z to 0; the tween before left it at 9.
        TweenLocalPosition.Add(item, 0.1f, new Vector2(10, 20));
        Loop.Step(0.2f);
        Assert.Equal(new Vector3(10, 20, 0), rect.LocalPosition);
    }

    [Fact]
    public void A_missing_target_is_an_error_at_the_start()
    {
        // The item has no camera and the parent has no RectTransform, so Add itself throws, before
        // any step.
        Assert.Throws<NullReferenceException>(() => TweenOrthographicSize.Add(item, 1, 1));
        Assert.Throws<InvalidCastException>(() => TweenSizeDelta.Add(parent, 1, default(Vector2)));
    }
}
