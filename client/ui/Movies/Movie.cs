using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Features.Movies;

/// <summary>
/// A movie as its file in the folder Movies describes it: a set with all who act in it, around the middle of the picture. The first
/// clip of the object is what happens, and lasts as long as the movie does.
/// </summary>
[RequiresComponent(typeof(ClipPlayer))]
public sealed class Movie : ScriptComponent
{
    public const int FrameRate = 30;

    /// <summary>Movies end before their music does.</summary>
    private const float SoundFadeTime = 0.5f;

    private readonly List<SolvaneAudioPlayback> sounds = [];
    private readonly List<Behaviour> halted = [];

    /// <summary>The size of the picture; 100 pixels are one unit of the set.</summary>
    [Stored]
    public Vector2 Size { get; set; } = new(640, 1136);

    [Stored]
    public Color BackgroundColor { get; set; } = Color.Black;

    public int TotalFrames => Math.Max(1, (int)MathF.Round(Course.Length * FrameRate));

    /// <summary>The frame that is shown, or -1 before the first one.</summary>
    public int Frame => Player.Elapsed < 0 ? -1 : Math.Min((int)((float)Player.Elapsed * FrameRate), TotalFrames - 1);

    public bool IsOver => !Player.IsPlaying && Player.Elapsed >= Course.Length;

    /// <summary>False while pictures are still being drawn.</summary>
    public bool IsReady => SceneObject.Descendants()
        .Select(static item => item.GetComponent<SpriteRenderer>()?.Sprite)
        .All(static sprite => sprite.Alive()?.IsReady ?? true);

    private ClipPlayer Player => field ??= GetComponent<ClipPlayer>()!;

    private AnimationClip Course => Player.Clips[0];

    public void Play(int startFrame)
    {
        Player.Play(Course.Name);
        if (startFrame > 0)
        {
            Player.Elapsed = (float)startFrame / FrameRate;
        }
    }

    /// <summary>Everybody on the set stands still, and nothing is heard.</summary>
    public void Pause()
    {
        halted.AddRange(SceneObject.DescendantsAndSelf().SelectMany(static item => item.Components).OfType<Behaviour>()
            .Where(static part => part is ClipPlayer or Animator or SkeletonDriver && part.enabled));
        halted.ForEach(static part => part.enabled = false);
        SetParticles(static system => system.Pause(withChildren: false));
        sounds.ForEach(static sound => sound.SetPause(true));
    }

    public void Resume()
    {
        halted.ForEach(static part => part.enabled = true);
        halted.Clear();
        SetParticles(static system => system.Play(withChildren: false));
        sounds.ForEach(static sound => sound.SetPause(false));
    }

    /// <summary>For clips: the movie's music, for which the game's own falls silent until the movie is over.</summary>
    public void PlaySound(string name) => sounds.Add(SolvaneAudioPlayer.Jingle.Play(name).AsLoudAs(SoundType.Bgm));

    protected override void OnDisabled()
    {
        sounds.ForEach(static sound => sound.Stop(SoundFadeTime));
        sounds.Clear();
    }

    private void SetParticles(Action<ParticleSystem> change)
    {
        foreach (var system in SceneObject.DescendantsAndSelf().Select(static item => item.GetComponent<ParticleSystem>()).OfType<ParticleSystem>())
        {
            change(system);
        }
    }
}
