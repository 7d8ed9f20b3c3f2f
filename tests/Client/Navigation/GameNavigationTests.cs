/*
 * Checks how the navigation service moves between scenes: what is loaded, seen, open to input and
 * covered on the way, and how answers travel back. A test writes its scenes with Write or names
 * plain ones in Begin, which starts the game on "Start", and then navigates. Finish steps a
 * navigation to its end and returns the values it gave, so an empty result means that it ended
 * without one. StepUntil and Play are used instead where the state in the middle matters. Covers
 * are checked through the static visibility of the scene change display, whichever handle showed
 * it.
 */
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Enums;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Loadings;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Scene;

namespace Client.Tests.Navigation;

public sealed class GameNavigationTests : GameSceneTest
{
    /// <summary>
    /// The cast throws when a popup or an empty scene is current, so tests with those read
    /// Service.CurrentScene directly.
    /// </summary>
    private static Page Current => (Page)Service.CurrentScene.Value!;

    [Fact]
    public void Scenes_are_filled_once_and_drawn_by_the_common_cameras()
    {
        Begin("Shop");
        Finish(Service.NavigateAsync(new Args("Shop")));
        Finish(Service.NavigateBackAsync());
        Finish(Service.NavigateAsync(new Args("Shop")));
        Assert.Equal("Shop", Visible);
        // Going back leaves Shop loaded, and the second visit uses it again; filling it anew would
        // make this 2.
        Assert.Equal(1, Current.Initialized);
        Assert.Same(CommonCamera.Instance.MainUICamera, Current.Canvases.Single().WorldCamera);
    }

    [Fact]
    public void The_input_gates_of_all_scenes_are_shut_until_the_new_scene_is_there()
    {
        Begin("Shop");
        // Kept in a local because Current means another scene once the navigation has arrived.
        var start = Current;
        var heard = new List<bool>();
        start.CanUserInput.Subscribe(heard.Add);
        Assert.False(Service.IsNavigating);

        var navigation = Service.NavigateAsync(new Args("Shop"));
        Assert.True(Service.IsNavigating);
        Assert.False(start.CanUserInput.Value);
        // Neither the scene itself nor the call for all scenes may open a gate during a
        // navigation, so both are tried before the value is read again.
        start.CanUserInput.Value = true;
        SolvaneSceneBase.EnableUserInput();
        Assert.False(start.CanUserInput.Value);
        Assert.False(start.CanGlobalBack);
        Assert.Equal(60, Loop.TargetFrameRate);

        Finish(navigation);
        Assert.False(Service.IsNavigating);
        // The first true is the value at subscription, false comes with the navigation and the
        // last true with its end. An attempt from above that had got through would have added
        // entries.
        Assert.Equal([true, false, true], heard);
        Assert.Equal(30, Loop.TargetFrameRate);
    }

    [Fact]
    public void A_screen_that_comes_again_takes_taps_though_it_still_waits_for_an_answer()
    {
        Begin("Shop");
        var gate = Current.CanUserInput;
        // Start shuts its own gate before it asks Shop for an answer. That answer is not given, as
        // the plain navigation below leads to Start without one, yet the gate must be open on
        // arrival.
        gate.Value = false;
        Service.NavigateWithWaitResultAsync<Unit>(new Args("Shop"), keepCurrentScene: false).Ensure(() => gate.Value = true).Subscribe();
        StepUntil(static () => Visible == "Shop" && Current.CanUserInput.Value);
        // The call starts the navigation by itself: nobody subscribes here, and the wait below
        // relies on that.
        Service.NavigateAsync(new Args("Start"));
        StepUntil(static () => Visible == "Start" && !SolvaneSceneBase.OnNavigation.Value);
        Assert.True(gate.Value);
    }

