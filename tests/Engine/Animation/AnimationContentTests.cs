using System.Runtime.CompilerServices;
using Engine.Drawing;

namespace Engine.Tests;

/// <summary>What the game ships: every figure must be able to do what its clips and controllers ask of it.</summary>
public sealed class AnimationContentTests : IDisposable
{
    private static readonly ContentFolder Content = Resources.Folder;
    private readonly LoggedTexts messages = [];

    public static TheoryData<string> Figures =>
    [
        .. Content.PathsFor(typeof(SkeletonData), "Figures").Concat(Content.PathsFor(typeof(SkeletonData), "Enemies"))
            .Where(path => path.Split('/') is [_, var name] && name is not ("Rig" or "Faces")).Distinct().Order(),
        "Figures/Avatar/Base",
    ];

    public static TheoryData<string> Controllers =>
        [.. Content.PathsFor(typeof(AnimatorController), "Animations").Where(path => path.Split('/') is [_, not "Enemy"])];

    public void Dispose() => messages.Dispose();

    [Theory]
    [MemberData(nameof(Figures))]
    public void A_figure_has_every_part_that_its_movements_name(string path)
    {
        var data = Content.Load<SkeletonData>(path);
        Assert.True(data is not null, string.Join('\n', messages));
        foreach (var clip in data.Animations.Concat(data.Habits))
        {
            data.Bind(clip);
        }

        Assert.Empty(messages);
        Assert.True(path.StartsWith("Figures") ? data.FindAnimation("appeal") is not null : data.FindAnimation("attack") is not null);
        Assert.All(["target_center", "target_face", "shadow_C_01"], bone => Assert.InRange(data.FindBoneIndex(bone), 0, 100));
    }

    /// <summary>Clips are let go when a screen is left, while figures stay.</summary>
    [Fact]
    public void A_figure_holds_no_clip_that_was_let_go()
    {
        var data = Content.Load<SkeletonData>("Figures/Avatar/Base")!;
        var clip = BindForAMoment(data);
        GC.Collect();
        Assert.False(clip.IsAlive);
        GC.KeepAlive(data);
    }

    [Fact]
    public void Drawings_keep_boxes_that_hold_their_parts()
    {
        var folder = Path.Combine(Content.Root, "Figures");
        var figures = Directory.GetFiles(folder, "*.svg").Concat(Directory.GetFiles(Path.Combine(Content.Root, "Enemies"), "*.svg"))
            .SelectMany(file => new SvgFigure(file).Pieces.Select(piece => (file, piece.Name, piece.Picture, piece.Box)));
        var players = Directory.GetFiles(Path.Combine(folder, "Avatar"), "*.svg")
            .SelectMany(file => SvgSheet.Fill(file, new SvgFile(() => File.OpenRead(file)).Sheet!).Parts.Select(part => (file, part.Name, part.Picture, part.Box)));
        var others = Directory.GetFiles(Path.Combine(Content.Root, "Title"), "*.svg").SelectMany(file =>
        {
            var root = SvgPart.Read(file);
            return root.Descendants().Where(part => part.Attribute("data-box") is not null).Select(part => (string)part.Attribute("id")!)
                .Select(name => (file, Name: name, SvgFigure.FindPart(root, name).Picture, Box: SvgPart.Find(file, name).Box));
        });
        var tight = figures.Concat(players).Concat(others).AsParallel()
            .Where(entry => entry.Picture.Value is { } picture && picture.Box.Intersect(entry.Box) != picture.Box)
            .Select(entry => $"{Path.GetFileName(entry.file)}: '{entry.Name}' fills {entry.Picture.Value!.Box}, its data-box is {entry.Box}");
        Assert.True(!tight.Any(), string.Join("\n", tight));
    }

    [Theory]
    [MemberData(nameof(Controllers))]
    public void A_controller_plays_clips_that_its_figure_can_follow(string path)
    {
        var controller = Content.Load<AnimatorController>(path);
        Assert.True(controller is not null, string.Join('\n', messages));
        string[] figures = path.StartsWith("Animations/Avatar") ? ["Figures/Avatar/Base"] : [path.Replace("Animations", "Enemies"), path.Replace("Animations", "Town")];
        var data = figures.Select(Content.Load<SkeletonData>).First(static figure => figure is not null)!;
        foreach (var clip in controller.Clips)
        {
            data.Bind(clip);
        }

        Assert.Empty(messages);
    }

    [Fact]
    public void Figures_and_particles_move_without_allocating()
    {
        var figure = new SceneObject("figure").AddComponent<SkeletonAnimator>();
        figure.Renderer.SkeletonData = Content.Load<SkeletonData>("Figures/Mage");
        var animator = figure.SceneObject.AddComponent<Animator>();
        animator.Controller = Content.Load<AnimatorController>("Animations/Avatar");
        animator.Play("emotion_dance");
        var particles = figure.SceneObject.AddComponent<ParticleSystem>();
        (particles.IsLooping, particles.Rate, particles.SizeOverLife) = (true, 100, AnimationCurve.Parse("0: 0; 1: 1"));

        Player.Play(static () => InFlight.Count == 0);
        var allocated = Garbage.Of(() =>
        {
            Loop.Step(1 / 60f);
            figure.Renderer.UpdateMesh();
        });

        EngineObject.DestroyImmediate(figure.SceneObject);
        Assert.Equal(0, allocated);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference BindForAMoment(SkeletonData data)
    {
        var clip = new AnimationClip();
        data.Bind(clip);
        return new(clip);
    }
}
