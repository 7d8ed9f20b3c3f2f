/*
 * Runs the steps between the end of a quest and the next screen. FinalizeAndRedirectAsync reports
 * opened chapters, refreshes the player's data through UpdateUserDataYield, fetches the events
 * again and only then calls RedirectAsync, which reads that fresh state. Tutorial battles have
 * their own routine, with fixed destinations. Apart from this, a reservation kept in Preferences
 * lets the next launch begin at a story's place on the map.
 */
using System.Collections;
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.Quest;
using static Solvane.Share.Enums.QuestTutorialConstants;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>Ends every quest, be it a battle, a story or a movie: brings the player's data up to date and leads to the next screen.</summary>
public sealed partial class QuestFinalizer
{
    /// <summary>
    /// Both keys live in the device's stored preferences, so renaming one would orphan a
    /// reservation that is already saved.
    /// </summary>
    private const string QuestIdKey = "ReserveNavigationToQuestListOnNextLaunching_QuestId";
    private const string DifficultyKey = "ReserveNavigationToQuestListOnNextLaunching_Difficulty";

    private static readonly Logger logger = new(nameof(QuestFinalizer));

    private QuestFinalizer()
    {
    }

    /// <summary>
    /// One instance serves all callers, because it carries the pending story rewards and
    /// LoadingDisplayForLobby from one quest to the next.
    /// </summary>
    public static QuestFinalizer Current { get; } = new();

    private static INavigationService Navigation => NavigationService.Current;

    private static UserModel User => ApplicationContext.Current.User;

    /// <summary>Reports each chapter that the end of a quest has opened.</summary>
    public static void TrackEvent(IQuestFinalizerResponse? resultResponses)
    {
        foreach (var quest in resultResponses?.UnlockedQuestResponses ?? [])
        {
            // An area is reported only through its group with SymbolNo 1, so quests opened in its
            // other groups send nothing. Quests outside the main quest have no group and are
            // passed over.
            if (quest.Difficulty is QuestDifficulty.Normal or QuestDifficulty.Hard && FindGroup(quest.QuestId, quest.Difficulty) is { SymbolNo: 1 } group)
            {
                logger.Debug($"TrackEvent: {quest.QuestId} {quest.Difficulty} {group.QuestGroupId} {group.AreaId} {group.SymbolNo}");
                // Keeps the last two digits of the area id: 203 would be sent as 3.
                AnalyticsEvents.Quest_ChapterUnlocked(group.AreaId % 100, quest.Difficulty);
            }
        }
    }

    /// <summary>
    /// The cleaning and the tracking happen at the call itself, before anybody subscribes to what
    /// is returned.
    /// </summary>
    public IObservable<Unit> FinalizeAndRedirectAsync(
        int challengedQuestId,
        QuestDifficulty difficulty,
        bool isCleared,
        bool isFirstClear,
        IQuestFinalizerResponse? resultResponse,
        LobbyRoomInfo? roomInfo,
        QuestBattleResultFlags resultFlags)
    {
        MemoryCleaning.Clean(MemoryCleaningMethod.UnusedAssets);
        TrackEvent(resultResponse);
        // Up to and including Battle4 the tutorial decides what comes next, so neither the update
        // nor the redirect below is reached. Without a tutorial the pattern fails and the ordinary
        // way is taken.
        if (ApplicationContext.Current.Tutorial is { MainTutorialStatus: <= MainTutorialStatus.Battle4 } tutorial)
        {
            return tutorial.UpdateNextMainTutorial();
        }

        // Nothing can be finalized for a quest that the master data lacks, so the player is told
        // and the game starts over.
        if (!QuestMasterCache.ByQuestIdAndDifficulty.TryGetValue((challengedQuestId, difficulty), out var quest))
        {
            return Navigation.TellAsync(Term.Quest.MissingQuestTitle, Term.Quest.MissingQuestBody)
                .SelectMany(static _ => Navigation.NavigateAsync(new RebootSceneArgs()));
        }

        // A result that is not a BattleResultResponse becomes null here, and UpdateUserDataYield
        // then asks the server for everything. A refused event fetch ends without a value;
        // DefaultIfEmpty supplies one, or the redirect would never run.
        return Observable.FromRoutine(() => UpdateUserDataYield(resultResponse as BattleResultResponse))
            .SelectMany(static _ => EventAndTicketQuestGroupCache.FetchAsync(forceFetch: true).DefaultIfEmpty())
            .SelectMany(_ => RedirectAsync(new(quest, isCleared, isFirstClear, resultResponse, roomInfo, resultFlags)));
    }

