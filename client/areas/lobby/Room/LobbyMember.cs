/*
 * Keeps the observable state of one place in a room and fills it from the server's records.
 * CreateAll builds the places; UpdateAllAsync then hands each one its player, its computer player
 * or nothing through one of the two Update overloads. The places share the host's uid and the
 * quest as streams given from outside, so IsHost and RoleLimitation follow changes by themselves.
 * A nonzero Uid is the test for a player, while a computer player leaves it 0 and is known by the
 * cpuPlayer field. The other methods judge the member against a quest or open screens for the
 * place.
 */
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Content;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.HubResponses.Lobby;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Lobby;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Lobby.Scripts.Room;

/// <summary>
/// Empty has to stay first: it is the default value, with which MemberType starts before the first
/// update.
/// </summary>
public enum LobbyMemberType
{
    Empty,
    Player,
    CpuPlayer,
}

/// <summary>One of the four places of a room, and who is on it. A computer player keeps a place until a player comes.</summary>
public sealed class LobbyMember
{
    private readonly IReadOnlyReactiveProperty<uint> hostUid;
    private readonly IReadOnlyReactiveProperty<IBattleQuestMasterResponse> quest;
    /// <summary>
    /// Holds a stream for each member's icon, not the icon itself, so that Face can drop a load
    /// that is still running when the place changes hands.
    /// </summary>
    private readonly ReactiveProperty<IObservable<Sprite?>> faceIcon = new(Observable.Return<Sprite?>(null));
    /// <summary>
    /// Null unless a computer player with known display data is on the place. Both Update overloads
    /// set it, and ToPartyMember asks it first.
    /// </summary>
    private QuestCpuPlayerResponse? cpuPlayer;

    private LobbyMember(PlayerPosition position, IReadOnlyReactiveProperty<uint> hostUid, IReadOnlyReactiveProperty<IBattleQuestMasterResponse> quest, LobbyRoom? room)
    {
        (Position, this.hostUid, this.quest, Room) = (position, hostUid, quest, room);
        // Worked out again whenever the quest changes, since each quest may admit other roles at
        // the same position.
        RoleLimitation = quest.Select(master => new QuestRoleLimitation(master).AvailableRoles[position]).ToReadOnlyReactiveProperty();
        // Without the test for 0, an empty place would count as the host's for as long as the
        // host's uid is itself 0.
        IsHost = hostUid.CombineLatest(Uid, static (host, uid) => uid != 0 && uid == host).ToReadOnlyReactiveProperty();
    }

    public PlayerPosition Position { get; }

    /// <summary>None in a list of rooms.</summary>
    public LobbyRoom? Room { get; }

    public IReadOnlyReactiveProperty<QuestRoleLimitationSlot> RoleLimitation { get; }

    public ReactiveProperty<LobbyMemberType> MemberType { get; } = new();

    /// <summary>0 unless a player is there.</summary>
    public ReactiveProperty<uint> Uid { get; } = new();

    public bool IsMe => Uid.Value == ApplicationContext.Current.Uid;

    public IReadOnlyReactiveProperty<bool> IsHost { get; }

    /// <summary>A player could take the place.</summary>
    public ReactiveProperty<bool> IsAccepting { get; } = new(true);

    public ReactiveProperty<string> Name { get; } = new("");

    public ReactiveProperty<string> GuildName { get; } = new("");

    /// <summary>
    /// Switch follows only the newest inner stream, so a slow icon of the previous member can't
    /// replace that of the present one.
    /// </summary>
    public IObservable<Sprite?> Face => faceIcon.Switch();

    public ReactiveProperty<RoleType> PlayerRoleType { get; } = new();

    public ReactiveProperty<int> DeckId { get; } = new();

    public ReactiveProperty<int> Rank { get; } = new();

    public ReactiveProperty<int> Power { get; } = new();

    public ReactiveProperty<int?> BoostPower { get; } = new();

