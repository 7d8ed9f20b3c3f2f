using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Tests;

public sealed class ClipTests : IDisposable
{
    private readonly ContentFiles files = new();
    private readonly SceneObject item = new("animated");
    private readonly LoggedTexts messages = [];

    public void Dispose()
    {
        messages.Dispose();
        EngineObject.DestroyImmediate(item);
        files.Dispose();
    }

    [Fact]
    public void A_clip_moves_members_of_any_kind()
    {
        var icon = new SceneObject("Icon");
        icon.Transform.SetParent(item.Transform);
        var moved = icon.AddComponent<Movable>();
        var clip = Load("""
            <Clip length="1">
              <Set LocalPosition.x="0: 0; 1 linear: 10" LocalScale="0: 1; 1 linear: 3"/>
              <Set at="Icon" active="0: true; 1: false" Movable.Shade="0 : #000000; 1 linear: #FFFFFF"
                   Movable.weight="0: 1; 1 linear: 2" Movable.Mood="0: Calm; .5: Merry" Transform.LocalRotation="0: 0; 1 linear: 90"/>
            </Clip>
            """);
        item.Transform.LocalPosition = new(0, 7, 0);
        clip.Sample(item, 0.5f);

        Assert.Equal(new Vector3(5, 7, 0), item.Transform.LocalPosition);
        Assert.Equal(new Vector3(2, 2, 2), item.Transform.LocalScale);
        Assert.Equal((new Color(0.5f, 0.5f, 0.5f), 1.5f, Mood.Merry), (moved.Shade, moved.Weight, moved.Mood));
        Assert.Equal(45, icon.Transform.LocalEulerAngles.Z, 0.001f);
        clip.Sample(item, 1);
        Assert.False(icon.ActiveSelf);
    }

    [Fact]
    public void A_member_that_no_state_moves_gets_its_own_value_back()
    {
        files.Write("Grow", """<Clip length="1"><Set LocalScale="0: 1; 1 linear: 2"/></Clip>""");
        files.Write("Pop", """
            <Controller><Bool name="open"/>
              <State name="Closed"><To state="Open" when="open"/></State>
              <State name="Open" clip="Grow"><To state="Closed" when="!open"/></State>
            </Controller>
            """);
        item.Transform.LocalScale = new(5);
        var animator = item.AddComponent<Animator>();
        animator.Controller = files.Folder.Load<AnimatorController>("Pop");
        animator.SetBool("open", true);
        Loop.Step(0.5f);
        Assert.Equal(1.5f, item.Transform.LocalScale.X, 0.001f);

        animator.SetBool("open", false);
        Loop.Step(0.1f);
        Assert.Equal(5, item.Transform.LocalScale.X);
        item.Transform.LocalScale = new(4);
        Loop.Step(0.1f);
        Assert.Equal(4, item.Transform.LocalScale.X);
    }

    [Fact]
    public void An_animator_lets_go_of_the_clips_of_its_former_controller()
    {
        files.Write("Stand", """<Controller><State name="Stand"/></Controller>""");
        var clip = PlayForAMoment();
        item.GetComponent<Animator>()!.Controller = files.Folder.Load<AnimatorController>("Stand");
        Loop.Step(0.1f);
        files.Folder.Clear();
        GC.Collect();
        Assert.False(clip.IsAlive);
    }

    [Fact]
    public void States_fade_into_each_other_and_layers_lie_over_each_other()
    {
        files.Write("Left", """<Clip><Set LocalPosition="0: 0, 0"/></Clip>""");
        files.Write("Right", """<Clip><Set LocalPosition="0: 8, 8"/></Clip>""");
        files.Write("High", """<Clip><Set LocalPosition.y="0: 100"/></Clip>""");
        files.Write("Walk", """
            <Controller><Trigger name="go"/>
              <State name="Left" clip="Left"><To state="Right" when="go" fade="1"/></State>
              <State name="Right" clip="Right" final="true"/>
              <Layer name="Above" weight="0"><State name="High" clip="High"/></Layer>
            </Controller>
            """);
        var animator = item.AddComponent<Animator>();
        animator.Controller = files.Folder.Load<AnimatorController>("Walk");
        Loop.Step(0.1f);
        animator.SetTrigger("go");
        Loop.Step(0.25f);
        Assert.Equal(new Vector3(2, 2, 0), item.Transform.LocalPosition);
        Loop.Step(1);
        Assert.Equal(new Vector3(8, 8, 0), item.Transform.LocalPosition);

        animator.SetLayerWeight(animator.GetLayerIndex("Above"), 0.5f);
        Loop.Step(0.1f);
        Assert.Equal(new Vector3(8, 54, 0), item.Transform.LocalPosition);
    }

    [Fact]
    public void Events_call_methods_of_the_animators_object_in_every_round()
    {
        var heard = item.AddComponent<Movable>().Heard;
        files.Write("Ring", """
            <Clip length="1" loop="true">
              <Call method="Ring" time="0"/><Call method="Ring" time=".5" int="3"/><Call method="Ring" time=".9" text="end"/><Call method="Rign"/>
            </Clip>
            """);
        files.Write("Bell", """<Controller><State name="Ring" clip="Ring"/></Controller>""");
        item.AddComponent<Animator>().Controller = files.Folder.Load<AnimatorController>("Bell");
        Loop.Step(0.6f);
        Assert.Equal(["", "3"], heard);
        Loop.Step(1);
        Assert.Equal(["", "3", "end", "", "3"], heard);
        Assert.Single(messages, message => message.Contains("'Rign'"));
    }

