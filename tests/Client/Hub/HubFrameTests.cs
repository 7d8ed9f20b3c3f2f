using Client.Tests.Data;
using Client.Tests.Navigation;
using Solvane.Quorin.Areas.Camp.Presenters;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Core.Enums;
using Solvane.Quorin.Core.Scene;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Scene;

namespace Client.Tests.Hub;

public sealed class HubFrameTests : HubSceneTest
{
    private readonly List<CommonPartEventSource> moves = [];
    private readonly CompositeDisposable watches = [];

    public HubFrameTests()
    {
        Write("Tea", "Group='Home'", nameof(HubPage));
        Write("Market", "Group='Town'", nameof(HubPage));
        Write("Scroll", "Group='Keep' Small='true'", nameof(HubPage));
        Write("Library", "Group='None'", nameof(HubPage));
        Write("Letter", "Group='None' Quiet='true'", nameof(HubPage));
        Write("Prompt", "", nameof(NumberPopup));
        foreach (var part in Enum.GetValues<CommonPartEventSource>())
        {
            CommonPartEventBroker.Instance.Register(part, _ => Observable.ReturnUnit().Do(_ => moves.Add(part))).AddTo(watches);
        }

        Begin("Tale");
    }

    private static string Lit =>
        string.Join(' ', Enum.GetValues<CampTopLevelScene>().Where(static group => Buttons.Any(button => button.TopLevelScene == group && button.IsHighlighted.Value)));

    private static FooterButton[] Buttons =>
        [Footer.Instance.HomeButton, Footer.Instance.CardJobButton, Footer.Instance.TownButton, Footer.Instance.ChatButton, Footer.Instance.GuildButton, Footer.Instance.MenuButton];

    public override void Dispose()
    {
        watches.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData("Market", "HideTitlebar ShowTitlebar")]
    [InlineData("Scroll", "HideTitlebar HideHeader ShowTitlebar ShowMiniHeader")]
    [InlineData("Letter", "HideTitlebar HideFooter ShowTitlebar")]
    [InlineData("Tale", "HideTitlebar HideHeader HideFooter")]
    public void Parts_that_the_next_screen_wants_too_stay(string next, string expected)
    {
        Open("Tea");
        moves.Clear();
        Open(next);
        Assert.Equal(expected, string.Join(' ', moves));
    }

    [Fact]
    public void A_part_that_is_wanted_again_on_its_way_out_stays()
    {
        Open("Tea");
        var wayOut = new Subject<Unit>();
        CommonPartEventBroker.Instance.Register(CommonPartEventSource.HideTitlebar, _ => wayOut).AddTo(watches);
        Titlebar.Instance.Hide().Subscribe();
        Titlebar.Instance.Show().Subscribe();
        wayOut.OnNext(Unit.Default);
        wayOut.OnCompleted();
        Assert.True(Titlebar.Instance.IsActive.Value);
    }

    [Theory]
    [InlineData("Tea")]
    [InlineData("Scroll")]
    public void No_part_stays_when_a_screen_that_wants_it_is_overtaken(string page)
    {
        for (var frames = 0; frames < 20; frames++)
        {
            Open("Market");
            Service.NavigateAsync(new Args(page)).Subscribe();
            Play(frames / 30f);
            Finish(Service.ForceNavigateAsync(new Args("Tale")));
            Assert.Equal((false, false, false, false), (Header.Instance.IsActive.Value, MiniHeader.Instance.IsActive.Value, Footer.Instance.IsActive.Value, Titlebar.Instance.IsActive.Value));
        }
    }

    [Fact]
    public void The_footer_lights_the_button_that_the_screen_belongs_to()
    {
        Open("Scroll");
        Assert.Equal("", Lit);
        Open("Market");
        Assert.Equal("Town", Lit);
        Open("Scroll");
        Assert.Equal("Town", Lit);
        Open("Letter");
        Assert.Equal("", Lit);
        Finish(Service.NavigateBackAsync());
        Assert.Equal("Town", Lit);
        Open("Library");
        Assert.Equal("", Lit);
        Open("Scroll");
        Assert.Equal("", Lit);
    }

