/*
 * Checks popups and message boxes: their order on screen, the blackout below them, and the ways in
 * which they are answered. Scene popups become the current scene and are opened through Open or
 * PopupExAsync, while questions appear in Service.Messages.Box and leave the current scene as it
 * is. A popup's result is an observable, which a test finishes after it has pressed a button,
 * struck a key or navigated back with a value. NumberPopup is the bare popup used for this, also
 * by the navigation tests.
 */
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.Input;

namespace Client.Tests.Navigation;

public sealed class GamePopupTests : GameSceneTest
{
    private static readonly OkCancelPopUpSceneArgs Question = new() { Title = "離開", Body = "要走嗎？", OkButtonText = "好", CancelButtonText = "不" };

    /// <summary>
    /// Single is a check of its own: it throws unless exactly one blackout exists, however many
    /// popups are open.
    /// </summary>
    private static PopupPresenterScene Blackout => SceneManager.FindAll<PopupPresenterScene>().Single();

    [Fact]
    public void Popups_lie_over_each_other()
    {
        Write("First", "", nameof(NumberPopup));
        Write("Second", "", nameof(NumberPopup));
        Begin();
        var first = Open("First");
        // The blackout lies one below the top popup. A second popup lies 200 higher, at 1300, and
        // the blackout moves up to 1299, between the two.
        Assert.Equal((1100, 1099), (OrderOf(first), Blackout.Order));
        Assert.Equal("PopupUI", first.Canvases.Single().SortingLayerName);

        var second = Open("Second");
        Assert.Equal((1300, 1299), (OrderOf(second), Blackout.Order));
        Assert.True(first.Canvases.Single().SceneObject.ActiveInHierarchy);

        Finish(Service.NavigateBackAsync(true));
        // With the second popup closed, the blackout has to come down again to stay below the
        // first.
        Assert.Equal((1100, 1099), (OrderOf(first), Blackout.Order));
        Finish(Service.NavigateBackAsync(true));
        Assert.Equal("Start", Visible);
    }

    [Theory]
    [InlineData("好", "不", "ok", true)]
    [InlineData("好", "不", "cancel", false)]
    [InlineData("好", "不", null, false)]
    [InlineData("好", "", null, true)]
    public void A_question_is_answered_by_its_buttons_and_the_back_key(string ok, string cancel, string? button, bool answer)
    {
        Begin();
        // The back key leads back only while this handle lives; disposing it keeps the behavior
        // out of other tests.
        using var backKey = HardwareBackButtonObserver.EnableSceneBackBehavior();
        var result = Service.PopupAsync<bool>(new OkCancelPopUpSceneArgs { OkButtonText = ok, CancelButtonText = cancel });
        StepUntil(static () => Service.Messages.Box.Value is OkCancelPopUpScene { CanGlobalBack: true });
        var popup = Service.Messages.Box.Value!;
        if (button is null)
        {
            Input.Strike(Key.Escape);
        }
        else
        {
            popup.GetComponentsInChildren<Button>().Single(found => found.Name == button).OnClick.Invoke();
        }

        Assert.Equal([answer], Finish(result));
    }

