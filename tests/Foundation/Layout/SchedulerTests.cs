/*
 * Drives the shared layout scheduler frame by frame on a test screen and checks when it lays out,
 * when it holds back and what it reports. Each test adds elements below Root, changes them,
 * advances frames with Step or Steps and then reads sizes, places, counters or captured log
 * entries. Some call Scheduler.Layout directly to get a pass outside the frame steps. The
 * scheduler, the debug flag and the navigation bar height are static, so a test that changes them
 * has to put them back.
 */
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Foundation.Tests.Layout;

public class SchedulerTests : LayoutTest
{
    private static LayoutScheduler Scheduler => LayoutScheduler.Instance;

    [Fact]
    public void A_clean_screen_is_left_alone_unless_forced()
    {
        var element = AddContent(Root, 10, 10);
        Step();
        var updates = 0;
        using var updated = Scheduler.LayoutUpdated.Subscribe(_ => updates++);
        // SizeDelta is written past the layout and invalidates nothing, so the next frame has no
        // work and 99 survives. Only the forced pass puts the wanted 10 back.
        element.RectTransform.SizeDelta = new(99, 99);
        Step();
        Assert.Equal((0, 99f), (updates, element.RectTransform.SizeDelta.X));
        Scheduler.Layout("test", true);
        Assert.Equal((1, 10f), (updates, element.RectTransform.SizeDelta.X));
    }

    [Fact]
    public void A_clean_layout_and_a_full_one_allocate_nothing()
    {
        var stack = Add<StackPanel>(Root);
        var leaves = Enumerable.Range(0, 20).Select(_ => AddContent(stack, 10, 10)).ToArray();
        var isDebug = Logger.IsDebugBuild;
        // With the flag off the logger makes no debug or verbose entries, which would otherwise
        // count as allocations.
        Logger.IsDebugBuild = false;
        var margin = 0;
        var allocated = Garbage.Of(() =>
        {
            // Flips between 1 and 0, so each run really changes the leaves: the first Layout has
            // work for all twenty, the second finds a clean tree.
            margin = 1 - margin;
            foreach (var leaf in leaves)
            {
                leaf.Margin.Value = new(margin, 0, 0, 0);
            }

            Scheduler.Layout("test");
            Scheduler.Layout("test");
        });

        Logger.IsDebugBuild = isDebug;
        Assert.Equal(0, allocated);
    }

    [Fact]
    public void A_suspended_layout_catches_up_later()
    {
        var element = AddContent(Root, 10, 10);
        Step();
        element.Margin.Value = new(5, 0, 0, 0);
        var suspension = Scheduler.RequestLayoutSuspend();
        using (Scheduler.RequestLayoutSuspend())
        {
            // Disposing one suspension twice must release it just once. If the second call counted
            // too, it would lift the inner suspension, and the forced layout below would move the
            // element to 5.
            suspension.Dispose();
            suspension.Dispose();
            Step();
            Scheduler.Layout("test", true);
            Assert.Equal(0, Place(element).X);
        }

        Step();
        Assert.Equal(5, Place(element).X);
    }

    [Fact]
    public void A_layout_that_never_settles_stops_and_names_the_element_once()
    {
        var messages = new List<string>();
        using var log = ObservableLogger.Listener.Subscribe(entry =>
        {
            if (entry.LogType == LogType.Warning)
            {
                messages.Add(entry.Message);
            }
        });
        var panel = Add<Panel>(Root);
        var restless = AddContent(panel, 10, 10);
        restless.SceneObject.Name = "restless";
        // Measuring invalidates the element again, so a pass never ends clean and the loop limit
        // has to stop it.
        restless.WhenMeasured = () => restless.InvalidateMeasure();
        Step();
        Assert.Equal(9, restless.Measured);
        Assert.Equal(["Measure & Arrange Loop: 3 times (It is not a normal flow). ", "Abort Measure & Arrange Loop: 10 times. "], messages);

        // Sixty more frames add a single message, the one with the element's path; the two loop
        // warnings are not repeated each frame.
        Steps(60);
        Assert.Equal("screen/Panel/restless changes each time it is laid out, so that the layout never settles.", messages[2]);
        Assert.Equal(3, messages.Count);
        // One frame that settles ends the episode, so the next restless one is reported afresh: 3
        // + 3 = 6 messages.
        restless.WhenMeasured = null;
        Step();
        restless.WhenMeasured = () => restless.InvalidateMeasure();
        restless.InvalidateMeasure();
        Steps(60);
        Assert.Equal(6, messages.Count);
    }

    [Fact]
    public void A_layout_that_settles_a_few_frames_later_is_no_endless_one()
    {
        var messages = new List<string>();
        using var log = ObservableLogger.Listener.Subscribe(entry => messages.Add(entry.Message));
        var element = AddContent(Root, 10, 10);
        // Invalidates after 24 measurements and stops at the 25th. That is more than the nine one
        // frame allowed in the test above, so settling takes several frames; a needless extra
        // measurement would make the count negative.
        var changes = 25;
        element.WhenMeasured = () =>
        {
            if (--changes > 0)
            {
                element.InvalidateMeasure();
            }
        };
        Steps(5);
        Assert.Equal(0, changes);
        Assert.DoesNotContain(messages, static message => message.Contains("never settles", StringComparison.Ordinal));
    }

    [Fact]
    public void An_element_that_fails_is_logged_and_its_neighbours_recover()
    {
        var stack = Add<StackPanel>(Root);
        var broken = AddContent(stack, 10, 10);
        var neighbour = AddContent(stack, 10, 10);
        var errors = new List<string>();
        // Adds one line for an entry with an exception and none for the others.
        using var log = ObservableLogger.Listener.Subscribe(entry => errors.AddRange(entry.Exception is { } error ? [entry.LoggerName + ": " + error.Message] : []));
        broken.WhenMeasured = () => throw new InvalidOperationException("broken");
        Step();
        Assert.Equal(["TalUI.UISystem: broken"], errors);
        broken.WhenMeasured = null;
        neighbour.Wanted = new(20, 20);
        neighbour.InvalidateMeasure();
        Step();
        Assert.Equal(20, neighbour.RenderSize.Value.Height);
    }

    [Fact]
    public void The_screen_ends_at_the_devices_own_bar()
    {
        var element = Add<Panel>(Root);
        Step();
        NavigationBar.AndroidNavigationBarHeight.Value = 96;
        Step();
        // The screen is 1136 high, and 1136 - 96 leaves 1040.
        Assert.Equal(1040, element.RenderSize.Value.Height);
        var bar = Add<NavigationBar>(element);
        Step();
        Assert.Equal((new Size(640, 96), Color.Black), (bar.DesiredSize.Value, bar.Source.Color));
        // The height is static and would shorten the screen of later tests.
        NavigationBar.AndroidNavigationBarHeight.Value = 0;
    }

    [Fact]
    public void The_first_element_of_a_screen_fills_it()
    {
        var first = AddContent(Root, 1, 1, HorizontalAlignment.Stretch, VerticalAlignment.Stretch);
        Step();
        Assert.Equal(new Rectangle(0, 0, 640, 1136), Place(first));
        EngineObject.Destroy(first.SceneObject);
        Step();
        var second = AddContent(Root, 1, 1, HorizontalAlignment.Stretch, VerticalAlignment.Stretch);
        Step();
        Assert.Same(second, Root.RootElement);
        Assert.Equal(new Rectangle(0, 0, 640, 1136), Place(second));
    }
}