    [Fact]
    public void The_picture_stays_smooth_between_navigations_that_follow_each_other_until_they_are_cut_short()
    {
        Begin("Shop");
        // Holds the rate at 60 beyond the end of an ordinary navigation. A forced one ends this at
        // once, though the handle is disposed only when the test is over.
        using var launch = SolvaneNavigationService.StaySmooth();
        Finish(Service.NavigateAsync(new Args("Shop")));
        Assert.Equal(60, Loop.TargetFrameRate);

        Finish(Service.ForceNavigateAsync(new Args("Start")));
        Assert.Equal(30, Loop.TargetFrameRate);
    }

    [Fact]
    public void A_scene_that_wakes_up_does_not_paint_over_the_one_that_is_seen()
    {
        Write("Street", "", more: "<Camera name='sky'/>");
        Begin();
        var (isOver, woken) = (false, new HashSet<float>());
        Service.NavigateAsync(new Args("Street")).Subscribe(static _ => { }, () => isOver = true);
        StepUntil(() =>
        {
            // Looks at the new camera while Start is still the current scene, which is the time
            // when it could paint over it.
            if (SceneManager.FindAll<Camera>().Find(static camera => camera.SceneObject.Name == "sky") is { } sky && Service.CurrentScene.Value?.SceneName == "Start")
            {
                woken.Add(sky.Depth);
            }

            return isOver;
        });
        // A set with just the lowest depth proves two things: the camera was met before the
        // change, as the set would otherwise be empty, and it had no other depth in that time.
        Assert.Equal([float.MinValue], woken);
        // Once the scene has arrived its camera is back at 0, so the lowest depth lasts only for
        // the change.
        Assert.Equal(0, Current.GetComponentInChildren<Camera>()!.Depth);
    }

    [Fact]
    public void A_screen_is_seen_until_the_next_one_is_there()
    {
        using var surface = Surface.OpenOffscreen(0.1f);
        Write("Red", "", more: "<Camera BackgroundColor='#FF0000' Depth='99'/>");
        Write("Green", "", more: "<Camera BackgroundColor='#00FF00' Depth='99'/>");
        Begin();
        Finish(Service.NavigateAsync(new Args("Red")));
        Play(0.1f);

        var (isOver, seen) = (false, new List<Color32>());
        Service.NavigateAsync(new Args("Green")).Subscribe(static _ => { }, () => isOver = true);
        StepUntil(() =>
        {
            // Takes one pixel in each step. Both scenes fill the picture with a plain colour, so
            // one pixel stands for the whole.
            seen.Add(surface.ReadPixels(out _, out _)[0]);
            return isOver;
        });
        // Distinct folds the equal frames together. A frame in which neither camera drew would add
        // a third colour to the red and the green.
        Assert.Equal([new(255, 0, 0), new(0, 255, 0)], seen.Distinct());
    }

    [Fact]
    public void A_scene_may_keep_the_player()
    {
        Begin("Shop", "Town");
        Finish(Service.NavigateAsync(new Args("Shop")));
        Page.MayLeave = static _ => Observable.Return(false);
        // A refused navigation still ends with one value and no error, so a caller who waits for
        // it goes on.
        Assert.Single(Finish(Service.NavigateAsync(new Args("Town"))));
        Assert.Equal([false], Finish(Service.NavigateBackAsync()));
        Assert.Equal("Shop", Visible);
        // The refusal comes early enough that Town is not even loaded.
        Assert.Null(SceneManager.Find("Town"));

        // A forced navigation goes through although MayLeave still answers false.
        Finish(Service.ForceNavigateAsync(new Args("Town")));
        Assert.Equal("Town", Visible);
    }

    [Fact]
    public void Only_scenes_that_ask_for_it_are_unloaded_when_they_are_left()
    {
        Write("Battle", "UnloadsItself='true'");
        Begin("Shop");
        Finish(Service.NavigateAsync(new Args("Battle")));
        Finish(Service.NavigateAsync(new Args("Shop")));
        // Battle and Start have both been left by now; only the one marked with UnloadsItself is
        // gone.
        Assert.Null(SceneManager.Find("Battle"));
        Assert.NotNull(SceneManager.Find("Start"));
    }

