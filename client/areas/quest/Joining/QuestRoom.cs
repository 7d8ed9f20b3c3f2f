/*
 * Joins a room from the server with the master data of its quest, for a row in a list of battles
 * to join. The constructor settles the quest and the members once, so a change in the room needs a
 * new object. Joining goes through the AP check, then the power warning, and then JoinAsync, which
 * starts the battle with the player's current deck.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Lobby.Scripts;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.HubResponses.Lobby;

namespace Solvane.Quorin.Areas.Quest.Scripts.Joining;

/// <summary>Somebody's running battle that the player can join.</summary>
public sealed class QuestRoom
{
    private readonly LobbyRoomResponse room;
    private readonly QuestStartType startType;
    private readonly IBattleQuestMasterResponse master;

    public QuestRoom(LobbyRoomResponse response, LobbyDisplayMemberCache displayCache, QuestStartType startType)
    {
        (room, this.startType) = (response, startType);
        master = QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(response.QuestId, response.Difficulty)];
        // Each position gets an entry: a player who holds it comes first, then a CPU companion,
        // and otherwise an empty member. Callers can therefore look up any of these positions
        // without testing for a gap.
        Members = QuestRoleLimitation.Positions.ToDictionary(static position => position, QuestRoomMember (position) =>
            Array.Find(response.Members.Players, player => player.Position == position) is { } player ? new(player, displayCache)
            : Array.Find(response.Members.CpuPlayers, companion => companion.Position == position) is { } companion ? new(companion, displayCache)
            : new());
    }

    public string QuestName => master.Name ?? "";

    /// <summary>
    /// Falls back to the name of the group when the quest has no number.
    /// </summary>
    public string QuestNoText => QuestNumbers.Find(master) ?? master.GroupName;

    /// <summary>Helping a friend is free, helping a stranger costs half.</summary>
    public int QuestAp => IsFriendJoining ? 0 : master.UseStamina / 2;

    public bool IsFriendJoining => startType == QuestStartType.FromFriendJoining;

    /// <summary>
    /// Merges the entries as flags, so a role open in any one of them counts, and no entries give
    /// None.
    /// </summary>
    public CharacterRoleTypes JoinableRoles => room.JoinableRoles.Aggregate(CharacterRoleTypes.None, static (all, roles) => all | roles);

    public ReactiveProperty<bool> IsShowingDetail { get; } = new();

    public IReadOnlyDictionary<PlayerPosition, QuestRoomMember> Members { get; }

    /// <summary>
    /// An empty member, and not null, when nobody in the room has the host's id.
    /// </summary>
    public QuestRoomMember Host => Members.Values.FirstOrDefault(member => member.Uid == room.HostUid) ?? new();

    /// <summary>
    /// The warning is passed as a callback, so it is for the checker to start it, and JoinAsync in
    /// turn is left to the warning.
    /// </summary>
    public IObservable<Unit> CheckApAndNavigateToBattleAsync() =>
        new JoiningApChecker(room.HostUid, room.QuestId, room.Difficulty, startType, () => QuestPowerWarningPopupScene.ConfirmAsync(master, JoinAsync)).CheckApAndNavigateAsync();

    public IObservable<Unit> ToggleShowingDetail()
    {
        IsShowingDetail.Value = !IsShowingDetail.Value;
        return Observable.ReturnUnit();
    }

    private IObservable<Unit> JoinAsync()
    {
        // Read at the moment of joining, so a deck changed while the list was open is the one that
        // counts.
        var deck = ApplicationContext.Current.User.DeckManager.CurrentDeck.Value;
        return new QuestSelectedJoinStarter(deck.RoleType, deck.DeckId, startType, room.RoomId, room.HostingEndPoint).StartQuest(null).ToUnit();
    }
}
