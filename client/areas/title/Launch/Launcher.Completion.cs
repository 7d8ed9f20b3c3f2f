/*
 * Brings an identified player from the title into the game. OnCompletedToLaunch asks for the
 * tutorial state and either starts the first run or has the data loaded on a title scene, then
 * hands over to EnterGame. That method starts notifications, chat, audio and avatars, some of them
 * side by side, and chooses one destination: the unfinished tutorial, the exit for the banished, a
 * quest or battle to resume, or home. Whichever step has led the player somewhere ends its routine
 * with a yield break, so that no second navigation follows.
 */
using System.Collections;
using Solvane.Quorin.Areas.Battle.Scenes;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.PlayerBattle.SceneArgs;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Data;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Quorin.Features.UI.Notification;

namespace Solvane.Quorin.Logics.Initial;

/// <remarks>The last part: the player is known and may come in.</remarks>
public sealed partial class Launcher
{
    private const int AvatarsAheadOfNeed = 4;

    /// <summary>Builds avatars for the first screens. What has begun while the data came is only waited for.</summary>
    internal static IObservable<Unit> PrepareAvatars() => AvatarFactory.Instance.CreateAvatarCache(AvatarsAheadOfNeed).Catch(static (Exception error) =>
    {
        // The error turns into a normal completion, so EnterGame, which waits for the avatars,
        // goes on without those built ahead.
        logger.Warning(error);
        return Observable.ReturnUnit();
    });

    /// <summary>
    /// IdentifyPlayer runs this last, when the use policy is approved and the server's config is
    /// stored. The TakeUntil around it cuts the routine off as soon as RebootScene is the current
    /// scene.
    /// </summary>
    private static IEnumerator OnCompletedToLaunch(string calledScene)
    {
        Report(TelemetryEventType.LauncherOnCompletedLaunchBegin);
        LogTime("OnCompletedToLaunch#1");
        var tutorial = new SolvaneClient().Tutorial.GetUserTutorialDataAsync().ToWait();
        yield return tutorial;
        // A request can also complete without a value. Result is read only after this check.
        if (!tutorial.HasResult)
        {
            yield return OnFailToConnect("", 5, new InvalidOperationException("The server sent no tutorial data.")).ToWait();
            yield break;
        }

        ApplicationContext.Current.Tutorial = new UserTutorialModel(tutorial.Result);
        // Relies on the order of MainTutorialStatus: AssetDownload2 and all below it go to the
        // first run, and the launch ends there without EnterGame.
        if (tutorial.Result.MainTutorialStatus <= MainTutorialStatus.AssetDownload2)
        {
            yield return BeginFirstRunAsync(tutorial.Result.MainTutorialStatus).ToWait();
            yield break;
        }

        // Each fills most of a frame the first time.
        var loading = Navigation.NavigateWithWaitResultAsync<bool>(new TitleWithLoadingSceneArgs(), keepCurrentScene: false).ToWait();
        yield return Observable.WhenThereIsTime().ToWait();
        // The navigation has been started but not yet waited for, so the data is requested while
        // the loading scene opens, not after it.
        InitialDataLoader.Current.RequestAhead();
        yield return loading;
        if (!loading.HasResult)
        {
            // Loading has failed and led back to the title menu.
            yield break;
        }

        // True puts the battle movie before the game, outside the tutorial. EnterGame waits until
        // that scene gives its result.
        if (loading.Result)
        {
            yield return Navigation.NavigateWithWaitResultAsync<Unit>(new TutorialBattleMovieSceneArgs(isTutorial: false), keepCurrentScene: false).ToWait();
        }

        yield return EnterGame(calledScene);
    }