    [Fact]
    public void A_missing_part_is_named_once_and_the_rest_moves()
    {
        new SceneObject("Frame").Transform.SetParent(item.Transform);
        var clip = Load("""
            <Clip>
              <Set at="Fram" LocalScale="0: 2"/>
              <Set LocalScael="0: 2"/>
              <Set LocalScale="0: two"/>
              <Set at="Frame" LocalScale="0: 2"/>
            </Clip>
            """);
        clip.Sample(item, 0);
        clip.Sample(item, 0);

        Assert.Equal(2, item.Transform.GetChild(0).LocalScale.X);
        Assert.Collection(messages,
            message => Assert.Contains("Clip(2): animated has no 'Fram'. Is 'Frame' meant?", message),
            message => Assert.Contains("Clip(3): animated has no 'LocalScael'", message),
            message => Assert.Contains("Clip(4)", message));
    }

    [Fact]
    public void A_clip_player_plays_by_name_and_stops_at_the_end()
    {
        files.Write("Shake", """<Clip length="1"><Set LocalPosition.x="0: 0; 1 linear: 4"/></Clip>""");
        var player = item.AddComponent<ClipPlayer>();
        player.Add(files.Folder.Load<AnimationClip>("Shake")!);
        Assert.False(player.Play("Shaek"));
        Assert.True(player.Play("Shake"));
        Loop.Step(0.5f);
        Loop.Step(0.5f);
        Assert.Equal(2, item.Transform.LocalPosition.X, 0.001f);
        Loop.Step(5);
        Assert.Equal((4, false), (item.Transform.LocalPosition.X, player.IsPlaying));
    }

    [Fact]
    public void A_loop_keeps_its_pace_for_weeks()
    {
        files.Write("Swing", """<Clip length="8" loop="true"><Set LocalPosition.x="0: 0; 8 linear: 8"/></Clip>""");
        files.Write("Lantern", """<Controller><State name="Swing" clip="Swing"/></Controller>""");
        item.AddComponent<Animator>().Controller = files.Folder.Load<AnimatorController>("Lantern");
        var camera = new SceneObject("camera");
        camera.Transform.SetParent(item.Transform);
        camera.AddComponent<ClipPlayer>().PlayOnly(files.Folder.Load<AnimationClip>("Swing"));
        Loop.Step(0);
        Loop.Step(8 * 200_000);
        for (var i = 0; i < 60; i++)
        {
            Loop.Step(1 / 60f);
        }

        Assert.Equal((1, 1), (MathF.Round(item.Transform.LocalPosition.X, 2), MathF.Round(camera.Transform.LocalPosition.X, 2)));
    }

    [Theory]
    [InlineData("smooth", 0.5f, 0.5f)]
    [InlineData("linear", 0.25f, 0.25f)]
    [InlineData("step", 0.99f, 0)]
    [InlineData("in", 0.5f, 0.25f)]
    [InlineData("out", 0.5f, 0.75f)]
    public void A_key_is_reached_as_its_easing_says(string ease, float time, float value)
    {
        Load($"""<Clip><Set LocalPosition.x="0: 0; 1 {ease}: 1"/></Clip>""").Sample(item, time);
        Assert.Equal(value, item.Transform.LocalPosition.X, 0.001f);
    }

    [Fact]
    public void A_smooth_curve_passes_its_keys_without_going_beyond_them()
    {
        var curve = AnimationCurve.Parse("0: 0; 1: 1; 1.1: 9; 3: 10; 4: 0");
        var samples = Enumerable.Range(0, 401).Select(step => curve.Evaluate(step / 100f)).ToArray();
        Assert.Equal([0, 1, 10, 0], new[] { 0, 100, 300, 400 }.Select(step => MathF.Round(samples[step], 3)));
        Assert.InRange(samples.Max(), 10, 10.0001f);
        Assert.True(samples.Take(301).Zip(samples.Skip(1)).Take(300).All(pair => pair.Second >= pair.First - 0.0001f));
        Assert.Equal(0, new AnimationCurve().Evaluate(1));
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference PlayForAMoment()
    {
        files.Write("Jump", """<Clip length="1"><Set LocalPosition.y="0: 0; 1: 5"/></Clip>""");
        files.Write("Leap", """<Controller><State name="Jump" clip="Jump"/></Controller>""");
        item.AddComponent<Animator>().Controller = files.Folder.Load<AnimatorController>("Leap");
        Loop.Step(0.5f);
        return new(files.Folder.Load<AnimationClip>("Jump"));
    }

    private AnimationClip Load(string text)
    {
        files.Write("Clip", text);
        return files.Folder.Load<AnimationClip>("Clip") ?? throw new InvalidDataException(string.Join('\n', messages));
    }
}

public enum Mood
{
    Calm,
    Merry,
}

public sealed class Movable : ScriptComponent
{
    public Mood Mood;

    [Stored]
    private float _weight = 3;

    public Color Shade { get; set; }

    public float Weight => _weight;

    public List<string> Heard { get; } = [];

    private void Ring() => Heard.Add("");

    private void Ring(int number) => Heard.Add($"{number}");

    private void Ring(string text) => Heard.Add(text);
}
