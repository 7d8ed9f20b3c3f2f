/*
 * Takes a player through stories, movies and the archive that lists them, and checks which scene
 * comes afterwards. Journeys enter through OpenArchive, open ScenarioPlayerSceneArgs with a quest
 * id, or restart the game with a story left pending. Taps alternate with waits for a named scene,
 * so a step relies on the screen that the step before has reached. Replays must come back to
 * ScenarioStoryList, while a first reading leads on to QuestSelection unless the server refuses
 * it.
 */
using Solvane.Quorin.Areas.Scenario.Presenters;
using Solvane.Quorin.Areas.Scenario.Scenes;
using Solvane.Quorin.Areas.Scenario.Scripts;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Audio;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>Reading the story, and seeing it again.</summary>
internal sealed class StoryJourneys : Journeys
{
    /// <summary>
    /// Read anew from the open scene at each call, so a lambda given to Until sees the story move
    /// on.
    /// </summary>
    private static int Progress => The<ScenarioPlayerScene>().ScenarioPlayer.ScenarioProgress.Current.Value;

    [Journey(Traveller.Veteran, 10101, IsAlone = true)]
    [Journey(Traveller.Veteran, 10102, IsAlone = true)]
    [Journey(Traveller.Veteran, 10103, IsAlone = true)]
    public void Every_story_of_a_chapter_is_read_to_its_end(int area)
    {
        OpenArchive();
        // The integer division drops the last four digits of the quest id, which leaves the area:
        // 101010101 / 10000 is 10101.
        var stories = QuestMasterCache.StoryQuestAll.Where(story => story.QuestId / 10000 == area).ToArray();
        // Without this, an area that matches no story would pass, as the loop below would have
        // nothing to do.
        Assert.NotEmpty(stories);
        foreach (var story in stories)
        {
            Open(new ScenarioPlayerSceneArgs(story.QuestId, story.Difficulty, null, isPlayback: true));
            Reach("ScenarioPlayer");
            // Counting starts at 1, so a story may take 199 taps; the round after that fails and
            // names the story.
            for (var taps = 1; Eyes.Scene is ScenarioPlayerScene; taps++)
            {
                Assert.True(taps < 200, $"{story.Name} doesn't end.");
                Wait(1.5f);
                // The scene is asked for again because the story may have ended during the wait,
                // and the picture would then show the list.
                if (taps % 6 == 0 && Eyes.IsCalm && Eyes.Scene is ScenarioPlayerScene)
                {
                    Look($"{story.QuestId}");
                }

                TapAnywhere();
            }

            Reach("ScenarioStoryList");
        }
    }

    [Journey]
    public void A_story_is_seen_again_on_auto_and_skipped()
    {
        OpenArchive();
        Look();
        var jewels = User.UserJewel.TotalJewel.Value;
        Tap("燈滅的那一晚");
        Reach("ScenarioPlayer");
        Watch("Title", 0.5f);
        Tap("auto");
        Until(() => SolvaneAudioManager.Playing.Any(static sound => sound.SoundType == SoundType.Voice));
        Until(() => All<ChooserItemPresenter>().Length == 2);
        Look("Choice");
        // Nothing taps either of the two choices, so getting beyond 7 shows that auto makes the
        // choice by itself.
        Until(() => Progress > 7);
        Watch("Item", 1);

        Tap("skip");
        See("ScenarioOutlinePopup");
        Wait(3);
        // Noted some time after the popup opened, so that a step still under way at that moment
        // doesn't count as progress behind it.
        var paused = Progress;
        Wait(5);
        Assert.Equal(paused, Progress);
        Escape();
        // Auto has to have survived the popup: paused at 12, the story must reach 16 without a
        // tap.
        Until(() => Progress > paused + 3);

        Drag(new(320, 60), new(320, 330));
        Until(() => !The<ScenarioPlayerScene>().ScenarioPlayer.IsAuto.Value);
        Look("Scrolled");
        Escape();
        Wait(1);
        Tap("skip");
        Reach("ScenarioOutlinePopup");
        Tap("ok");
        Reach("ScenarioStoryList");
        // Reading again must not pay again, neither for the part that was played nor for the skip.
        Assert.Equal(jewels, User.UserJewel.TotalJewel.Value);
    }

