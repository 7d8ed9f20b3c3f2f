/*
 * Checks pointer gestures by calling the triggers' handlers by hand and comparing what their
 * observables send. Subscriptions write words into the shared list, so the joined text shows which
 * events came and in what order. Subscribing must therefore come before the handlers are called.
 * xUnit builds a new instance for each case, so item and list start fresh, and Dispose takes the
 * item out of the scene again.
 */
using Talmet.Quorin.Components.UI;

namespace Foundation.Tests.Controls;

public sealed class TriggerTests : IDisposable
{
    private readonly SceneObject item = new("item");
    private readonly List<string> heard = [];

    public void Dispose() => EngineObject.DestroyImmediate(item);

    /// <summary>
    /// The limit holds for one axis at a time: 99 and 99 start nothing, though the straight way is
    /// about 140, while 100 on a detected axis is enough. On an axis that is switched off even 500
    /// doesn't count.
    /// </summary>
    [Theory]
    [InlineData(true, true, 99, 99, "")]
    [InlineData(true, true, 100, 0, "begin drag end")]
    [InlineData(true, true, 0, -100, "begin drag end")]
    [InlineData(false, true, 500, 99, "")]
    [InlineData(true, false, 99, 500, "")]
    public void A_drag_begins_when_the_pointer_has_gone_far_enough(bool horizontal, bool vertical, float x, float y, string expected)
    {
        var trigger = item.AddComponent<ObservableDragAndDropTrigger>();
        (trigger.IsDetectHorizontalDrag, trigger.IsDetectVerticalDrag) = (horizontal, vertical);
        trigger.OnBeginDragAsObservable().Subscribe(place => heard.Add(place == new Vector2(200, 200) ? "begin" : $"{place}"));
        trigger.OnDragAsObservable().Subscribe(_ => heard.Add("drag"));
        trigger.OnEndDragAsObservable().Subscribe(_ => heard.Add("end"), () => heard.Add("over"));
        var data = new PointerEventData(null) { Position = new(200, 200) };
        trigger.OnInitializePotentialDrag(data);
        Assert.False(data.UseDragThreshold);
        trigger.OnBeginDrag(data);
        data.Position += new Vector2(x, y);
        // The first call past the limit sends only begin, with the place of the press and not the
        // present one; the second call sends drag.
        trigger.OnDrag(data);
        trigger.OnDrag(data);
        trigger.OnEndDrag(data);
        // A second end finds no drag to close and must add nothing.
        trigger.OnEndDrag(data);
        Assert.Equal(expected, string.Join(' ', heard));
        // Destroying the component completes its observables, which the second callback of the end
        // subscription reports.
        EngineObject.DestroyImmediate(trigger);
        Assert.Equal("over", heard[^1]);
    }

    /// <summary>
    /// A long press swallows the click, but only if someone listens for it: 0.6 seconds without a
    /// listener still end in a click. A reset in between keeps the up and drops the click.
    /// </summary>
    [Theory]
    [InlineData(0.3f, true, false, "down up click")]
    [InlineData(0.6f, true, false, "down long up")]
    [InlineData(0.6f, false, false, "down up click")]
    [InlineData(0.3f, true, true, "down up")]
    public void A_press_is_either_long_or_a_click(float seconds, bool hasLongMeaning, bool isForgotten, string expected)
    {
        var trigger = item.AddComponent<ObservableLongPointerDownTrigger>();
        trigger.OnPointerDownAsObservable().Subscribe(_ => heard.Add("down"));
        trigger.OnPointerUpAsObservable().Subscribe(_ => heard.Add("up"));
        trigger.OnPointerClickAsObservable().Subscribe(_ => heard.Add("click"));
        if (hasLongMeaning)
        {
            trigger.OnLongPointerDownAsObservable().Subscribe(_ => heard.Add("long"));
        }

        Loop.Step(0.1f);
        // With scaled time at a standstill, only unscaled time can turn the 0.6 seconds into a
        // long press.
        Time.TimeScale = 0;
        trigger.OnPointerDown(new(null));
        Loop.Step(seconds);
        Time.TimeScale = 1;
        if (isForgotten)
        {
            trigger.ResetState();
        }

        trigger.OnPointerUp(new(null));
        trigger.OnPointerClick(new(null));
        // A long press that was still pending would be heard during this extra second.
        Loop.Step(1);
        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void The_right_mouse_button_makes_a_long_press_at_once()
    {
        var trigger = item.AddComponent<ObservableLongPointerDownTrigger>();
        trigger.OnLongPointerDownAsObservable().Subscribe(_ => heard.Add("long"));
        trigger.OnPointerUpAsObservable().Subscribe(_ => heard.Add("up"));
        // Neither a pointer down nor a step of the loop comes first, so the event itself has to
        // send the long press.
        UIEvents.Hold.Send(item, new(null));
        UIEvents.HoldEnd.Send(item, new(null));
        Assert.Equal(["long", "up"], heard);
    }

    [Fact]
    public void A_press_doesn_t_go_on_when_what_was_hidden_comes_back()
    {
        var trigger = item.AddComponent<ObservableLongPointerDownTrigger>();
        trigger.OnLongPointerDownAsObservable().Subscribe(_ => heard.Add("long"));
        Loop.Step(0.1f);
        trigger.OnPointerDown(new(null));
        // Hiding must drop the press: a full second passes before and after the return, more than
        // the 0.6 that make a long press.
        item.SetActive(false);
        Loop.Step(1);
        item.SetActive(true);
        Loop.Step(1);
        Assert.Empty(heard);
    }

    [Fact]
    public void A_drag_whose_end_was_lost_makes_no_start_of_the_next_one()
    {
        var trigger = item.AddComponent<ObservableDragAndDropTrigger>();
        trigger.OnDragAsObservable().Subscribe(_ => heard.Add("drag"));
        trigger.OnBeginDrag(new(null));
        trigger.OnDrag(new(null) { Position = new(200, 0) });
        // The drag before has passed the limit and sent its begin, unheard here. If this call
        // didn't start afresh, the next move of only 10 would be heard as a drag.
        trigger.OnBeginDrag(new(null));
        trigger.OnDrag(new(null) { Position = new(10, 0) });
        Assert.Empty(heard);
    }
}
