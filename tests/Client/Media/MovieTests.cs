/*
 * Plays real movie files onto an Image and checks the player's status, frame numbers and sound as
 * the engine clock advances. Each test sets the files with SetParameters and then calls Play, with
 * Prepare as an optional step before it. SoundTest starts the sound system and silences it around
 * each test, because a movie's music runs through the shared SolvaneAudioManager.
 */
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Movies;

namespace Client.Tests.Media;

public sealed class MovieTests : SoundTest
{
    private const string Loop = "gmv_result_background.usm";
    private const string Advent = "tmv_advent.usm";
    private const int LoopFrames = 240;
    private const int AdventFrames = 300;

    private readonly Image target = new SceneObject("movie").AddComponent<Image>();
    private readonly SolvaneMoviePlayer player;

    /// <summary>
    /// The base constructor has already run here, so the sound is up when the player is made.
    /// </summary>
    public MovieTests() => player = SolvaneMoviePlayerForUI.Create(target, useOriginalMaterial: false);

    public override void Dispose()
    {
        // The player goes first, while its target and the sound assets that the base class cleans
        // up still exist.
        player.Dispose();
        EngineObject.DestroyImmediate(target.SceneObject);
        base.Dispose();
    }

    [Fact]
    public void A_prepared_movie_waits_unseen_until_it_is_played_and_keeps_its_last_frame()
    {
        player.SetParameters(Advent, isLoop: false);
        player.Prepare();
        Player.Play(1);
        Assert.True(player.IsReady());
        // Being ready doesn't show the picture: until Play there is no frame, told as -1, and the
        // total time is still 0.
        Assert.Equal((false, -1, 0f), (target.enabled, player.GetFrameNo(), player.GetMovieTotalTime()));

        player.Play();
        Player.Play(1);
        Assert.Equal((true, MovieStatus.Playing, 10f), (target.enabled, player.GetStatus(), player.GetMovieTotalTime()));
        // The movie has 300 frames in 10 s, so one second is about 30 frames; the range allows for
        // the start.
        Assert.InRange(player.GetFrameNo(), 28, 30);

        // Brings the time to 10.2 s, just past the end. The last frame, 299, stays visible until
        // Stop hides it.
        Player.Play(9.2f);
        Assert.Equal((true, false, MovieStatus.PlayEnd, AdventFrames - 1), (target.enabled, player.IsPlaying(), player.GetStatus(), player.GetFrameNo()));

        player.Stop();
        Assert.Equal((false, MovieStatus.Stop, -1), (target.enabled, player.GetStatus(), player.GetFrameNo()));
        Assert.Null(target.OverrideSprite);
    }

    [Fact]
    public void The_number_within_the_file_falls_only_when_the_next_file_begins()
    {
        player.SetParameters([Loop, Loop, Advent], isLoop: false);
        player.Play();
        // InFile starts at the greatest int so that the very first frame counts as a fall, which
        // puts the 0 at the head of the list.
        var (falls, before) = (new List<int>(), (Total: -1, InFile: int.MaxValue));
        while (player.IsPlaying())
        {
            // One frame at a time, so that no change of file is stepped over.
            Player.Play(Time.DeltaTime);
            var now = (Total: player.GetFrameNo(), InFile: player.GetFrameNoPerFile());
            Assert.True(now.Total >= before.Total);
            if (now.InFile < before.InFile)
            {
                falls.Add(now.Total);
            }

            before = now;
        }

        // The same file twice in a row still counts as two files, so the number falls at 240 and
        // again at 480.
        Assert.Equal([0, LoopFrames, LoopFrames * 2], falls);
        Assert.Equal((uint)((LoopFrames * 2) + AdventFrames), player.GetTotalFrames());
    }

    [Fact]
    public void A_movie_that_pauses_stands_still_and_counts_as_playing()
    {
        player.SetParameters(Advent, isLoop: false);
        player.Play();
        Player.Play(2);
        player.SetPause(true);
        var frame = player.GetFrameNo();
        var music = SolvaneAudioManager.Playing.Single();
        var time = music.GetPlayTime();

        // Twice the length of the movie, so a clock that ran on behind the pause would have ended
        // it.
        Player.Play(20);
        Assert.Equal((frame, true, true), (player.GetFrameNo(), player.IsPlaying(), player.IsPause()));
        Assert.Equal((time, true), (music.GetPlayTime(), music.IsValid()));

        player.SetPause(false);
        Player.Play(1);
        Assert.InRange(player.GetFrameNo(), frame + 28, frame + 31);
        Assert.InRange(music.GetPlayTime(), time + 0.9f, time + 1.1f);
    }

    [Theory]
    [InlineData(SoundType.Bgm, false)]
    [InlineData(SoundType.Se, true)]
    public void A_movies_music_is_as_loud_as_the_player_wants_music(SoundType silent, bool isHeard)
    {
        SolvaneAudioManager.SetMasterVolume(MasterType.Default, silent, 0);
        player.SetParameters(Advent, isLoop: false);
        player.Play();
        Player.Play(1);
        var loudness = Loudness();

        // The volume is shared by all tests, so it is restored before the assertion, which may
        // throw.
        SolvaneAudioManager.SetMasterVolume(MasterType.Default, silent, 1);
        Assert.Equal(isHeard, loudness > 0.001f);
    }

    [Fact]
    public void A_loop_begins_anew_and_never_ends()
    {
        // Starts 30 frames before the end. Two seconds are about 60 frames, so some 30 of them
        // fall into the second round.
        player.SetParameters(Loop, isLoop: true, startFrame: LoopFrames - 30);
        player.Play();
        Player.Play(2);

        Assert.Equal(MovieStatus.Playing, player.GetStatus());
        Assert.InRange(player.GetFrameNoPerFile(), 25, 31);
    }

    [Fact]
    public void A_movie_that_is_missing_is_an_error_and_the_next_one_plays_at_once()
    {
        player.SetParameters("nowhere.usm", isLoop: false);
        player.Play();
        // The error is known as soon as Play returns, with no time played.
        Assert.Equal((MovieStatus.Error, false), (player.GetStatus(), player.IsPlaying()));

        player.Stop();
        player.SetParameters(Advent, isLoop: false);
        player.Play();
        Player.Play(0.2f);
        Assert.Equal((true, MovieStatus.Playing), (target.enabled, player.GetStatus()));
    }

    [Fact]
    public void A_movie_ends_with_its_target()
    {
        player.SetParameters(Advent, isLoop: false);
        player.Play();
        Player.Play(0.2f);
        EngineObject.DestroyImmediate(target.SceneObject);
        Player.Play(0.6f);

        Assert.False(player.IsPlaying());
        // The movie's music must stop as well, not just its picture.
        Assert.Empty(Playing);
    }
}
