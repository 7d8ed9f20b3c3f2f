/*
 * Checks how input becomes pointer events and which object receives them. Listen puts a Listener
 * on an object, and all listeners of a test write "label.event" into the one list heard, so the
 * order across objects shows too. Input is queued first; Step then runs one frame and returns what
 * was heard in it, while Take returns what was heard without running a frame. Touched wraps a
 * whole tap and names the object that took the press. The listener classes at the end differ only
 * in the handler interfaces they implement.
 */
using System.Numerics;
using Engine.Platform;

namespace Engine.Tests;

public sealed class EventTests : ControlTest
{
    private readonly List<string> heard = [];

    [Fact]
    public void A_tap_is_down_then_up_and_click_in_one_frame()
    {
        Listen<Presses>("a", Add<Image>(0, 0, 100, 100));
        Input.Tap(new(50, 50));
        // Tap queues both halves at once, yet each gets a frame of its own, so a quick tap is not
        // lost between two frames.
        Assert.Equal("a.down", Step());
        Assert.Equal("a.up a.click", Step());
    }

    [Fact]
    public void A_release_beside_the_pressed_object_is_no_click()
    {
        Listen<Presses>("a", Add<Image>(0, 0, 100, 100));
        Input.Press(new(50, 50));
        // The picture ends at 100, so the release at 150 is outside. The pressed object still
        // hears the up, but no click.
        Input.Release(new(150, 50));
        Step();
        Assert.Equal("a.up", Step());
    }

    [Fact]
    public void A_drag_begins_past_the_threshold_and_ends_after_the_click()
    {
        var image = Add<Image>(0, 0, 300, 300);
        Listen<Presses>("a", image);
        Listen<Drags>("a", image);
        // Four moves of 5 pixels. The one to 55 is too short and stays silent, the one to 60
        // begins the drag, and the ones to 65 and 70 only continue it.
        Input.Drag(new(50, 50), new(70, 50), steps: 4);
        Assert.Equal("a.down a.potential", Step());
        Assert.Equal("", Step());
        Assert.Equal("a.begin a.drag", Step());
        Assert.Equal("a.drag", Step());
        Assert.Equal("a.drag", Step());
        // The object that was pressed is also the one dragged, so the drag does not cost it the
        // click.
        Assert.Equal("a.up a.click a.end", Step());
    }

    [Fact]
    public void A_handler_can_do_without_the_threshold()
    {
        var image = Add<Image>(0, 0, 300, 300);
        Listen<Drags>("a", image).IsEager = true;
        // A move of 2 pixels would stay below the threshold. It begins the drag only because the
        // listener turned the threshold off when it was pressed.
        Input.Drag(new(50, 50), new(52, 50), steps: 1);
        Assert.Equal("a.potential", Step());
        Assert.Equal("a.begin a.drag", Step());
    }

    [Fact]
    public void A_button_in_a_list_is_let_go_without_a_click_when_the_list_is_dragged()
    {
        var list = Add<Image>(0, 0, 300, 300);
        Listen<Drags>("list", list);
        Listen<Presses>("button", Add<Image>(0, 0, 100, 100, list));
        Input.Drag(new(50, 50), new(70, 50), steps: 1);
        Assert.Equal("button.down list.potential", Step());
        // The drag belongs to another object than the press. The button is therefore let go
        // between the beginning and the first drag event, and the release brings it neither an up
        // nor a click.
        Assert.Equal("list.begin button.up list.drag", Step());
        Assert.Equal("list.end", Step());
    }

    [Fact]
    public void A_hand_that_trembles_taps_a_button_in_something_that_follows_every_movement()
    {
        var panel = Add<Image>(0, 0, 300, 300);
        Listen<Drags>("panel", panel).IsEager = true;
        Listen<Presses>("button", Add<Image>(0, 0, 100, 100, panel));
        Input.Drag(new(50, 50), new(52, 50), steps: 1);
        Assert.Equal("button.down panel.potential", Step());
        // The panel drags at once, but 2 pixels are still within the threshold, so the button
        // keeps its press and gets its click. Compare the list above, where 20 pixels take it
        // away.
        Assert.Equal("panel.begin panel.drag", Step());
        Assert.Equal("button.up button.click panel.end", Step());
    }

