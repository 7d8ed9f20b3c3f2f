/*
 * Follows components from being added to being destroyed and checks which hooks run, in which
 * order, and what is cleaned up when. The tests drive this by hand: Loop.Step lets an added
 * component start, enabled switches it, and DestroyImmediate ends it. View writes each hook it
 * hears into a list, and Dispose destroys the root with whatever a test left on it.
 */
using Talmet.Quorin.Components;

namespace Foundation.Tests;

public sealed class ComponentBaseTests : IDisposable
{
    private readonly SceneObject root = new("root");

    public void Dispose() => EngineObject.DestroyImmediate(root);

    [Fact]
    public void A_component_is_initialised_once_and_activated_each_time_it_runs()
    {
        var view = root.AddComponent<View>();
        // Adding the component calls no hook; this step brings initialize and the first activate.
        // Later switching calls activate and deactivate at once, and destroying a running
        // component deactivates it first.
        Loop.Step(0.1f);
        view.enabled = false;
        view.enabled = true;
        EngineObject.DestroyImmediate(view);

        Assert.Equal("initialize activate deactivate activate deactivate", view.Heard);
        Assert.True(view.IsDestoyed && view.IsDisposed);
    }

    [Fact]
    public void A_component_disabled_before_its_start_is_deactivated_and_still_initialised_later()
    {
        var view = root.AddComponent<View>();
        // OnDeactivate runs here without an OnActivate or OnInitialize before it, so an override
        // can't count on what those set up. The step while disabled starts nothing; the one after
        // enabling does.
        view.enabled = false;
        Loop.Step(0.1f);
        view.enabled = true;
        Loop.Step(0.1f);
        Assert.Equal("deactivate initialize activate", view.Heard);
    }

    [Fact]
    public void A_disposed_component_hears_nothing_more()
    {
        var view = root.AddComponent<View>();
        // Disposing silences the hooks but leaves the component in place, so IsDestoyed stays
        // false. After destruction, by contrast, both flags are true.
        view.Dispose();
        Loop.Step(0.1f);
        view.enabled = false;
        view.enabled = true;
        Assert.Equal("", view.Heard);
        Assert.False(view.IsDestoyed);
    }

    [Fact]
    public void The_bag_for_the_running_time_is_emptied_each_time_and_the_other_one_at_the_end()
    {
        var view = root.AddComponent<View>();
        Loop.Step(0.1f);
        var (first, second, lasting) = (new BooleanDisposable(), new BooleanDisposable(), new BooleanDisposable());
        view.WhileActive.Add(first);
        view.WhileAlive.Add(lasting);

        view.enabled = false;
        // Added while the component is disabled, after the bag was emptied. It must stay alive, so
        // the bag may be cleared but not disposed: a disposed CompositeDisposable disposes what is
        // added to it at once. Destruction then empties both bags.
        view.WhileActive.Add(second);
        Assert.True(first.IsDisposed);
        Assert.False(second.IsDisposed || lasting.IsDisposed);

        EngineObject.DestroyImmediate(view);
        Assert.True(second.IsDisposed && lasting.IsDisposed);
    }

    [Fact]
    public void Start_and_end_are_told_to_late_observers_too()
    {
        var component = root.AddComponent<LightweightObservableComponent>();
        // Merge ends when all of its sources have ended, so TakeUntil closes the disable stream at
        // destruction; without that, "end" would depend on the stream closing itself.
        var early = Observable.Merge(
            component.StartAsObservable().Select(_ => "start"),
            component.OnDisableAsObservable().TakeUntil(component.OnDestroyAsObservable()).Select(_ => "disable"),
            component.OnDestroyAsObservable().Select(_ => "destroy")).Record();
        Loop.Step(0.1f);
        EngineObject.DestroyImmediate(component);

        Assert.Equal("start disable destroy end", early.ToString());
        // The component is already destroyed, yet a new observer still gets the one value and the
        // end, so both events must be kept for those who come late.
        Assert.Equal("() end", component.StartAsObservable().Record().ToString());
        Assert.Equal("() end", component.OnDestroyAsObservable().Record().ToString());
    }

    [Fact]
    public void A_missing_component_is_named()
    {
        var exception = new ComponentMissingException<LightweightObservableComponent>();
        Assert.Equal("Required component (Type: LightweightObservableComponent) is missing.", exception.Message);
        Assert.Equal(typeof(LightweightObservableComponent), exception.ComponentType);
    }

    private sealed class View : TalmetBehaviour
    {
        private readonly List<string> heard = [];

        public string Heard => string.Join(" ", heard);

        public CompositeDisposable WhileActive => ActiveTimeDisposables;

        public CompositeDisposable WhileAlive => LifetimeDisposables;

        protected override void OnInitialize() => heard.Add("initialize");

        protected override void OnActivate() => heard.Add("activate");

        protected override void OnDeactivate() => heard.Add("deactivate");
    }
}
