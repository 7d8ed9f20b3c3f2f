using Grpc.Core;
using Server.Tests;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Features.Input;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>From the first logo to the home screen, and out of the game again.</summary>
internal sealed class ArrivalJourneys : Journeys
{
    [Journey(Traveller.Stranger)]
    public void A_new_player_accepts_the_policy_and_is_known_next_time()
    {
        Watch("GameLogo", 0.4f);
        Watch("PublisherLogo", 1);
        See("TitleWithUsePolicy");
        Tap("policy");
        See("UsePolicyPopup");
        Tap("close");
        Reach("TitleWithUsePolicy");
        Tap("approve");
        Until(static () => Eyes.Scene is { SceneName: "TitleWithLoading" });
        See("BeginnerLoginBonus");
        Wait(2);
        Look("Stamped");
        TapAnywhere();
        See("LoginBonus");
        TapAnywhere();
        Wait(3);
        Look("Tomorrow");
        TapAnywhere();
        Wait(3);
        Look("Weekend");
        TapAnywhere();
        See("News");
        Tap("close");
        See("HomeMain");
        var uid = Uid;

        Restart();

        See("HomeMain");
        Assert.Equal(uid, Uid);
    }

    [Journey(Traveller.Beginner)]
    public void One_new_player_too_many_is_asked_to_come_back_tomorrow()
    {
        while (Await(TryRegisterAsync()))
        {
            // Another comes from the same address.
        }

        ApplicationContext.Current.ClearAuthInfo();
        Relaunch();
        Reach("OkCancelPopUp");
        Look();
        Tap("ok");
        See("TitleWithMenu");

        Skip(TimeSpan.FromDays(1));
        Tap("start");
        Reach("TitleWithUsePolicy");
    }

    private async Task<bool> TryRegisterAsync()
    {
        try
        {
            await new GameClient(Server).RegisterAsync();
            return true;
        }
        catch (RpcException)
        {
            return false;
        }
    }

    [Journey(Traveller.Beginner)]
    public void A_player_looks_at_the_party_and_quits()
    {
        Swipe(The<SwipeInput>(), -240);
        Film("Swiping");

        Tap("event");
        See("EventQuestSelection");
        Escape();
        Reach("HomeMain");
        Escape();
        See("OkCancelPopUp");
        Tap("ok");

        Until(() => Application.IsQuitRequested);
    }

    [Journey(Traveller.Beginner)]
    public void The_title_explains_what_keeps_a_player_out()
    {
        NavigationService.Current.ForceNavigateAsync(new TitleWithMenuSceneArgs()).Subscribe();
        See("TitleWithMenu");
        SceneArgsBase[] notices =
        [
            new MaintenancePopupSceneArgs(new() { StartTime = new(2030, 12, 24, 22, 0, 0), EnestimatedEndTime = new(2030, 12, 25, 6, 30, 0) }),
            new ServiceCheckPopupSceneArgs(5, "The server sent no tutorial data."),
            new InformationPopupSceneArgs(),
            new AccountTakeOverSceneArgs("Machine"),
            new AccountFederationSceneArgs("Machine"),
            new UnauthenticatedErrorPopupSceneArgs(),
        ];
        foreach (var notice in notices)
        {
            Open(notice);
            See(notice.SceneName);
            NavigationService.Current.NavigateBackAsync().Subscribe();
            Reach("TitleWithMenu");
        }

        Open(new LowSpecPopupSceneArgs());
        See("LowSpecPopup");
        Tap("ok");
        Reach("TitleWithMenu");
        ComeHome();
    }

    [Journey(Traveller.Beginner)]
    public void Who_has_an_old_version_and_no_shop_to_get_a_newer_one_can_leave()
    {
        NavigationService.Current.ForceNavigateAsync(new TitleWithMenuSceneArgs()).Subscribe();
        See("TitleWithMenu");
        Open(new UpdateAppPopupSceneArgs());
        See("UpdateAppPopup");
        Tap("結束遊戲");
        Until(static () => Application.IsQuitRequested);
    }

    [Journey(Traveller.Beginner)]
    public void A_launch_without_the_players_data_ends_on_the_title_and_succeeds_the_next_time()
    {
        Refuse("GetInitialUserData", () => Restart());
        Reach("TitleWithMenu");
        ComeHome();
    }

    [Journey(Traveller.Beginner)]
    public void The_title_leads_to_the_support_and_the_games_page()
    {
        var opened = SeeOutside();
        NavigationService.Current.ForceNavigateAsync(new TitleWithMenuSceneArgs()).Subscribe();
        Reach("TitleWithMenu");
        Ask("contact");
        See("OkCancelPopUp");
        Tap("ok");
        Reach("TitleWithMenu");
        Assert.Empty(opened);
        Ask("page");
        Until(() => opened.Count == 1);
        Assert.StartsWith(Uri.UriSchemeHttp, opened[0].Scheme, StringComparison.Ordinal);
        Reach("TitleWithMenu");
        Tap("repair");
        See("OkCancelPopUp");
        Tap("ok");
        Read("資料修復完成");
        Wait(1);
        Tap("ok");
        Reach("TitleWithMenu");
        var uid = Uid;
        ComeHome();
        Assert.Equal(uid, Uid);

        static void Ask(string button)
        {
            Tap("information");
            Reach("InformationPopup");
            Tap(button);
        }
    }
}