    [Fact]
    public void What_lies_beyond_the_edge_of_the_picture_is_never_hit_but_a_drag_reaches_there()
    {
        // The picture reaches 200 pixels past the right edge, so the tap at 50 past it is inside
        // the picture but off the screen.
        var image = Add<Image>(Screen.Width - 100, 0, 300, 100);
        Listen<Presses>("a", image);
        Input.Tap(new(Screen.Width + 50, 50));
        // Two silent frames, joined by the space between them.
        Assert.Equal(" ", $"{Step()} {Step()}");

        Listen<Drags>("a", image);
        Input.Drag(new(Screen.Width - 50, 50), new(Screen.Width + 50, 50), steps: 1);
        Assert.Equal("a.down a.potential", Step());
        Assert.Equal("a.begin a.drag", Step());
        // The release is off the screen and hits nothing, so there is an up and an end but no
        // click.
        Assert.Equal("a.up a.end", Step());
    }

    [Fact]
    public void The_system_can_take_a_finger_away()
    {
        var image = Add<Image>(0, 0, 300, 300);
        Listen<Presses>("a", image);
        Input.Press(new(50, 50));
        Step();
        var system = EventSystem.Current!;
        system.enabled = false;
        // The up comes at once from switching the system off. Take is needed, as Step would clear
        // it before running the frame.
        Assert.Equal("a.up", Take());

        system.enabled = true;
        Input.Release(new(50, 50));
        // The finger was already let go, so its real release must not bring a second up.
        Assert.Equal("", Step());
    }