    /// <summary>All files are there. What the game needs from now on starts, and the player goes where they belong.</summary>
    private static IEnumerator EnterGame(string calledScene)
    {
        MemoryCleaning.Clean(MemoryCleaningMethod.GC);
        yield return PushNotificationRegistration.Register().ToWait();
        yield return AdvertisingIdManager.RegisterAdvertisingId().ToWait();
        AnalyticsEvents.InitializeAttributes();
        ReportStep("2", "OnCompletedToLaunch#2");
        // Started here but waited for only after the banishment check, so chat connects in the
        // meantime. Its 60 seconds count from here: if the steps between take 20, the later wait
        // lasts 40 at most.
        var chat = ChatContext.Instance.WaitInitializeAsync().Timeout(LongestWaitForChat, ignoreTimeScale: true).ToWait();
        yield return SolvaneAudioManager.RegisterAssetsYield(CancellationToken.None);
        ReportStep("3", "OnCompletedToLaunch#3");
        // Set by OnCompletedToLaunch. A null Tutorial doesn't match the pattern and counts as
        // finished.
        if (ApplicationContext.Current.Tutorial is { IsMainTutorialEnd: false } unfinished)
        {
            yield return unfinished.ReStartMainTutorial().ToWait();
            yield break;
        }

        // Building begins now and is waited for just before the destination is chosen, so it
        // shares the time that the server requests take.
        var avatars = PrepareAvatars().ToWait();

        // What starts for the first time takes a while, and the picture should keep moving.
        yield return Observable.WhenThereIsTime().ToWait();
        var banishment = new UserBunishmentChecker().IsBunishedUserAsync().ToWait();
        yield return banishment;
        if (banishment.Result)
        {
            yield return OnBanish(calledScene).ToWait();
            yield break;
        }

        ReportStep("4", "OnCompletedToLaunch#4");
        yield return chat;
        yield return CampNotificationManager.Current.InitializeAndObserveAsync().Timeout(LongestWait, ignoreTimeScale: true).ToWait();
        yield return Observable.WhenThereIsTime().ToWait();
        GeneralNotification.Instance.StartListener();
        yield return avatars;
        MemoryCleaning.Clean(MemoryCleaningMethod.GC);
        // The order decides: a reserved quest list comes first, and only if there is none does
        // ResumeBattleAsync look for a running quest, then a colosseum battle, then an unseen
        // result. True means that the player has already been led there, and home must not replace
        // it.
        var resumed = QuestFinalizer.Current.NavigateToQuestListIfReserved().SelectMany(static isOnMap => isOnMap ? Observable.Return(true) : ResumeBattleAsync()).ToWait();
        yield return resumed;
        if (resumed.Result)
        {
            yield break;
        }

        ReportStep("5", "OnCompletedToLaunch#End");
        Report(TelemetryEventType.LauncherOnCompletedLaunchEnd);
        // LeaveTitleAsync is handed over as a delegate and doesn't run here. It unloads before it
        // cleans, because assets of scenes that are still loaded count as used.
        yield return Navigation.NavigateAsync(new HomeSceneArgs(LeaveTitleAsync), SceneStackOperation.Clear).ToWait();
    }

    /// <summary>The player stays at home for a while, so what only title, login bonuses and news needed goes.</summary>
    private static IObservable<Unit> LeaveTitleAsync() =>
        Navigation.UnloadAllAsync().Do(static _ => MemoryCleaning.Clean(MemoryCleaningMethod.UnusedAssets));

    /// <summary>
    /// Called only for statuses up to AssetDownload2. Two of them resume at their own step; those
    /// without an arm start the tutorial battle movie.
    /// </summary>
    private static IObservable<Unit> BeginFirstRunAsync(MainTutorialStatus status) => status switch
    {
        MainTutorialStatus.AssetDownload1AndRoleSelection => InitialAssetsDownload.NavigateAsync(),
        MainTutorialStatus.InitialGacha => InitialRoleSelection.ResumeAsync(),
        _ => Navigation.NavigateAsync(new TutorialBattleMovieSceneArgs(isTutorial: true) { LoadingDisplay = LoadingDisplay.GetSceneChange() }),
    };

    /// <summary>Leads back into the battle that was running when the game ended, or to a result that was never seen. False if there is neither.</summary>
    private static IObservable<bool> ResumeBattleAsync() => new SolvaneClient().Battle.GetExecutingBattleAsync().SelectMany(static running =>
        Observable.Defer(() => running.ExecutingQuest is { } quest ? new QuestRejoinStarter(quest).StartQuest(null) : Observable.Return(false))
            .SelectMany(isBack => !isBack && running.ExecutingColosseumBattle is { } duel
                ? new ColosseumPlayerBattleStarter(duel).StartBattle(duel.BattleFieldType, null)
                : Observable.Return(isBack))
            .SelectMany(isBack => isBack ? Observable.Return(true) : ShowUnseenResultAsync()));

    /// <summary>
    /// Asked only when no battle could be rejoined. A null or invalid result gives false, which
    /// sends EnterGame on to home.
    /// </summary>
    private static IObservable<bool> ShowUnseenResultAsync() => new SolvaneClient().Battle.CommitAndGetResultAsync().SelectMany(static result => result is { IsValid: true }
        ? Navigation.NavigateAsync(new QuestBattleResultSceneArgs(result, LoadingDisplay.GetSceneChange()), SceneStackOperation.Clear).Select(static _ => true)
        : Observable.Return(false));

    /// <summary>
    /// Only the step goes into telemetry; the label goes to the debug log with the time since
    /// startup.
    /// </summary>
    private static void ReportStep(string step, string label)
    {
        Report(TelemetryEventType.LauncherOnCompletedLaunchStep, step);
        LogTime(label);
    }

    private static void Report(TelemetryEventType milestone, string? message = null) => TelemetryRecorder.Current.AddEvent(milestone, message);
}
