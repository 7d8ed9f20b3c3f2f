namespace Walkthrough;

/// <summary>What players do, step by step.</summary>
internal static class Roads
{
    /// <summary>A new player reads the use policy, accepts it and comes into the game.</summary>
    public static void Begin(Traveller traveller)
    {
        WatchLogos(traveller);
        traveller.See("TitleWithUsePolicy");
        traveller.Tap("policy");
        traveller.See("UsePolicyPopup");
        traveller.Tap("close");
        traveller.See("TitleWithUsePolicy");
        traveller.Tap("approve");
        traveller.Pass("TitleWithLoading");
        TakeLoginBonuses(traveller);
        ReadNews(traveller);
        LookAround(traveller);
    }

    /// <summary>The game knows the player and lets them in at once.</summary>
    public static void Return(Traveller traveller)
    {
        WatchLogos(traveller);
        traveller.See("HomeMain");
    }

    /// <summary>The first login of a day brings gifts. A tap anywhere leads on.</summary>
    private static void TakeLoginBonuses(Traveller traveller)
    {
        traveller.See("BeginnerLoginBonus");
        traveller.Watch("Stamped", 2);
        traveller.TapAnywhere();
        traveller.See("LoginBonus");
        traveller.TapAnywhere();
        traveller.Watch("Tomorrow", 3);
        traveller.TapAnywhere();
    }

    /// <summary>The notice board opens by itself on the first visit of a day.</summary>
    private static void ReadNews(Traveller traveller)
    {
        traveller.See("News");
        traveller.Tap("Panel");
        traveller.See("NewsDetailPopup");
        traveller.Tap("Button");
        traveller.See("NewsGotRewardPopup");
        traveller.Tap("ok");
        traveller.See("NewsDetailPopup");
        traveller.Tap("share");
        traveller.See("OkCancelPopUp");
        traveller.Tap("ok");
        traveller.See("NewsDetailPopup");
        traveller.Tap("back");
        traveller.See("News");
        traveller.Tap("close");
        traveller.See("HomeMain");
    }

    /// <summary>The player looks at the party, then visits each main part of the game.</summary>
    private static void LookAround(Traveller traveller)
    {
        traveller.Watch("Party", 2);
        traveller.Swipe(-240);
        traveller.Watch("Swiping", 0.15f);
        traveller.Watch("Next", 1);
        foreach (var area in (string[])["cardJob", "town", "chat", "guild"])
        {
            traveller.TapFooter(area);
            traveller.See("UnbuiltArea");
        }

        traveller.TapFooter("menu");
        traveller.See("Menu");
        traveller.Tap("gift");
        traveller.See("GiftBox");
        traveller.Tap("openAll");
        traveller.See("GiftBoxRecieveItemList");
        traveller.Tap("ok");
        traveller.See("GiftBox");

        traveller.TapFooter("home");
        traveller.See("HomeMain");
    }

    private static void WatchLogos(Traveller traveller)
    {
        traveller.Watch("GameLogo", 0.4f);
        traveller.Watch("PublisherLogo", 1);
    }
}
