/*
 * Measures figure animation with two benchmarks. Each method returns its work as an action, which
 * keeps preparation apart from it: BusyField fills the scene once and its action then moves it by
 * one frame, while LoadFigure prepares nothing.
 */
namespace Benchmarks;

internal static class Animation
{
    [Benchmark("Animation: 20 figures and 500 particles move")]
    private static Action BusyField()
    {
        var figures = FillField();
        return () =>
        {
            // The step comes first, so that the meshes are built from the new poses.
            Loop.Step(1 / 60f);
            foreach (var figure in figures)
            {
                figure.UpdateMesh();
            }
        };
    }

    /// <summary>
    /// A new ContentFolder for each run keeps one run from reusing the folder object of another.
    /// </summary>
    [Benchmark("Animation: load a figure of 15 parts")]
    private static Action LoadFigure() => () => new ContentFolder(Resources.Folder.Root).Load<SkeletonData>("Figures/Warrior");

    /// <summary>A battle as full as it gets: half of the figures fight, all of them sway, and one effect covers the field.</summary>
    private static List<SkeletonRenderer> FillField()
    {
        var figures = new List<SkeletonRenderer>();
        string[] names = ["Warrior", "Mage", "Hunter", "Healer", "Drummer"];
        for (var i = 0; i < 20; i++)
        {
            var figure = new SceneObject("figure").AddComponent<SkeletonAnimator>();
            figure.Renderer.SkeletonData = Resources.Load<SkeletonData>($"Figures/{names[i % names.Length]}");
            var animator = figure.SceneObject.AddComponent<Animator>();
            animator.Controller = Resources.Load<AnimatorController>("Animations/Avatar");
            figures.Add(figure.Renderer);
            // Five names against two motions: each name comes four times, twice with either
            // motion.
            animator.Play(i % 2 == 0 ? "emotion_dance" : "emotion_walk");
        }

        var particles = new SceneObject("particles").AddComponent<ParticleSystem>();
        particles.MaxCount = 500;
        // Particles are emitted only once, so they have to outlive the runs.
        particles.StartLifetime = 1000;
        particles.SizeOverLife = AnimationCurve.Parse("0: 0; .2: 1; 1: 0");
        particles.ColorOverLife = ColorGradient.Parse("0: #FFFFFF; 1: #FFFFFF00");
        particles.Emit(500);
        return figures;
    }
}
