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
        traveller.See("HomeMain");
    }

    /// <summary>The game knows the player and lets them in at once.</summary>
    public static void Return(Traveller traveller)
    {
        WatchLogos(traveller);
        traveller.See("HomeMain");
    }

    private static void WatchLogos(Traveller traveller)
    {
        traveller.Watch("GameLogo", 0.4f);
        traveller.Watch("PublisherLogo", 1);
    }
}