    /// <summary>Takes what the result tells of the player, and asks the server for the rest.</summary>
    public IEnumerator UpdateUserDataYield(BattleResultResponse? battleResult)
    {
        // An invalid result is treated like a missing one, so the values read through result below
        // are fetched instead.
        var result = battleResult is { IsValid: true } ? battleResult : null;
        if (result is not null)
        {
            TakePossessions(result);
        }

        var client = new SolvaneClient();
        var user = Known(result?.AfterUser, () => client.User.GetUserDataAsync());
        yield return user;
        // Without a result the user's info, status and boost count keep their former values, and
        // the routine goes on.
        if (user.HasResult)
        {
            User.UserInfo.UpdateByResponse(user.Result);
            User.UserStatusInfo.UpdateByResponse(user.Result);
            User.ApBoostCount.UpdateByResponse(user.Result.UserApBoostCountResponse);
        }

        var quests = Known(result?.UserQuestStatusResponse, () => client.Quest.GetUserQuestStatusesAsync());
        yield return quests;
        var treasures = Known(result?.UserMainQuestAreaMapTreasureResponse, () => client.Quest.GetUserQuestAreaTreasureAllAsync());
        yield return treasures;
        var articles = Known(result?.UserTriggerArticleResponses, () => client.Quest.GetUserMainQuestTriggerArticleAllAsync());
        yield return articles;
        // Waits until all three parts are there, so that the quest context gets them in a single
        // update.
        User.QuestContext.UpdateUserQuestStatus(quests.Result, treasures.Result, articles.Result);
        // Nothing fetches these two. Unless the battle result brings both, the context keeps what
        // it had.
        if (battleResult is { UserQuestClearOnetimeRewardStatusResponses: { } onetime, UserQuestClearLoopRewardStatusResponses: { } loop })
        {
            (User.QuestContext.OnetimeResponses, User.QuestContext.LoopResponses) = (onetime, loop);
        }

        // The routine ends only after this wait, so the redirect starts with updated decks.
        yield return User.DeckManager.UpdateDeckManager().ToWait();
    }

    /// <summary>Leads to the first map, at the place where the tutorial goes on.</summary>
    public IEnumerator FinalizeAndRedirectAsyncForTutorialBattleYield(MainTutorialStatus currentState)
    {
        var quests = new SolvaneClient().Quest.GetUserQuestStatusesAsync().ToWait();
        yield return quests;
        var treasures = new SolvaneClient().Quest.GetUserQuestAreaTreasureAsync(FirstWorldId, FirstAreaId, QuestDifficulty.Normal).ToWait();
        yield return treasures;
        // Only the first area's treasures were fetched, and null stands for the trigger articles,
        // which are not asked for here.
        User.QuestContext.UpdateUserQuestStatus(quests.Result, treasures.Result, null);

        // FirstStory also hands the story's first reward to the map, and FirstGacha opens the map
        // without a quest group. Any other state gives null: the data is refreshed, but the player
        // is not moved.
        var way = currentState switch
        {
            MainTutorialStatus.Battle2 or MainTutorialStatus.Battle3 or MainTutorialStatus.Battle4 => ToLesson(),
            MainTutorialStatus.FirstStory => ToLesson(SolvaneObjectBase.Create(QuestMasterCache.ByQuestIdAndDifficulty[(FirstStoryId, QuestDifficulty.Normal)].FirstReward!)),
            MainTutorialStatus.FirstGacha => Navigation.NavigateAsync(new QuestAreaMapSceneArgs(FirstWorldId, FirstAreaId, QuestDifficulty.Normal), SceneStackOperation.Clear),
            _ => null,
        };
        if (way is not null)
        {
            yield return way.SelectMany(static _ => Navigation.UnloadAsync(UnloadSceneNamesAfterFinalize)).ToWait();
        }

        IObservable<Unit> ToLesson(params ISolvaneObject[] rewards) => Navigation.NavigateAsync(new QuestAreaMapSceneArgs(
            FirstWorldId, FirstAreaId, QuestDifficulty.Normal, QuestAreaMapCalledFrom.QuestFinalizer, GetQuestGroup(currentState), rewards));
    }

