/*
 * Lets queued input reach the controls, through a raycaster on the canvas and an event system that
 * exists before the base constructor runs; tests queue input, then step the loop.
 */
using System.Numerics;

namespace Engine.Tests;

/// <summary>A canvas that takes input.</summary>
public abstract class ControlTest : UiTest
{
    private readonly SceneObject events = new("events", typeof(EventSystem), typeof(StandaloneInputModule));

    protected ControlTest() => Canvas.AddComponent<GraphicRaycaster>();

    public override void Dispose()
    {
        EngineObject.DestroyImmediate(events);
        base.Dispose();
    }

    protected static void Tap(Vector2 place)
    {
        Input.Tap(place);
        // The press and the release are handled in separate frames.
        Steps(2);
    }

    protected static void Steps(int count, float seconds = 0.02f)
    {
        for (var i = 0; i < count; i++)
        {
            Loop.Step(seconds);
        }
    }
}
