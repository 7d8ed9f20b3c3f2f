/*
 * Keeps two lists: shots, which compete for the limited places, and loops, which take none and
 * last until they are stopped. Both kinds go through Start, which loads the clip and hands the
 * voice back later, so a sound's Voice is null until then. Pausing covers both lists.
 */
using Talmet.Quorin.Asset;

namespace Talmet.Quorin.Components.Audio;

/// <summary>Plays short sounds in a few places. When all are taken, a new sound takes that of the oldest.</summary>
internal sealed class OneShotPlayer(SoundEngine engine, int places, string category)
{
    /// <summary>The sounds of the latest calls, the oldest first. A place is taken before its clip is there.</summary>
    private readonly List<Shot> shots = [];
    private readonly List<Loop> loops = [];

    public void Play(QuorinDynamicAsset<SoundClip> asset, int simultaneous, float throttle, bool overriding, float delay, string? group)
    {
        var now = Time.RealtimeSinceStartup;
        // Shots are in order of their calls, so the last match is the newest. With a throttle of
        // 0.5 and a call at 10.0, one at 10.3 is ignored and one at 10.5 is not. A throttle of 0
        // ignores nothing.
        if (shots.FindLast(shot => shot.Name == asset.AssetPath) is { } last && now - last.Start < throttle)
        {
            return;
        }

        if (FindPlace(asset.AssetPath, simultaneous) is { } taken)
        {
            // A shot that has ended, or whose clip is still loading, gives way even without
            // overriding.
            if (!overriding && taken.Voice is { IsPlaying: true })
            {
                return;
            }

            taken.Voice?.Stop();
            // Removing before adding keeps the list within the number of places.
            shots.Remove(taken);
        }

        var next = new Shot(asset.AssetPath, now);
        shots.Add(next);
        Start(asset, delay, group, isLooping: false, voice => next.Voice = voice);
    }

    public IStoppableShot PlayLoop(QuorinDynamicAsset<SoundClip> asset, float delay, string? group)
    {
        var loop = new Loop();
        // Loops that are over are dropped only here, when another one starts.
        loops.RemoveAll(static other => other.IsOver);
        loops.Add(loop);
        Start(asset, delay, group, isLooping: true, loop.Begin);
        return loop;
    }

    public void SetPaused(bool isPaused)
    {
        foreach (var voice in shots.Select(static shot => shot.Voice).Concat(loops.Select(static loop => loop.Voice)))
        {
            if (voice is { IsPlaying: true })
            {
                voice.IsPaused = isPaused;
            }
        }
    }

    /// <summary>The sound that must give way: the oldest of the clip's own, or the oldest of all. None while there is room.</summary>
    private Shot? FindPlace(string name, int simultaneous)
    {
        var same = shots.Where(shot => shot.Name == name).ToArray();
        // The clip's own limit comes first: with a limit of 2 and two shots of it listed, its
        // older one gives way even if other places are free. Max turns 0 or less into 1, so
        // same[0] exists whenever it is read.
        return same.Length >= Math.Max(1, simultaneous) ? same[0] : shots.Count >= places ? shots[0] : null;
    }

    private void Start(QuorinDynamicAsset<SoundClip> asset, float delay, string? group, bool isLooping, Action<SoundVoice> started) =>
        asset.LoadAsync().Subscribe(clip =>
        {
            // Without a clip nothing starts, and the callback isn't called.
            if (clip is not null)
            {
                started(engine.Play(new SoundCue(clip.Name, clip, group ?? category), new() { Delay = delay, IsLooping = isLooping }));
            }
        });

    private sealed class Shot(string name, double start)
    {
        public string Name => name;

        public double Start => start;

        public SoundVoice? Voice { get; set; }
    }

    private sealed class Loop : IStoppableShot
    {
        private bool isStopped;

        public SoundVoice? Voice { get; private set; }

        /// <summary>
        /// A loop that is still fading out isn't over, so it stays listed and can be paused.
        /// </summary>
        public bool IsOver => isStopped && Voice is not { IsPlaying: true };

        public void Begin(SoundVoice voice)
        {
            Voice = voice;
            // Stopped before its clip was there, the loop had no voice to stop, so the flag makes
            // up for it now.
            if (isStopped)
            {
                voice.Stop();
            }
        }

        public void Stop() => Fadeout(0);

        public void Fadeout(float time)
        {
            isStopped = true;
            Voice?.Stop(time);
        }

        public void Dispose() => Stop();
    }
}