    [Fact]
    public void Scenes_hear_what_a_navigation_does_with_them()
    {
        Begin("Shop");
        var start = Current;
        Finish(Service.NavigateAsync(new Args("Shop")));
        // The scene left hears Removed, the new one hears that it was added and is seen.
        Assert.Equal((SceneNavigationType.Removed, SceneNavigationType.Visible | SceneNavigationType.Added), (start.Latest, Current.Latest));
        // Shop leads to Shop here. It is in place already, so it hears Visible without Added.
        Finish(Service.NavigateAsync(new Args("Shop")));
        Assert.Equal(SceneNavigationType.Visible, Current.Latest);
    }

    [Fact]
    public void The_common_camera_rests_while_no_scene_wants_it()
    {
        Write("Battle", "HasOwnCameras='true'");
        Begin();
        Finish(Service.NavigateAsync(new Args("Battle")));
        Assert.False(CommonCamera.Instance.MainUICamera.enabled);
        // A scene with its own cameras is not given the common one for its canvas, which would
        // draw nothing while switched off.
        Assert.Null(Current.Canvases.Single().WorldCamera);
        Finish(Service.NavigateBackAsync());
        Assert.True(CommonCamera.Instance.MainUICamera.enabled);
    }

    [Fact]
    public void A_page_brings_its_picture_and_other_screens_the_standard_one()
    {
        Write("Page", "BackgroundImagePath='Backgrounds/Tea'", nameof(PicturePage));
        Begin();
        Finish(Service.NavigateAsync(new Args("Page")));
        // The cast also checks the kind: it throws if the page requires a scene that is not a
        // background.
        var backgrounds = Service.CurrentScene.Value!.RequiredScenes.Cast<BackgroundSceneArgs>().Select(static background => background.Path);
        Assert.Equal([null, "Backgrounds/Tea"], backgrounds);
    }

    [Fact]
    public void A_failed_navigation_gives_the_screen_back_and_tells_the_player()
    {
        Begin();
        var cover = LoadingDisplay.GetSceneChange();
        // The failure does not reach the caller as an error; the navigation ends without a value,
        // and the message box tells the player instead.
        Assert.Empty(Finish(Service.NavigateAsync(new Args("Nowhere") { LoadingDisplay = cover })));
        StepUntil(static () => Service.Messages.Box.Value is OkCancelPopUpScene);
        // Time for the cover to go and for the message to open, both of which are checked next.
        Play(1);

        Assert.False(SceneChangeLoadingDisplay.IsVisible);
        Assert.Equal("OkCancelPopUp Start", Visible);
        Assert.Equal("錯誤 #7", Service.Messages.Box.Value!.Title.Text);
        Assert.True(Service.Messages.Box.Value.CanGlobalBack);
    }

    [Theory]
    [InlineData("Torn")]
    [InlineData("Missing")]
    public void A_damaged_screen_is_told(string page)
    {
        // A lone "<" among the attributes breaks the markup, so Torn exists but cannot be read.
        // Missing is not written at all. Both must end in the same message.
        Write("Torn", "<");
        Begin();
        Assert.Empty(Finish(Service.NavigateAsync(new Args(page))));
        StepUntil(static () => Service.Messages.Box.Value is OkCancelPopUpScene);
        Assert.Equal("錯誤 #7", Service.Messages.Box.Value!.Title.Text);
    }

    [Fact]
    public void Two_quick_taps_ask_only_one_screen()
    {
        Begin("Shop", "Town");
        var answer = Service.NavigateWithWaitResultAsync<string>(new Args("Shop"), keepCurrentScene: false);
        // The second request comes while the first is still under way. It ends empty, and Shop
        // stays the screen that is asked.
        Assert.Empty(Finish(Service.NavigateWithWaitResultAsync<string>(new Args("Town"), keepCurrentScene: false)));
        StepUntil(static () => Visible == "Shop" && Current.CanUserInput.Value);
        // The value given on the way back becomes the answer of the request that opened Shop.
        Finish(Service.NavigateBackAsync("茶"));
        Assert.Equal(["茶"], Finish(answer));
        Assert.Equal("Start", Visible);
    }

