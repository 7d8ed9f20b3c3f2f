/*
 * Picks the next screen from a QuestEnding and navigates there. RedirectAsync first puts aside a
 * story's first reward, then either plays a forced story through TellAsync or asks
 * GetTargetSceneAsync for a destination. That one tries the lobby room if there is one, and falls
 * back to GetTargetScene. Rewards put aside stay in the player's list until GetMapScene hands them
 * to a map, so they can outlast several redirects.
 */
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts;

// Where the player goes after a quest.
public sealed partial class QuestFinalizer
{
    /// <summary>First rewards of stories, which the next map shows.</summary>
    private readonly OfPlayer<List<ISolvaneObject>> requirePopupItemsAfterNavigation = new(static () => []);

    public static string[] UnloadSceneNamesAfterFinalize =>
    [
        SceneNames.ScenarioPlayer,
        SceneNames.ScenarioMovie,
        SceneNames.QuestBattle,
        SceneNames.QuestBattleResult,
        SceneNames.QuestBattleResultRankUpPopup,
        SceneNames.QuestBattleResultFriendMeterCompletePopup,
        SceneNames.TutorialQuestBattle,
    ];

    /// <summary>Covers the next return to a lobby room.</summary>
    public LoadingDisplay? LoadingDisplayForLobby { get; set; }

    public IObservable<Unit> RedirectAsync(QuestEnding ending)
    {
        if (ending.IsFirstClear && ending.Quest is { QuestType: QuestType.Story or QuestType.Movie, FirstReward: { } reward })
        {
            requirePopupItemsAfterNavigation.Value.Add(SolvaneObjectBase.Create(reward));
        }

        // A forced story goes before any other destination, and this branch unloads no scenes. In
        // the other branch Take(1) ends the chain once navigation gives a value, so
        // LeaveResultAsync runs only when navigation ends without one. The unloading needs a value
        // from either of the two.
        return ending.ForcedStory is { } story
            ? TellAsync(story, ending)
            : GetTargetSceneAsync(ending)
                .SelectMany(static target => Navigation.NavigateAsync(target, SceneStackOperation.Clear).Concat(LeaveResultAsync()).Take(1))
                .SelectMany(static _ => Navigation.UnloadAsync(UnloadSceneNamesAfterFinalize));
    }

    /// <summary>When the lobby room is gone, the player goes where they would without one.</summary>
    public IObservable<SceneArgsBase> GetTargetSceneAsync(QuestEnding ending) => ending.RoomInfo is { } room
        ? ReturnToRoomAsync(ending, room).Select(target => target ?? GetTargetScene(ending)).Ensure(room.Connectiong.Dispose)
        : Observable.Return(GetTargetScene(ending));

    /// <summary>Where the way on was refused, nothing is left to do on a result that has been read.</summary>
    private static IObservable<Unit> LeaveResultAsync() => Observable.Defer(static () => Navigation.CurrentScene.Value is { SceneName: SceneNames.QuestBattleResult }
        ? Navigation.NavigateAsync(new HomeSceneArgs(), SceneStackOperation.Clear)
        : Observable.Empty<Unit>());

    /// <summary>
    /// A group that is not among the current events, or is no longer EnterableByEvent, leads to the
    /// event list, which is told to fetch afresh.
    /// </summary>
    private static SceneArgsBase GetEventScene(int questGroupId) => EventAndTicketQuestGroupCache.EventQuestAll
        .Select(static quest => quest.Master)
        .FirstOrDefault(master => master.QuestGroupId == questGroupId && master.AvailableType == EventQuestAvailableType.EnterableByEvent) is { } open
        ? new EventQuestDifficultySelectionSceneArgs(open)
        : new EventQuestSelectionSceneArgs(withFetch: true);

    /// <summary>
    /// The place counts only when world, area and difficulty are all known; otherwise the scene
    /// opens without one.
    /// </summary>
    private static QuestFriendJoiningSceneArgs GetJoiningScene() =>
        User.QuestContext.GetUserLastPlaceRecord() is { WorldId: { } worldId, AreaId: { } areaId, Difficulty: { } difficulty } ? new(worldId, areaId, difficulty) : new();

