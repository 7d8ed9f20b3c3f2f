/*
 * Turns a room into the records that clients receive, without changing the room. Of builds the
 * full record for members, with seats, hired mercenaries and the roles still wanted; Listed takes
 * that record and hides the password; ContentOf makes the chat message for a call. Of carries the
 * password in the clear, so whatever goes to people outside has to pass through Listed. Each
 * record is worked out anew from the room's present state, so it has to be built again after a
 * change.
 */
using Solvane.Server.Battles;
using Solvane.Share.HubResponses.Lobby;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.Lobby;

namespace Solvane.Server;

/// <summary>Rooms as their members, the lists and the chat show them.</summary>
internal sealed class PartyRoomRecords(
    QuestBook quests, QuestParties parties, QuestFares fares, Mercenaries mercenaries, Players players, DeckRecords decks, Ranks ranks, BattleFields fields)
{
    /// <summary>Tells a list that a room has a password, but not which.</summary>
    private const string HiddenPassword = "****";

    /// <summary>
    /// Looks the quest up each time, so a room whose quest was changed is read by the new one.
    /// Refuses if the key leads to no battle, which then stops whatever record was being built.
    /// </summary>
    public BattleQuest QuestOf(PartyRoom room) => quests.FindBattle(room.Quest) ?? throw Refusal.Invalid();

    /// <summary>
    /// JoinableRoles has one entry for each place a person could take, free places first and then
    /// those of residents who would make way. A place may therefore be joinable while Players still
    /// shows somebody on it.
    /// </summary>
    public LobbyRoomResponse Of(PartyRoom room)
    {
        var quest = QuestOf(room);
        return new()
        {
            RoomId = room.RoomId,
            RoomName = room.Name,
            RoomPassword = room.Password,
            QuestId = room.Quest.Id,
            Difficulty = room.Quest.Difficulty,
            HostUid = room.HostUid,
            HostingEndPoint = fields.EndPoint,
            JoinableRoles = [.. room.PlacesForPeople(quest).Select(place => RolesAt(quest, place))],
            KickedUsers = [.. room.Kicked],
            ChatRoomId = room.ChatRoomId,
            CreateByChatRoom = room.Calls.Exists(static call => call.Position == PlayerPosition.Any),
            Members = new() { Players = [.. room.Seats.Select(seat => Of(room, seat))], CpuPlayers = MercenariesOf(room) },
        };
    }

    /// <summary>For those who aren't in it.</summary>
    public LobbyRoomResponse Listed(PartyRoom room)
    {
        // Overwriting is harmless to the room, because Of returns a new record for each call. The
        // mask has a fixed length, so it doesn't tell how long the password is.
        var record = Of(room);
        record.RoomPassword = room.Password.Length == 0 ? "" : HiddenPassword;
        return record;
    }

    /// <summary>
    /// Two kinds of message: a call for any position announces the whole room and is filled when no
    /// place is left, while an invitation offers one place and is filled when that is taken. Only
    /// the invitation carries the password. Whether the room is closed has to come from the caller.
    /// </summary>
    public IChatMessageContent ContentOf(PartyRoom room, PartyCall call, bool isClosed)
    {
        // Positions count from 1 and places from 0, so position 3 is place 2. For a call to any
        // position the place means nothing and isn't used.
        var (quest, place) = (QuestOf(room), (int)call.Position - 1);
        // A resident who would make way doesn't fill a place. An invitation to place 2 stays open
        // while such a resident sits there, and is filled once a person does.
        var free = room.PlacesForPeople(quest);
        return call.Position == PlayerPosition.Any
            ? new QuestSetMessageBodyResponse
            {
                RequestUserId = call.Sender,
                LobbyRoomId = room.RoomId,
                QuestId = room.Quest.Id,
                Difficulty = room.Quest.Difficulty,
                IsClosed = isClosed,
                IsFilled = free.Length == 0,
            }
            : new LobbyInvitationMessageBodyResponse
            {
                LobbyRoomId = room.RoomId,
                LobbyName = room.Name,
                Message = call.Text,
                QuestId = room.Quest.Id,
                Difficulty = room.Quest.Difficulty,
                PlayerPosition = call.Position,
                RoleLimitation = RolesAt(quest, place),
                IsNotification = call.Notifies,
                LobbyPassword = room.Password,
                IsClosed = isClosed,
                IsFilled = !free.Contains(place),
            };
    }

    /// <summary>
    /// Joins the flags of the roles that the quest allows at the place; None if it allows no role
    /// there.
    /// </summary>
    private static CharacterRoleTypes RolesAt(BattleQuest quest, int place) => CharacterRoleTypes.All.ToRoleTypes()
        .Where(role => quest.Allows(place, role))
        .Aggregate(CharacterRoleTypes.None, static (all, role) => all | role.ToCharacterRoleTypes());

    /// <summary>
    /// Fill learns which places are taken and in which roles. ToDictionary throws on a repeated
    /// key, so two seats must never share a place.
    /// </summary>
    private LobbyCpuPlayerMemberResponse[] MercenariesOf(PartyRoom room)
    {
        var quest = QuestOf(room);
        return
        [
            .. parties.Fill(quest, room.Seats.ToDictionary(static seat => seat.Place, static seat => seat.Role)).Select(hired => new LobbyCpuPlayerMemberResponse
            {
                CpuPlayerId = hired.Id,
                Level = quest.Terms.AppropriateRank,
                Position = (PlayerPosition)(hired.Place + 1),
                IsFixed = QuestParties.FixedAt(quest, hired.Place) is not null,
                RoleType = mercenaries.RoleOf(hired.Id),
            }),
        ];
    }

    /// <summary>
    /// Counts on a known player behind each seat, residents included.
    /// </summary>
    private LobbyPlayerMemberResponse Of(PartyRoom room, PartySeat seat)
    {
        var player = players.Peek(seat.Uid)!;
        var deck = player.GetDeck(seat.Role, seat.DeckId);
        var power = decks.PowerOf(player, deck).TotalPower();
        // Asks with the seat's item only, so the stamina boost has no part in it. A power of 12000
        // with a boost of 600 gives a BoostPower of 12600, while both deck powers stay at 12000;
        // without a boost it is null.
        var boost = fares.PowerBoostOf(new(room.Quest, room.HostUid, QuestStartType.FromLobby, BoostItemId: seat.BoostItemId));
        return new()
        {
            Uid = seat.Uid,
            Position = seat.Position,
            RoleType = seat.Role,
            JobId = decks.JobOf(decks.Fielded(player, deck)).JobId,
            DeckId = seat.DeckId,
            RecommendedDeckPower = power,
            CurrentDeckPower = power,
            State = seat.State,
            Rank = ranks.Of(player).Level,
            IsBeginner = ranks.Of(player).Level <= Ranks.LastOfBeginners,
            ApBoostEffectValue = seat.ApBoost,
            BoostItemId = seat.BoostItemId,
            BoostPower = boost > 0 ? power + boost : null,
        };
    }
}
