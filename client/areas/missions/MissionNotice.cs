using Solvane.Quorin.Areas.Mission.Scenes.Popup;

namespace Solvane.Quorin.Areas.Mission.Scripts;

/// <summary>Tells the player about missions that have opened.</summary>
public static class MissionNotice
{
    /// <summary>One popup, however many groups have opened.</summary>
    public static IObservable<Unit> NoticeNewOpenMissionGroup(IEnumerable<NormalMissionRow> missions)
    {
        var unheard = missions.Where(static row => !row.Notified).ToList();
        unheard.ForEach(static row => row.Notified = true);
        return unheard.Count == 0
            ? Observable.ReturnUnit()
            : new SolvaneClient().Mission.NotifedMissionGroupAsync().SelectMany(_ => NavigationService.Current.ShowPopupAsync(new MissionAddNoticePopupSceneArgs(unheard[0])));
    }
}
