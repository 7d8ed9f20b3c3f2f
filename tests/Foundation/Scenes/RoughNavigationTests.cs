/*
 * Puts navigation under stress with broken pages, failing steps and calls that overlap, and checks
 * that the game remains playable. Slow pages, set through Frames, and the Preparing hook hold a
 * navigation at a chosen moment while the test starts another. A call that is turned away ends
 * without a value or answers False, and one that is overtaken must end as well, or Finish runs out
 * of time. The last test mixes such calls at random and compares the screen with the state of the
 * service.
 */
namespace Foundation.Tests.Scenes;

/// <summary>Missing and faulty scenes, impatient players, and navigations that cross each other.</summary>
public sealed class RoughNavigationTests : SceneTest
{
    /// <summary>
    /// Needed wherever a test taps or looks at Service.Input, since the plain Start page has no
    /// event system.
    /// </summary>
    private const string InputObject = "<EventSystem name='Input' with='StandaloneInputModule'/>";

    [Theory]
    [InlineData("Nowhere", "There is no scene 'Nowhere'.")]
    [InlineData("Bare", "Scene[Bare] does not have TalmetSceneBase component")]
    [InlineData("Twins", "Scene[Twins] has multiple TalmetSceneBase component [left,right]")]
    [InlineData("Broken", "Scenes/Broken(1): Page has no 'Colour'.")]
    public void A_scene_that_cannot_be_shown_is_reported_and_changes_nothing(string name, string message)
    {
        // Replaces the plain Start of the base class, which must happen before Begin loads it.
        Write("Start", $"<Page/>{InputObject}");
        Write("Bare", "<Canvas name='ghost'/>");
        Write("Twins", "<Page name='left'/><Page name='right'/>");
        Write("Broken", "<Page Colour='7'/>");
        Begin("Shop");

        Exception? error = null;
        // Do keeps the exception itself, because the recording prints only its type.
        var navigation = Service.NavigateAsync(To(name)).Do(_ => { }, fault => error = fault);
        // Input is switched off as soon as the navigation is called, and must be back on after the
        // failure.
        Assert.False(Service.Input!.enabled);
        Finish(navigation);

        Assert.Contains(message, error!.Message);
        Assert.True(Service.Input.IsActiveAndEnabled);
        Assert.Equal("Start", Visible);
        // Bare did load its canvas before it was found to have no page, so the rejected scene has
        // to be removed again.
        Assert.Null(SceneManager.FindObject("ghost"));
        Assert.Equal("", Heard);

        // Proves that the failure has not left the service busy.
        Assert.Equal("() end", Finish(Service.NavigateAsync(To("Shop"))).ToString());
        Assert.Equal("Shop", Visible);
    }

    [Fact]
    public void A_step_that_fails_leaves_the_way_open()
    {
        Begin("Shop");
        // Throws during the call and not through a sequence; the navigation still has to report it
        // as its own failure.
        Page.Preparing = _ => throw new TimeoutException();
        Assert.Equal("TimeoutException", Finish(Service.NavigateAsync(To("Shop"))).ToString());
        Assert.Equal("Start", Visible);

        // The second navigation starts from within the error handler. The service must therefore
        // be free before it passes the error on, or this call would be turned away and end without
        // a value.
        var retried = Service.NavigateAsync(To("Shop")).Catch((TimeoutException _) => Service.NavigateAsync(To("Start")));
        Assert.Equal("() end", Finish(retried).ToString());
        Page.Preparing = null;
        Assert.Equal("() end", Finish(Service.NavigateAsync(To("Shop"))).ToString());
        Assert.Equal("Shop", Visible);
    }

    [Fact]
    public void A_page_without_anything_to_show_leaves_the_player_where_they_are()
    {
        Begin("Shop");
        // A preparation that completes without a value means that there is nothing to show, which
        // is reported as unavailable.
        Page.Preparing = static _ => Observable.Empty<Unit>();
        Assert.Equal("SceneUnavailableException", Finish(Service.NavigateAsync(To("Shop"))).ToString());
        // The rejected scene may still be loaded when the error arrives, so the test plays on
        // until it is gone.
        StepUntil(static () => SceneManager.Find("Shop") is null);
        Assert.Equal("Start", Visible);
        Assert.Empty(Service.SceneStack);

        Page.Preparing = null;
        Assert.Equal("() end", Finish(Service.NavigateAsync(To("Shop"))).ToString());
        Assert.Equal("Shop", Visible);
    }

