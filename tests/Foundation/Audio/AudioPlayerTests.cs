/*
 * Plays music, effects and voices through an AudioPlayer and compares the number of sounds in the
 * engine, or of clips loaded, with what the limits allow. The constructor puts the Clips handler
 * into the static AssetLoader, so each request ends in a silent clip and a count, and Dispose
 * takes it out again. The tests move time on with engine.Step.
 */
using Talmet.Quorin.Asset;
using Talmet.Quorin.Components.Audio;

namespace Foundation.Tests;

public sealed class AudioPlayerTests : IDisposable
{
    private readonly SoundEngine engine = new();
    private readonly Clips clips = new();
    private readonly AudioPlayer player;

    public AudioPlayerTests()
    {
        AssetLoader.AddHandler(clips);
        player = new(engine);
    }

    public void Dispose() => AssetLoader.RemoveHandler(clips);

    [Fact]
    public void New_music_takes_the_place_of_the_old_one_and_the_same_goes_on()
    {
        player.PlayMusic(Asset("town"), crossfadeTime: 1);
        player.PlayMusic(Asset("town"));
        Assert.Equal(1, engine.PlayingCount);
        // Other music starts beside the old one, so both count during the one-second crossfade;
        // the step of 1.1 gets past it.
        player.PlayMusic(Asset("battle"), crossfadeTime: 1);
        Assert.Equal(2, engine.PlayingCount);
        engine.Step(1.1f);
        Assert.Equal(1, engine.PlayingCount);

        player.StopMusic();
        engine.Step(0.1f);
        Assert.Equal(0, engine.PlayingCount);
        // The music that was stopped starts anew, so a stop must also clear what the player takes
        // for the current music.
        player.PlayMusic(Asset("battle"));
        Assert.Equal(1, engine.PlayingCount);
    }

    [Fact]
    public void An_effect_sounds_as_often_as_it_may()
    {
        player.PlayEffect(Asset("tap"));
        player.PlayEffect(Asset("tap"));
        Assert.Equal(1, Playing());
        player.PlayEffect(Asset("hit"), simultaneous: 2);
        player.PlayEffect(Asset("hit"), simultaneous: 2);
        player.PlayEffect(Asset("hit"), simultaneous: 2);
        Assert.Equal(3, Playing());
        player.PlayEffect(Asset("hit"), simultaneous: 2, throttle: 1);
        // Six requests made five loads. The second tap and the third hit were loaded though they
        // were over their limit; the throttled one was turned away before loading.
        Assert.Equal(5, clips.Count);

        for (var i = 0; i < 10; i++)
        {
            player.PlayEffect(Asset($"{i}"));
        }

        // Three effects sound already and ten different ones are added, yet the total stops at 5,
        // whatever each asset's own limit.
        Assert.Equal(5, Playing());
    }

    [Fact]
    public void A_voice_is_not_interrupted()
    {
        player.PlayVoice(Asset("hello"));
        player.PlayVoice(Asset("hello"));
        // The load count shows that the second request is dropped before its clip is loaded.
        Assert.Equal(1, clips.Count);
    }

    [Fact]
    public void A_loop_stays_until_it_is_stopped()
    {
        using (player.PlayEffectLoop(Asset("rain")))
        {
            engine.Step(60);
            Assert.Equal(1, engine.PlayingCount);
        }

        Assert.Equal(0, Playing());
    }

    private static QuorinDynamicAsset<SoundClip> Asset(string name) => new() { AssetPath = name };

    /// <summary>
    /// The short step lets the engine drop sounds that have just been stopped before they are
    /// counted.
    /// </summary>
    private int Playing()
    {
        engine.Step(0.01f);
        return engine.PlayingCount;
    }

    private sealed class Clips : AssetLoaderHandler
    {
        public int Count { get; private set; }

        public override IObservable<T?> LoadAsync<T>(IQuorinDynamicAsset info, bool autoUnload)
            where T : class
        {
            Count++;
            return Observable.Return((T?)(object)new SoundClip(info.AssetPath, new float[48000 * 2 * 5]));
        }
    }
}