    [Fact]
    public void Of_two_buttons_tapped_at_once_only_the_first_leads_on()
    {
        var clicks = 0;
        for (var i = 0; i < 2; i++)
        {
            Add<Image>(i * 200, 0, 100, 100).AddComponent<Button>().OnClick.Add(() =>
            {
                clicks++;
                // Switches input off in the first click, as a button that leads to another screen
                // might. The ?. lets the handler pass when there is no current system.
                EventSystem.Current?.enabled = false;
            });
            Input.Press(new((i * 200) + 50, 50), finger: i + 1);
        }

        Step();
        // Both releases are queued for the same frame, so the second click has to be held back in
        // the middle of handling it.
        Input.Release(new(50, 50), finger: 1);
        Input.Release(new(250, 50), finger: 2);
        Step();

        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Fingers_press_apart_from_each_other()
    {
        Listen<Presses>("a", Add<Image>(0, 0, 100, 100));
        Listen<Presses>("b", Add<Image>(200, 0, 100, 100));
        Input.Press(new(50, 50), finger: 1);
        Input.Press(new(250, 50), finger: 2);
        // Presses of different fingers share a frame, and each finger keeps its own pressed object
        // until its own release.
        Assert.Equal("a.down b.down", Step());
        Input.Release(new(250, 50), finger: 2);
        Assert.Equal("b.up b.click", Step());
        Input.Release(new(50, 50), finger: 1);
        Assert.Equal("a.up a.click", Step());
    }

    [Fact]
    public void The_other_half_of_a_double_click_reaches_only_what_took_the_first()
    {
        Listen<Presses>("list", Add<Image>(0, 0, 300, 300));
        Assert.Equal("list", Touched(pause: 0.1f));
        // The same object may be tapped again at once; only a change of taker makes a quick press
        // suspicious.
        Assert.Equal("list", Touched(pause: 0.1f));

        var popup = Add<Image>(0, 0, 100, 100);
        Listen<Presses>("popup", popup);
        // The popup now covers the place where the list took the press 0.14 seconds before (two
        // frames of 0.02 and the pause), so this press is dropped.
        Assert.Equal("", Touched(pause: 0.1f));
        // A press elsewhere, on the list itself, counts. After it the popup can be pressed as
        // well, though the pause was just as short.
        Assert.Equal("list", Touched(new(200, 200), pause: 0.1f));
        Assert.Equal("popup", Touched(pause: 0.1f));

        // After LetGo the popup no longer counts as the taker of the last press, so its own quick
        // second press is dropped too.
        EventSystem.Current!.LetGo(popup.SceneObject);
        Assert.Equal("", Touched());
    }

    [Fact]
    public void The_other_half_of_a_double_click_leaves_the_field_that_the_first_has_chosen()
    {
        var field = Add<Image>(0, 200, 100, 100).SceneObject;
        Listen<Presses>("pencil", Add<Image>(0, 0, 100, 100));
        Touched(pause: 0.1f);
        EventSystem.Current!.Select(field);
        // This quick press would normally clear the selection, as the pencil is not the selected
        // object. It is ignored, and its default pause of 0.4 lets the next one count and clear
        // it.
        Touched();
        Assert.Same(field, EventSystem.Current.Selected);
        Touched();
        Assert.Null(EventSystem.Current.Selected);
    }

    [Fact]
    public void Whoever_taps_on_quickly_loses_one_tap_at_most_and_flicks_are_no_clicks()
    {
        Listen<Presses>("first", Add<Image>(0, 0, 100, 100));
        Assert.Equal("first", Touched(pause: 0.2f));
        Listen<Presses>("second", Add<Image>(0, 0, 100, 100));
        // The presses are 0.24 seconds apart, still close enough to be halves of a double-click,
        // so the first one on the new object is lost.
        Assert.Equal("", Touched(pause: 0.2f));
        Assert.Equal("second", Touched(pause: 0.2f));
        Listen<Presses>("third", Add<Image>(0, 0, 100, 100));
        // A new object is on top again, but the press before was not a first half, as it followed
        // a dropped one. So this one counts.
        Assert.Equal("third", Touched(pause: 0.2f));

        Listen<Drags>("list", Add<Image>(0, 0, 100, 100));
        // Ends any double-click from the taps above, so that only the flick can influence the last
        // press.
        Loop.Step(0.4f);
        Input.Drag(new(20, 20), new(60, 20), steps: 1);
        Step();
        Step();
        Step();
        Listen<Presses>("last", Add<Image>(0, 0, 100, 100));
        // The flick went down at the same place a few frames ago. As it made no click, this press
        // is not its other half.
        Assert.Equal("last", Touched());
    }

    [Fact]
    public void What_is_drawn_in_front_is_hit_first()
    {
        var back = Add<Canvas>(0, 0, 300, 300);
        back.AddComponent<GraphicRaycaster>();
        Listen<Presses>("raised", Add<Image>(0, 0, 100, 100, back));
        Listen<Presses>("first", Add<Image>(0, 0, 100, 100));
        Listen<Presses>("second", Add<Image>(0, 0, 100, 100));
        // The inner canvas was added first and does not override the order yet, so it is drawn,
        // and hit, below its later siblings.
        Assert.Equal("second", Touched());

        (back.OverrideSorting, back.SortingOrder) = (true, 1);
        Assert.Equal("raised", Touched());

        back.SortingOrder = -1;
        Assert.Equal("second", Touched());
    }

    [Fact]
    public void A_mask_is_hit_whether_or_not_its_shape_is_drawn()
    {
        Listen<Presses>("behind", Add<Image>(0, 0, 100, 100));
        var shape = Add<Image>(0, 0, 100, 100);
        var mask = shape.AddComponent<Mask>();
        Listen<Presses>("mask", shape);
        Assert.Equal("mask", Touched());

        mask.ShowMaskGraphic = false;
        // The hidden shape must still take the press, or it would fall through to the picture
        // behind.
        Assert.Equal("mask", Touched());
    }

    /// <summary>
    /// Each case switches off one thing that lets the cover be hit. The press at (20, 20) lies on
    /// the front picture and inside the cover of 40, so it reaches the front until then.
    /// </summary>
    [Theory]
    [InlineData("RaycastTarget")]
    [InlineData("BlocksRaycasts")]
    [InlineData("Filter")]
    [InlineData("Raycaster")]
    [InlineData("Mask")]
    [InlineData("Inactive")]
    public void Hits_go_through_to_what_lies_behind(string reason)
    {
        Listen<Presses>("behind", Add<Image>(0, 0, 100, 100));
        var cover = Add<Canvas>(0, 0, 40, 40);
        var raycaster = cover.AddComponent<GraphicRaycaster>();
        var image = Add<Image>(0, 0, 100, 100, cover);
        Listen<Presses>("front", image);
        Assert.Equal("front", Touched());

        switch (reason)
        {
            case "RaycastTarget": image.RaycastTarget = false; break;
            case "BlocksRaycasts": cover.AddComponent<CanvasGroup>().BlocksRaycasts = false; break;
            case "Filter": cover.AddComponent<Untouchable>(); break;
            case "Raycaster": raycaster.enabled = false; break;
            // The mask shrinks the cover to 10 by 10, which leaves the point (20, 20) outside.
            case "Mask": cover.AddComponent<RectMask2D>().RectTransform.SizeDelta = new(10); break;
            case "Inactive": cover.SceneObject.SetActive(false); break;
        }

        Assert.Equal("behind", Touched());
    }

    /// <summary>
    /// The left half of the texture is opaque. Simply stretched to 100, it ends at 50. Sliced, the
    /// right border keeps its 10 units and the opaque half stretches from 0 to 90, so 88 hits and
    /// 92 does not.
    /// </summary>
    [Theory]
    [InlineData(ImageType.Simple, 49, true)]
    [InlineData(ImageType.Simple, 51, false)]
    [InlineData(ImageType.Sliced, 88, true)]
    [InlineData(ImageType.Sliced, 92, false)]
    public void A_picture_can_be_hit_only_where_it_is_opaque(ImageType type, float x, bool isHit)
    {
        var texture = new Texture(20, 20);
        // The remainder by 20 is the column, so columns 0 to 9 are opaque and 10 to 19 clear in
        // every row.
        texture.SetPixels([.. Enumerable.Range(0, 400).Select(pixel => new Color32(0, 0, 0, pixel % 20 < 10 ? (byte)255 : (byte)0))]);
        var image = Add<Image>(0, 0, 100, 100);
        (image.Sprite, image.Type, image.EventAlphaThreshold) = (new(texture, new(0, 0, 20, 20), default, border: new(0, 1, 10, 1)), type, 0.5f);
        Listen<Presses>("a", image);
        Assert.Equal(isHit ? "a" : "", Touched(new(x, 50)));
    }

    [Fact]
    public void The_mouse_enters_and_leaves_with_all_objects_around()
    {
        var outer = Add<Image>(0, 0, 300, 300);
        Listen<Hovers>("outer", outer);
        Listen<Hovers>("inner", Add<Image>(0, 0, 100, 100, outer));
        Input.Press(new(50, 50));
        Input.MoveTo(new(200, 200));
        Input.MoveTo(new(500, 500));
        // Entering goes from the outside in. Moving on to (200, 200) leaves only the inner object,
        // because the outer one is still below the mouse.
        Assert.Equal("outer.enter inner.enter", Step());
        Assert.Equal("inner.exit", Step());
        Assert.Equal("outer.exit", Step());
    }

    [Fact]
    public void A_resting_mouse_enters_what_is_left_when_the_object_below_it_goes()
    {
        Listen<Hovers>("behind", Add<Image>(0, 0, 100, 100));
        var front = Add<Image>(0, 0, 100, 100);
        Input.Send(new(InputEventKind.Pointer) { Position = new(50, 50) });
        Assert.Equal("", Step());

        EngineObject.DestroyImmediate(front.SceneObject);

        // No input has come since the mouse was placed, so the hit must be looked up anew in a
        // frame without any.
        Assert.Equal("behind.enter", Step());
    }

    [Fact]
    public void What_comes_back_below_a_resting_mouse_is_entered_again()
    {
        var image = Add<Image>(0, 0, 100, 100);
        Listen<Hovers>("a", image);
        Input.Send(new(InputEventKind.Pointer) { Position = new(50, 50) });
        Assert.Equal("a.enter", Step());

        image.SceneObject.SetActive(false);
        // This frame lets the system notice that the object is gone. What is heard in it is
        // dropped by the next Step.
        Step();
        image.SceneObject.SetActive(true);
        Input.Press(new(50, 50));
        Assert.Equal("a.enter", Step());
    }

    [Fact]
    public void Whoever_is_pressed_is_let_go_though_input_ends_meanwhile()
    {
        var image = Add<Image>(0, 0, 100, 100);
        Listen<Presses>("a", image);
        // Switches input off while the press is still being handled. The up must then follow in
        // the same frame, or the object would stay pressed.
        image.On(UIEvents.PointerDown).Subscribe(_ => EventSystem.Current?.enabled = false);
        Input.Press(new(50, 50));
        Assert.Equal("a.down a.up", Step());
    }

    [Fact]
    public void A_camera_with_a_raycaster_hits_colliders_even_flat_ones()
    {
        var camera = new SceneObject("camera", typeof(Camera), typeof(PhysicsRaycaster)).GetComponent<Camera>()!;
        camera.Transform.Position = new(0, 0, -10);
        var figure = new SceneObject("figure", typeof(BoxCollider2D), typeof(BoxCollider));
        figure.Transform.LocalScale = new(2, 2, 0);
        Listen<Presses>("figure", figure.Transform);

        var center = Screen.Size / 2;
        // The orthographic size is half the height of the view in units, so half the screen height
        // divided by it gives the pixels of one unit.
        var pixelsPerUnit = Screen.Height / 2 / camera.OrthographicSize;
        // Scaled by 2, the figure reaches 1 unit from the centre: 0.9 hits and 1.1 misses. Its
        // depth is scaled to 0, which must not make it unhittable.
        Assert.Equal("figure", Touched(center + new Vector2(0.9f * pixelsPerUnit, 0)));
        Assert.Equal("", Touched(center + new Vector2(1.1f * pixelsPerUnit, 0)));

        Listen<Presses>("over", Add<Image>(0, 0, 640, 1136));
        // The canvas lies over the whole picture, so it is hit before anything the camera sees.
        Assert.Equal("over", Touched(center));
        EngineObject.DestroyImmediate(camera.SceneObject);
        EngineObject.DestroyImmediate(figure);
    }

    [Fact]
    public void Figures_and_canvases_before_one_camera_are_hit_in_their_drawing_order()
    {
        var camera = new SceneObject("camera", typeof(Camera), typeof(PhysicsRaycaster)).GetComponent<Camera>()!;
        camera.Transform.Position = new(7, -3, -10);
        (Canvas.Mode, Canvas.WorldCamera) = (CanvasMode.Camera, camera);
        Listen<Presses>("panel", Add<Image>(0, 0, 100, 100));
        Assert.Equal("panel", Touched(new(90, 90)));
        Assert.Equal("", Touched(new(110, 90)));

        var figure = new SceneObject("figure", typeof(BoxCollider2D), typeof(SpriteRenderer));
        figure.Transform.Position = camera.ScreenToWorldPoint(new(50, 50, 200));
        Listen<Presses>("figure", figure.Transform);
        Assert.Equal("panel", Touched(new(50, 50)));

        figure.GetComponent<SpriteRenderer>()!.SortingOrder = 1;
        // The figure has not moved. Its higher sorting order alone draws it over the canvas, and
        // the hit follows the drawing.
        Assert.Equal("figure", Touched(new(50, 50)));
        EngineObject.DestroyImmediate(camera.SceneObject);
        EngineObject.DestroyImmediate(figure);
    }

    [Fact]
    public void Only_the_first_event_system_works_and_the_next_follows_it()
    {
        // ControlTest has already made an event system, so this is the second. Taps must arrive
        // both beside it and after it is destroyed.
        var second = new SceneObject("events", typeof(EventSystem), typeof(StandaloneInputModule));
        Listen<Presses>("a", Add<Image>(0, 0, 100, 100));
        Assert.Equal("a", Touched());
        EngineObject.Destroy(second);
        Assert.Equal("a", Touched());
    }

    [Fact]
    public void The_right_mouse_button_holds_the_nearest_that_can_be_held()
    {
        var panel = Add<Image>(0, 0, 300, 300);
        Listen<Holds>("panel", panel);
        Listen<Presses>("button", Add<Image>(0, 0, 100, 100, panel));
        Input.Point(new(50, 50));
        Input.HoldButton(1, isDown: true);
        Input.HoldButton(1, isDown: false);
        // The button on top has no hold handler, so the search goes up to the panel.
        Assert.Equal("panel.hold", Step());
        Assert.Equal("panel.end", Step());

        Input.HoldButton(1, isDown: true);
        Step();
        EventSystem.Current!.enabled = false;
        // Switching the system off ends a hold at once, even though the mouse button is still
        // down.
        Assert.Equal("panel.end", Take());
    }

    [Fact]
    public void The_mouse_shows_what_a_press_would_reach()
    {
        var button = Add<Image>(0, 0, 100, 100).AddComponent<Button>();
        Add<Image>(0, 0, 100, 100, button);
        Add<Image>(200, 0, 100, 100).AddComponent<InputField>();
        Listen<Presses>("area", Add<Image>(400, 0, 100, 100));
        Assert.Equal(PointerShape.Text, ShapeAt(new(250, 50)));
        Assert.Equal(PointerShape.Hand, ShapeAt(new(450, 50)));
        // The child on top takes no press itself, so the button around it decides the shape. This
        // place comes last because the mouse has to rest on the button for the tints below.
        Assert.Equal(PointerShape.Hand, ShapeAt(new(50, 50)));
        Loop.Step(0.1f);
        // The first two items are the button and its child, which are darkened together. The last
        // item, the area, keeps its full tint.
        Assert.All(Draw()[..2], item => Assert.InRange(item.Tint.R, 0.5f, 0.95f));
        Assert.Equal(1, Draw()[^1].Tint.R);

        button.Interactable = false;
        Loop.Step(0.3f);
        Assert.Equal(PointerShape.Arrow, Input.PointerShape);
        Assert.Equal(1, Draw()[1].Tint.R);

        static PointerShape ShapeAt(Vector2 place)
        {
            Input.Point(place);
            Loop.Step(0.02f);
            return Input.PointerShape;
        }
    }

    [Fact]
    public void Code_can_send_events_to_an_object()
    {
        var image = Add<Image>(0, 0, 100, 100);
        Listen<Presses>("a", image);
        var trigger = image.AddComponent<EventTrigger>();
        var entry = new EventTrigger.Entry { Kind = EventKind.PointerDown };
        entry.Callback.Add(_ => heard.Add("trigger"));
        trigger.Triggers.Add(entry);
        UIEvents.PointerDown.Send(image.SceneObject, new(EventSystem.Current));
        // Send calls the handlers directly, without a frame, in the order in which the components
        // were added.
        Assert.Equal("a.down trigger", Take());
        Assert.Null(UIEvents.Drag.FindHandler(image.SceneObject));
    }

    [Fact]
    public void Events_and_clicks_are_streams_that_end_with_the_object()
    {
        var button = Add<Image>(0, 0, 100, 100).AddComponent<Button>();
        button.OnClickAsObservable().Subscribe(_ => heard.Add("click"), () => heard.Add("no more clicks"));
        button.On(UIEvents.PointerDown).Subscribe(data => heard.Add($"down at {data.Position.X}"), () => heard.Add("end"));
        Input.Tap(new(50, 50));
        Assert.Equal("down at 50", Step());
        Assert.Equal("click", Step());

        EngineObject.DestroyImmediate(button.SceneObject);
        // Sorted, because the order in which the two streams end is not part of the check.
        Assert.Equal(["end", "no more clicks"], heard.Order());
    }

    private T Listen<T>(string name, Component place)
        where T : Listener
    {
        var listener = place.AddComponent<T>();
        (listener.Label, listener.Heard) = (name, heard);
        return listener;
    }

    /// <summary>Who takes a press here. Without a pause, the next press could be the other half of a double-click.</summary>
    private string Touched(Vector2? place = null, float pause = 0.4f)
    {
        Input.Tap(place ?? new(20, 20));
        // An empty frame splits into one empty string, so "" means that nobody took the press.
        var taker = Step().Split('.')[0];
        Step();
        Loop.Step(pause);
        return taker;
    }

    /// <summary>
    /// Clears first, so the result holds only this frame and nothing noted since the last one.
    /// </summary>
    private string Step()
    {
        heard.Clear();
        Loop.Step(0.02f);
        return Take();
    }

    private string Take()
    {
        var text = string.Join(' ', heard);
        heard.Clear();
        return text;
    }
}

public abstract class Listener : ScriptComponent
{
    public string Label = "";

