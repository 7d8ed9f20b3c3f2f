/*
 * Takes the battle from its outcome to the next scene. GameClear and GameOver fix the outcome
 * through BeginEnd, have it presented, and then report to the server with BeginSendSync. Leave is
 * the second step: it marks the battle finished, says farewell to the server and runs one of two
 * routines, NavigateToResultAsync or, for a reason without reward, LeaveEmptyHanded. The state and
 * IsClearOrGameOver guard both steps, so repeated calls don't end the battle twice.
 */
using System.Collections;
using Solvane.Quorin.Areas.Battle.Scenes;
using Solvane.Quorin.Areas.Battle.Scripts.Quest.BrokerEvents;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.HubRequests.Battle.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

// The end comes in two steps: the server has the outcome shown, then sends the players on.
public partial class QuestBattleField
{
    private const double OutcomeSeconds = 10;
    private const double TalkAfterWinSeconds = 30;

    private BattleLeaveReason leaveReason = BattleLeaveReason.Retire;
    private bool isWon;

    private static INavigationService Navigation => NavigationService.Current;

    protected override bool IsFinished => state.Value == QuestBattleFieldState.Finished;

    /// <summary>From the moment the victory is shown, also while the server is being answered.</summary>
    public override bool IsBattleWinning() => isWon;

    protected override void MarkFinished() => state.Value = QuestBattleFieldState.Finished;

    /// <summary>Fetches the result and leads to it.</summary>
    /// <param name="reason">None after a win.</param>
    protected virtual IEnumerator NavigateToResultAsync(BattleLeaveReason? reason)
    {
        TelemetryRecorder.Current.AddEvent(TelemetryEventType.BattleEnd, null);
        var result = new SolvaneClient().Battle.CommitAndGetResultAsync().ToWait();
        yield return result;
        // Set before any popup or scene change below, but after the result has come or failed to.
        IsLeaving = true;
        if (result.Result is not { IsValid: true })
        {
            yield return Navigation.OverlapMessagePopUpAsync(Term.Shared.Error.GetTerm(), "無法取得戰鬥結果。", PopupFeedbackType.Error, ignoreIfRepeatedly: false).ToWait();
            LeaveFor(new HomeSceneArgs());
            yield break;
        }

        // After a win, tips still on the screen hold the result back until the user confirms them.
        if (reason is null && User.Tips is { IsVisible.Value: true } tips)
        {
            yield return tips.OkButtonClicked.ToWait();
        }

        if (reason == BattleLeaveReason.HostLeaveGameOver)
        {
            yield return Navigation.TellAsync(Term.Battle.QuestFailedPopupTitle, Term.Battle.HostPlayerLeaveGameOverPopupBody).ToWait();
        }

        // The loading display covers the screen before the scene changes and is handed to the
        // result scene along with the result.
        var display = LoadingDisplay.GetSceneChange();
        yield return display.Show().ToWait();
        LeaveFor(new QuestBattleResultSceneArgs(result.Result, display, TakeRoomInfo()) { Party = GetLooks() });
    }

    /// <summary>How the party looks, for the result to show.</summary>
    protected AvatarIconParameter[] GetLooks() => [.. Players.Members.Select(static player => new AvatarIconParameter(player.JobId ?? 0, player.AvatarInfo))];

    private void GameClear()
    {
        if (!BeginEnd(QuestBattleFieldState.Winning))
        {
            return;
        }

        // Goes through a copy of the members, so a change to the party during the calls can't
        // upset the loop.
        Array.ForEach([.. Players.Members], static player => player.OnFinishedBattle(sayWinAutoSerif: true));
        On(Observable.Timer(TalkAfterWinSeconds), _ => SwitchCanOperateTalk(false));
        // The server hears of the win after the presentation, not at the moment of victory.
        On(PresentAsync(new GameClearEventArgs(), OutcomeSeconds), _ => BeginSendSync(QuestBattleSyncType.Winning, 0));
    }

    private void GameOver(BattleLeaveReason reason)
    {
        // Stored ahead of the guard, so a later call replaces the reason even though the outcome
        // stands.
        leaveReason = reason;
        if (!BeginEnd(QuestBattleFieldState.Losing))
        {
            return;
        }

        // The display then reads zero, whatever it showed last.
        if (reason == BattleLeaveReason.BattleTimedOut)
        {
            ShowRemainTime(TimeSpan.Zero);
        }

        // When the offer to continue ran out, timelines still playing get time to finish before
        // the defeat is shown.
        var quiet = reason == BattleLeaveReason.ContinueTimedOut ? WaitForTimelinesAsync(OutcomeSeconds) : Observable.ReturnUnit();
        // A disbanded party sees no defeat here; LeaveEmptyHanded tells it in a popup.
        var shown = reason == BattleLeaveReason.Disband ? quiet : quiet.SelectMany(_ => PresentAsync(new GameOverEventArgs(reason), OutcomeSeconds));
        // The report waits further until CanTransition is true, and carries the reason as its
        // number.
        On(shown.SelectMany(_ => CanTransition.WhenTrue()), _ => BeginSendSync(QuestBattleSyncType.Losing, (int)reason));
    }

    /// <summary>False if the battle has its outcome already.</summary>
    private bool BeginEnd(QuestBattleFieldState outcome)
    {
        // The first outcome wins: a defeat that arrives after a victory changes nothing below, and
        // the other way round.
        if (IsClearOrGameOver.Value)
        {
            return false;
        }

        // Comes before the flag, whose observers are told at once and may ask IsBattleWinning.
        isWon = outcome == QuestBattleFieldState.Winning;
        IsClearOrGameOver.Value = true;
        Pause(stopOperate: true, stopSkillReserve: true, stopSkillPrepare: true);
        state.Value = outcome;
        return true;
    }

    /// <summary>
    /// A null reason, as after a win, leads to the result, and so does a reason with a reward. Only
    /// one for which HasReward is false goes to LeaveEmptyHanded.
    /// </summary>
    private void Leave(QuestBattleSyncType farewell, BattleLeaveReason? reason)
    {
        if (IsFinished)
        {
            return;
        }

        // Also needed here, since Leave can come without GameClear or GameOver before it; isWon
        // then stays false.
        IsClearOrGameOver.Value = true;
        // From here on IsFinished is true, which turns a second Leave away.
        MarkFinished();

        // The result is stored by now, whether or not the server hears this.
        Run(Quietly(Service.SyncAsync(new QuestBattleSyncRequest { SyncType = farewell }))
            .SelectMany(_ => Observable.FromRoutine(() => reason?.HasReward() == false ? LeaveEmptyHanded(reason.Value) : NavigateToResultAsync(reason))));
    }

    private IEnumerator LeaveEmptyHanded(BattleLeaveReason reason)
    {
        // Skips the notice if the user is already on the way out; other reasons go straight to the
        // quest's closing as not cleared.
        if (reason == BattleLeaveReason.Disband && !IsLeaving)
        {
            IsLeaving = true;
            yield return Navigation.TellAsync(Term.Battle.DisbandPopupTitle, Term.Battle.DisbandPopupBody).ToWait();
        }

        var quest = QuestDetailsModel.QuestMaster;
        QuestFinalizer.Current.FinalizeAndRedirectAsync(quest.QuestId, quest.Difficulty, isCleared: false, isFirstClear: false, null, TakeRoomInfo(), QuestBattleResultFlags.None).Subscribe();
    }

    /// <summary>
    /// Gives the room out once: the field is emptied, so a second call returns null.
    /// </summary>
    private LobbyRoomInfo? TakeRoomInfo()
    {
        var room = RoomInfo;
        RoomInfo = null;
        return room;
    }
}