    [Fact]
    public void A_screen_that_owes_an_answer_may_lead_away_for_good()
    {
        Begin("Shop", "Town");
        var answer = Service.NavigateWithWaitResultAsync<string>(new Args("Shop"), keepCurrentScene: false);
        StepUntil(static () => Visible == "Shop" && Current.CanUserInput.Value);
        Finish(Service.NavigateAsync(new Args("Town"), SceneStackOperation.Clear));
        // Clear drops the way back to the asker, so the request must end without a value and not
        // wait for ever.
        Assert.Empty(Finish(answer));
        Assert.Equal("Town", Visible);
    }

    [Fact]
    public void What_lies_behind_a_popup_that_owes_an_answer_owes_none_itself()
    {
        Write("Prompt", "", nameof(NumberPopup));
        Begin("Shop", "Town");
        var answer = Service.NavigateWithWaitResultAsync<int>(new PopupSceneArgsBase<int>("Prompt"), keepCurrentScene: true);
        // 1100 is the order of a first popup. Waiting for the end of the navigation as well keeps
        // the next one from colliding with it.
        StepUntil(static () => Service.CurrentScene.Value is NumberPopup { SortingOrder.Value: 1100 } && !SolvaneSceneBase.OnNavigation.Value);
        Finish(Service.NavigateAsync(new Args("Shop")));
        // The popup was opened with a request for an answer; Shop, opened on top of it, must not
        // inherit that option.
        Assert.Equal(NavigationOptions.None, Current.Options);
        // None puts Town in the place of Shop, so the stack is Start, Prompt, Town and one step
        // back leads to the popup, not to Shop.
        Finish(Service.NavigateAsync(new Args("Town"), SceneStackOperation.None));
        Assert.Equal(("Town", NavigationOptions.None), (Visible, Current.Options));
        Finish(Service.NavigateBackAsync());
        Assert.Equal("PopupPresenter Prompt Start", Visible);
        // The request has outlived two full screens: 7 still reaches the one who opened the popup.
        Finish(Service.NavigateBackAsync(7));
        Assert.Equal([7], Finish(answer));
    }

    [Theory]
    [InlineData(SceneStackOperation.None)]
    [InlineData(SceneStackOperation.Clear)]
    public void A_popup_that_owes_an_answer_closes_when_the_game_leads_away(SceneStackOperation operation)
    {
        Write("Prompt", "", nameof(NumberPopup));
        Begin("Shop");
        var answer = Service.NavigateWithWaitResultAsync<int>(new PopupSceneArgsBase<int>("Prompt"), keepCurrentScene: true);
        StepUntil(static () => Service.CurrentScene.Value is NumberPopup { SortingOrder.Value: 1100 } && !SolvaneSceneBase.OnNavigation.Value);
        // Unlike the default operation, which keeps a popup below the new screen, both of these
        // take it off the stack. Its request therefore ends empty.
        Finish(Service.NavigateAsync(new Args("Shop"), operation));
        Assert.Equal("Shop", Visible);
        Assert.Empty(Finish(answer));
    }

