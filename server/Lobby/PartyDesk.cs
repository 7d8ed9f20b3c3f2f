/*
 * Answers what a client asks while people gather: which quests others have reached, how many tries
 * or tickets they have left, and whether the party can pay and depart. The player's own room is
 * looked up by the session, and decides who may be asked about and who counts as host. Prices and
 * readiness are left to PartyDepartures and QuestFares, while progress in events, monsters and
 * tickets is worked out here in StatusesOf and RestOf.
 */
using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Logics.EventQuest;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.Lobby;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>What a room asks about its members, and about the price of its battle.</summary>
internal sealed class PartyDesk(
    Session session, PartyRooms rooms, PartyDepartures departures, QuestBook quests, QuestFares fares, EventQuests events, RareMonsters monsters,
    Players players, Possessions possessions, UserCards cards, Talk talk) : IAnswers<ILobby>, IAnswers<IQuest>, IAnswers<IChat>
{
    /// <summary>Of people in other rooms a list only shows whether the room's quest is new to them.</summary>
    public OthersQuestStatusesResponse GetOthersQuestStatusesAsync(uint[] uids)
    {
        var own = rooms.Peek(session.Uid);
        return new() { Responses = [.. Known(uids).Select(player => new OtherQuestStatusResponse { Uid = player.Uid, Statuses = Array.FindAll(StatusesOf(player), status => IsShown(player, KeyOf(status))) })] };

        // Residents and members of the same room are shown with all their statuses, people
        // elsewhere only with that of their room's quest, and people without a room with none. If
        // the asker has no room, own?.Id is null and equals no id.
        bool IsShown(Player player, QuestKey quest) => player.IsResident || (rooms.Peek(player.Uid) is { } room && (room.Id == own?.Id || room.Quest == quest));
    }

    /// <summary>
    /// Answers only for those who sit in the asker's room. Without a room the filter lets nobody
    /// through, so room! further down is never reached with null.
    /// </summary>
    public LobbyMemberRestCountResponse[] GetMemberRestCountResponseAsync(uint[] uids, uint hostUid, int questId, QuestDifficulty difficulty)
    {
        var quest = quests.FindBattle(new(questId, difficulty)) ?? throw Refusal.Invalid();
        var room = rooms.Peek(session.Uid);
        return [.. Known(uids).Where(player => room?.SeatOf(player.Uid) is not null).Select(player =>
        {
            var (type, count) = RestOf(player, quest);
            return new LobbyMemberRestCountResponse { Uid = player.Uid, RelationshipToHost = cards.RelationOf(player, room!.HostUid), RestCountType = type, RestCount = count };
        })];
    }

    /// <summary>The room that the player is in decides, not what they say of it.</summary>
    public QuestApStatusResponse CheckApForLobbyAsync(
        uint hostUid, int questId, QuestDifficulty difficulty, QuestStartType startType, int? apBoostEffectValue, int? boostItemId, bool withGuest) =>
        fares.Check(session.Player, departures.WishOf(OwnRoom(), new() { Uid = session.Uid, ApBoost = apBoostEffectValue, BoostItemId = boostItemId }));

    /// <summary>
    /// The last check before the host departs. A member who isn't ready stops it with a refusal
    /// that names them, while one who can't pay is reported in the list, one status for each seat.
    /// No seat changes its state here; that happens when the battle has been created.
    /// </summary>
    public QuestApStatusResponse[] CheckApAndRegisterQuestBattleExecutingForLobby2Async(bool isTicketFree)
    {
        var room = OwnRoom();
        Refusal.Unless(room.HostUid == session.Uid, "只有房主可以出發。");
        fares.RefuseWhatHasMoved(session.Player, room.Quest);
        return departures.ObstacleTo(room) is { } obstacle ? throw Refusal.Because(obstacle) : departures.Check(room);
    }

    public void UpdateUserLobbyInvitationTextAsync(int textNo, string text) => InvitationTexts.Change(session.Player, textNo, text);

    /// <summary>Nobody is told when the room has ended meanwhile.</summary>
    public ChatMessageSendResponse SubmitLobbyStoryPlayingAsync(string lobbyRoomId, int questId, QuestDifficulty difficulty) =>
        rooms.Of(session.Uid) is { } room && room.RoomId == lobbyRoomId && quests.Find(new(questId, difficulty)) is not null
            ? new() { MessageId = talk.Post(room.ChatRoomId, session.Player, new StoryMessage(questId, difficulty)).Id }
            : new();

    private static QuestKey KeyOf(UserQuestStatusResponse status) => new(status.QuestId, status.Difficulty);

    private PartyRoom OwnRoom() => rooms.Of(session.Uid) ?? throw Refusal.Because("房間已經解散。");

    /// <summary>
    /// Repeated uids count once, and the list is cut to a party's size before anybody is looked up.
    /// Unknown uids drop out only after that, so they use up a place: [7, 7, 9] gives two players
    /// at most, and one if 9 is unknown.
    /// </summary>
    private IEnumerable<Player> Known(uint[] uids) => uids.Distinct().Take(BattleQuest.Places).Select(players.Find).OfType<Player>();

    /// <summary>Of events only those quests to which a person could come along now, tried or not. Residents have been everywhere.</summary>
    private UserQuestStatusResponse[] StatusesOf(Player player)
    {
        if (player.IsResident)
        {
            return [.. quests.Battles.Select(static quest => StatusOf(quest.Key, QuestState.Clear))];
        }

        // A missing count passes the pattern, since null is not <= 0; a count of 0 keeps the quest
        // out.
        var open = (
            from offer in events.Of(player)
            from quest in offer.UnlockedQuests
            where events.IsOpen(offer, quest) && quest.ChallengableRestCount is not <= 0
            select new QuestKey(quest.QuestId, quest.Difficulty)).ToHashSet();
        // UnionBy keeps the first of two equal keys, so a recorded status wins over New: an open
        // event quest that was cleared stays Clear, and one never tried is added as New. A
        // recorded quest that is neither on a map nor open any longer falls out.
        return
        [
            .. QuestStatuses.Of(player)
                .Where(status => quests.MapOf(KeyOf(status)) is not null || open.Contains(KeyOf(status)))
                .UnionBy(open.Select(static quest => StatusOf(quest, QuestState.New)), KeyOf),
        ];

        static UserQuestStatusResponse StatusOf(QuestKey quest, QuestState state) => new() { QuestId = quest.Id, Difficulty = quest.Difficulty, State = state, AchievedMissionOrders = [] };
    }

    /// <summary>
    /// The order of the cases matters: a monster quest is settled first, then tickets, then limited
    /// tries. None with null means that there is no count to show, which differs from a count of 0.
    /// </summary>
    private (RestCountType Type, int? Count) RestOf(Player player, BattleQuest quest)
    {
        if (monsters.IsMonsterQuest(quest.Key))
        {
            // Only the monster that the player has today counts. If it belongs to another quest,
            // there is no count, and a negative rest is shown as 0.
            return !player.IsResident && monsters.OfToday(player) is { } monster && monster.Row.Quest == quest.Key
                ? (RestCountType.ChallengableCount, Math.Max(0, monster.ClearsLeft))
                : (RestCountType.None, null);
        }

        // A resident gets no group, so they pass both the ticket case and the tries, and end with
        // None.
        var group = player.IsResident ? null : Array.Find(events.Of(player), group => group.QuestGroupId == quest.Entry.GroupId);
        // A ticket quest that asks for no tickets at the moment goes on to the count of tries.
        if (group is not null && EventOrTicketQuestChecker.IsTicketQuest(group) && quest.Tickets.Length > 0)
        {
            // Counts the first item of each set that the player holds in full, and adds the sets
            // up. With 5 of the first ticket and a second set they can't complete, the result is 5
            // + 0 = 5.
            return (RestCountType.TicketCount, (int)quest.Tickets.Sum(set => possessions.Has(player, set) ? possessions.Count(player, set[0].Category, set[0].Id) : 0));
        }

        // Null if the quest isn't among the unlocked ones or has no limit; both become None.
        var tries = group?.UnlockedQuests.FirstOrDefault(listed => new QuestKey(listed.QuestId, listed.Difficulty) == quest.Key)?.ChallengableRestCount;
        return (tries is null ? RestCountType.None : RestCountType.ChallengableCount, tries);
    }
}