    /// <summary>
    /// Starts as a list of its own, which no test reads; Listen replaces it with the shared one.
    /// </summary>
    internal List<string> Heard { get; set; } = [];

    protected void Note(string what) => Heard.Add($"{Label}.{what}");
}

public sealed class Presses : Listener, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
{
    public void OnPointerDown(PointerEventData data) => Note("down");

    public void OnPointerUp(PointerEventData data) => Note("up");

    public void OnPointerClick(PointerEventData data) => Note("click");
}

public sealed class Drags : Listener, IInitializePotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler
{
    internal bool IsEager { get; set; }

    public void OnInitializePotentialDrag(PointerEventData data)
    {
        // The choice is read at the press, so IsEager has to be set before it.
        data.UseDragThreshold = !IsEager;
        Note("potential");
    }

    public void OnBeginDrag(PointerEventData data) => Note("begin");

    public void OnDrag(PointerEventData data) => Note("drag");

    public void OnEndDrag(PointerEventData data) => Note("end");
}

public sealed class Hovers : Listener, IPointerEnterHandler, IPointerExitHandler
{
    public void OnPointerEnter(PointerEventData data) => Note("enter");

    public void OnPointerExit(PointerEventData data) => Note("exit");
}

public sealed class Holds : Listener, IHoldHandler
{
    public void OnHold(PointerEventData data) => Note("hold");

    public void OnHoldEnd(PointerEventData data) => Note("end");
}

/// <summary>
/// Refuses every point, so that its object and what is below it in the tree let hits through.
/// </summary>
public sealed class Untouchable : ScriptComponent, IRaycastFilter
{
    public bool IsRaycastLocationValid(Vector2 screenPoint, Camera? camera) => false;
}
