/*
 * Plays message boxes against navigation, popups, input and a broken scene in the running game. A
 * test starts it with Begin, asks the navigation service for messages, lets time pass with Play or
 * StepUntil, and then presses a button of the box that Message returns at that moment. Results are
 * often read from Visible, which sorts the names of the open scenes by alphabet, not by layer.
 */
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Enums;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.Input;
using Solvane.Quorin.Features.UI;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Scene;

namespace Client.Tests.Navigation;

/// <summary>Whatever comes at the same time, a message is seen and can be answered.</summary>
public sealed class MessageTests : GameSceneTest
{
    /// <summary>
    /// Read anew at each use, so after an answer it gives the next box. With no box open the value
    /// is null and using it fails.
    /// </summary>
    private static OkCancelPopUpScene Message => Service.Messages.Box.Value!;

    [Fact]
    public void Messages_are_told_one_after_the_other_above_popups_and_changing_screens()
    {
        // Begin writes the names it gets as plain pages, so Number, which needs another class, is
        // written here and left out of that call.
        Write("Number", "", nameof(NumberPopup));
        Begin("Shop");
        Preload("Shop");
        Service.NavigateAsync(new Args("Shop"));
        // Nothing subscribes until the answer is given: the box must open by the call alone, and
        // Finish must still get the answer afterwards.
        var first = Service.ShowOkCancelPopUpAsync("燈會", "要去嗎？");
        Refuse();
        Service.PopupExAsync(new PopupSceneArgsBase<int>("Number"));
        Play(2);
        Assert.Equal("Number OkCancelPopUp PopupPresenter Shop", Visible);
        Assert.Same(CommonCamera.Instance.OverlapCamera, Message.Canvases.Single().WorldCamera);
        Assert.Equal("要去嗎？", Message.Body.Text);

        Message.CancelButton.OnClick.Invoke();
        Assert.Equal([false], Finish(first));
        Play(1);
        Assert.Equal("今晚不開放", Message.Body.Text);
        Message.OkButton.OnClick.Invoke();
        Play(1);
        Assert.Equal("Number PopupPresenter Shop", Visible);
    }

    [Fact]
    public void A_message_can_be_answered_however_it_was_opened()
    {
        Begin();
        var told = Service.NavigateAsync(new OkCancelPopUpSceneArgs { Title = "燈會", Body = "今晚不開放", OkButtonText = "好" });
        Play(1);
        Message.OkButton.OnClick.Invoke();
        Assert.Single(Finish(told));
        Play(1);
        Assert.Equal("Start", Visible);
    }

    [Fact]
    public void An_answer_may_lead_to_the_next_message_at_once()
    {
        Begin();
        Service.ShowOkCancelPopUpAsync("燈會", "要去嗎？").SelectMany(static _ => Service.ShowMessagePopUpAsync("燈會", "今晚不開放")).Subscribe();
        Play(1);
        Message.OkButton.OnClick.Invoke();
        Play(1);
        Assert.Equal("今晚不開放", Message.Body.Text);
        // A box left half faded by the closing of the first one would show a lower value.
        Assert.Equal(1, Message.Canvases.Single().GetComponent<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void Nothing_below_takes_a_tap_from_the_moment_that_a_message_is_asked_for()
    {
        Begin();
        Service.ShowMessagePopUpAsync("燈會", "今晚不開放").Subscribe();
        StepUntil(static () =>
        {
            // Checked again and again while the game runs, so a gap between the request and the
            // box in which taps got through would fail here.
            Assert.True(Service.Messages.Box.Value is not null || !SolvaneSceneBase.IsUserInputEnabled);
            return Service.Messages.Box.Value is not null;
        });
        Message.OkButton.OnClick.Invoke();
        Play(1);
        Assert.True(SolvaneSceneBase.IsUserInputEnabled);
    }

    [Fact]
    public void No_box_is_seen_before_its_message_is_in_it()
    {
        Begin();
        Refuse();
        Service.NavigateWithWaitResultAsync<bool>(new OkCancelPopUpRedSceneArgs { Title = "燈會", Body = "要熄燈嗎？", OkButtonText = "熄" }, keepCurrentScene: true).Subscribe();
        Play(1);
        Message.OkButton.OnClick.Invoke();
        StepUntil(static () =>
        {
            Assert.All(SceneManager.FindAll<OkCancelPopUpScene>().SelectMany(static box => box.GetComponentsInChildren<TextElement>()), static text => Assert.NotEmpty(text.Text));
            return Service.Messages.Box.Value is OkCancelPopUpRedScene;
        });
    }

    [Fact]
    public void The_back_key_answers_the_message_first_also_while_nothing_else_takes_input()
    {
        Begin("Shop");
        using var backKey = HardwareBackButtonObserver.EnableSceneBackBehavior();
        Finish(Service.NavigateAsync(new Args("Shop")));
        SolvaneSceneBase.DisableUserInput();
        Refuse();
        Play(1);
        Input.Strike(Key.Escape);
        Play(1);
        // Start lies below Shop, so a key that also reached the screen would have led back there.
        Assert.Equal("Shop", Visible);
        SolvaneSceneBase.EnableUserInput();
    }

    [Theory]
    [InlineData(true, "Town")]
    [InlineData(false, "OkCancelPopUp Town")]
    public void A_question_goes_with_its_screen_and_a_message_stays_but_neither_is_answered(bool isQuestion, string expected)
    {
        Begin("Shop", "Town");
        Finish(Service.NavigateAsync(new Args("Shop")));
        var answer = isQuestion ? Service.ShowOkCancelPopUpAsync("燈會", "要去嗎？") : Service.ShowMessagePopUpAsync("燈會", "今晚不開放");
        Play(1);
        Finish(Service.ForceNavigateAsync(new Args("Town")));
        // Finish returns only when the sequence completes, so both kinds must complete without a
        // value, even the message whose box stays open.
        Assert.Empty(Finish(answer));
        Play(1);
        Assert.Equal(expected, Visible);
    }

    [Fact]
    public void Several_critical_errors_are_told_once_and_then_the_game_starts_over()
    {
        Write("Reboot", "");
        Begin();
        Refuse();
        Service.ShowCriticalErrorAsync(UnknownErrorCode.GrpcUnknown).Subscribe();
        Service.ShowCriticalErrorAsync(UnknownErrorCode.GrpcUnknown).Subscribe();
        Play(1);
        Assert.Equal("今晚不開放", Message.Body.Text);
        // Three messages were asked for, but this single tap must be enough for Reboot to be the
        // only scene left.
        Message.OkButton.OnClick.Invoke();
        StepUntil(static () => Visible == "Reboot");
    }

    [Fact]
    public void Whoever_runs_the_game_hears_that_no_message_can_be_shown()
    {
        // The stray sign makes the scene's XML unreadable, and the file takes the place of the
        // game's own box, so no message can open.
        Write("OkCancelPopUp", "<");
        Begin();
        Exception? heard = null;
        TalmetSceneBase.ApplicationFailed = fault => heard = fault;
        // The handler is static, so it is taken off again even when an assertion fails.
        using var end = Disposable.Create(static () => TalmetSceneBase.ApplicationFailed = null);

        Service.ShowMessagePopUpAsync("燈會", "今晚不開放").Subscribe();

        StepUntil(() => heard is not null);
        Assert.Contains("OkCancelPopUp", heard!.Message);
    }

    private static void Refuse() => Service.OverlapMessagePopUpAsync("燈會", "今晚不開放", null, ignoreIfRepeatedly: true).Subscribe();
}