    public ReactiveProperty<QuestDropBoostStatus?> DropBoostStatus { get; } = new();

    public ReactiveProperty<LobbyPlayerStatus> State { get; } = new();

    public ReactiveProperty<bool> IsFirstTimeBattle { get; } = new();

    public ReactiveProperty<PlayerRelationshipFlags> RelationshipToMe { get; } = new();

    public ReactiveProperty<RestUsingStatus> RestUsingStatus { get; } = new();

    public ReactiveProperty<int> RestCount { get; } = new();

    /// <summary>
    /// Not reactive, so nobody is told of a change. An emptied place keeps the last player's
    /// statuses, which is why IsLockedOutOf looks at Uid first.
    /// </summary>
    public UserQuestStatusResponse[] UserQuestStatuses { get; private set; } = [];

    private static INavigationService Navigation => NavigationService.Current;

    /// <summary>
    /// The host's controls need a room, a member other than oneself, and oneself as the host. Only
    /// then does the quest's flag decide whether handing over the host's part is offered too.
    /// </summary>
    private UserProfileSceneType ProfileType => Room is null || IsMe || hostUid.Value != ApplicationContext.Current.Uid ? UserProfileSceneType.Lobby
        : quest.Value.BattleQuestFlags.HasFlag(BattleQuestFlags.NotAllowHostChangingOnLobby) ? UserProfileSceneType.LobbyAsHostWithoutHostChangingControl
        : UserProfileSceneType.LobbyAsHost;

    public static IReadOnlyDictionary<PlayerPosition, LobbyMember> CreateAll(
        IReadOnlyReactiveProperty<uint> hostUid, IReadOnlyReactiveProperty<IBattleQuestMasterResponse> quest, LobbyRoom? room) =>
        QuestRoleLimitation.Positions.ToDictionary(static position => position, position => new LobbyMember(position, hostUid, quest, room));

    /// <summary>Asks who the members of a record are, and then changes all four places at once.</summary>
    public static IObservable<Unit> UpdateAllAsync(
        IReadOnlyDictionary<PlayerPosition, LobbyMember> members, LobbyRoomResponse room, LobbyDisplayMemberCache cache, bool isRefreshPlayers) => cache
        .FetchAsync([room], isRefreshPlayers)
        .SelectMany(_ => new SolvaneClient().Lobby.GetOthersQuestStatusesAsync(Array.ConvertAll(room.Members.Players, static player => player.Uid)))
        .Do(progress =>
        {
            // No waiting happens inside this loop. All requests have been answered before it, so
            // the places never mix an old record with a new one across a delay.
            foreach (var (position, member) in members)
            {
                // Players are looked for before computer players, so a player wins when both are
                // recorded for the same position.
                if (Array.Find(room.Members.Players, player => player.Position == position) is { } player)
                {
                    // A player without an answer on quest progress gets an empty list, which
                    // StateOf reads as locked for every quest.
                    member.Update(player, cache, Array.Find(progress.Responses, other => other.Uid == player.Uid)?.Statuses ?? []);
                }
                else
                {
                    // Find gives null when no computer player has the position either, and that
                    // empties the place.
                    member.Update(Array.Find(room.Members.CpuPlayers, cpu => cpu.Position == position), cache);
                }
            }
        })
        .ToUnit();

    /// <summary>
    /// Relies on the order of the QuestState values: whatever is below New counts as locked. Empty
    /// places and computer players, with Uid 0, are never locked out.
    /// </summary>
    public bool IsLockedOutOf(IBattleQuestMasterResponse other) => Uid.Value != 0 && StateOf(other) < QuestState.New;

    /// <summary>
    /// Tests the player's present role at this same position under the other quest's limits.
    /// Computer players are left out, as their Uid is 0.
    /// </summary>
    public bool IsMisplacedIn(IBattleQuestMasterResponse other) => Uid.Value != 0 && !new QuestRoleLimitation(other).CanJoin(Position, PlayerRoleType.Value);