    [Fact]
    public void While_a_page_is_being_left_taps_and_the_back_key_change_nothing()
    {
        Write("Shop", "<Page Frames='5'/>");
        Begin("Town", "Guild");
        Finish(Service.NavigateAsync(To("Town")));

        var first = Service.NavigateAsync(To("Shop"));
        // For as long as Town is current, each frame tries another page, Shop on even and Guild on
        // odd frames, as well as the back key. Both must be turned away at once.
        for (var frame = 0; Current!.SceneName == "Town"; frame++)
        {
            Assert.Equal("end", Service.NavigateAsync(To(frame % 2 == 0 ? "Shop" : "Guild")).Record().ToString());
            Assert.Equal("False end", Service.NavigateBackAsync().Record().ToString());
            Loop.Step(1 / 30f);
        }

        Assert.Equal("() end", Finish(first).ToString());
        Assert.Equal("Shop", Visible);
        // Start and Town: the refused calls have neither added nor removed an entry.
        Assert.Equal(2, Service.SceneStack.Count);
    }

    [Fact]
    public void The_back_key_works_while_a_page_is_still_entering()
    {
        Write("Shop", "<Page Frames='5'/>");
        Begin();
        var navigation = Service.NavigateAsync(To("Shop"));
        // Shop becomes current before its five frames of entering are over, and from then on going
        // back is accepted.
        StepUntil(() => Current!.SceneName == "Shop");
        Assert.Equal("True end", Finish(Service.NavigateBackAsync()).ToString());
        // The overtaken navigation must still come to an end, whatever it reports.
        Finish(navigation);
        Assert.Equal("Start", Visible);
        Assert.Equal(["Start"], Service.Shown);
    }

    [Fact]
    public void An_answer_given_before_the_question_has_quite_entered_counts()
    {
        Write("Question", "<Page Frames='5'/>");
        Begin();
        var answer = Service.NavigateWithWaitResultAsync<string>(To("Question"), true);
        StepUntil(() => Current!.SceneName == "Question");
        Finish(Service.NavigateBackAsync("quick"));
        // The answer is kept although the scene that gives it was still entering.
        Assert.Equal("quick end", Finish(answer).ToString());
        Assert.Equal("Start", Visible);
    }

    [Fact]
    public void A_page_on_its_way_in_may_ask_the_player()
    {
        Begin("Shop", "Question");
        // Only Shop asks. Question is prepared through the same hook, so without the condition it
        // would open itself again.
        Page.Preparing = page => page.SceneName == "Shop"
            ? Service.NavigateWithWaitResultAsync<Unit>(To("Question"), true)
            : Observable.ReturnUnit();

        var navigation = Service.NavigateAsync(To("Shop"));
        StepUntil(() => Current!.SceneName == "Question");
        // Start is still visible because Shop is waiting in its preparation.
        Assert.Equal("Question Start", Visible);
        Finish(Service.NavigateBackAsync(Unit.Default));
        Finish(navigation);
        Assert.Equal("Shop", Visible);
        // The question has left no entry on the way back, only Start has.
        Assert.Equal(1, Service.SceneStack.Count);
    }

    [Fact]
    public void A_forced_navigation_overtakes_one_that_still_prepares()
    {
        Begin("Shop", "Reboot");
        // Holds Shop in its preparation until the test releases it.
        var prepared = new Subject<Unit>();
        Page.Preparing = page => page.SceneName == "Shop" ? prepared : Observable.ReturnUnit();

        var slow = Service.NavigateAsync(To("Shop")).Record();
        StepUntil(() => Service.Managed.Contains("Shop"));
        Finish(Service.ForceNavigateAsync(To("Reboot")));
        // The late release must not bring Shop up over Reboot; the frame below gives it the chance
        // to try.
        prepared.OnNext(Unit.Default);
        prepared.OnCompleted();
        Loop.Step(1 / 30f);

        Assert.Equal("end", slow.ToString());
        Assert.Equal("Reboot", Visible);
        Assert.Equal("Reboot", Current!.SceneName);
    }

