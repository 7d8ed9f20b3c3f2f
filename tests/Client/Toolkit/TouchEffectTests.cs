/*
 * Checks the effects that taps and drags leave on the screen. The constructor copies the manager
 * prefab and initializes it; tests then feed Input, step the loop and count the controllers that
 * Playing finds under the manager's child for that kind.
 */
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.UI;

namespace Client.Tests.Toolkit;

public sealed class TouchEffectTests : ToolkitTest
{
    private readonly Camera camera = CommonCamera.Instance.OverlapCamera;
    private readonly TouchEffectManager manager;

    public TouchEffectTests()
    {
        manager = Resources.Load<TouchEffectManager>("Prefabs/TouchEffects")!.Copy();
        manager.Initialize();
    }

    public override void Dispose()
    {
        EngineObject.DestroyImmediate(manager.SceneObject);
        base.Dispose();
    }

    [Fact]
    public void A_tap_plays_an_effect_where_the_finger_is_and_uses_it_again()
    {
        Input.Tap(new(100, 200));
        Steps(2);
        var effect = Assert.Single(Playing("TouchEffects"));
        Assert.Equal(new Vector2(100, 200), Round(camera.WorldToScreenPoint(effect.Transform.Position)));
        Assert.Empty(Playing("DragEffects"));

        Input.Tap(new(300, 200));
        Steps(2);
        var both = Playing("TouchEffects");
        Assert.Equal(2, both.Length);
        Assert.Contains(effect, both);
        Steps(60);
        // Ended effects are no longer found, yet the next tap must bring back one of the same two
        // controllers.
        Assert.Empty(Playing("TouchEffects"));

        Input.Tap(new(500, 600));
        Steps(2);

        // Their stars fly for different times, so the second may have ended first.
        Assert.Contains(Assert.Single(Playing("TouchEffects")), both);
    }

    [Fact]
    public void Only_the_first_finger_leaves_a_trail_and_only_when_it_is_fast()
    {
        Input.Press(new(100, 100), 5);
        Input.Press(new(300, 300), 6);
        Input.MoveTo(new(108, 100), 5);
        Input.MoveTo(new(400, 300), 6);
        Steps(3);
        Assert.Single(Playing("TouchEffects"));
        Assert.Empty(Playing("DragEffects"));
        // Finger 5 first moved 8 pixels without a trail; these 8.5, from 108 to 116.5, are enough.
        // Finger 6 moved 100 and left none, because it came second.
        Input.MoveTo(new(116.5f, 100), 5);
        Steps(2);
        Assert.Single(Playing("DragEffects"));
    }

    private static Vector2 Round(Vector3 place) => new(MathF.Round(place.X), MathF.Round(place.Y));

    private EffectController[] Playing(string kind) => manager.Transform.Find(kind)!.GetComponentsInChildren<EffectController>();
}
