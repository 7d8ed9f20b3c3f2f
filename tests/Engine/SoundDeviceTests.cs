/*
 * Checks that SDL's audio starts and ends only inside Loop.Step, never while events are being
 * read. PlayAndWatch steps the loop and compares the audio state before and after a pause that
 * ends with reading events. The driver hint decides whether a device can be opened.
 */
using SDL;
using static SDL.SDL3;

namespace Engine.Tests;

public sealed class SoundDeviceTests : IDisposable
{
    private readonly Surface surface = Surface.OpenOffscreen();

    public void Dispose()
    {
        SoundEngine.Current.CloseDevice();
        SDL_ResetHint(SDL_HINT_AUDIO_DRIVER);
        surface.Dispose();
    }

    /// <summary>Reading events on the main thread writes into what another thread frees when it ends the sound.</summary>
    [Fact]
    public void The_sound_neither_starts_nor_ends_while_the_main_thread_reads_events()
    {
        // With this driver no sound comes up, which the check below confirms.
        UseDriver("none");
        SoundEngine.Current.OpenDevice();
        PlayAndWatch(frames: 10);
        Assert.False(HasSound);

        UseDriver("dummy");
        // One long step is enough for the engine to try again, now with a driver that works.
        Loop.Step(60);
        Assert.True(HasSound);

        for (var i = 0; i < 3; i++)
        {
            Loop.SetPaused(true);
            PlayAndWatch(frames: 50);
            Loop.SetPaused(false);
            PlayAndWatch(frames: 50);
        }
    }

    private static bool HasSound => SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0;

    private static void UseDriver(string name) => SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, name, SDL_HintPriority.SDL_HINT_OVERRIDE);

    private void PlayAndWatch(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            Loop.Step(0.01f);
            // Taken after the step, so a change made within the step is allowed.
            var hadSound = HasSound;
            // Gives other threads time to start or end the sound if they were going to.
            Thread.Sleep(10);
            surface.ReadEvents();
            Assert.Equal(hadSound, HasSound);
        }
    }
}
