namespace Engine.Tests;

public sealed class AnimatorTests : IDisposable
{
    private readonly ContentFiles files = new();
    private readonly SceneObject item = new("animated");
    private readonly List<string> told = [];

    public AnimatorTests()
    {
        files.Write("Short", """<Clip length="1"/>""");
        files.Write("Loop", """<Clip length="1" loop="true"/>""");
    }

    public void Dispose()
    {
        EngineObject.DestroyImmediate(item);
        files.Dispose();
    }

    [Fact]
    public void Two_writes_in_one_frame_restart_a_state()
    {
        var animator = Play("""
            <Controller>
              <Int name="State" value="1"/>
              <State name="One" clip="Loop"><To state="None" when="State = -1"/></State>
              <State name="None"><To state="One" when="State = 1"/></State>
            </Controller>
            """);
        Loop.Step(0.5f);
        animator.SetInteger("State", -1);
        animator.SetInteger("State", 1);
        Assert.Equal(1, animator.GetInteger("State"));
        Loop.Step(0.1f);

        Assert.Equal(["+One", "-One", "+None", "-None", "+One"], told);
        Assert.Equal(0.1f, animator.GetCurrentState().NormalizedTime, 0.001f);
    }

    [Fact]
    public void A_trigger_waits_for_the_transition_that_uses_it_and_serves_only_one()
    {
        var animator = Play("""
            <Controller>
              <Trigger name="Next"/>
              <State name="A" clip="Short"><To state="B"/></State>
              <State name="B"><To state="C" when="Next"/></State>
              <State name="C"><To state="D" when="Next"/></State>
              <State name="D" final="true"/>
            </Controller>
            """);
        animator.SetTrigger("Next");
        Loop.Step(0.5f);
        Assert.Equal(["+A"], told);
        Loop.Step(0.6f);
        Loop.Step(0.1f);
        Assert.Equal("+C", told[^1]);

        animator.SetTrigger("Next");
        animator.ResetTrigger("Next");
        Loop.Step(0.1f);
        Assert.Equal("+D", told[^1]);
    }

    [Fact]
    public void Playing_a_state_restarts_it_only_at_a_given_time()
    {
        var animator = Play("""<Controller byName="true"><State name="Wait" clip="Loop"/><State name="Win" clip="Loop"/></Controller>""");
        Loop.Step(0.4f);
        animator.Play("Wait");
        Loop.Step(0.4f);
        Assert.Equal(0.8f, animator.GetCurrentState().NormalizedTime, 0.001f);

        animator.Play("Wait", 0, 0);
        Loop.Step(0.1f);
        Assert.Equal(0.1f, animator.GetCurrentState().NormalizedTime, 0.001f);

        animator.Play(NameHash.Of("Base Layer.Win"), -1, 0.5f);
        Loop.Step(0);
        Assert.True(animator.GetCurrentState() is { NormalizedTime: 0.5f } state && state.IsName("Win") && state.IsName("Base Layer.Win"));
        Assert.Equal((true, false), (animator.HasState(0, NameHash.Of("Win")), animator.HasState(0, NameHash.Of("Lose"))));
    }

    [Fact]
    public void What_is_asked_of_a_sleeping_animator_is_done_when_it_wakes()
    {
        item.SetActive(false);
        var animator = Play("""<Controller byName="true"><State name="Wait" clip="Loop"/><State name="Hit" clip="Short" on="hit"/></Controller>""");
        animator.SetTrigger("hit");
        Loop.Step(0.1f);
        Assert.False(animator.IsInitialized);
        Assert.Empty(told);

        item.SetActive(true);
        Loop.Step(0.1f);
        Assert.Equal(["+Wait", "-Wait", "+Hit"], told);

        item.SetActive(false);
        item.SetActive(true);
        Loop.Step(0.1f);
        Assert.Equal("+Wait", told[^1]);
    }

    [Fact]
    public void Leaving_a_machine_goes_on_from_the_machine()
    {
        var animator = Play("""
            <Controller>
              <Bool name="again"/>
              <Machine name="Show">
                <State name="Enter" clip="Short"><Leave after="1"/></State>
                <To state="Done" when="!again"/>
              </Machine>
              <State name="Done" final="true"/>
            </Controller>
            """);
        var watch = animator.GetBehaviour<StateWatch>()!;
        watch.MachineEntered += (_, machine) => told.Add(machine == NameHash.Of("Base Layer.Show") ? "in" : "?");
        watch.MachineExited += (_, machine) => told.Add(machine == NameHash.Of("Base Layer.Show") ? "out" : "?");
        animator.SetBool("again", true);
        Loop.Step(0.5f);
        Loop.Step(0.6f);
        Assert.Equal(["in", "+Enter", "-Enter", "+Enter"], told);

        animator.SetBool("again", false);
        Loop.Step(1);
        Assert.Equal(["-Enter", "out", "+Done"], told[^3..]);
    }

    [Fact]
    public void A_behaviour_may_replace_the_controller_and_switch_the_object_off()
    {
        files.Write("Second", """<Controller><State name="Second" final="true"/></Controller>""");
        var animator = Play("""
            <Controller>
              <Trigger name="Go"/>
              <State name="First"><To state="Next" when="Go"/></State>
              <State name="Next" clip="Short" final="true"><Recorder label="template"/></State>
            </Controller>
            """);
        var recorder = animator.GetBehaviour<Recorder>()!;
        Assert.Equal("template", recorder.Label);
        recorder.Entered = () =>
        {
            animator.Controller = files.Folder.Load<AnimatorController>("Second");
            item.SetActive(false);
            item.SetActive(true);
        };
        animator.SetTrigger("Go");
        Loop.Step(0.1f);
        Loop.Step(0.1f);

        Assert.Equal(["Enter"], recorder.Calls);
        Assert.True(animator.GetCurrentState().IsName("Second"));
        Assert.Null(animator.GetBehaviour<Recorder>());
        Assert.NotNull(animator.GetBehaviour<StateWatch>());
    }

