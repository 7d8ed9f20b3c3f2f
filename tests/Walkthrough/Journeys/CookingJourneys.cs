using Solvane.Quorin.Areas.Cooking.Presenters;
using Solvane.Quorin.Areas.Cooking.Scenes;
using Solvane.Quorin.Areas.Home.Presenters;
using Solvane.Server;
using Solvane.Share.Enums;

namespace Walkthrough;

internal sealed class CookingJourneys : Journeys
{
    private const long TeaGuild = 1;

    private static readonly string[] categories = ["meat", "fish", "vegetable", "dairy", "grain", "liquor"];

    private CookingPot Pot => Await(Server.TakeTurnAsync(Uid, _ => Server.Get<CookingEvent>().PotOf(Server.Get<Guilds>().Get(TeaGuild))));

    [Journey]
    public void A_pot_is_filled_and_eaten_and_everybody_hears_of_it()
    {
        JoinGuild(TeaGuild);
        Await(Server.TakeTurnAsync(Uid, player =>
        {
            // The next dish makes the eater full and the pot a better one.
            var pot = Server.Get<CookingEvent>().PotOf(Server.Get<Guilds>().Get(TeaGuild));
            (pot.Dishes, pot.Satisfaction, pot.Points) = (8, 80, 780);
            pot.Contents.RemoveRange(0, pot.Contents.Count);
            Server.Get<Possessions>().Give(player, Enumerable.Range(1, 6).Select(static kind => new Reward(ObjectCategory.PotIngredient, (kind * 100) + 3, 5)));
        }));
        EnterKitchen();
        See("CookingTop");
        Tap("potTap");
        Look("foods");
        Tap("meat");
        Film("throw", 6, 0.22f);
        Tap("grade");
        Look("rare");
        PutIn(9);
        See("CookingRewardNoticePopup");
        Tap("rewards");
        Wait(1);
        See("CookingRewardList");
        Escape();
        Reach("CookingRewardNoticePopup");
        Tap("ranking");
        See("CookingMemberList");
        Escape();
        Reach("CookingRewardNoticePopup");
        Tap("close");
        Reach("CookingTop");
        PutIn(10);
        Pass("CookingEatAnimation");
        Film("served", 6, 0.5f);
        Film("eaten", 6, 0.5f);
        Until(static () => Offers("next"));
        Look("result");
        Tap("next");
        Until(static () => Offers("next"));
        Look("thanks");
        Tap("next");
        See("CookingRewardNoticePopup");
        Tap("close");
        See("CookingPotLevelUpPopup");
        Tap("close");
        See("CookingShareNoticePopup");
        Tap("talk");
        Reach("CookingTop");
        Until(static () => Offers("closeChat"));
        Look("chat");
        Assert.Equal(9, Pot.Dishes);
    }

    /// <summary>So many of what the kitchen offers, unless the pot is full before.</summary>
    private static void PutIn(int count)
    {
        for (var i = 0; i < count && Offers(categories[i % categories.Length]); i++)
        {
            Tap(categories[i % categories.Length]);
        }
    }

    /// <summary>The first visit begins with an explanation.</summary>
    private static void EnterKitchen()
    {
        Tap(The<HomeSimpleBannerPresenter>());
        Reach("TutorialSummaryPopup");
        for (; Offers("next"); Wait(0.3f))
        {
            Tap("next");
        }

        Tap("done");
        Reach("CookingTop");
    }
}
