using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.MyTown.Presenters;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.UI;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>Messages don't wait until the player has come to rest, nor players until the server has answered.</summary>
internal sealed class InterruptionJourneys : Journeys
{
    private const int Rounds = 50;

    private static readonly string[] places = ["home", "cardJob", "town", "guild", "menu"];

    [Journey(Traveller.Veteran, 1)]
    [Journey(Traveller.Veteran, 2)]
    public void Whatever_a_message_interrupts_it_is_read_and_leaves_a_free_screen(int seed)
    {
        CloseEyes();
        var dice = new Random(seed);
        var unread = 0;
        for (var round = 0; round < Rounds; round++)
        {
            for (var left = dice.Next(2, 5); left > 0; left--)
            {
                Act(dice.Next(9));
                Wait(dice.Next(12) * 0.05f);
            }

            ReadAll();
            Assert.Equal(0, unread);
            Assert.DoesNotContain(SceneManager.FindAll<SolvaneSceneBase>(), static scene => scene is IPopup);
        }

        void Act(int what)
        {
            switch (what)
            {
                case < 3:
                    var place = places[dice.Next(places.Length)];
                    Diary.Note($"tap {place}");
                    TryFooter(place);
                    break;
                case 3:
                    Diary.Note("escape");
                    Input.Strike(Key.Escape);
                    break;
                case 4:
                    Diary.Note("back");
                    NavigationService.Current.NavigateBackAsync().Subscribe();
                    break;
                case 5:
                    Diary.Note("tap anywhere");
                    Input.Tap(Screen.Size * new Vector2(dice.NextSingle(), dice.NextSingle()));
                    break;
                case 6:
                    Diary.Note("a message of a screen");
                    NavigationService.Current.ShowMessagePopUpAsync("燈會", "今晚不開放").Subscribe();
                    break;
                case > 6 when unread == 0:
                    Diary.Note("a message over everything");
                    unread++;
                    NavigationService.Current.OverlapMessagePopUpAsync("燈會", "今晚不開放", null, ignoreIfRepeatedly: true).Subscribe(_ => unread--);
                    break;
            }
        }
    }

    [Journey(At = "2026-03-18 10:00")]
    public void What_the_server_hands_over_comes_in_after_the_player_has_left()
    {
        Tap("news");
        Reach("News");
        Tap("Panel");
        Reach("NewsDetailPopup");
        LeaveBeforeAnswer("GetReward", static () =>
        {
            Tap("領取報酬");
            Escape();
            Reach("News");
            Escape();
        });

        TapFooter("menu");
        Reach("Menu");
        Tap("gift");
        Reach("GiftBox");
        LeaveBeforeAnswer("BulkOpenGift", static () => Tap("openAll"));

        TapFooter("menu");
        Reach("Menu");
        Tap("book");
        Reach("BookTop");
        Tap("characters");
        Reach("CharacterBook");
        Tap("receiveAll");
        LeaveBeforeAnswer("ReceiveCharacterBookRewardMulti", static () => Agree());

        TapFooter("town");
        Reach("MyTownTop");
        LeaveBeforeAnswer("Gathering", static () => Array.ForEach(All<GatheringItemPresenter>(), Tap));
        TapFooter("town");
        Reach("MyTownTop");
        Assert.Empty(All<GatheringItemPresenter>());

        Until(static () => The<ExpeditionVisitorPresenter>().Avatars.Count == 1);
        var visitor = The<ExpeditionVisitorPresenter>().Avatars[0];
        Tap(visitor.Transform.TransformPoint(new(visitor.Positions.CenterBoneOffset, 0)).WorldToScreenPoint());
        Reach("FoundVisitor");
        Tap("ok");
        Reach("SelectVisitorHelpGatherPlace");
        Tap("lakeside");
        LeaveBeforeAnswer("SelectHelpGatherPlace", static () => Tap("ok"));
    }

    private void LeaveBeforeAnswer(string call, Action cause)
    {
        var answer = new TaskCompletionSource();
        Mishaps.Omen = next =>
        {
            if (next == call)
            {
                answer.Task.Wait();
            }
        };
        cause();
        TapFooter("home");
        Reach("HomeMain");
        answer.SetResult();
        Wait(2);
        CompareWithServer();
    }

    /// <summary>Screens without the footer leave nothing to tap.</summary>
    private static void TryFooter(string place)
    {
        if (CampCommonScene.Instance?.Footer.GetComponentsInChildren<Button>().FirstOrDefault(button => Places.NameOf(button.SceneObject) == place) is { } button)
        {
            Input.Tap(MiddleOf(button));
        }
    }

    private static void ReadAll()
    {
        for (var tries = 0; tries < 30; tries++)
        {
            Until(static () => Eyes.IsCalm, 20, "a screen that takes taps");
            Wait(0.3f);
            if (Eyes.IsCalm && Eyes.Scene is not IPopup)
            {
                return;
            }

            if (Offers("ok"))
            {
                Tap("ok");
            }
            else
            {
                Escape();
            }
        }

        throw new TimeoutException($"There is no way out of {Eyes.Describe()}.");
    }
}
