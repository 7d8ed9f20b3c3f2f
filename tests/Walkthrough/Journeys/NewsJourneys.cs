using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>The notice board and the gift box.</summary>
internal sealed class NewsJourneys : Journeys
{
    [Journey(Traveller.Beginner)]
    public void Articles_still_open_after_a_link_was_followed()
    {
        Tap("news");
        See("News");
        Tap("Panel");
        See("NewsDetailPopup");
        Tap("Button");
        See("NewsGotRewardPopup");
        Tap("ok");
        See("NewsDetailPopup");
        Escape();
        Reach("News");
        Tap("Panel", 1);
        See("NewsDetailPopup");
        Tap("前往活動");
        Until(() => Eyes.IsCalm && Eyes.Scene is not IPopup);
        Wait(1);
        Escape();

        Reach("HomeMain");
        Tap("news");
        Reach("News");
        Tap("Panel");
        See("NewsDetailPopup");
        Tap("back");
        Reach("News");
    }

    [Journey(Traveller.Beginner)]
    public void Gifts_are_opened()
    {
        TapFooter("menu");
        See("Menu");
        Tap("gift");
        See("GiftBox");
        Tap("openAll");
        See("GiftBoxRecieveItemList");
        Tap("ok");
        See("GiftBox");
        Read("禮物都收好了");
    }
}
