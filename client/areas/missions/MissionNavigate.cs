using Solvane.Quorin.Areas.News.Scripts;

namespace Solvane.Quorin.Areas.Mission.Scripts;

/// <summary>Takes the player to where a mission is done.</summary>
public static class MissionNavigate
{
    /// <param name="conductingWire">The place.</param>
    /// <param name="isBack">A popup closes first.</param>
    public static IObservable<Unit> ChallengeMissionNavigateAsync(ConductingWire conductingWire, bool isBack)
    {
        var place = Destinations.Of(conductingWire);
        return isBack ? NavigationService.Current.BackFirstAsync(place) : place();
    }
}