    [Theory]
    [InlineData(true, "PopupPresenter Prompt Start")]
    [InlineData(false, "Town")]
    public void Popups_come_back_with_the_answer_of_a_full_screen_and_not_without(bool isAnswered, string expected)
    {
        Write("Prompt", "", nameof(NumberPopup));
        Begin("Shop", "Town");
        Service.PopupExAsync(new PopupSceneArgsBase<int>("Prompt"));
        StepUntil(static () => Service.CurrentScene.Value is NumberPopup { SortingOrder.Value: 1100 } && !SolvaneSceneBase.OnNavigation.Value);
        // Shop opens as a full screen over Prompt and hides it. Whether the popup returns depends
        // on how Shop is left: with an answer it does, by a cleared stack it does not.
        Service.NavigateAsPopupAsync<Unit>(new Args("Shop")).Subscribe();
        StepUntil(static () => Visible == "Shop" && Current.CanUserInput.Value);
        if (isAnswered)
        {
            Finish(Service.NavigateBackAsync(Unit.Default));
        }
        else
        {
            Finish(Service.NavigateAsync(new Args("Town"), SceneStackOperation.Clear));
        }

        // Gives a popup that returned wrongly, or late, time to show itself before the visible
        // scenes are compared.
        Play(1);
        Assert.Equal(expected, Visible);
        if (isAnswered)
        {
            var popup = (NumberPopup)Service.CurrentScene.Value!;
            // The name in Visible is not enough: the canvases were switched off below Shop and
            // must be on again.
            Assert.All(popup.Canvases, static canvas => Assert.True(canvas.SceneObject.ActiveInHierarchy));
            Finish(Service.NavigateBackAsync());
            Assert.Equal("Start", Visible);
        }
    }

    [Fact]
    public void A_screen_in_the_place_of_one_that_owes_an_answer_leads_back()
    {
        Begin("Shop", "Town");
        var answer = Service.NavigateWithWaitResultAsync<string>(new Args("Shop"), keepCurrentScene: false);
        StepUntil(static () => Visible == "Shop" && Current.CanUserInput.Value);
        // Town takes the place of Shop but owes no answer itself. The request ends empty, and the
        // way back skips Shop and leads to Start.
        Finish(Service.NavigateAsync(new Args("Town"), SceneStackOperation.None));
        Assert.Empty(Finish(answer));
        Finish(Service.NavigateBackAsync());
        Assert.Equal("Start", Visible);
    }

    [Fact]
    public void After_a_failure_behind_a_message_the_game_goes_on_when_that_is_read()
    {
        Write("Reboot", "");
        Begin();
        var failure = Service.NavigateAsync(new Args("Nowhere"));
        // Asked for while the navigation is still running, so that the failure finds a message
        // already on its way.
        Service.OverlapMessagePopUpAsync("燈會", "今晚不開放", null, ignoreIfRepeatedly: true).Subscribe();
        Assert.Empty(Finish(failure));
        StepUntil(static () => Service.Messages.Box.Value is OkCancelPopUpScene { CanGlobalBack: true });
        // One press of OK has to be enough to lead on to Reboot, where the navigation must also
        // come to its end.
        Service.Messages.Box.Value!.OkButton.OnClick.Invoke();
        StepUntil(static () => Service.CurrentScene.Value!.SceneName == "Reboot");
        StepUntil(static () => !SolvaneSceneBase.OnNavigation.Value);
    }

    [Fact]
    public void A_lost_server_is_told_though_a_screen_on_its_way_waits_for_it()
    {
        Write("Battle", "", nameof(EndlessPage));
        Begin();
        Service.ForceNavigateAsync(new EmptySceneArgs { ActualSceneArgs = new Args("Battle"), UnloadAllScene = true });
        // Waits until the empty scene in between is current. Battle has not taken its place, so
        // the navigation is still open when the error is shown.
        StepUntil(static () => Service.CurrentScene.Value is EmptyScene { IsLeadingOn: false });
        Service.ShowCriticalErrorAsync(UnknownErrorCode.GrpcUnknown).Subscribe();
        // CanGlobalBack shows that the message can be answered, not just that it exists.
        StepUntil(static () => Service.Messages.Box.Value is OkCancelPopUpScene { CanGlobalBack: true });
    }