    [Fact]
    public void A_state_that_is_entered_within_a_frame_may_put_its_object_to_sleep()
    {
        var animator = Play("""
            <Controller>
              <State name="Fall" clip="Short"><To state="Gone" after="1"/></State>
              <State name="Gone" clip="Short" final="true"><Recorder/></State>
            </Controller>
            """);
        var recorder = animator.GetBehaviour<Recorder>()!;
        recorder.Entered = () => item.SetActive(false);
        Loop.Step(0.15f);

        // The loop would only log what is thrown.
        for (var i = 0; i < 8 && item.ActiveInHierarchy; i++)
        {
            animator.Advance();
        }

        Assert.Contains("Enter", recorder.Calls);
        Assert.False(animator.IsInitialized);
    }

    [Fact]
    public void An_override_plays_the_same_states_with_other_clips()
    {
        files.Write("Bow/Short", """<Clip length="3"/>""");
        files.Write("Base", """<Controller byName="true"><State name="Attack" clip="Short"/><State name="Wait" clip="Loop"/></Controller>""");
        files.Write("Archer", """<Override of="Base"><Clip name="Short" with="Bow/Short"/></Override>""");
        var archer = files.Folder.Load<AnimatorController>("Archer");
        var animator = item.AddComponent<Animator>();
        animator.Controller = archer;
        Loop.Step(1.5f);

        Assert.Equal(0.5f, animator.GetCurrentState().NormalizedTime, 0.001f);
        Assert.Equal([3, 1], archer!.Clips.Select(clip => clip.Length));
        Assert.Same(files.Folder.Load<AnimatorController>("Base"), (archer as OverrideController)!.Overridden);
        Assert.Same(archer, files.Folder.Load<OverrideController>("Archer"));
    }

    [Fact]
    public void Who_waits_for_a_state_without_a_way_out_is_released()
    {
        Play("""<Controller byName="true"><State name="Wait"/><State name="Fall" clip="Short"/></Controller>""").Play("Fall");
        Loop.Step(0.5f);
        Assert.Equal("+Fall", told[^1]);
        Loop.Step(0.6f);
        Loop.Step(0.6f);
        Assert.Equal(["+Wait", "-Wait", "+Fall", "-Fall"], told);
    }

    [Theory]
    [InlineData("<Controller>\n<State name='A'><To state='Bee'/></State><State name='Bees'/></Controller>", 2, "no state 'Bee'. Is 'Bees' meant?")]
    [InlineData("<Controller><Bool name='open'/>\n<State name='A'><To state='A' when='opne'/></State></Controller>", 2, "no parameter 'opne'. Is 'open' meant?")]
    [InlineData("<Controller><Int name='Grade'/><State name='A'><To state='A' when='Grade'/></State></Controller>", 1, "'Grade' is no condition")]
    [InlineData("<Controller><State name='A' clip='Shrt'/></Controller>", 1, "no AnimationClip 'Shrt'. Is 'Short' meant?")]
    [InlineData("<Controller><State name='A' speeed='2'/></Controller>", 1, "no 'speeed'. Is 'speed' meant?")]
    [InlineData("<Controller><Int name='Grade'/></Controller>", 1, "needs a <State>")]
    public void A_mistake_in_a_controller_is_named_with_its_line(string text, int line, string problem)
    {
        files.Write("Broken", text);
        var error = Assert.Throws<ContentException>(() => ControllerReader.Read(files.Folder.Find("Broken", ".xml")!));
        Assert.Contains(problem, error.Message);
        Assert.Equal(line, error.Line);
    }

    [Fact]
    public void Lost_states_are_named_when_a_controller_is_loaded()
    {
        using var messages = new LoggedTexts();
        files.Write("Lost", """
            <Controller>
              <State name="A"><To state="B"/></State>
              <State name="B"/>
              <State name="C"><To state="A"/></State>
            </Controller>
            """);
        Assert.NotNull(files.Folder.Load<AnimatorController>("Lost"));

        Assert.Equal(2, messages.Count);
        Assert.Contains("Lost(3): Nothing leads out of the state 'B'", messages[0]);
        Assert.Contains("Lost(4): Nothing leads to the state 'C'", messages[1]);
    }

    private Animator Play(string controller)
    {
        files.Write("Controller", controller);
        var animator = item.AddComponent<Animator>();
        animator.Controller = files.Folder.Load<AnimatorController>("Controller");
        var names = animator.Controller!.AllLayers.SelectMany(layer => layer.States).ToDictionary(state => state.PathHash, state => state.Name);
        var watch = animator.GetBehaviour<StateWatch>()!;
        watch.Entered += (_, state, _) => told.Add($"+{names[state.FullPathHash]}");
        watch.Exited += (_, state, _) => told.Add($"-{names[state.FullPathHash]}");
        return animator;
    }
}

public sealed class Recorder : StateBehaviour
{
    public string Label = "";

    public Action? Entered { get; set; }

    public List<string> Calls { get; } = [];

    protected internal override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        Calls.Add("Enter");
        Entered?.Invoke();
    }

    protected internal override void OnStateUpdate(Animator animator, StateInfo state, int layer) => Calls.Add("Update");

    protected internal override void OnStateExit(Animator animator, StateInfo state, int layer) => Calls.Add("Exit");
}
