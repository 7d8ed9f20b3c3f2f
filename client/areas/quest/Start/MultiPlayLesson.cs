using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>The way out of the lesson about rooms, which runs over several screens.</summary>
public static class MultiPlayLesson
{
    /// <param name="navigator">Gives the lesson on this screen.</param>
    /// <param name="leave">Leads away once the server knows.</param>
    public static TutorialSkipButtonSettings SkipSettings(TutorialNavigator navigator, Func<IObservable<Unit>> leave) => new(
        () => navigator.HideStepAsync()
            .SelectMany(static _ => ApplicationContext.Current.Tutorial!.UpdateNextMultiTutorialStatus().Ensure(SolvaneSceneBase.EnableUserInput))
            .SelectMany(_ => leave()),
        HorizontalAlignment.Right);

    /// <summary>Back to the list that the quest came from.</summary>
    public static IObservable<Unit> LeaveAsync(IBattleQuestMasterResponse quest) => NavigationService.Current.ForceNavigateWithUnloadSelfAsync(
        MainQuestMasterCache.ByGroupId.TryGetValue(quest.QuestGroupId, out var group)
            ? new QuestAreaMapSceneArgs(group.WorldId, group.AreaId, quest.Difficulty, QuestAreaMapCalledFrom.None, quest.QuestGroupId, []) { EnterImmediate = true }
            : new EventQuestSelectionSceneArgs(withFetch: false));
}