    private IObservable<Unit> TellAsync(IQuestMasterResponse story, QuestEnding ending)
    {
        var (difficulty, room) = (ending.Quest.Difficulty, ending.RoomInfo);
        if (room is not null)
        {
            // Keeps the id of the battle through a chain of stories. If battle 101 opens story 102
            // and that opens story 103, FoughtQuestId stays 101, and ReturnToRoomAsync passes on
            // 101 and not a story's id.
            room = room with { FoughtQuestId = room.FoughtQuestId ?? ending.Quest.QuestId };
            ending.SavePlace();
            // The navigation below does not wait for this message.
            ChatContext.Instance.SendLobbyStoryPlayingMessage(room.RoomId, story.QuestId, difficulty).Subscribe();
        }

        return Navigation.NavigateAsync(StoryQuest.GetScene(story.QuestType == QuestType.Movie, story.QuestId, difficulty, room));
    }

    /// <summary>
    /// Gives null when there is no room to return to, which makes GetTargetSceneAsync choose the
    /// ordinary destination.
    /// </summary>
    private IObservable<SceneArgsBase?> ReturnToRoomAsync(QuestEnding ending, LobbyRoomInfo room)
    {
        if (ending.Flags.HasFlag(QuestBattleResultFlags.IsHostUser))
        {
            ending.SavePlace();
        }

        var (questId, difficulty) = (room.FoughtQuestId ?? ending.Quest.QuestId, ending.Quest.Difficulty);
        var display = LoadingDisplayForLobby ?? LoadingDisplay.GetDefault(immediately: false);
        // Cleared before the return starts, so that a display set for one return is not used again
        // for the next.
        LoadingDisplayForLobby = null;
        return LobbyRoom.ReturnAsync(questId, difficulty, room.RoomId, ending.UnlockedRoomQuest, display);
    }

    /// <summary>
    /// The order of the cases matters. IsEvent can also hold for a main quest whose group an event
    /// refers to, so events are tested before the genre. After the third case only main quests
    /// remain: guests go back to joining, others to the map.
    /// </summary>
    private SceneArgsBase GetTargetScene(QuestEnding ending) => ending switch
    {
        { IsEvent: true, IsGuest: true } => new QuestFriendJoiningSceneArgs(),
        { IsEvent: true } => GetEventScene(ending.Quest.QuestGroupId),
        { Quest.QuestGenre: not QuestGenre.Main } => new HomeSceneArgs(),
        { IsGuest: true } => GetJoiningScene(),
        _ => GetMapScene(ending),
    };

    private QuestAreaMapSceneArgs GetMapScene(QuestEnding ending)
    {
        // Copied into an array first, because clearing the shared list would otherwise empty what
        // the map receives.
        ISolvaneObject[] rewards = [.. requirePopupItemsAfterNavigation.Value];
        requirePopupItemsAfterNavigation.Value.Clear();
        // Without a group the quest gives no place on the map, so the player's last recorded place
        // serves instead.
        if (ending.Group is not { } group)
        {
            var place = User.QuestContext.GetUserLastPlaceRecord();
            return new(place.WorldId!.Value, place.AreaId!.Value, place.Difficulty!.Value, QuestAreaMapCalledFrom.QuestFinalizer, null, rewards);
        }

        // A null group id means that the map does not list this group again: a first clear of the
        // group's highest QuestNo passes null, while a loss there passes the id.
        return new(group.WorldId, group.AreaId, ending.Quest.Difficulty, QuestAreaMapCalledFrom.QuestFinalizer, ending.StaysInGroup ? group.QuestGroupId : null, rewards)
        {
            ChallengedQuestId = ending.Quest.QuestId,
            ChallengedDIfficulty = ending.Quest.Difficulty,
        };
    }
}