    /// <summary>
    /// The order of the cases matters. With tickets and a RestCount of 0, the host gets
    /// TicketConsuming, a guest with a relationship to the host TicketNoConsuming, and any other
    /// guest TicketShortage. A ChallengableCount of 0 still gives CountConsuming, so whoever reads
    /// it must look at RestCount as well. IsHost is read once here, so a later change of host shows
    /// only after the next call.
    /// </summary>
    public void UpdateTicketQuestUserDisplay(LobbyMemberRestCountResponse? response) => (RestCount.Value, RestUsingStatus.Value) = (response?.RestCount ?? 0, response switch
    {
        null or { RestCountType: RestCountType.None } or { RestCount: null } => Share.Enums.RestUsingStatus.None,
        { RestCountType: RestCountType.ChallengableCount } => Share.Enums.RestUsingStatus.CountConsuming,
        _ when IsHost.Value => Share.Enums.RestUsingStatus.TicketConsuming,
        { RelationshipToHost: not PlayerRelationshipFlags.None } => Share.Enums.RestUsingStatus.TicketNoConsuming,
        { RestCount: 0 } => Share.Enums.RestUsingStatus.TicketShortage,
        _ => Share.Enums.RestUsingStatus.TicketConsuming,
    });

    /// <summary>
    /// The computer player must be asked for first: its Uid is 0, so the second test alone would
    /// take its place for an empty one.
    /// </summary>
    public PartyMemberBase ToPartyMember() => cpuPlayer is not null ? new CpuPlayerPartyMember(cpuPlayer, RoleLimitation.Value, UserProfileSceneType.Lobby)
        : Uid.Value != 0 ? new LobbyPlayerPartyMember(this)
        : new EmptyPartyMember(Position, RoleLimitation.Value, UserProfileSceneType.Lobby);

    /// <summary>What the host chooses there is done to the player who was shown, whoever is on the place by then.</summary>
    public IObservable<Unit> ShowPlayerUserProfileAsync()
    {
        // Taken before the screen opens, because Uid may change while the profile is shown.
        var uid = Uid.Value;
        // Nothing opens while the room is updating or when the party member has no profile. The
        // result is awaited as a plain object, so closing the profile without a host's choice
        // simply ends here.
        return Room is { IsUpdatingRoom: true } || (uid == 0 ? ToPartyMember().Profile : new UserProfileSceneArgs(uid, ProfileType)) is not { } profile
            ? Observable.ReturnUnit()
            : Navigation.NavigateWithWaitResultAsync<object?>(profile, keepCurrentScene: false)
                .SelectMany(result => result is LobbyHostActionResult action && Room is not null ? Room.ActAsHostAsync(action, uid) : Observable.ReturnUnit());
    }

    /// <summary>
    /// Passes on the roles that this place does not admit, as the selection expects exclusions.
    /// Does nothing without a room or while it is updating.
    /// </summary>
    public IObservable<Unit> ChanegDeckAsync() => Room is { IsUpdatingRoom: false }
        ? Room.NavigateChangeDeckAsync(this, [.. QuestRoleLimitation.Roles.Where(role => !RoleLimitation.Value.CanJoin(role))])
        : Observable.ReturnUnit();

    /// <summary>
    /// The talk list opens first and the choice of words pops up over it for the chosen chat.
    /// Cancelling the words ends the inner stream without a value, and no invitation is sent.
    /// </summary>
    public IObservable<Unit> Invite() => Room is not { IsUpdatingRoom: false } room ? Observable.ReturnUnit() : Navigation
        .NavigateWithWaitResultAsync<object?>(
            new InvitationTalkListSceneArgs(InvitationTalkListType.QuestLobby, chat => Navigation
                .PopupAsync<LobbyInvitation?>(new LobbyInvitationTextSelectionPopupSceneArgs())
                .SelectMany(words => words is null ? Observable.Empty<Unit>() : room.InviteAsync(chat, Position, words.Text, words.IsNotification))),
            keepCurrentScene: false)
        .ToUnit();

