/*
 * Checks which callbacks components get and when, through frames, copies, activation, destruction
 * and failures. Most tests hang objects below one root, let frames pass with Loop.Step and compare
 * the words a Witness has written down with the expected order. Loop and SceneManager are static,
 * so whatever a test leaves behind would take part in later frames; that is why Dispose ends the
 * root at once. The small components at the end each do one awkward thing during a callback, and
 * LoggedTexts catches the errors this causes.
 */
using System.Collections;
using System.Numerics;

namespace Engine.Tests;

public sealed class LifeCycleTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so each starts with its own root.
    /// </summary>
    private readonly SceneObject root = new("root");

    /// <summary>
    /// Destroy would wait for the end of a frame, and none follows here.
    /// </summary>
    public void Dispose() => EngineObject.DestroyImmediate(root);

    [Fact]
    public void A_component_wakes_inside_the_adding_call_and_starts_in_the_next_frame()
    {
        var witness = root.AddComponent<Witness>();
        // There is no frame yet, so both words come from within AddComponent; OnStart waits for
        // the next frame.
        Assert.Equal("awake enabled", witness.Heard);

        Loop.Step(0.1f);
        Assert.Equal("awake enabled start update late", witness.Heard);
    }

    [Fact]
    public void A_frame_goes_through_its_parts_in_order()
    {
        var witness = root.AddComponent<Witness>();
        // Each phase writes its own name, which shows where the component's callbacks fall between
        // the phases.
        var parts = Enum.GetValues<FramePhase>().Select(part => Loop.Add(part, () => witness.Hear(part.ToString()))).ToArray();
        // This runs the routine at once up to its first yield, so "routine" is heard only in the
        // frame below.
        witness.StartRoutine(Steps());
        // Wipes "awake enabled", so that only the frame remains to be compared.
        witness.Forget();
        // Only marks the component. It still goes through the whole frame and ends after the End
        // phase.
        EngineObject.Destroy(witness);

        Loop.Step(0.1f);
        // The loop outlives the test and would go on calling these in the frames of others.
        Array.ForEach(parts, part => part.Dispose());

        // Components update, then routines go on, and only then come the callbacks of the Update
        // phase. In the same way "late" precedes LateUpdate, and routines that wait for the end of
        // the frame resume between Draw and End.
        Assert.Equal("Input start update routine Update Animation late LateUpdate Draw end-of-frame End disabled destroyed", witness.Heard);

        IEnumerator Steps()
        {
            yield return null;
            witness.Hear("routine");
            yield return Wait.EndOfFrame;
            witness.Hear("end-of-frame");
        }
    }

    [Fact]
    public void Only_what_is_active_is_found()
    {
        var (shown, hidden) = (NewChild("shown"), NewChild("hidden"));
        hidden.SetActive(false);
        var witnesses = new[] { shown, hidden }.Select(item => item.AddComponent<Witness>()).ToArray();
        Assert.Equal([witnesses[0]], SceneManager.FindAll<Witness>());
        Assert.Null(SceneManager.FindObject("hidden"));
        // Asking for the base class finds the witnesses too, in the order of the children.
        Assert.Equal(witnesses, root.GetComponentsInChildren<ScriptComponent>(includeInactive: true));

        hidden.SetActive(true);
        Assert.Equal(witnesses, SceneManager.FindAll<Witness>());
    }

    [Fact]
    public void A_copy_wakes_where_it_is_made_and_hears_of_its_parent_afterwards()
    {
        var original = NewChild("original");
        original.SetActive(false);
        original.AddComponent<Witness>();
        original.Transform.LocalPosition = new(1, 2, 3);
        root.Transform.Position = new(100, 0, 0);

        var sleeping = original.Copy(root.Transform);
        // The copy of an inactive object is inactive as well, so its component hasn't woken.
        Assert.Equal("", sleeping.GetComponent<Witness>()!.Heard);
        Assert.Equal(new Vector3(1, 2, 3), sleeping.Transform.LocalPosition);

        original.SetActive(true);
        var copy = original.Copy();
        // The original has heard both words by now. The copy lists them once, so it has a list of
        // its own and woke by itself.
        Assert.Equal("awake enabled", copy.GetComponent<Witness>()!.Heard);
        // Keeping the world place would turn the local position into (-99, 2, 3), because the root
        // stands at x = 100.
        copy.Transform.SetParent(root.Transform, keepWorldPlace: false);
        Assert.Equal("awake enabled parent", copy.GetComponent<Witness>()!.Heard);
        Assert.Equal(new Vector3(1, 2, 3), copy.Transform.LocalPosition);
    }

    [Fact]
    public void An_inactive_object_wakes_its_components_when_it_becomes_active_whatever_their_flag()
    {
        root.SetActive(false);
        var witness = root.AddComponent<Witness>();
        witness.enabled = false;
        Assert.Equal("", witness.Heard);

        root.SetActive(true);
        Loop.Step(0.1f);
        // Waking depends on the object alone. OnEnabled and OnStart wait for the component's own
        // flag, even when a frame passes in between.
        Assert.Equal("awake", witness.Heard);

        witness.enabled = true;
        Loop.Step(0.1f);
        Assert.Equal("awake enabled start update late", witness.Heard);
    }

    [Fact]
    public void A_destroyed_object_lives_until_the_frame_ends_and_then_equals_none()
    {
        var child = NewChild("child");
        var witness = child.AddComponent<Witness>();
        // A destroyed object must still be found as a key, so its hash and its equality with
        // itself may not change when it ends.
        var keyed = new Dictionary<EngineObject, int> { [child] = 7 };

        EngineObject.Destroy(child);
        // The operators == and != are overloaded: a destroyed object equals null although the
        // reference still points to it. The "!" further down is there for the compiler only.
        Assert.True(child != null);
        Assert.Same(root, child!.Parent);

        Loop.Step(0.1f);
        Assert.True(child == null);
        Assert.True(witness == null);
        Assert.EndsWith("disabled destroyed", witness!.Heard);
        Assert.Equal(7, keyed[child!]);
        Assert.Equal(0, root.Transform.ChildCount);
    }

    [Fact]
    public void A_component_that_never_woke_hears_of_its_end()
    {
        root.SetActive(false);
        var witness = root.AddComponent<Witness>();
        EngineObject.DestroyImmediate(witness);
        // Neither "awake" nor "disabled" is heard, so clean-up in OnDestroyed can't count on
        // OnAwake having run.
        Assert.Equal("destroyed", witness.Heard);
    }

    [Fact]
    public void A_throwing_callback_stops_neither_the_others_nor_the_frame()
    {
        using var errors = new LoggedTexts();
        NewChild("broken").AddComponent<Thrower>();
        var witness = NewChild("sound").AddComponent<Witness>();

        Loop.Step(0.1f);

        Assert.EndsWith("late", witness.Heard);
        // There is exactly one entry, and it names the failing object by its path from the root.
        Assert.Contains("root/broken", Assert.Single(errors));
    }

    [Fact]
    public void Objects_may_come_and_go_while_updates_run()
    {
        var spawner = root.AddComponent<Spawner>();
        for (var i = 0; i < 3; i++)
        {
            Loop.Step(0.1f);
        }

        Assert.Equal(3, spawner.Born);
        // Each child is born and marked within one update and is gone when that frame ends, so
        // none piles up.
        Assert.Equal(0, root.Transform.ChildCount);
    }

    [Fact]
    public void A_class_with_an_early_turn_that_appears_in_mid_frame_gives_nobody_a_second_turn()
    {
        var witness = NewChild("witness").AddComponent<Witness>();
        Loop.Step(0.1f);
        // The newcomer adds a component of class Early during the updates. Its turn lies before
        // those already running, and if that shifted the others along, the witness could be
        // updated twice in the second frame.
        NewChild("newcomer").AddComponent<Bringer>();
        Loop.Step(0.1f);

        Assert.Equal(2, witness.Heard.Split(' ').Count(word => word == "update"));
    }

    [Fact]
    public void Whoever_fails_at_the_end_of_an_object_keeps_neither_it_nor_the_others()
    {
        using var errors = new LoggedTexts();
        var (child, other) = (NewChild("child"), NewChild("other"));
        var told = 0;
        // The subscriber that throws comes first, so the count below shows that the second one is
        // still told.
        child.OnDestroyAsObservable().Subscribe(_ => throw new InvalidOperationException("broken on purpose"));
        child.OnDestroyAsObservable().Subscribe(_ => told++);
        EngineObject.Destroy(child);
        EngineObject.Destroy(other);

        Loop.Step(0.1f);

        Assert.True(child == null);
        Assert.True(other == null);
        Assert.Equal(1, told);
        Assert.Contains("child", Assert.Single(errors));
    }

    [Fact]
    public void A_rectangle_transform_takes_the_plain_ones_place()
    {
        var child = NewChild("child");
        var grandchild = new SceneObject("grandchild");
        grandchild.Transform.SetParent(child.Transform);
        var former = child.Transform;
        former.LocalPosition = new(3, 4, 5);

        // An object has one transform, so adding this one replaces the old one. Children, local
        // position and place among the siblings move over, and the former transform counts as
        // destroyed; references to it must be fetched again.
        var transform = child.AddComponent<RectTransform>();

        Assert.Same(transform, child.Transform);
        Assert.True(former == null);
        Assert.Same(transform, grandchild.Transform.Parent);
        Assert.Equal(new Vector3(3, 4, 5), transform.LocalPosition);
        Assert.Equal(0, transform.SiblingIndex);
    }

    [Fact]
    public void A_routine_steps_once_a_frame_and_ends_with_its_component()
    {
        var witness = root.AddComponent<Witness>();
        var steps = 0;
        witness.StartRoutine(Count());
        // StartRoutine itself runs the code up to the first yield.
        Assert.Equal(1, steps);

        Loop.Step(0.1f);
        Assert.Equal(2, steps);
        // The wait of 0.25 began in the frame before. Two frames of 0.1 make 0.2, which is too
        // short, and the third reaches 0.3 and lets the routine go on.
        Loop.Step(0.1f);
        Loop.Step(0.1f);
        Assert.Equal(2, steps);
        Loop.Step(0.1f);
        Assert.Equal(3, steps);

        EngineObject.DestroyImmediate(witness);
        Loop.Step(0.1f);
        // The routine would count once a frame without end, so an unchanged number shows that it
        // ended with its component.
        Assert.Equal(3, steps);

        IEnumerator Count()
        {
            steps++;
            yield return null;
            steps++;
            yield return Wait.Seconds(0.25f);
            while (true)
            {
                steps++;
                yield return null;
            }
        }
    }

    [Fact]
    public void A_routine_whose_condition_fails_ends_without_the_frame()
    {
        using var errors = new LoggedTexts();
        var witness = root.AddComponent<Witness>();
        var routine = witness.StartRoutine(Steps());
        Loop.Step(0.1f);

        Assert.True(routine.IsOver);
        Assert.Contains("broken on purpose", Assert.Single(errors));
        // The failure ends the routine alone; the component still gets the rest of its frame.
        Assert.EndsWith("late", witness.Heard);

        static IEnumerator Steps()
        {
            yield return Wait.Until(() => throw new InvalidOperationException("broken on purpose"));
        }
    }

    [Fact]
    public void What_ends_may_move_itself_and_others()
    {
        var holder = NewChild("holder");
        var items = Enumerable.Range(0, 4).Select(_ => new SceneObject("item")).ToList();
        items.ForEach(item => item.Transform.SetParent(holder.Transform));
        // While the holder is being destroyed, the last item moves two siblings and itself out to
        // the top of the scene.
        items[3].AddComponent<Mover>().Targets = [items[0], items[1], items[3]];

        EngineObject.DestroyImmediate(holder);

        // The first two escape and live on. The last one has already begun to end, so moving
        // itself doesn't save it.
        Assert.Equal([true, true, false, false], items.Select(item => item.IsAlive));
        Assert.Equal(items[..2], SceneManager.ActiveScene.Roots.Where(item => item.Name == "item"));
        // Moving a destroyed object has no effect, and the root gets no child.
        items[2].Transform.SetParent(root.Transform);
        Assert.Equal(0, root.Transform.ChildCount);
        // The two survivors stand outside the root, where Dispose wouldn't reach them. Those
        // already destroyed may be passed again.
        items.ForEach(EngineObject.DestroyImmediate);
    }

    [Fact]
    public void Code_that_awaits_other_threads_goes_on_within_a_frame()
    {
        // Zero stands for "not resumed yet"; the component puts in the id of the thread it goes on
        // with.
        var thread = 0;
        root.AddComponent<Waiter>().Resumed = () => thread = Environment.CurrentManagedThreadId;
        Assert.True(Player.Play(() => thread != 0, 1000));
        Assert.Equal(Environment.CurrentManagedThreadId, thread);
    }

    [Fact]
    public void An_idle_frame_allocates_nothing()
    {
        for (var i = 0; i < 500; i++)
        {
            NewChild("idle").AddComponent<Idle>();
        }

        // Garbage.Of takes the smallest of several runs, so the first frame, in which 500
        // components start, doesn't count.
        Assert.Equal(0, Garbage.Of(static () => Loop.Step(0.1f)));
    }

    /// <summary>
    /// The object gets its parent before any component is added, so a Witness added later doesn't
    /// begin with "parent".
    /// </summary>
    private SceneObject NewChild(string name)
    {
        var child = new SceneObject(name);
        child.Transform.SetParent(root.Transform);
        return child;
    }

    private sealed class Witness : ScriptComponent
    {
        private readonly List<string> heard = [];

        /// <summary>
        /// Gives the empty string as long as nothing was heard.
        /// </summary>
        public string Heard => string.Join(' ', heard);

        public void Hear(string what) => heard.Add(what);

        public void Forget() => heard.Clear();

        protected override void OnAwake() => heard.Add("awake");

        protected override void OnEnabled() => heard.Add("enabled");

        protected override void OnStart() => heard.Add("start");

        protected override void OnUpdate() => heard.Add("update");

        protected override void OnLateUpdate() => heard.Add("late");

        protected override void OnDisabled() => heard.Add("disabled");

        protected override void OnDestroyed() => heard.Add("destroyed");

        protected override void OnParentChanged() => heard.Add("parent");
    }

    private sealed class Thrower : ScriptComponent
    {
        protected override void OnUpdate() => throw new InvalidOperationException("broken on purpose");
    }

    private sealed class Mover : ScriptComponent
    {
        public SceneObject[] Targets { get; set; } = [];

        /// <summary>
        /// The targets may include the mover's own object, which is then moved while it is ending.
        /// </summary>
        protected override void OnDestroyed() => Array.ForEach(Targets, static target => target.Transform.SetParent(null));
    }

    private sealed class Waiter : ScriptComponent
    {
        public Action? Resumed { get; set; }

        protected override async void OnStart()
        {
            // The task runs on the thread pool. What follows the await must come back to the
            // thread that runs the frames, or it would touch objects from another thread.
            await Task.Run(static () => { });
            Resumed?.Invoke();
        }
    }

    private sealed class Idle : ScriptComponent
    {
        /// <summary>
        /// Reading the position brings the transform lookup into the allocation test as well.
        /// </summary>
        protected override void OnUpdate() => _ = Transform.Position;
    }

    /// <summary>
    /// No other code here may use this class, because the test needs one that the loop meets for
    /// the first time in mid-frame.
    /// </summary>
    [ExecutionOrder(-7)]
    private sealed class Early : ScriptComponent
    {
        protected override void OnUpdate() => _ = Transform.Position;
    }

    /// <summary>Adds a component of a class that nobody had before, in the middle of the updates.</summary>
    private sealed class Bringer : ScriptComponent
    {
        protected override void OnUpdate() => SceneObject.GetOrAddComponent<Early>();
    }

    private sealed class Spawner : ScriptComponent
    {
        public int Born { get; private set; }

        protected override void OnUpdate()
        {
            // Idle wakes inside this constructor, while the object still has no parent.
            var child = new SceneObject("spawn", typeof(Idle));
            child.Transform.SetParent(Transform);
            Born++;
            Destroy(child);
        }
    }
}
