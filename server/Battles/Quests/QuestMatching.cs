using Solvane.Share.HubResponses.Lobby;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Lobby;

namespace Solvane.Server.Battles;

/// <summary>The battles that a player could join. Where people are lacking, residents host some, which stand still until somebody comes.</summary>
internal sealed class QuestMatching(
    QuestBook quests, QuestFares fares, QuestParties parties, Entrants entrants, QuestBattles battles, BattleFields fields, BattleTalk talk, Random random)
{
    private const int Listed = 3;

    /// <summary>Only people's battles: breaking in is on by default, and with residents' battles here nobody would ever host.</summary>
    public LobbyRoomResponse[] OfQuest(Player player, RoleType role, QuestKey quest) =>
        Rooms(player, role, QuestStartType.FromAutoJoining, field => field.Quest.Key == quest && field.Battle.ListedAs == QuestStartType.None);

    public LobbyRoomResponse[] List(Player player, RoleType role, QuestStartType list, string? password = null)
    {
        Refusal.Unless(JobConstants.AllRoleTypes.Contains(role));
        var rooms = Rooms(player, role, list, field => (field.Battle.Password ?? "") == (password ?? "")).ToList();
        var candidates = Offered(player, list).Where(quest => !rooms.Exists(room => new QuestKey(room.QuestId, room.Difficulty) == quest.Key)).ToArray();
        while (string.IsNullOrEmpty(password) && rooms.Count < Listed && candidates.Length > 0)
        {
            var quest = candidates.Length > 1 ? random.Pick(candidates) : candidates[0];
            candidates = candidates.Length > 1 ? [.. candidates.Where(other => other != quest)] : candidates;
            if (Host(player, quest, list, rooms) is { } field && field.PlaceFor(role) is not null)
            {
                rooms.Add(ToRecord(field));
            }
            else
            {
                candidates = [.. candidates.Where(other => other != quest)];
            }
        }

        return [.. rooms];
    }

    /// <summary>The list for friends always has residents' battles, too, which call nobody.</summary>
    public int CountForFriend(Player player) =>
        Rooms(player, player.Role, QuestStartType.FromFriendJoining, static field => field.Battle.HasPeople && string.IsNullOrEmpty(field.Battle.Password)).Length;

    private IEnumerable<BattleQuest> Offered(Player player, QuestStartType list) =>
        quests.Battles.Where(quest => quest.IsListed(list) && MayResidentsHost(player, quest));

    /// <summary>Not where a ticket is needed: they pay none, and their friends would go along for nothing.</summary>
    private bool MayResidentsHost(Player player, BattleQuest quest) => fares.IsOpen(player, quest, QuestStartType.FromRandomMatching);

    private LobbyRoomResponse[] Rooms(Player player, RoleType role, QuestStartType list, Func<QuestField, bool> fits)
    {
        var engaged = entrants.Engaged;

        // People come first, and whoever has fought the longest.
        return
        [
            .. from field in fields.All<QuestField>().OrderByDescending(static field => field.Now)
               let found = field.Do(() => IsOpen(field) ? (field.Battle.HasPeople, Room: ToRecord(field)) : default)
               where found.Room is not null
               orderby found.HasPeople descending
               select found.Room,
        ];

        bool IsOpen(QuestField field) => field.IsJoinable && fits(field) && field.PlaceFor(role) is not null
            && talk.Welcomes(field, player, list) && fares.IsOpen(player, field.Quest, list)
            && (list != QuestStartType.FromAutoJoining || string.IsNullOrEmpty(field.Battle.Password))
            && (field.Battle.HasPeople || (!engaged.Contains(field.Battle.HostUid) && MayResidentsHost(player, field.Quest)));
    }

    private QuestField? Host(Player visitor, BattleQuest quest, QuestStartType list, List<LobbyRoomResponse> others)
    {
        var isForFriends = list == QuestStartType.FromFriendJoining;
        var host = entrants.AnyResident(quest, resident => others.TrueForAll(room => room.HostUid != resident.Uid) && !Friends.AreEstranged(visitor, resident), resident => isForFriends && talk.AreClose(visitor, resident.Uid));
        return host is null ? null : battles.Open(new()
        {
            Id = BattleFields.NewId(),
            Quest = quest.Key,
            Seed = random.Next(int.MaxValue / 2),
            HostUid = host.Uid,
            AllowsBreakIn = true,
            ListedAs = list,
            Speed = BattleSpeedType.x2,
            Party =
            [
                host,
                .. parties.Fill(quest, new Dictionary<int, RoleType> { [host.Position] = host.Loadout.Role }).Select(hired => parties.Hire(quest, hired.Place, hired.Id, host.Loadout)),
            ],
        });
    }

    private LobbyRoomResponse ToRecord(QuestField field)
    {
        var battle = field.Battle;
        return new()
        {
            RoomId = field.Id,
            RoomName = battle.LobbyName ?? "",
            RoomPassword = "",
            QuestId = battle.Quest.Id,
            Difficulty = battle.Quest.Difficulty,
            HostUid = battle.HostUid,
            HostingEndPoint = fields.EndPoint,
            JoinableRoles = [.. field.JoinableRoles],
            KickedUsers = battle.KickedUids,
            ChatRoomId = battle.ChatRoomId,
            Members = new()
            {
                Players =
                [
                    .. battle.Party.Where(static entrant => entrant.MercenaryId is null).Select(static entrant => new LobbyPlayerMemberResponse
                    {
                        Uid = entrant.Uid,
                        Position = (PlayerPosition)(entrant.Position + 1),
                        RoleType = entrant.Loadout.Role,
                        JobId = entrant.Loadout.JobId,
                        DeckId = entrant.DeckId,
                        RecommendedDeckPower = entrant.Loadout.Status.TotalPower(),
                        CurrentDeckPower = entrant.Loadout.Status.TotalPower(),
                        State = LobbyPlayerStatus.InBattle,
                        Rank = entrant.Level,
                        IsBeginner = entrant.Level <= Ranks.LastOfBeginners,
                    }),
                ],
                CpuPlayers =
                [
                    .. battle.Party.Where(static entrant => entrant.MercenaryId is not null).Select(static entrant => new LobbyCpuPlayerMemberResponse
                    {
                        CpuPlayerId = entrant.MercenaryId!.Value,
                        Level = entrant.Level,
                        Position = (PlayerPosition)(entrant.Position + 1),
                        IsFixed = entrant.IsFixed,
                        RoleType = entrant.Loadout.Role,
                    }),
                ],
            },
        };
    }
}
