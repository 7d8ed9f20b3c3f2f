using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Lobby.Scripts.Room;

// The ways out of a room.
public sealed partial class LobbyRoom
{
    /// <summary>It stands on the map without a station of its own. The server doesn't list it any more once it is beaten for the day.</summary>
    private bool IsRareMonster => IsMainQuest && !MainQuestMasterCache.ByGroupId.ContainsKey(quest.Value.QuestGroupId);

    public static IObservable<Unit> CleanResourcesOnLeave() => Navigation.UnloadAllAsync().Do(static _ => MemoryCleaning.Clean(MemoryCleaningMethod.All & ~MemoryCleaningMethod.AssetBundle));

    /// <summary>Asks first. When the host leaves, the room is broken up.</summary>
    public IObservable<Unit> LeaveAsync()
    {
        var breaksUp = IsHost.Value;
        return IsUpdatingRoom ? Observable.ReturnUnit() : AskAsync(
            breaksUp ? Term.Quest.LobbyBreakUpPopupTitle : Term.Quest.LobbyLeavePopupTitle,
            Choose(breaksUp
                ? new(Term.Quest.LobbyBreakUpPopupToAreaMapText, Term.Quest.LobbyBreakUpPopupText, Term.Quest.LobbyBreakUpPopupToHomeText)
                : new(Term.Quest.LobbyLeavePopupToAreaMapText, Term.Quest.LobbyLeavePopupText, Term.Quest.LobbyLeavePopupToHomeText)),
            () => !IsAlive || isQuestStart ? Observable.ReturnUnit()
                : IsHost.Value == breaksUp ? GiveUpSeatAsync().Do(_ => LeaveCore())
                : LeaveAsync());
    }

    /// <summary>The lesson about rooms ends where its quest was chosen.</summary>
    public IObservable<Unit> LeaveTutorialAsync() => GiveUpSeatAsync().SelectMany(_ => MultiPlayLesson.LeaveAsync(quest.Value));

    /// <summary>The player leaves even when the server can't be told: it frees a seat that stays empty.</summary>
    private IObservable<Unit> GiveUpSeatAsync()
    {
        (IsAlive, notificationSubscription.Disposable) = (false, null);
        return Hub.LeaveRoomAsync(RoomId).ToUnit().Catch((Exception error) => Logged(error, Unit.Default));
    }

    private void OnDisconnected() => End(
        Term.Quest.LobbyDisconnectedTitle, new(Term.Quest.LobbyDisconnectedToAreaMapText, Term.Quest.LobbyDisconnectedText, Term.Quest.LobbyDisconnectedToHomeText));

    /// <summary>The room has ended without the player's doing, whatever screen they are on.</summary>
    private void End(Term.Quest title, Farewell texts)
    {
        if (!IsAlive || isQuestStart)
        {
            return;
        }

        (IsAlive, notificationSubscription.Disposable) = (false, null);
        LoadingDisplay.GetSceneChange().Hide().Subscribe();
        Navigation.OverlapMessagePopUpAsync(title.GetTerm(), Choose(texts).GetTerm(), null, ignoreIfRepeatedly: false)
            .Subscribe(_ => LeaveCore(), static error => logger.Exception(error));
    }

    private Term.Quest Choose(Farewell texts) => IsRareMonster ? texts.ToAreaMap : IsFromEventQuestList ? texts.ToList : texts.ToHome;

    private void LeaveCore()
    {
        hasLeft = true;
        Dispose();
        if (isNavigated || returningFromBattle)
        {
            Navigation.ForceNavigateWithUnloadSelfAsync(GetDestination()).Subscribe(static _ => { }, static error => logger.Exception(error));
        }
    }

    private SceneArgsBase GetDestination() =>
        IsRareMonster && ApplicationContext.Current.User.QuestContext.GetUserLastPlaceRecord() is { WorldId: { } world, AreaId: { } area, Difficulty: { } difficulty }
            ? new QuestAreaMapSceneArgs(world, area, difficulty)
            : IsFromEventQuestList
                ? new LobbySelectionSceneArgs(quest.Value.QuestId, quest.Value.Difficulty, IsApFree, IsFromEventQuestList) { ResourceCleaner = CleanResourcesOnLeave }
                : new HomeSceneArgs { ResourceCleaner = CleanResourcesOnLeave };

    /// <summary>One message, by where the player goes after it.</summary>
    private readonly record struct Farewell(Term.Quest ToAreaMap, Term.Quest ToList, Term.Quest ToHome);
}