    [Journey]
    public void Who_is_impatient_at_the_end_of_a_replay_comes_back_to_where_it_began()
    {
        OpenArchive();
        Tap("燈滅的那一晚");
        Reach("ScenarioPlayer");
        for (var story = The<ScenarioPlayerScene>().ScenarioPlayer; !story.IsOver;)
        {
            TapAnywhere();
        }

        Tap(MiddleOf(The<ScenarioPlayerScene>().ButtonSkip));
        Reach("ScenarioStoryList");
    }

    [Journey(Traveller.Beginner, true)]
    [Journey(Traveller.Beginner, false)]
    public void Nobody_is_asked_about_a_story_that_is_over(bool isSkipped)
    {
        Open(new ScenarioPlayerSceneArgs(101010101, QuestDifficulty.Normal, null, isPlayback: false));
        Reach("ScenarioPlayer");
        var story = The<ScenarioPlayerScene>().ScenarioPlayer;
        // The position is kept rather than the button, so the spot can still be tapped while the
        // scene is on its way out.
        var skip = MiddleOf(The<ScenarioPlayerScene>().ButtonSkip);
        if (isSkipped)
        {
            Tap("skip");
            Reach("ScenarioOutlinePopup");
            Tap("ok");
            Agree("這一段很重要");
        }

        while (!story.IsOver)
        {
            TapAnywhere();
        }

        // Sixty impatient taps are allowed, tries 0 to 59, and none of them may bring up a
        // question or hold the player in the finished story.
        for (var tries = 0; Eyes.Scene is ScenarioPlayerScene; tries++)
        {
            Assert.True(tries < 60, "The story leads nowhere.");
            Tap(skip);
        }

        Reach("QuestSelection");
    }

    [Journey(Traveller.Beginner)]
    public void A_story_in_which_the_game_was_closed_waits_on_its_map()
    {
        // Has to come before Restart, as the pending story is looked for when the game starts.
        StoryEnding.ResumeAtNextLaunch(101010101, QuestDifficulty.Normal);
        Restart();
        ComeHome("QuestSelection");
        Assert.DoesNotContain(NavigationService.Current.SceneStack, static place => place.Args.SceneName.StartsWith("Title", StringComparison.Ordinal));
    }

    [Journey(Traveller.Beginner)]
    public void A_story_that_the_server_refuses_to_end_starts_the_game_anew()
    {
        ExpectError("StatusCode=\"555\"");
        Open(new ScenarioPlayerSceneArgs(101010101, QuestDifficulty.Normal, null, isPlayback: false));
        Reach("ScenarioPlayer");
        Tap("skip");
        Reach("ScenarioOutlinePopup");
        // Set once the popup is open, just before ok, so that the refusal meets the call that ends
        // the story.
        Mishaps.Next["MarkStoryOrMovieAsReadAndUnlockNexts"] = Mishap.Refused;
        Tap("ok");
        Agree("這一段很重要", "發生錯誤，請稍後再試。");
        ComeHome();
    }

    [Journey(Traveller.Beginner)]
    public void An_opening_movie_is_paused_for_the_question_and_skipped()
    {
        OpenArchive();
        Tap("山路上的相遇");
        Pass("ScenarioMovie");
        Watch("Cast", 1.5f);
        Reach("ScenarioMovie");
        Watch("Playing", 2);
        Escape();
        See("RotatedOkCancelPopUp");
        // A movie that ran on behind the question could be over by now, and cancel would then not
        // lead back to it.
        Wait(20);
        Tap("cancel");
        Reach("ScenarioMovie");
        var skip = MiddleOf(The<ScenarioMovieScene>().SkipButton);
        Tap(skip);
        Reach("RotatedOkCancelPopUp");
        Tap("ok");
        // Taps the same spot again straight after ok, without a wait, and the way back to the list
        // must bear it.
        Tap(skip);
        Reach("ScenarioStoryList");
        Wait(1);
        // A shield left active by a closed popup would go on catching taps meant for the list.
        Assert.DoesNotContain(SceneManager.FindAll<PopupPresenterScene>(), static shade => shade.ClickShield.SceneObject.ActiveInHierarchy);

        Tap("熄滅的燈籠");
        Reach("ScenarioMovie");
        // This movie isn't skipped; it has to reach its end and come back by itself within the
        // longer limit.
        Reach("ScenarioStoryList", 90);
    }

    private static void OpenArchive()
    {
        TapFooter("menu");
        Reach("Menu");
        Tap("stories");
        Reach("ScenarioStoryList");
    }
}
