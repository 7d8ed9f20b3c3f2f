using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Enums;
using Solvane.Quorin.Core.Scene;
using Talmet.Quorin.Scene;

namespace Client.Tests.Navigation;

public sealed class ArrivalTests : GameSceneTest
{
    [Fact]
    public void A_scene_is_filled_for_its_arguments_at_every_arrival()
    {
        Write("Wares", "", nameof(WaresPage));
        Begin();
        var (tea, soap) = (new WaresArgs("tea"), new WaresArgs("soap"));
        Finish(Service.NavigateAsync(tea));
        var page = (WaresPage)Service.CurrentScene.Value!;
        Service.ShowMessagePopUpAsync("燈會", "今晚不開放").Subscribe();
        StepUntil(static () => Service.Messages.Box.Value is OkCancelPopUpScene { CanGlobalBack: true });
        Service.Messages.Box.Value!.OkButton.OnClick.Invoke();
        Finish(Service.NavigateAsync(new Args("Start")));
        Finish(Service.NavigateAsync(soap));
        Finish(Service.NavigateBackAsync());
        Finish(Service.NavigateBackAsync());

        Assert.Equal("tea Anew, soap Anew, tea Anew", string.Join(", ", page.Fillings));
        Assert.Equal(page.Fillings, page.Arrivals);
        Assert.Equal(["tea", "soap"], page.Ended);
    }

    [Fact]
    public void A_scene_that_reads_its_arguments_while_it_is_built_is_named()
    {
        Write("Wares", "", nameof(HastyPage));
        Begin();
        var load = SceneManager.LoadAsync("Wares");
        StepUntil(() => load.IsOver);
        var page = load.Scene!.Roots[0].GetComponentInChildren<HastyPage>(true)!;
        (page.SceneName, page.RawArg) = ("Wares", new WaresArgs("tea"));
        Assert.Contains("'Wares'", Assert.Throws<InvalidOperationException>(() => page.Initialize(Unit.Default)).Message);
    }

    [Theory]
    [InlineData(false, "Wares")]
    [InlineData(true, "TitleWithMenu")]
    public void A_refused_scene_is_returned_to_only_if_it_still_shows_what_it_showed(bool showedSomethingElse, string expected)
    {
        Write("Wares", "", nameof(WaresPage));
        Begin("Shop");
        Finish(Service.NavigateAsync(new WaresArgs("tea")));
        var page = (WaresPage)Service.CurrentScene.Value!;
        Finish(Service.NavigateAsync(new Args("Shop")));
        if (showedSomethingElse)
        {
            Finish(Service.NavigateAsync(new WaresArgs("soap")));
            Finish(Service.NavigateBackAsync());
        }

        // Where there is no hub screen to stay on, the game starts over.
        page.IsRefused = true;
        Finish(Service.NavigateBackAsync());
        StepUntil(() => Visible == expected);
    }

    [Fact]
    public void A_late_answer_moves_nothing_when_the_game_has_started_anew()
    {
        Write("Wares", "", nameof(WaresPage));
        Begin();
        var (answer, hasGoneOn) = (new Subject<Unit>(), false);
        Service.NavigateAsync(new WaresArgs("tea") { Answer = answer.Do(_ => hasGoneOn = true) });
        StepUntil(() => answer.HasObservers);
        Service.ForceNavigateAsync(new RebootSceneArgs());
        StepUntil(static () => Visible == "TitleWithMenu");
        answer.OnNext(Unit.Default);

        Assert.False(hasGoneOn);
    }

    [Fact]
    public void A_refused_scene_gives_the_screen_back_though_the_game_started_anew_while_another_waited()
    {
        Write("Wares", "", nameof(WaresPage));
        Write("Prompt", "", nameof(NumberPopup));
        Write("Battle", "", nameof(EndlessPage));
        Begin();
        Service.ForceNavigateAsync(new Args("Battle"));
        Play(1);
        Finish(Service.ForceNavigateAsync(new Args("Start")));
        Service.PopupExAsync(new PopupSceneArgsBase<int>("Prompt"));
        StepUntil(static () => Service.CurrentScene.Value is NumberPopup && SolvaneSceneBase.IsUserInputEnabled);

        Finish(Service.NavigateAsync(new WaresArgs("tea") { Answer = Observable.Empty<Unit>() }));
        Play(1);

        Assert.IsType<NumberPopup>(Service.CurrentScene.Value);
        Assert.True(SolvaneSceneBase.IsUserInputEnabled);
    }
}

public sealed class WaresArgs(string name) : SolvaneSceneArgsBase("Wares")
{
    public string Name { get; } = name;

    /// <summary>What the page waits for.</summary>
    public IObservable<Unit> Answer { get; init; } = Observable.NextFrame();
}

public sealed class WaresPage : SolvaneSceneBase
{
    public bool IsRefused { get; set; }

    public List<string> Arrivals { get; } = [];

    public List<string> Fillings { get; } = [];

    public List<string> Ended { get; } = [];

    private WaresArgs Args => (WaresArgs)RawArg!;

    private string Ware => Args.Name;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        Arrivals.Add($"{Ware} {arrival}");
        return IsRefused ? Observable.Empty<Unit>() : Args.Answer;
    }

    protected override void Fill(Arrival arrival)
    {
        Fillings.Add($"{Ware} {arrival}");
        if (arrival == Arrival.Anew)
        {
            var name = Ware;
            Disposable.Create(() => Ended.Add(name)).AddTo(VisitDisposables);
        }
    }

    protected override void InitializeCore()
    {
    }
}

public sealed class HastyPage : SolvaneSceneBase
{
    protected override void InitializeCore() => _ = RawArg;
}
