/*
 * Answers a player who looks for a room, either by quest or by the ids in chat calls. Both ways
 * first give up a seat the player has lost sight of, then sift all rooms with Welcomes, and end in
 * Follow, which puts the list as it stands before the outbox's later messages. The topic decides
 * which changes arrive: the quest's key for the first way, one shared topic for called rooms.
 * PartyResidents counts the listeners on a quest's key to tell whose room is on somebody's list.
 */
using Solvane.ServiceDefinitions.Hubs.Lobby.Quest;
using Solvane.Share.HubResponses.Lobby;

namespace Solvane.Server;

/// <summary>Lists of rooms: first the whole list, then each change.</summary>
internal sealed class LobbySelectionHub(
    Session session, PartyRooms rooms, PartyRoomRecords records, PartyResidents residents, PartyAbsences absences, QuestBook quests, QuestFares fares, Passwords passwords,
    Friends friends, Players players, TalkRooms chats, Outbox outbox) : IAnswers<ILobbySelectionHub>
{
    public IAsyncEnumerable<LobbyRoomNotificationGroupListResponse> GetRoomsAsObservable2(
        int questId, QuestDifficulty difficulty, RoleType requestRole, string requestPassword, int requireMaxCount, CancellationToken end)
    {
        var quest = quests.FindBattle(new(questId, difficulty)) ?? throw Refusal.Invalid();
        // Has to precede the search, since Welcomes hides a room in which the player still has a
        // seat.
        absences.GiveUpLostSeat(session.Uid);

        // Where a ticket is needed, residents don't host: they pay none, and their friends would go along for nothing.
        var mayResidentsHost = fares.IsOpen(session.Player, quest, QuestStartType.FromRandomMatching);
        if (quest.Has(BattleQuestFlags.CanCreatableLobby) && mayResidentsHost)
        {
            // Done before the rooms are read, so that those just opened are in the list. Welcomes
            // goes along so that rooms this visitor can't see don't count as found.
            residents.Host(quest, Welcomes);
        }

        // Without a requested password, locked rooms are listed too; with one, only exact matches
        // are. The tuple is compared from left to right and true comes first, so a stranger's room
        // with a place for the role precedes a friend's room without one. The highest id decides
        // last.
        PartyRoom[] found = [.. rooms.All
            .Where(room => room.Quest == quest.Key && (room.HasPeople || mayResidentsHost) && Welcomes(room) && (string.IsNullOrEmpty(requestPassword) || room.Password == requestPassword))
            .OrderByDescending(room => (
                Array.Exists(room.PlacesForPeople(quest), place => quest.Allows(place, requestRole)),
                room.HasPeople && friends.AreClose(session.Player, room.HostUid),
                room.Password.Length == 0,
                room is { HasPeople: true, IsFighting: false },
                room.Id))];

        // A list can't say that one has to wait.
        var isAnswered = string.IsNullOrEmpty(requestPassword) || (!passwords.HasToWait(session.Player) && passwords.Try(session.Player, requestPassword, found.Length > 0));
        // An unanswered password gives an empty list, but the player still follows the quest. The
        // limit cuts the sorted rooms before they are grouped, so a friend's room beyond it isn't
        // shown.
        return Follow(found.Take(isAnswered ? requireMaxCount : 0), quest.Key, end);
    }

    /// <summary>
    /// An id alone shows nothing: the room must also have a call in a chat that the player is in.
    /// </summary>
    public IAsyncEnumerable<LobbyRoomNotificationGroupListResponse> GetRoomsByRoomIdsAsObservable2(string[] roomIds, CancellationToken end)
    {
        absences.GiveUpLostSeat(session.Uid);
        return Follow(
            rooms.All.Where(room => roomIds.Contains(room.RoomId) && Welcomes(room) && room.Calls.Exists(call => chats.IsIn(call.Chat, session.Uid))),
            PartyRooms.CalledTopic,
            end);
    }

    private bool Welcomes(PartyRoom room) => !room.IsForTutorial && room.SeatOf(session.Uid) is null && !room.Kicked.Contains(session.Uid)
        && !Friends.AreEstranged(session.Player, players.Peek(room.HostUid)!);

    private IAsyncEnumerable<LobbyRoomNotificationGroupListResponse> Follow(IEnumerable<PartyRoom> listed, object topic, CancellationToken end)
    {
        // There are at most two groups, and true sorts first, so close hosts come on top. GroupBy
        // keeps the order of the rooms within each, and a group without rooms doesn't appear.
        var groups = listed.GroupBy(room => friends.AreClose(session.Player, room.HostUid)).OrderByDescending(static group => group.Key);
        return outbox.Listen<LobbyRoomNotificationGroupListResponse>(session.Uid, end, topic).Prepend(new()
        {
            NotificationGroupList =
            [
                .. groups.Select(group => new LobbyRoomNotificationGroup
                {
                    LabelText = group.Key ? "好友與公會成員" : "正在等隊友的房間",
                    LabelRightText = $"{group.Count()} 間",
                    DividingInfoText = "",
                    Rooms = [.. group.Select(records.Listed)],
                }),
            ],
        });
    }
}