    [Fact]
    public void A_forced_navigation_comes_though_another_hides_the_page_that_both_leave()
    {
        Write("Start", "<Page Frames='6'/>");
        Begin("Shop", "Battle");
        var tapped = Service.NavigateAsync(To("Shop"));
        // Start needs six active frames to leave, so two steps later it is still leaving when the
        // forced navigation arrives.
        StepUntil(() => Heard.Contains("Start.leave"));
        Loop.Step(1 / 30f);
        Loop.Step(1 / 30f);
        // The page counts only frames in which it is active. Once the other navigation hides it, a
        // leave step would never finish, so the forced one must not wait for that alone.
        Assert.Equal("() end", Finish(Service.ForceNavigateAsync(To("Battle"))).ToString());
        Finish(tapped);
        Assert.Equal("Battle", Visible);
        Assert.Equal("Battle", Current!.SceneName);
    }

    [Fact]
    public void A_double_tap_opens_a_page_once()
    {
        // The button lies in the middle of the screen, where the taps go.
        Write("Start", $"""
            <Page name="page">
              <Canvas with="GraphicRaycaster"><Image id="button" with="Button" RectTransform.sizeDelta="200, 100"/></Canvas>
            </Page>{InputObject}
            """);
        Begin("Shop");
        var taps = 0;
        SceneManager.FindFirst<Button>()!.OnClick.Add(() =>
        {
            taps++;
            Service.NavigateAsync(To("Shop"));
        });

        for (var tap = 0; tap < 3; tap++)
        {
            Input.Tap(Screen.Size / 2);
        }

        StepUntil(() => Current!.SceneName == "Shop");
        // The first tap starts a navigation, which switches input off, so the others never reach
        // the button.
        Assert.Equal(1, taps);
        Assert.Equal(1, Service.SceneStack.Count);
    }

    /// <summary>Whatever the player and the game do at the same time, what is shown is what the navigation believes.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void No_mixture_of_navigations_ends_on_a_dead_screen(int seed)
    {
        string[] pages = ["Start", "Shop", "Town", "Guild"];
        // Different durations let the steps of several navigations overlap in many ways.
        Write("Shop", "<Page Frames='1' Requires='Frame'/>");
        Write("Town", "<Page Frames='3'/>");
        Write("Question", "<Page Frames='2'/>");
        Begin("Guild", "Frame");
        // A fixed seed makes a failing mixture repeatable.
        var random = new Random(seed);

        for (var round = 0; round < 40; round++)
        {
            for (var step = 0; step < 12; step++)
            {
                Act(random.Next(12), To(pages[random.Next(pages.Length)]));
                Loop.Step(1 / 30f);
            }

            var quiet = 0;
            // Counts checks in a row without anything in flight and starts over at 0 when
            // something is. Only the 61st quiet one ends the wait, so a short pause between two
            // steps is not taken for the end.
            StepUntil(() => (quiet = InFlight.Count > 0 ? 0 : quiet + 1) > 60);

            // Both sides are sorted by name, so only the set of pages counts: what can be seen
            // against what the service holds as shown.
            Assert.Equal(Visible, string.Join(' ', Service.Shown.Order()));
            Assert.Contains(Current!.SceneName, Service.Shown);
            // Forcing works even from an open question; the ordinary navigation after it proves
            // that the way is free again.
            Assert.Equal("() end", Finish(Service.ForceNavigateAsync(To("Guild"))).ToString());
            Assert.Equal("() end", Finish(Service.NavigateAsync(To("Start"))).ToString());
            Assert.Equal("Start", Visible);
        }
    }

    private static void Act(int choice, Args page)
    {
        // An ordinary navigation from a modal scene throws, so the first cases are closed while
        // the question is open. Choices 0 to 3 then fall through to going back, like 4 to 6.
        var isAsked = Current!.SceneName == "Question";
        switch (choice)
        {
            case < 3 when !isAsked:
                Service.NavigateAsync(page);
                break;
            case 3 when !isAsked:
                Service.NavigateAsync(page, keepCurrentScene: true);
                break;
            case < 7:
                // True fits the bool that the question waits for.
                Service.NavigateBackAsync(true);
                break;
            case 7:
                Service.NavigateWithWaitResultAsync<bool>(To("Question"), true);
                break;
            case 8:
                Service.ForceNavigateAsync(page);
                break;
            case 9:
                Service.UnloadAllAsync().Subscribe();
                break;
        }
    }
}