    [Fact]
    public void The_back_key_works_again_after_a_scene_has_failed_to_go_back()
    {
        // The counter is static and would otherwise carry over from an earlier run.
        StumblingPage.Steps = 0;
        Write("Stumbling", "", nameof(StumblingPage));
        Begin();
        Finish(Service.NavigateAsync(new Args("Stumbling")));
        StepUntil(static () => Service.CurrentScene.Value is StumblingPage { CanGlobalBack: true });
        using var backKey = HardwareBackButtonObserver.EnableSceneBackBehavior();
        // The first press counts to 1 and fails. If that failure left the key blocked, the second
        // would not bring the count to 2.
        for (var press = 1; press <= 2; press++)
        {
            Input.Strike(Key.Escape);
            Play(0.2f);
            Assert.Equal(press, StumblingPage.Steps);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Enter_answers_a_question_unless_yes_is_dear(bool isDear)
    {
        Begin();
        using var backKey = HardwareBackButtonObserver.EnableSceneBackBehavior();
        _ = new SceneObject("events", typeof(EventSystem), typeof(StandaloneInputModule));
        var result = Service.PopupAsync<bool>(new OkCancelPopUpSceneArgs { OkButtonText = "好", CancelButtonText = "不", IsDear = isDear });
        StepUntil(static () => Service.Messages.Box.Value is OkCancelPopUpScene { CanGlobalBack: true });
        Play(0.5f);
        Input.Strike(Key.Enter);
        Play(0.5f);
        // Struck in both cases. Without IsDear, Enter has already answered true and this comes too
        // late; with it, Enter does nothing and this gives false.
        Input.Strike(Key.Escape);
        Assert.Equal([!isDear], Finish(result));
    }

    [Fact]
    public void A_message_that_leaving_a_field_has_called_takes_the_keys_from_the_next_field()
    {
        Begin();
        _ = new SceneObject("events", typeof(EventSystem), typeof(StandaloneInputModule));
        var (name, next) = (new SceneObject("name", typeof(Image)).AddComponent<InputField>(), new SceneObject("next", typeof(Image)).AddComponent<InputField>());
        name.OnEndEdit.Add(static _ => Service.PopupAsync<bool>(Question).Subscribe());
        name.Select();
        // Selecting the next field ends the edit of the first, which calls for the message. The
        // next field has the focus until the message is there and then has to lose it.
        next.Select();
        Assert.True(next.IsFocused);

        StepUntil(static () => Service.Messages.Box.Value is OkCancelPopUpScene { CanGlobalBack: true });
        Assert.False(next.IsFocused);
    }

    [Fact]
    public void A_message_may_come_before_the_first_scene()
    {
        // Set before Begin, as it holds the start back until the message is there. Were the
        // message to wait for the first scene, the two would wait for each other.
        Page.BeforeStart = static () =>
        {
            Service.PopupAsync<bool>(Question).Subscribe();
            return Observable.EveryEndOfFrame().Where(static _ => Service.Messages.Box.Value is not null).Take(1).ToUnit();
        };
        Begin();
        Assert.NotNull(Service.Messages.Box.Value);
    }

    [Fact]
    public void A_question_closes_itself_when_it_no_longer_matters()
    {
        Begin();
        var end = new Subject<Unit>();
        var result = Service.PopupAsync<bool>(new OkCancelPopUpSceneArgs { OkButtonText = "好", CancelObservable = end });
        StepUntil(static () => Service.Messages.Box.Value is OkCancelPopUpScene { CanGlobalBack: true });
        end.OnNext(Unit.Default);
        Assert.Equal([false], Finish(result));

        Service.PopupAsync<bool>(Question);
        StepUntil(static () => Service.Messages.Box.Value is OkCancelPopUpScene { CanGlobalBack: true });
        // This question was asked without a CancelObservable, so the signal that closed the former
        // one must leave it open.
        end.OnNext(Unit.Default);
        Play(0.5f);
        Assert.NotNull(Service.Messages.Box.Value);
    }

    [Fact]
    public void A_popup_tells_a_value_from_a_cancellation()
    {
        Write("Number", "", nameof(NumberPopup));
        Begin();
        Assert.Equal((5, false), Answer(static () => SolvanePopupResult.NavigateAsSuccessAsync(5)));
        // A cancelled popup also carries 0, the default of int, so only IsCanceled tells it from a
        // real answer of 0.
        Assert.Equal((0, true), Answer(static () => SolvanePopupResult.NavigateAsCancelAsync<int>()));

        static (int Value, bool IsCanceled) Answer(Func<IObservable<Unit>> close)
        {
            var result = Service.PopupExAsync(new PopupSceneArgsBase<int>("Number"));
            StepUntil(static () => Service.CurrentScene.Value is NumberPopup { SortingOrder.Value: 1100 } && !SolvaneSceneBase.OnNavigation.Value);
            Finish(close());
            var answer = Finish(result).Single();
            return (answer.Value, answer.IsCanceled);
        }
    }

    [Theory]
    [InlineData(PopupFeedbackType.Success, "Success")]
    [InlineData(null, "Error")]
    public void A_popup_is_felt_as_its_opener_says_or_else_as_it_says_itself(PopupFeedbackType? chosen, string expected)
    {
        Write("Number", "", nameof(NumberPopup), "<PopupFeedbackSetting FeedbackType='Error'/>");
        Begin();
        var felt = new List<UINotificationFeedbackType>();
        DeviceServices.Notify = felt.Add;
        Service.PopupExAsync(new PopupSceneArgsBase<int>("Number", chosen));
        StepUntil(() => felt.Count > 0);
        // Notify is static, so it is cleared to keep later popups from reaching this list.
        DeviceServices.Notify = null;
        Assert.Equal(expected, string.Join(' ', felt));
    }

    [Fact]
    public void Open_popups_come_back_when_a_full_screen_has_answered_or_failed()
    {
        Write("First", "", nameof(NumberPopup));
        Begin("Shop");
        var popup = Open("First");
        var answer = Service.NavigateAsPopupAsync<string>(new Args("Shop"));
        StepUntil(static () => Service.CurrentScene.Value?.SceneName == "Shop");
        // The popup stays loaded below the full screen; just its canvas is switched off, and the
        // answer switches it on again.
        Assert.False(popup.Canvases.Single().SceneObject.ActiveSelf);

        Finish(Service.NavigateBackAsync("tea"));
        Assert.Equal(["tea"], Finish(answer));
        Assert.True(popup.Canvases.Single().SceneObject.ActiveInHierarchy);
    }

    [Fact]
    public void A_popup_is_seen_though_the_same_one_waits_below_a_full_screen()
    {
        Write("Number", "", nameof(NumberPopup));
        Begin("Shop");
        Open("Number");
        Service.NavigateAsPopupAsync<Unit>(new Args("Shop"));
        StepUntil(static () => Visible == "Shop" && !SolvaneSceneBase.OnNavigation.Value);
        // The same scene is opened a second time while its first opening waits, switched off,
        // below Shop. The new one must not come up switched off as well.
        Assert.All(Open("Number").Canvases, static canvas => Assert.True(canvas.SceneObject.ActiveInHierarchy));
    }

    [Fact]
    public void The_screen_darkens_for_a_popup_that_comes_as_the_player_leaves_another_one()
    {
        Write("First", "", nameof(NumberPopup));
        Write("Second", "", nameof(NumberPopup));
        Begin("Shop");
        Preload("Shop");
        Open("First");
        Play(1);
        // Neither call is waited for, so the new popup arrives while the old one and its blackout
        // are leaving. The blackout must end fully dark, not faded out with the first popup.
        Service.NavigateAsync(new Args("Shop"));
        Service.PopupExAsync(new PopupSceneArgsBase<int>("Second"));
        Play(2);
        Assert.Equal("PopupPresenter Second Shop", Visible);
        Assert.Equal(1, Blackout.ClickShield.GetComponent<CanvasGroup>()!.Alpha);
    }

    private static NumberPopup Open(string name)
    {
        Service.PopupExAsync(new PopupSceneArgsBase<int>(name));
        // The name is compared because another NumberPopup may still be current: with First open,
        // the wait for Second would otherwise end at once.
        StepUntil(() => Service.CurrentScene.Value is NumberPopup popup && popup.SceneName == name && !SolvaneSceneBase.OnNavigation.Value);
        return (NumberPopup)Service.CurrentScene.Value!;
    }

    private static int OrderOf(SolvaneSceneBase popup) => popup.Canvases.Single().SortingOrder;
}

/// <summary>
/// Has no set-up and gives no answer by itself; the tests supply the value when they navigate back.
/// </summary>
public sealed class NumberPopup : SolvanePopupSceneBase<int>
{
    protected override void InitializeCore()
    {
    }
}