    [Fact]
    public void A_popup_over_a_lesson_can_be_closed()
    {
        Begin();
        var lesson = new ScreenLesson(Current);
        Service.ShowMessagePopUpAsync("燈會", "今晚不開放").Subscribe();
        StepUntil(static () => Service.Messages.Box.Value is OkCancelPopUpScene { CanGlobalBack: true });
        // The order matters: the popup is open before the lesson begins, so the lesson comes up
        // over a screen that already has a message.
        ScreenLesson.Run(lesson.Tell(new("燈籠", "點亮它", VerticalAlignment.Center))).Subscribe();
        Play(1);
        Service.Messages.Box.Value!.OkButton.OnClick.Invoke();
        StepUntil(static () => Visible == "Start");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_lesson_stays_dark_on_the_way_to_another_screen_and_no_longer(bool hasCover)
    {
        using var surface = Surface.OpenOffscreen(0.1f);
        // White paper on both screens makes a missing veil easy to see: the green of a pixel is
        // then 255, and under the veil it is lower.
        const string Paper = "<Canvas with='UISystem' layer='UI'><ImagePanel Color='#FFFFFF' Stretch='Fill'/></Canvas>";
        Write("White", "", more: Paper);
        Write("Blank", "", more: Paper);
        Begin();
        Finish(Service.NavigateAsync(new Args("White")));
        // The steps run one after the other: watch until the timer ends, wait a frame, then travel
        // to Blank with or without a cover.
        ScreenLesson.Run(
            new ScreenLesson(Current).Watch(static () => [], Observable.Timer(1).ToUnit()),
            Observable.NextFrame(),
            ScreenLesson.GoTo(() => new Args("Blank") { LoadingDisplay = hasCover ? LoadingDisplay.GetSceneChange() : null })).Subscribe();
        // Half the time of the timer, so the veil is measured while the lesson still watches
        // White.
        Play(0.5f);
        var (veiled, brightest) = (Light(), 0);
        StepUntil(() =>
        {
            // Keeps the brightest frame of the whole way. A single flash of bare paper would lift
            // it to 255, far beyond the 5 allowed over the veiled value.
            brightest = Math.Max(brightest, Light());
            return Service.CurrentScene.Value!.SceneName == "Blank";
        });
        Assert.InRange(brightest, 0, veiled + 5);

        // Nothing is taught there.
        StepUntil(static () => SolvaneSceneBase.IsUserInputEnabled);
        Play(0.4f);
        Assert.Equal(255, Light());

        int Light() => surface.ReadPixels(out _, out _)[0].G;
    }

    [Fact]
    public void A_cover_stays_on_the_way_through_an_empty_scene()
    {
        Begin("Shop");
        var cover = LoadingDisplay.GetSceneChange();
        // The cover must be fully up before the navigation starts, because the check below asks
        // for IsShow from its first frame on.
        Finish(cover.Show());
        // The same cover is handed to the scene behind the empty one, so it is that arrival which
        // takes it away.
        Service.ForceNavigateWithUnloadSelfAsync(new EmptySceneArgs { ActualSceneArgs = new Args("Shop") { LoadingDisplay = cover }, UnloadAllScene = true });
        Assert.True(IsCoveredUntilShop(static view => view.IsShow));
        Play(1);
        Assert.False(SceneChangeLoadingDisplay.IsVisible);
    }

    [Fact]
    public void What_opens_as_a_cover_goes_comes_straight_out_of_it()
    {
        Begin("Shop");
        var cover = LoadingDisplay.GetSceneChange();
        Finish(cover.Show());
        cover.Hide();
        // Only 0.03 into the fade, the cover is still partly there when the next navigation
        // begins.
        Loop.Step(0.03f);
        Service.NavigateAsync(new Args("Shop"));
        // The navigation brings no cover of its own. The fading one has to stay dense until Shop
        // is current, and then go.
        Assert.True(IsCoveredUntilShop(static view => view.IsDense));
        Play(1);
        Assert.False(SceneChangeLoadingDisplay.IsVisible);
    }

    [Fact]
    public void A_cover_put_up_before_the_way_back_stays_until_the_way_on_has_ended()
    {
        Begin("Shop", "Town");
        var own = LoadingDisplay.GetSceneChange();
        // Manual leaves the cover up after the arrival, which is why Hide is called by hand below.
        own.HideNavigationLoadingTiming = HideNavigationLoadingTiming.Manual;
        Finish(Service.NavigateAsync(new Args("Shop") { LoadingDisplay = own }));
        own.Hide();
        Play(0.3f);

        // A second cover, put up by hand and given to no navigation. The way back must leave it
        // alone, since another navigation is to follow.
        Finish(LoadingDisplay.GetSceneChange().Show());
        Finish(Service.NavigateBackAsync(null, NavigateBackOptions.None));
        Play(0.3f);
        Assert.True(SceneChangeLoadingDisplay.IsVisible);

        // The navigation to Town brings a further handle, and its end removes the cover that is
        // up, whoever showed it.
        Finish(Service.NavigateAsync(new Args("Town") { LoadingDisplay = LoadingDisplay.GetSceneChange() }));
        Play(0.3f);
        Assert.False(SceneChangeLoadingDisplay.IsVisible);
    }

    [Fact]
    public void A_cover_that_its_scene_cannot_take_away_any_more_goes()
    {
        Begin("Shop", "Town");
        var manual = LoadingDisplay.GetSceneChange();
        manual.HideNavigationLoadingTiming = HideNavigationLoadingTiming.Manual;
        Finish(Service.NavigateAsync(new Args("Shop") { LoadingDisplay = manual }));
        Play(0.3f);
        // Still up after the arrival, because a manual cover waits for its scene to hide it.
        Assert.True(SceneChangeLoadingDisplay.IsVisible);
        // Shop is left without having hidden its cover, and nobody else would do so; the next
        // navigation has to.
        Finish(Service.NavigateAsync(new Args("Town")));
        Play(0.3f);
        Assert.False(SceneChangeLoadingDisplay.IsVisible);

        // Twice more a cover is put up with nobody to hide it: first a forced navigation has to
        // clear it, then a message box.
        Finish(manual.Show());
        Finish(Service.ForceNavigateAsync(new Args("Start")));
        Play(0.3f);
        Assert.False(SceneChangeLoadingDisplay.IsVisible);

        Finish(LoadingDisplay.GetSceneChange().Show());
        Service.ShowMessagePopUpAsync("燈會", "今晚不開放").Subscribe();
        StepUntil(static () => Service.Messages.Box.Value is OkCancelPopUpScene);
        Play(0.3f);
        Assert.False(SceneChangeLoadingDisplay.IsVisible);
    }

    [Fact]
    public void A_cover_goes_though_a_popup_has_come_before_its_scene()
    {
        Begin("Shop");
        var change = Service.NavigateAsync(new Args("Shop") { LoadingDisplay = LoadingDisplay.GetSceneChange() });
        // Short enough that the change is still under way when the message comes in between.
        Play(0.05f);
        Service.ShowMessagePopUpAsync("燈會", "今晚不開放").Subscribe();
        Finish(change);
        Play(0.5f);
        Assert.False(SceneChangeLoadingDisplay.IsVisible);
    }

    [Fact]
    public void A_cover_stays_though_the_entry_of_the_scene_before_ends_late()
    {
        Write("Porch", "", nameof(Porch));
        Begin("Shop");
        Service.NavigateAsync(new Args("Porch"));
        StepUntil(static () => Service.CurrentScene.Value is Porch);
        // Lets Porch stand for a while with its entry still open, as that ends only when the test
        // says so.
        Play(0.2f);
        var cover = LoadingDisplay.GetSceneChange();
        cover.HideNavigationLoadingTiming = HideNavigationLoadingTiming.AfterTransition;
        Service.NavigateAsync(new Args("Shop") { LoadingDisplay = cover });
        Play(0.05f);
        // The cast needs Porch to be current still, so the pause before it must stay shorter than
        // the change to Shop.
        var entry = ((Porch)Service.CurrentScene.Value!).Entry;
        // The entry of the old scene ends now, in the middle of the next change. Its end must not
        // count as the transition after which the new cover goes.
        entry.OnNext(Unit.Default);
        entry.OnCompleted();

        Assert.True(IsCoveredUntilShop(static view => view.IsShow));
        Play(0.5f);
        Assert.False(SceneChangeLoadingDisplay.IsVisible);
    }

    [Fact]
    public void A_cover_that_fades_out_comes_back_for_the_next_scene_change()
    {
        Begin();
        var (former, next) = (LoadingDisplay.GetSceneChange(), LoadingDisplay.GetSceneChange());
        Finish(former.Show());
        former.Hide();
        Play(0.05f);
        var left = Alpha();
        // The fade must have begun but not ended, or the comparison with left below would prove
        // nothing.
        Assert.InRange(left, 0.3f, 0.9f);
        var isBack = next.Show();
        Loop.Step(0.001f);
        // One tiny step later the alpha is not below left, so the cover rises from where it was
        // and does not start again from nothing.
        Assert.InRange(Alpha(), left, 1);
        Finish(isBack);
        // Long enough for the former fade to have ended; it must not take the view away from the
        // cover that came after.
        Play(0.3f);
        Assert.True(SceneChangeLoadingDisplay.IsVisible);
        Assert.Equal(1, Alpha());

        next.Hide();
        Play(0.3f);
        // Hidden, the view is gone from the scene and not merely transparent, so Alpha must not be
        // called from here on.
        Assert.Null(SceneManager.FindFirst<SceneChangeLoadingDisplayView>());

        static float Alpha() => SceneManager.FindFirst<SceneChangeLoadingDisplayView>()!.Canvas.GetComponent<CanvasGroup>()!.Alpha;
    }

    /// <summary>
    /// The sign comes at 1 and stays for at least 1. After 0.5 it was never shown, so hiding takes
    /// no time. After 1.2 it has stood for 0.2 and 0.8 remain. After 2.5 it has stood for 1.5 and
    /// may go at once.
    /// </summary>
    [Theory]
    [InlineData(0.5f, false, 0)]
    [InlineData(1.2f, true, 0.8f)]
    [InlineData(2.5f, true, 0)]
    public void The_small_sign_comes_after_a_second_and_stays_for_one(float work, bool isSeen, float rest)
    {
        Begin();
        var display = LoadingDisplay.GetDefault(immediately: false);
        display.Show();
        Play(work);
        Assert.Equal(isSeen, SceneManager.FindFirst<SimplifiedLoadingDisplayView>() is not null);

        var begin = Time.Now;
        Finish(display.Hide());
        Assert.Equal(rest, Time.Now - begin, 0.1);
        Assert.Null(SceneManager.FindFirst<SimplifiedLoadingDisplayView>());
    }

    [Fact]
    public void Nobody_waits_for_a_sign_that_another_navigation_has_taken_away()
    {
        Begin();
        var display = LoadingDisplay.GetDefault(immediately: true);
        display.Show();
        Play(0.2f);
        // After 0.2 the sign still has most of its time to stand, so this wait is open when
        // Dispose takes the sign away. It must then end with its one value.
        var hidden = display.Hide();
        display.Dispose();
        Assert.Single(Finish(hidden));
    }

    /// <summary>Whether the cover is so in every frame until then.</summary>
    private static bool IsCoveredUntilShop(Predicate<SceneChangeLoadingDisplayView> isCovered)
    {
        var isSo = true;
        StepUntil(() =>
        {
            // One bad frame makes the result false for good, and a missing view counts as one. The
            // check comes before the scene is compared, so the frame in which Shop becomes current
            // is included.
            isSo &= SceneManager.FindFirst<SceneChangeLoadingDisplayView>() is { } view && isCovered(view);
            return Service.CurrentScene.Value!.SceneName == "Shop";
        });
        return isSo;
    }
}
