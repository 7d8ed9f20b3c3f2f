using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core.Scene;

namespace Walkthrough;

/// <remarks>Who opens one of them from a popup that owes somebody an answer gets on from there, and back.</remarks>
internal sealed partial class SecondVisitJourneys
{
    [Journey(IsAlone = true)]
    public void Companions_lead_on_from_a_question()
    {
        TakeBookRewards();
        TakeEveryWay(companions);
    }

    [Journey(IsAlone = true)]
    public void Jobs_and_parties_lead_on_from_a_question() => TakeEveryWay(parties);

    [Journey(IsAlone = true)]
    public void Accessories_and_the_workshop_lead_on_from_a_question()
    {
        TakeEveryWay(accessories);
        TakeEveryWay(workshop);
    }

    [Journey(IsAlone = true)]
    public void Shops_the_market_and_the_town_lead_on_from_a_question()
    {
        Await(BazaarAccessory.SearchAccessory(Recipe(0), []));
        TakeEveryWay(shops);
        TakeEveryWay(town);
    }

    [Journey(IsAlone = true)]
    public void Friends_and_talks_lead_on_from_a_question() => TakeEveryWay(friends);

    [Journey(IsAlone = true)]
    public void Duels_lead_on_from_a_question() => TakeEveryWay(duels);

    [Journey(IsAlone = true)]
    public void The_kitchen_leads_on_from_a_question()
    {
        JoinGuild(1);
        TakeEveryWay(kitchen);
    }

    [Journey(IsAlone = true)]
    public void Guilds_lead_on_from_a_question()
    {
        JoinGuild(1);
        TakeEveryWay(guilds);
    }

    [Journey(IsAlone = true)]
    public void Quests_lead_on_from_a_question() => TakeEveryWay(quests);

    private void TakeEveryWay(Openings scenes)
    {
        SeeOutside();
        CloseEyes();
        foreach (var scene in scenes)
        {
            if (scene(0) is IPopupSceneArgs)
            {
                continue;
            }

            TakeEveryWay(
                () =>
                {
                    OpenQuestion();
                    var args = scene(0);
                    Open(args);
                    Reach(args.SceneName);
                },
                static _ => { });
        }
    }
}
