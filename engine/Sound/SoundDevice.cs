using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// The machine's speakers, fed by a thread that keeps a little sound in store. While there are none, it looks for some now
/// and then, and while the game is in the background, it lets go of them.
/// </summary>
/// <remarks>
/// SDL's sound starts and ends on the main thread alone, since every reading of events takes locks of it. The other thread only
/// opens, feeds and closes streams, and only while the sound is started.
/// </remarks>
internal sealed unsafe class SoundDevice : IDisposable
{
    /// <summary>Enough for a garbage collection or a busy moment, too little to notice as a delay.</summary>
    private const int StoreFrames = Mixer.SampleRate / 25;

    private const int ChunkFrames = Mixer.BlockFrames * 2;
    private const int FeedMilliseconds = 5;
    private const int RestMilliseconds = 100;
    private const int CheckMilliseconds = 3000;

    /// <summary>Each search takes a part of a frame.</summary>
    private const double SearchSeconds = 3;

    /// <summary>How much louder or quieter the game grows in one turn when it comes from the background or goes there.</summary>
    private const float GainStep = 0.02f;

    private readonly Mixer mixer;
    private readonly Thread thread;
    private readonly ManualResetEventSlim closing = new();
    private SDL_AudioStream* stream;
    private float gain = 1;
    private long lookedAt;
    private volatile bool isRunning;

    /// <summary>Set by the main thread when it has found speakers, and taken back by the other one when they are gone.</summary>
    private volatile bool hasSpeakers;

    private bool isStarted;
    private bool isSilenceKnown;
    private double nextSearch;

    public SoundDevice(Mixer mixer)
    {
        this.mixer = mixer;
        thread = new(Run) { Name = "Sound", IsBackground = true, Priority = ThreadPriority.Highest };
        thread.Start();
    }

    /// <summary>True while somebody may hear something.</summary>
    public bool IsRunning => isRunning;

    /// <summary>Looks for speakers if there are none and it is time to. The main thread calls it in every frame.</summary>
    public void Follow()
    {
        if (!hasSpeakers && !Loop.IsPaused && Time.RealtimeSinceStartup >= nextSearch)
        {
            nextSearch = double.PositiveInfinity;
            FrameBudget.TakeTurn(Search);
        }
    }

    public void Dispose()
    {
        closing.Set();
        thread.Join();
        closing.Dispose();
        End();
    }

    /// <summary>Starts the sound anew each time, because it doesn't outlive the sound server.</summary>
    private void Search()
    {
        if (closing.IsSet)
        {
            return;
        }

        End();
        isStarted = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        if (isStarted && !IsWithoutCard() && IsAnyThere())
        {
            hasSpeakers = true;
        }
        else
        {
            End();
            if (!isSilenceKnown)
            {
                isSilenceKnown = true;
                Log.Info("There are no speakers; the game plays in silence until there are.");
            }
        }

        nextSearch = Time.RealtimeSinceStartup + SearchSeconds;
    }

    private void End()
    {
        if (isStarted)
        {
            isStarted = false;
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        }
    }

    private void Run()
    {
        var samples = new float[ChunkFrames * 2];
        while (!closing.IsSet)
        {
            if (stream is null && (Loop.IsPaused || !hasSpeakers || !TryOpen()))
            {
                closing.Wait(RestMilliseconds);
                continue;
            }

            FollowPause();
            if (gain == 0)
            {
                Close();
            }
            else if (IsLost() || !TryFeed(samples))
            {
                Close();
                hasSpeakers = false;
            }
            else
            {
                closing.Wait(FeedMilliseconds);
            }
        }

        Close();
    }

    private bool TryOpen()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.SampleRate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null, 0);
        if (stream is null)
        {
            hasSpeakers = false;
            return false;
        }

        SDL_SetAudioStreamGain(stream, gain);
        mixer.CatchUp();
        SDL_ResumeAudioStreamDevice(stream);
        isRunning = true;
        return true;
    }

    /// <summary>Asking ALSA for a card that isn't there fills the console with its complaints.</summary>
    private static bool IsWithoutCard() => SDL_GetCurrentAudioDriver() is null or "alsa" && !Directory.Exists("/dev/snd");

    private static bool IsAnyThere()
    {
        using var speakers = SDL_GetAudioPlaybackDevices();
        return speakers is { Count: > 0 };
    }

    /// <summary>Whether the sound server has ended. The stream goes on as if it were heard.</summary>
    private bool IsLost()
    {
        if (Environment.TickCount64 - lookedAt < CheckMilliseconds)
        {
            return false;
        }

        lookedAt = Environment.TickCount64;
        return !IsAnyThere();
    }

    /// <summary>A game in the background is silent.</summary>
    private void FollowPause()
    {
        var wanted = Loop.IsPaused ? 0 : 1;
        if (gain != wanted)
        {
            gain += Math.Clamp(wanted - gain, -GainStep, GainStep);
            SDL_SetAudioStreamGain(stream, gain);
        }
    }

    private bool TryFeed(float[] samples)
    {
        const int FrameBytes = 2 * sizeof(float);
        while (SDL_GetAudioStreamQueued(stream) < StoreFrames * FrameBytes)
        {
            mixer.Render(samples);
            fixed (float* data = samples)
            {
                if (!SDL_PutAudioStreamData(stream, (nint)data, samples.Length * sizeof(float)))
                {
                    Log.Info($"The sound device is gone: {SDL_GetError()}");
                    return false;
                }
            }
        }

        return true;
    }

    private void Close()
    {
        if (stream is not null)
        {
            isRunning = false;
            SDL_DestroyAudioStream(stream);
            stream = null;
        }
    }
}
