using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>For a battle that the player begins. When its event is over, they are led to the list of events.</summary>
public sealed class DefaultQuestApChecker(int questId, QuestDifficulty difficulty, bool isTicketFree, QuestBattleStarterBase starter, QuestDropBoostStatus? boostStatus)
    : ApCheckerBase(questId, difficulty, isTicketFree, boostStatus)
{
    protected override IObservable<QuestApStatusResponse[]> CheckApAsync() => RegisterAsync(ApplicationContext.Current.Uid, QuestStartType.New);

    protected override IObservable<Unit> OnSuccessAsync(uint[] checkPassedUids)
    {
        var display = LoadingDisplay.GetSceneChange();
        return display.Show().SelectMany(_ => starter.StartQuest(display)).SelectMany(hasStarted => hasStarted ? Observable.ReturnUnit() : display.Hide());
    }

    protected override IObservable<Unit> OnFailAsync(QuestApStatus status) => status == QuestApStatus.ReachingCountLimitation || IsClosed(status)
        ? base.OnFailAsync(status).SelectMany(static _ => Navigation.ForceNavigateWithUnloadSelfAsync(new EventQuestSelectionSceneArgs(withFetch: true)))
        : base.OnFailAsync(status);
}

/// <summary>For somebody else's battle.</summary>
public sealed class JoiningApChecker(uint hostUid, int questId, QuestDifficulty difficulty, QuestStartType startType, Func<IObservable<Unit>> startBattleAsync)
    : ApCheckerBase(questId, difficulty, isTicketFree: startType == QuestStartType.FromFriendJoining, null)
{
    protected override IObservable<QuestApStatusResponse[]> CheckApAsync() => RegisterAsync(hostUid, startType);

    protected override IObservable<Unit> OnSuccessAsync(uint[] checkPassedUids) => startBattleAsync();
}
