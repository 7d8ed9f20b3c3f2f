/*
 * Checks playback against simulated time: a test starts sounds through SolvaneAudioPlayer, moves
 * the clock with Player.Play, and then reads the playback handles or category volumes. The
 * expected numbers therefore depend on the sum of all steps since a sound or fade began, and
 * changing one step shifts the later ones.
 */
using Solvane.Quorin.Features.Audio;

namespace Client.Tests.Media;

public sealed class AudioPlayerTests : SoundTest
{
    [Fact]
    public void The_same_music_goes_on_and_other_music_takes_its_place()
    {
        var home = SolvaneAudioPlayer.Music.Play("bgm001");
        Player.Play(1);

        Assert.Same(home, SolvaneAudioPlayer.Music.Play("bgm001"));

        var battle = SolvaneAudioPlayer.Music.Play("bgm004");
        // The old music is still fading at 0.45 s and the new one waits at position 0. At 0.75 s
        // the old one is gone and the new one has played 0.1 to 0.3 s, so it must start between
        // 0.45 and 0.65 s after the call.
        Player.Play(0.45f);
        Assert.True(home.IsValid());
        Assert.Equal(0, battle.GetPlayTime());

        Player.Play(0.3f);
        Assert.False(home.IsValid());
        Assert.InRange(battle.GetPlayTime(), 0.1f, 0.3f);
    }

    [Fact]
    public void Music_that_comes_back_begins_anew()
    {
        // The second bgm001 has to start at 0 and not where the first was left after two seconds.
        foreach (var track in new[] { "bgm001", "bgm004", "bgm001" })
        {
            Assert.Equal(0, SolvaneAudioPlayer.Music.Play(track).GetPlayTime());
            Player.Play(2);
        }
    }

    [Fact]
    public void Music_after_a_stop_begins_at_once()
    {
        SolvaneAudioPlayer.Music.Play("bgm001");
        Player.Play(1);

        SolvaneAudioPlayer.Music.Stop();
        var battle = SolvaneAudioPlayer.Music.Play("bgm004");
        Player.Play(0.2f);

        Assert.InRange(battle.GetPlayTime(), 0.1f, 0.3f);
    }

    [Fact]
    public void Music_that_is_missing_leaves_silence()
    {
        var home = SolvaneAudioPlayer.Music.Play("bgm001");

        var missing = SolvaneAudioPlayer.Music.Play("bgm999");
        Player.Play(0.6f);

        Assert.False(home.IsValid());
        Assert.False(missing.IsValid());
        // Asking again for the same missing track returns the same handle, and waiting for its end
        // must complete although it never sounded.
        Assert.Same(missing, SolvaneAudioPlayer.Music.Play("bgm999"));
        missing.WaitForPlayEndAsync().Await();
    }

    [Fact]
    public void Music_is_silent_for_jingles_and_low_for_voices()
    {
        AddVoices("talk");
        SolvaneAudioPlayer.Music.Play("bgm001");
        var music = SoundEngine.Current.GetCategory("Bgm");

        SolvaneAudioPlayer.Voice.Play("talk", ducking: true);
        Player.Play(0.3f);
        Assert.Equal(0.2f * music.DefaultVolume, music.Volume, 0.001f);

        // The voice is still ducking the music to 0.2 of its default, so the jingle's silence has
        // to win over the ducking. Both must stop before the volume can return.
        SolvaneAudioPlayer.Jingle.Play("jingle002");
        Player.Play(0.6f);
        Assert.Equal(0, music.Volume);

        SolvaneAudioPlayer.Jingle.Stop();
        SolvaneAudioPlayer.Voice.Stop();
        Player.Play(1.2f);
        Assert.Equal(music.DefaultVolume, music.Volume, 0.001f);
    }

    [Fact]
    public void A_paused_category_holds_its_fade()
    {
        // The fade starts from 1, not 1.4: halfway through two seconds a linear fade from 1.4
        // would give 0.7, while 0.5 is expected.
        SolvaneAudioPlayer.SetCategoryVolume(Category.Voice, 1.4f, 0);
        SolvaneAudioPlayer.SetCategoryVolume(Category.Voice, 0, 2);
        Player.Play(1);
        var half = SolvaneAudioPlayer.GetCategoryVolume(Category.Voice);
        Assert.Equal(0.5f, half, 0.05f);

        SolvaneAudioPlayer.SetCategoryPause(Category.Voice, true);
        Player.Play(1);
        Assert.Equal(half, SolvaneAudioPlayer.GetCategoryVolume(Category.Voice));

        SolvaneAudioPlayer.SetCategoryPause(Category.Voice, false);
        // The fade to 0 is still unfinished here, so a reset with no duration has to replace it at
        // once.
        SolvaneAudioPlayer.ResetCategoryVolume(Category.Voice, 0);
        Assert.Equal(1, SolvaneAudioPlayer.GetCategoryVolume(Category.Voice));
    }

    [Fact]
    public void The_players_volume_reaches_what_sounds_already()
    {
        SolvaneAudioPlayer.SE.Play("SE_0304");
        Assert.True(Loudness() > 0.01f);

        SolvaneAudioManager.SetMasterVolume(MasterType.Default, SoundType.Se, 0);
        Loudness();
        // Only this second reading after the change is judged. The volume goes back to 1 before
        // the assertion, so a failure does not leave effects muted.
        var muted = Loudness();

        SolvaneAudioManager.SetMasterVolume(MasterType.Default, SoundType.Se, 1);
        Assert.True(muted < 0.001f);
    }

    [Fact]
    public void An_effect_is_refused_while_it_has_only_begun()
    {
        Assert.True(Repeat(0).IsValid());
        Assert.False(Repeat(0).IsValid());

        Player.Play(0.1f);
        // 0.1 s after the first sound, a ban of 0.15 s still refuses the cue and one of 0.05 s
        // lets it through. Even a ban of 0 refuses a repeat at the same instant.
        Assert.False(Repeat(0.15f).IsValid());
        Assert.True(Repeat(0.05f).IsValid());

        static SolvaneAudioPlayback Repeat(float seconds) => SolvaneAudioPlayer.SE.PlayMultiplePlaybackProhibition("SE_0307", prohibitionTime: seconds);
    }

    [Fact]
    public void A_cue_that_two_sheets_have_stays_with_the_first()
    {
        var text = "cue\tclip\tcategory\nSE_0000\tEffects/Heal\tSE\nSE_new\tEffects/Heal\tSE";

        // The duplicate SE_0000 makes the call throw, yet the sheet's other cue is registered all
        // the same.
        Assert.Throws<ArgumentException>(() => SolvaneAudioManager.AddSheet("SE_Event", text));

        Assert.Equal("SE_Builtin", SolvaneAudioManager.GetCueInfo("SE_0000")!.AcbName);
        Assert.Equal("SE_Event", SolvaneAudioManager.GetCueInfo("SE_new")!.AcbName);
    }
}
