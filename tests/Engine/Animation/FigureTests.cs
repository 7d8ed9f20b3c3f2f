/*
 * Checks how a drawing in SVG, a rig and clips become skeleton data, and how figures built on that
 * data pose, animate, follow and report mistakes. xUnit makes a new instance for each test, so the
 * constructor writes a fresh set of content files and Dispose clears up afterwards. Most tests
 * load "Doll" or get a driver from Create, move time with Loop.Step and read a bone through Turn.
 * A test that needs another rig or clip writes it before the load that uses it. Expected numbers
 * follow from the drawing and the clips below.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class FigureTests : IDisposable
{
    /// <summary>
    /// The arm and tool are drawn before the body on which they hang, and the eyes lie between two
    /// paths of the body. Drawing order and joint order therefore differ, which the tests of slots
    /// and bones rely on.
    /// </summary>
    private const string Art = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200">
          <defs><path id="shut" d="M90 40h20v4h-20Z"/></defs>
          <g id="figure">
            <g id="arm" data-parent="body" data-pivot="60 100"><path d="M50 90h20v80h-20Z"/></g>
            <g id="tool" data-parent="arm" data-pivot="60 160"><path d="M30 155h30v10h-30Z"/></g>
            <g id="body" data-pivot="100 150">
              <path d="M80 60h40v90h-40Z"/>
              <g id="eyes" data-pivot="100 42"><path d="M90 38h20v8h-20Z"/></g>
              <path d="M80 20h40v10h-40Z"/>
            </g>
          </g>
        </svg>
        """;

    private readonly ContentFiles files = new();
    private readonly List<SceneObject> made = [];
    /// <summary>
    /// Field initializers run before the constructor body, so whatever is logged from the first
    /// file on is collected. Tests that expect no mistake assert that this is empty.
    /// </summary>
    private readonly LoggedTexts messages = [];

    public FigureTests()
    {
        files.Write("Doll.svg", Art);
        // The turn is linear from 0 to 90 degrees in one second, so the arm stands at 90 times the
        // seconds played: 54 at 0.6. The event lies halfway, at 0.5.
        files.Write("Clips/wave", """
            <Clip length="1"><Bone name="arm" turn="0: 0; 1 linear: 90"/><Event name="wave" time=".5" int="3" text="start"/></Clip>
            """);
        files.Write("Clips/nod", """
            <Clip length="1"><Bone name="body" turn="0: 10"/><Slot name="eyes" show="0: shut"/></Clip>
            """);
        // The origin is the point of the drawing that becomes (0, 0); y is turned upwards and 100
        // units of the drawing make 1. The pivot of the arm, (60, 100), thus lies at (-0.4, 1). No
        // part is called "scarf", but its tail is optional and so causes no message.
        files.Write("Rig", """
            <Rig origin="100, 200" clips="Clips">
              <Piece name="shut" in="eyes" art="Doll#shut"/>
              <Bend part="arm" name="elbow" at="60, 130"/>
              <Tail part="scarf" end="0, 0" optional="true"/>
              <Slot name="mood" joint="eyes" covers="eyes"/>
              <Piece name="sleepy" in="mood" art="Doll#shut"/>
            </Rig>
            """);
    }

    public void Dispose()
    {
        messages.Dispose();
        made.ForEach(EngineObject.DestroyImmediate);
        files.Dispose();
    }

    [Fact]
    public void A_drawing_becomes_bones_and_slots_in_the_order_in_which_it_is_drawn()
    {
        var data = files.Folder.Load<SkeletonData>("Doll")!;
        // Slots keep the order of drawing. The second path of the body comes after the eyes and
        // needs a slot of its own, "body-2", and "mood" goes right after the eyes that it covers.
        Assert.Equal(["arm", "tool", "body", "eyes", "mood", "body-2"], data.Slots.Select(slot => slot.Name));
        // A parent stands before its children here, whatever the drawing order: the body precedes
        // the arm although it is drawn later.
        Assert.Equal(["root", "body", "eyes", "arm", "elbow", "tool"], data.Bones.Select(bone => bone.Name));
        // The tool names the arm as its parent but hangs on the elbow, the bend in that arm. Its
        // place is given in the space of the figure, not from the elbow: (60 - 100) / 100 = -0.4
        // and (200 - 160) / 100 = 0.4.
        Assert.Equal(("elbow", new Vector2(-0.4f, 0.4f)), (data.Bones[5].Parent!.Name, data.Bones[5].Place));

        var body = Assert.IsType<RegionAttachment>(data.DefaultSkin.Find(2, "body"));
        // The area is measured from the pivot of the bone, (100, 150). The path runs from x 80 to
        // 120 and from y 60 to 150, which gives -0.2 to 0.2 and 0 to 0.9.
        Assert.Equal(new Vector2(-0.2f, 0), body.Area.Min);
        Assert.Equal(new Vector2(0.4f, 0.9f), body.Area.Size);
        // The elbow bends the arm, so its picture has to follow two bones and can't stay a plain
        // region like the body.
        Assert.IsType<WeightedMeshAttachment>(data.DefaultSkin.Find(0, "arm"));
        Assert.Empty(messages);
    }

    [Fact]
    public void A_figure_can_have_a_second_name()
    {
        files.Write("Twin", "<Figure same='Doll'/>");
        // Both names give one instance, not two equal ones, so a change to the data, such as a mix
        // time, shows under either name.
        Assert.Same(files.Folder.Load<SkeletonData>("Doll"), files.Folder.Load<SkeletonData>("Twin"));
    }

    [Fact]
    public void A_drawing_that_varies_another_moves_like_it_and_can_add_parts()
    {
        files.Write("Giant.svg", Art);
        // Giant takes over the shared rig but sets its own origin and elbow. The new elbow
        // replaces the one of the same name: (60 - 100) / 100 = -0.4 and (300 - 150) / 100 = 1.5.
        files.Write("Giant", """<Figure rig="Rig" origin="100, 300"><Bend part="arm" name="elbow" at="60, 150"/></Figure>""");
        // The tool is an empty group here: it keeps its slot and loses its picture. Wings and
        // crown are new and say behind or above which part they are drawn.
        files.Write("Gilded.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" data-like="Giant.svg">
            <g id="tool" data-parent="arm" data-pivot="60 160"/>
            <g id="wings" data-behind="arm" data-parent="body" data-pivot="90 80"><path d="M0 60h200v20h-200Z"/></g>
            <g id="crown" data-above="body" data-parent="eyes" data-pivot="100 20"><path d="M80 10h40v10h-40Z"/></g></svg>
            """);

        var (giant, gilded) = (files.Folder.Load<SkeletonData>("Giant")!, files.Folder.Load<SkeletonData>("Gilded")!);

        Assert.All([giant, gilded], data => Assert.Equal([new Vector2(-0.4f, 1.5f)], data.Bones.Where(bone => bone.Name == "elbow").Select(bone => bone.Place)));
        Assert.Equal(["arm", "tool", "body", "eyes", "mood", "body-2"], giant.Slots.Select(slot => slot.Name));
        // The crown lies above the whole body, so it follows "body-2", the last slot of that part,
        // and not "body". The wings move the tool from index 1 to index 2, hence the two indices
        // in the next check.
        Assert.Equal(["wings", "arm", "tool", "body", "eyes", "mood", "body-2", "crown"], gilded.Slots.Select(slot => slot.Name));
        Assert.Equal((true, false), (giant.DefaultSkin.Find(1, "tool") is not null, gilded.DefaultSkin.Find(2, "tool") is not null));
        Assert.Empty(messages);
    }

    [Fact]
    public void A_bone_carries_what_hangs_on_it_and_flipping_mirrors_its_place_only()
    {
        var figure = new Skeleton(files.Folder.Load<SkeletonData>("Doll")!);
        // The tool lies 0.3 below the elbow at (-0.4, 0.7). A quarter turn swings that offset from
        // (0, -0.3) to (0.3, 0), so the tool arrives at (-0.1, 0.7).
        figure.FindBone("elbow")!.Rotation = 90;
        figure.UpdateWorldTransform();
        var tool = figure.FindBone("tool")!;
        Assert.Equal((-0.1f, 0.7f, 90), (MathF.Round(tool.WorldX, 3), MathF.Round(tool.WorldY, 3), MathF.Round(tool.WorldRotation, 3)));

        // The flip shows in WorldX without another UpdateWorldTransform, and WorldRotation stays
        // at 90. Code that places other objects by a bone has to mirror the turn itself.
        figure.FlipX = true;
        Assert.Equal((0.1f, 90), (MathF.Round(tool.WorldX, 3), MathF.Round(tool.WorldRotation, 3)));
        figure.SetToSetupPose();
        figure.UpdateWorldTransform();
        Assert.Equal(0, tool.WorldRotation);
    }

    [Fact]
    public void What_one_figure_wears_changes_no_other()
    {
        var data = files.Folder.Load<SkeletonData>("Doll")!;
        var (first, second) = (new Skeleton(data), new Skeleton(data));
        var original = (PictureAttachment)first.FindSlot("body")!.Attachment!;
        var copy = original.Copy();
        copy.Region.Page.Material = new Material(Shader.Default);
        // The copy goes into the skin of the first figure under the name of the original.
        // SetAttachment then finds it before the one in the data that both figures share.
        first.Skin.Add(first.FindSlotIndex("body"), "body", copy);
        first.SetAttachment("body", "body");

        Assert.Same(copy, first.FindSlot("body")!.Attachment);
        Assert.Same(original, second.FindSlot("body")!.Attachment);
        Assert.NotSame(copy.Region.Page.Material, original.Region.Page.Material);
        // Split at the quote marks, the message has its second quoted name at index 3, which must
        // be "body".
        Assert.Equal("body", Assert.Throws<ArgumentException>(() => first.SetAttachment("body", "coat")).Message.Split('\'')[3]);
        Assert.Throws<ArgumentException>(() => first.SetAttachment("hat", "body"));
        first.SetAttachment("body", null);
        Assert.Null(first.FindSlot("body")!.Attachment);
    }

    [Fact]
    public void A_slot_can_cover_what_others_show()
    {
        var figure = Create<SkeletonAnimation>();
        var (eyes, mood) = (figure.Skeleton!.FindSlot("eyes")!, figure.Skeleton.FindSlot("mood")!);
        figure.Skeleton.SetAttachment("mood", "sleepy");
        // Shown is read after UpdateMesh, both when the cover goes on and when it comes off. The
        // eyes keep their attachment throughout, so they return without being set again.
        figure.Renderer.UpdateMesh();
        Assert.Equal((null, "sleepy"), (eyes.Shown?.Name, mood.Shown?.Name));

        figure.Skeleton.SetAttachment("mood", null);
        figure.Renderer.UpdateMesh();
        Assert.Equal(("eyes", null), (eyes.Shown?.Name, mood.Shown?.Name));
    }

    /// <summary>
    /// The arm is at x -0.4 and the offset is 2.5, so a child gets 2.1 and an object elsewhere gets
    /// 4.2, as the figure is scaled by 2. Flipped, the arm is at 0.4, and (0.4 - 0.5) * 2 = -0.2;
    /// the turn of 90 becomes -90, read as 270.
    /// </summary>
    [Theory]
    [InlineData(true, false, 2.1f, 90)]
    [InlineData(false, false, 4.2f, 90)]
    [InlineData(false, true, -0.2f, 270)]
    public void An_object_follows_a_bone_as_a_child_or_from_elsewhere(bool isChild, bool isFlipped, float x, float turn)
    {
        var figure = Create<SkeletonAnimation>();
        figure.Transform.LocalScale = new(2, 2, 0);
        figure.SetAnimation(0, "wave", false);
        figure.Skeleton!.FlipX = isFlipped;
        var follower = new SceneObject("light").AddComponent<BoneFollower>();
        made.Add(follower.SceneObject);
        (follower.SkeletonRenderer, follower.BoneName, follower.Offset) = (figure.Renderer, "arm", new(isFlipped ? -0.5f : 2.5f, 0));
        follower.Transform.SetParent(isChild ? figure.Transform : null, false);
        // A step without length comes between SetAnimation and the timed step. The clip time
        // expected afterwards is that of the timed steps alone.
        Loop.Step(0);
        Loop.Step(1);
        Assert.Equal((x, turn), (MathF.Round(follower.Transform.LocalPosition.X, 3), MathF.Round(follower.Transform.LocalEulerAngles.Z)));
    }

    [Fact]
    public void A_loose_end_follows_late_and_comes_to_rest()
    {
        files.Write("Rig", """<Rig origin="100, 200" clips="Clips"><Tail part="arm" end="60, 170" lag=".2" most="40"/></Rig>""");
        var figure = Create<SkeletonAnimation>();
        Loop.Step(0.1f);
        figure.Transform.Position += new Vector3(0.5f, 0, 0);
        Loop.Step(0.05f);
        // The arm hangs down and the figure jumps to the right, so the loose end stays behind on
        // the left, which is a negative turn. The rig's "most" of 40 is the lower bound.
        Assert.InRange(Turn(figure, "arm"), -40, -5);
        for (var i = 0; i < 100; i++)
        {
            Loop.Step(0.05f);
        }

        Assert.Equal(0, Turn(figure, "arm"), 0.01f);
    }

    [Fact]
    public void Tracks_tell_the_end_of_every_round_and_play_over_each_other()
    {
        var figure = Create<SkeletonAnimation>();
        var told = new List<string>();
        figure.Completed += (track, rounds) => told.Add($"{track} done {rounds}");
        figure.AnimationEvent += (track, entry) => told.Add($"{track} {entry.Name} {entry.Int} {entry.Text}");
        figure.SetAnimation(0, "wave", true);
        figure.SetAnimation(1, "nod", false);
        Loop.Step(0);
        Loop.Step(0.6f);
        Assert.Equal(["0 wave 3 start"], told);
        // The two tracks add up because they move different parts: 0.6 * 90 = 54 for the arm from
        // track 0, and the steady 10 for the body from track 1.
        Assert.Equal((54, 10), (MathF.Round(Turn(figure, "arm")), Turn(figure, "body")));
        Assert.Equal("shut", figure.Skeleton!.FindSlot("eyes")!.Shown!.Name);

        Loop.Step(0.6f);
        // At 1.2 seconds both clips have passed their end at 1. The wave is in its second round at
        // 0.2, before its event, so no event is told yet.
        Assert.Equal(["0 done 1", "1 done 1"], told[1..]);
        Loop.Step(1);
        // At 2.2 seconds the wave has passed 1.5 and 2, and the event comes before the end of the
        // round. Track 1 doesn't loop and stays silent.
        Assert.Equal(["0 wave 3 start", "0 done 2"], told[3..]);
    }

    [Fact]
    public void A_figure_breathes_at_its_pace_for_weeks()
    {
        var figure = Create<SkeletonAnimation>();
        figure.SetAnimation(0, "wave", true);
        Loop.Step(0);
        // Near 2,000,000 a float moves in steps of 0.125, so adding 1/60 to such a clock would
        // change nothing and the arm would stand still. The 30 frames make half a second, hence 45
        // degrees.
        Loop.Step(2_000_000);
        for (var i = 0; i < 30; i++)
        {
            Loop.Step(1 / 60f);
        }

        Assert.Equal(45, Turn(figure, "arm"), 0.1f);
    }

    [Fact]
    public void A_figure_of_another_kind_goes_on_with_the_movement_of_the_same_name()
    {
        var figure = Create<SkeletonAnimation>();
        figure.AnimationName = "wave";
        Loop.Step(0.1f);
        var rebuilt = 0;
        figure.Renderer.Rebuilt += _ => rebuilt++;
        files.Write("Other.svg", Art);
        figure.Renderer.SkeletonData = files.Folder.Load<SkeletonData>("Other");
        // The movement is taken up by its name and starts afresh on the new skeleton: 0.5 seconds
        // give 45 degrees, and the earlier step of 0.1 adds nothing.
        figure.Renderer.Initialize(true);
        Loop.Step(0);
        Loop.Step(0.5f);
        Assert.Equal((1, "Other", 45), (rebuilt, figure.Skeleton!.Data.Name, MathF.Round(Turn(figure, "arm"))));
    }

    [Fact]
    public void An_unknown_animation_is_named_and_ends_for_all_who_wait()
    {
        var figure = Create<SkeletonAnimation>();
        var done = 0;
        figure.Completed += (_, _) => done++;
        figure.SetAnimation(0, "wvae", false);
        Loop.Step(0.1f);
        Loop.Step(0.1f);
        // Whoever waits for Completed must not hang on a misspelt name, so the end is told
        // although nothing played, and just once over two steps.
        Assert.Equal(1, done);
        Assert.Contains("Doll has no animation 'wvae'. Is 'wave' meant?", Assert.Single(messages));
    }

    [Fact]
    public void One_movement_passes_into_the_next_in_the_time_that_the_two_have()
    {
        var figure = Create<SkeletonAnimation>();
        files.Folder.Load<SkeletonData>("Doll")!.SetMix("nod", "wave", 1);
        figure.SetAnimation(0, "nod", true);
        Loop.Step(0.1f);
        figure.SetAnimation(0, "wave", true);
        Loop.Step(0);
        Loop.Step(0.25f);
        // A quarter of the mix time of one second has passed, so three quarters of the old turn
        // remain: 10 * 0.75 = 7.5. After 1.05 seconds the mix is over and the body is at 0.
        Assert.Equal(7.5f, Turn(figure, "body"), 0.01f);
        Loop.Step(0.8f);
        Assert.Equal(0, Turn(figure, "body"));

        // What came to its end fades out from there, not from its beginning.
        figure.Skeleton!.Data.SetMix("wave", "nod", 1);
        figure.SetAnimation(0, "wave", false);
        Loop.Step(0);
        Loop.Step(2);
        figure.SetAnimation(0, "nod", false);
        Loop.Step(0);
        Loop.Step(0.25f);
        // The wave stopped at 90 degrees, and a quarter of the mix has passed: 90 * 0.75 = 67.5.
        // Fading from its beginning would give 0.
        Assert.Equal(67.5f, Turn(figure, "arm"), 0.01f);
    }

    [Fact]
    public void An_animator_moves_the_figure_and_its_clips_tell_events()
    {
        files.Write("Moves", """
            <Controller><State name="Wave" clip="Clips/wave"><To state="Nod" when="nod"/></State><State name="Nod" clip="Clips/nod" final="true"/><Trigger name="nod"/></Controller>
            """);
        var figure = Create<SkeletonAnimator>();
        var animator = figure.SceneObject.AddComponent<Animator>();
        animator.Controller = files.Folder.Load<AnimatorController>("Moves");
        var heard = new List<string>();
        figure.AnimationEvent += entry => heard.Add(entry.Name);
        Loop.Step(0.6f);
        Assert.Equal(54, Turn(figure, "arm"), 0.01f);
        Assert.Equal(["wave"], heard);

        animator.SetTrigger("nod");
        Loop.Step(0.1f);
        // No mix time is set, so the change is complete in one step. The second clip doesn't move
        // the arm, which returns to 0 instead of staying at 54.
        Assert.Equal((0, 10), (Turn(figure, "arm"), Turn(figure, "body")));
    }

    [Fact]
    public void A_clip_that_moves_a_missing_part_says_so_once()
    {
        files.Write("Clips/bad", """<Clip length="1"><Bone name="amr" turn="0: 9"/><Bone name="tail" optional="true" turn="0: 9"/><Slot name="hat" show="0: red"/></Clip>""");
        for (var i = 0; i < 2; i++)
        {
            Create<SkeletonAnimation>().SetAnimation(0, "bad", true);
            Loop.Step(0.1f);
        }

        // Two figures play the clip, yet each mistake is logged once. The missing "tail" is
        // optional and isn't mentioned.
        Assert.Collection(messages,
            message => Assert.Contains("bad(1): Doll has no bone 'amr'. Is 'arm' meant?", message),
            message => Assert.Contains("Doll has no slot 'hat'", message));
    }

    [Theory]
    [InlineData("<Rig><Bend part='leg' name='knee' at='1, 2'/></Rig>", "no joint 'leg'")]
    [InlineData("<Rig><Piece name='x' in='eyes' art='Dol#shut'/></Rig>", "no drawing 'Dol#shut'")]
    [InlineData("<Rig>\n<Swing/></Rig>", "Rig(2): A figure has no <Swing>")]
    [InlineData("<Rig orgin='1, 2'/>", "no 'orgin'. Is 'origin' meant?")]
    public void A_mistake_in_a_rig_is_named(string rig, string problem)
    {
        files.Write("Rig", rig);
        Assert.Null(files.Folder.Load<SkeletonData>("Doll"));
        Assert.Contains(problem, Assert.Single(messages));
    }

    private static float Turn(SkeletonDriver figure, string bone) => figure.Skeleton!.FindBone(bone)!.Rotation;

    private T Create<T>()
        where T : SkeletonDriver
    {
        var item = new SceneObject("doll");
        // Registered before the component is added, so that Dispose destroys the object even if a
        // later line throws.
        made.Add(item);
        var driver = item.AddComponent<T>();
        driver.Renderer.SkeletonData = files.Folder.Load<SkeletonData>("Doll");
        return driver;
    }
}
