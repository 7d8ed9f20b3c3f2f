using Solvane.Quorin.Features.Input;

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
        Pass("TitleWithLoading");
        See("BeginnerLoginBonus");
        Wait(2);
        Look("Stamped");
        TapAnywhere();
        See("LoginBonus");
        TapAnywhere();
        Wait(3);
        Look("Tomorrow");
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
    public void A_player_looks_at_the_party_and_quits()
    {
        Swipe(The<SwipeInput>(), -240);
        Film("Swiping");
        Escape();
        See("OkCancelPopUp");
        Tap("ok");

        Until(() => Application.IsQuitRequested);
    }
}