    [Theory]
    [InlineData("Scroll", "Town")]
    [InlineData("Library", "")]
    [InlineData(null, "Home")]
    public void A_short_cut_lights_its_button_until_a_screen_decides_otherwise_or_keeps_the_player(string? page, string lit)
    {
        Open("Tea");
        Open("Scroll");
        new ButtonWithShortCut(() => page is null ? Observable.ReturnUnit() : Service.NavigateAsync(new Args(page))).InvokeContextMenu().Subscribe();
        StepUntil(static () => Service.CurrentScene.Value is CampFooterContextMenuScene && !SolvaneSceneBase.OnNavigation.Value);
        var menu = (CampFooterContextMenuScene)Service.CurrentScene.Value!;
        Play(0.6f);
        menu.MenuItemsPresenter.GetComponentInChildren<CampFooterContextMenuPresenter>()!.Button.OnClick.Invoke();
        Play(1);

        Assert.Equal((page ?? "Scroll", lit), (Service.CurrentScene.Value!.SceneName, Lit));
    }

    [Fact]
    public void The_title_bar_leads_back_from_a_screen_above_another()
    {
        Finish(Service.NavigateAsync(new Args("Tea"), SceneStackOperation.Clear));
        Assert.False(Titlebar.Instance.CanBack.Value);

        Finish(Service.NavigateAsync(new PopupSceneArgsBase<int>("Prompt"), keepCurrentScene: true));
        Assert.Equal(("Prompt", false), (Service.CurrentScene.Value!.SceneName, Titlebar.Instance.CanBack.Value));
        Finish(Service.NavigateBackAsync());
        Assert.False(Titlebar.Instance.CanBack.Value);

        Open("Market");
        Assert.True(Titlebar.Instance.CanBack.Value);
        Finish(Titlebar.Instance.Back());
        Assert.Equal("Tea", Service.CurrentScene.Value!.SceneName);
    }

    [Fact]
    public void Nobody_gets_back_while_that_is_forbidden()
    {
        Open("Tea");
        Open("Market");
        CampSceneBase.DisableGlobalBack();
        Finish(Titlebar.Instance.Back());
        Assert.Equal("Market", Service.CurrentScene.Value!.SceneName);

        CampSceneBase.EnableGlobalBack();
        Finish(((HubPage)Service.CurrentScene.Value).GlobalBack(GlobalBackType.HardwareBackButton));
        Assert.Equal("Tea", Service.CurrentScene.Value!.SceneName);
    }

    [Fact]
    public void A_screen_that_the_master_data_dont_know_has_an_empty_title_and_hint()
    {
        Open("Tea");
        Assert.Equal((" ", 0), (Titlebar.Instance.Title.Value, Titlebar.Instance.ArticleId.Value));
        Assert.Equal([" "], Footer.Instance.Hints.Value!);
    }

    [Fact]
    public void Badges_that_cant_be_fetched_keep_what_they_showed()
    {
        Open("Tea");
        Footer.Instance.UpdateBadges(new() { HasMyTownNotification = true });
        Server.Answer("GetCurrentFooterBadgeStatuses", static () => Task.FromException<Unit>(new IOException("the line is dead")));
        Open("Market");
        Assert.Equal(BadgeValue.ExclamationMark, Footer.Instance.TownButton.Badge.Value);
    }

    private static void Open(string page) => Finish(Service.NavigateAsync(new Args(page)));

    private sealed class ButtonWithShortCut(Func<IObservable<Unit>> way) : FooterButton
    {
        public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Town;

        public override IObservable<Unit> InvokeContextMenu() => Open("CampUIFooterTownButton", HorizontalAlignment.Center, ("市集", "MenuTrade", way));
    }
}