    /// <summary>
    /// Both quest and difficulty must match, so progress on one difficulty says nothing of another.
    /// No record means Lock.
    /// </summary>
    private QuestState StateOf(IBattleQuestMasterResponse other) =>
        Array.Find(UserQuestStatuses, status => (status.QuestId, status.Difficulty) == (other.QuestId, other.Difficulty))?.State ?? QuestState.Lock;

    /// <summary>
    /// The order of the steps counts: the statuses must be stored before StateOf is asked, and Uid
    /// before IsMe is.
    /// </summary>
    private void Update(LobbyPlayerMemberResponse player, LobbyDisplayMemberCache cache, UserQuestStatusResponse[] statuses)
    {
        // May be null when the cache doesn't know the player. Names then become empty and the
        // relationship None, but the place is still taken.
        var display = cache.GetPlayerOrDefault(player.Uid);
        (cpuPlayer, UserQuestStatuses) = (null, statuses);
        (MemberType.Value, Uid.Value, IsAccepting.Value, State.Value) = (LobbyMemberType.Player, player.Uid, false, player.State);
        (Name.Value, GuildName.Value, faceIcon.Value) = (display?.User.Name ?? "", display?.GuildName ?? "", cache.GetPlayerFaceIconAsync(player.Uid, player.JobId));
        (PlayerRoleType.Value, DeckId.Value, Rank.Value, Power.Value, BoostPower.Value) = (player.RoleType, player.DeckId, player.Rank, player.CurrentDeckPower, player.BoostPower);
        IsFirstTimeBattle.Value = StateOf(quest.Value) is QuestState.New or QuestState.InProgress;
        // IsMe already goes by the new Uid here. The player has no relationship to themselves,
        // whatever the cache says.
        RelationshipToMe.Value = IsMe ? PlayerRelationshipFlags.None : display?.PlayerRelationshipFlags ?? PlayerRelationshipFlags.None;
        // Null only if both values are missing. An effect value of 0 is still a value and gives a
        // status.
        DropBoostStatus.Value = (player.ApBoostEffectValue ?? player.BoostItemId) is null ? null : new(player.ApBoostEffectValue, player.BoostItemId);
    }

    /// <summary>Without a computer player the place is emptied.</summary>
    private void Update(LobbyCpuPlayerMemberResponse? cpu, LobbyDisplayMemberCache cache)
    {
        // A computer player unknown to the cache shows as Empty, just like no computer player at
        // all. Only a fixed one closes the place to players.
        var display = cpu is null ? null : cache.GetCpuPlayerOrDefault(cpu);
        // There is display data only if cpu was given, so cpu can't be null where IsFixed is read.
        cpuPlayer = display is null ? null : new() { Position = Position, IsFixed = cpu!.IsFixed, CpuPlayer = display };
        (MemberType.Value, Uid.Value) = (display is null ? LobbyMemberType.Empty : LobbyMemberType.CpuPlayer, 0);
        (IsAccepting.Value, State.Value) = (cpu is not { IsFixed: true }, LobbyPlayerStatus.None);
        (Name.Value, GuildName.Value, faceIcon.Value) = (display?.Name ?? "", "", cpu is null ? Observable.Return<Sprite?>(null) : cache.GetCpuPlayerFaceIconAsync(cpu));
        (PlayerRoleType.Value, Rank.Value, Power.Value, BoostPower.Value) = (display?.RoleType ?? RoleType.None, cpu?.Level ?? 0, display?.TotalPower() ?? 0, null);
        (IsFirstTimeBattle.Value, RelationshipToMe.Value, DropBoostStatus.Value) = (false, PlayerRelationshipFlags.None, null);
    }
}
