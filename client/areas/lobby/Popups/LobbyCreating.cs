using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Lobby.Scripts.Creating;

/// <summary>The ways to open a room, with the player's current deck.</summary>
public static class LobbyCreating
{
    private static INavigationService Navigation => NavigationService.Current;

    /// <summary>Lets the player name a room for the quest, and leads into it.</summary>
    public static IObservable<Unit> CreateFromPopupAsync(IBattleQuestMasterResponse quest, bool forTutorial = false) =>
        Navigation.PopupAsync<LobbyRoom?>(new LobbyCreatingPopupSceneArgs(quest, forTutorial)).SelectMany(OpenAsync);

    /// <summary>Lets the player choose a quest, and announces a room for it in a chat room, whose name it takes.</summary>
    public static IObservable<Unit> CreateQuestLobbyFromChatRoom(string lobbyName, ChatRoomId roomId) => CommonQuestSelectionScene.ChooseAsync(
        0,
        QuestDifficulty.None,
        isGrowable: false,
        chosen => CreateRoom(chosen.Master, lobbyName.CutTo(TextLimits.RoomName), "", roomId, createForTutorial: false).SelectMany(OpenAsync)).RunDetached();

    /// <summary>Gives none when the player has been told why not.</summary>
    public static IObservable<LobbyRoom?> CreateRoom(IBattleQuestMasterResponse quest, string name, string password, ChatRoomId lobbyCreatedChatRoomId, bool createForTutorial)
    {
        var deck = ApplicationContext.Current.User.DeckManager.CurrentDeck.Value;
        var room = new LobbyRoom(quest.QuestId, quest.Difficulty, returningFromBattle: false) { IsForLesson = createForTutorial };
        var (power, recommended, rank) = LobbyRoom.Measure(deck);
        return room.CreateLobbyAsync(new()
        {
            QuestId = quest.QuestId,
            Difficulty = quest.Difficulty,
            RoomName = name,
            Password = password,
            Role = deck.RoleType,
            JobId = deck.Job.JobId,
            DeckId = deck.DeckId,
            CurrentDeckPower = power,
            RecommendedDeckPower = recommended,
            Rank = rank,
            CreateByChatRoom = lobbyCreatedChatRoomId != default,
            CreateForTutorial = createForTutorial,
            LobbyCreatedChatRoomId = lobbyCreatedChatRoomId,
        }).SelectMany(result => result == LobbyCreateResult.Success ? Observable.Return<LobbyRoom?>(room) : Observable.Return<LobbyRoom?>(null).Do(_ => room.Dispose()));
    }

    private static IObservable<Unit> OpenAsync(LobbyRoom? room) => room?.OpenAsync() ?? Observable.ReturnUnit();
}
