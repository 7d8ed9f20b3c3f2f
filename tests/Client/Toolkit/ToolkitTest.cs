using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Extensions;

namespace Client.Tests.Toolkit;

/// <summary>A screen that takes taps, and parts written as content.</summary>
public abstract class ToolkitTest : IDisposable
{
    private readonly ContentFiles files = new();
    private readonly SceneObject events = new("events", typeof(EventSystem), typeof(StandaloneInputModule));
    private int templates;

    protected ToolkitTest()
    {
        Screen = new SceneObject("screen", typeof(Canvas), typeof(GraphicRaycaster)).AddComponent<UISystem>();
        Page = UIElement.Create<Panel>(Screen.SceneObject, null);
    }

    protected UISystem Screen { get; }

    /// <summary>Fills the screen.</summary>
    protected Panel Page { get; }

    public virtual void Dispose()
    {
        Input.Reset();
        EngineObject.DestroyImmediate(Screen.SceneObject);
        EngineObject.DestroyImmediate(events);
        files.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Puts an element on the page, or below another object, and lays it out.</summary>
    protected T Add<T>(string text, SceneObject? parent = null)
        where T : Component
    {
        var copy = Template(text).Copy((parent ?? Page.SceneObject).Transform);
        Steps(2);
        return copy.GetComponent<T>()!;
    }

    protected SceneObject Template(string text)
    {
        var name = $"Template{templates++}";
        files.Write(name, $"<Template>{text}</Template>");
        return files.Folder.Load<SceneObject>(name)!;
    }

    protected static void Steps(int count, float seconds = 1 / 30f)
    {
        for (var i = 0; i < count; i++)
        {
            Loop.Step(seconds);
        }
    }

    /// <summary>The middle of an element, in pixels from the lower left.</summary>
    protected static Vector2 PlaceOf(Component item)
    {
        var place = (RectTransform)item.Transform;
        return place.TransformPoint(new(place.Rect.Center, 0)).ToVector2();
    }
}
