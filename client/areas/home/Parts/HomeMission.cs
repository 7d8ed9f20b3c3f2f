using Solvane.Quorin.Areas.Mission.Scenes;
using Solvane.Share.Responses.Mission;

namespace Solvane.Quorin.Areas.Home.Scripts;

/// <summary>Missions that are done, new or urgent.</summary>
public sealed class HomeMission
{
    public ReactiveProperty<HomeMissionResponse> HomeMissionResponse { get; } = new(new HomeMissionResponse());

    /// <summary>How many rewards wait, or "!" for something else.</summary>
    public IObservable<string> BadgeText => HomeMissionResponse.Select(static missions => missions switch
    {
        { AchievedCount: > 0 } => $"{missions.AchievedCount}",
        { HasUnreadMission: true } or { HasNotAchievedLimitedMission: true } => "!",
        _ => "",
    });

    public IObservable<bool> IsEmphasis => HomeMissionResponse.Select(static missions => missions.HasNotAchievedImportantMission);

    public IObservable<Unit> ResetAsync(NavigationOptions options) =>
        new SolvaneClient().Mission.GetHomeMissionAsync().Do(reply => HomeMissionResponse.Value = reply).ToUnit();

    public IObservable<Unit> NavigateAsync() => NavigationService.Current.NavigateAsync(new MissionSceneArgs());
}