    /// <summary>The game ends during a story: the next launch begins at its place on the map.</summary>
    public void ReserveNavigationToQuestListOnNextLaunch(int questId, QuestDifficulty difficulty)
    {
        Preferences.SetInt(QuestIdKey, questId);
        Preferences.SetInt(DifficultyKey, (int)difficulty);
        // Writes the values out at once, since the game is about to end.
        Preferences.Flush();
    }

    /// <summary>The next launch begins as usual.</summary>
    public void ForgetReservation()
    {
        Preferences.Delete(QuestIdKey);
        Preferences.Delete(DifficultyKey);
    }

    /// <summary>Gives true when it has led to a map. The story of another player of this device may still be closed to the present one.</summary>
    public IObservable<bool> NavigateToQuestListIfReserved()
    {
        // A reservation counts only when both halves are there.
        if (!Preferences.Has(QuestIdKey) || !Preferences.Has(DifficultyKey))
        {
            return Observable.Return(false);
        }

        var (questId, difficulty) = (Preferences.GetInt(QuestIdKey, 0), (QuestDifficulty)Preferences.GetInt(DifficultyKey, 0));
        // Forgotten before it is checked, so a reservation is tried once, whether or not it leads
        // to a map.
        ForgetReservation();
        // The comparison relies on the order of QuestState: each state above Lock counts as open.
        // A quest outside the main quest has no group and gives false.
        return FindGroup(questId, difficulty) is { } group && User.QuestContext.GetUserQuestStatus(questId, difficulty).State > QuestState.Lock
            ? Navigation.NavigateAsync(new QuestAreaMapSceneArgs(group.WorldId, group.AreaId, difficulty, QuestAreaMapCalledFrom.QuestFinalizer, group.GroupId, []), SceneStackOperation.Clear).Select(static _ => true)
            : Observable.Return(false);
    }

    /// <summary>
    /// Gives null both for an unknown quest and for one outside the main quest.
    /// </summary>
    private static MainQuestGroup? FindGroup(int questId, QuestDifficulty difficulty) =>
        QuestMasterCache.ByQuestIdAndDifficulty.TryGetValue((questId, difficulty), out var quest) ? MainQuestMasterCache.ByGroupId.GetValueOrDefault(quest.QuestGroupId) : null;

    /// <summary>
    /// Calls fetch only when value is null, so whatever the result already tells costs no request.
    /// Both cases give the same kind of wait, which lets the caller treat them alike.
    /// </summary>
    private static StreamWait<T> Known<T>(T? value, Func<IObservable<T>> fetch)
        where T : class => (value is null ? fetch() : Observable.Return(value)).ToWait();

    private static void TakePossessions(BattleResultResponse result)
    {
        User.ReplaceUserData(result.UserDataOfQuestRewards);
        // Unlike the lists below, an empty array is skipped here just like null.
        if (result.ReleasedRecipeIds is { Length: > 0 } recipes)
        {
            User.AccessoryRecipeList.UpdateAvailableByReleaseKey(recipes);
        }

        Take(result.AfterUserCharacters, User.CharacterList.ReplaceAllByResponse);
        Take(result.AfterUserAccessories, User.AccessoryList.ReplaceAllByResponse);
        Take(result.AfterGrowMaterials, User.GrowMaterialList.ReplaceAllByResponse);
        Take(result.AfterAccessoryMaterials, User.AccessoryMaterialList.ReplaceAllByResponse);

        // Null means that the result says nothing about a list, which then stays as it is. An
        // empty array is still passed to replace.
        static void Take<T>(T[]? records, Action<T[]> replace)
        {
            if (records is not null)
            {
                replace(records);
            }
        }
    }
}
