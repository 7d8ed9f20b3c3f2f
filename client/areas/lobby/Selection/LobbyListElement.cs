using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.HubResponses.Lobby;

namespace Solvane.Quorin.Areas.Lobby.Scripts.Selection;

/// <summary>Rooms that the server lists under one heading.</summary>
public sealed class LobbyListElementGroup(LobbyRoomNotificationGroup group, LobbySelection selection)
{
    public string LabelLeft => group.LabelText ?? "";

    public string LabelRight => group.LabelRightText ?? "";

    public string DividingInfo => group.DividingInfoText ?? "";

    public ReactiveCollection<LobbyListElement> Elements { get; } = new(group.Rooms.Select(room => new LobbyListElement(room, selection)));

    public IObservable<Unit> UpdateMembersAsync() => Elements.Zip(group.Rooms, static (element, room) => element.UpdateMembersAsync(room)).Merge();
}

/// <summary>A room of the list. One that is broken up stays there, but can't be joined.</summary>
public sealed class LobbyListElement
{
    private readonly ReactiveProperty<uint> hostUid = new();
    private readonly LobbySelection selection;

    public LobbyListElement(LobbyRoomResponse room, LobbySelection selection)
    {
        (RoomId, Quest, this.selection) = (room.RoomId, new(QuestOf(room)), selection);
        Members = LobbyMember.CreateAll(hostUid, Quest, null);
    }

    public string RoomId { get; }

    public ReactiveProperty<IBattleQuestMasterResponse> Quest { get; }

    public ReactiveProperty<string> RoomName { get; } = new("");

    public ReactiveProperty<bool> HasPassword { get; } = new();

    public IReadOnlyDictionary<PlayerPosition, LobbyMember> Members { get; }

    public ReactiveProperty<LobbyMember?> Host { get; } = new();

    public ReactiveProperty<CharacterRoleTypes> JoinableRoleTypes { get; } = new();

    public ReactiveProperty<bool> IsDetailView { get; } = new();

    public ReactiveProperty<bool> IsIncludeBeginner { get; } = new();

    /// <summary>It is there, and has a place for the player's role.</summary>
    public ReactiveProperty<bool> IsAlivable { get; } = new();

    public IObservable<Unit> UpdateMembersAsync(LobbyRoomResponse room)
    {
        (Quest.Value, RoomName.Value, HasPassword.Value, hostUid.Value) = (QuestOf(room), room.RoomName, !string.IsNullOrEmpty(room.RoomPassword), room.HostUid);
        return LobbyMember.UpdateAllAsync(Members, room, selection.DisplayCache, isRefreshPlayers: false).Do(_ =>
        {
            Host.Value = Members.Values.FirstOrDefault(static member => member.IsHost.Value) ?? Host.Value;
            IsIncludeBeginner.Value = Members.Values.Any(static member => member.IsFirstTimeBattle.Value);
            JoinableRoleTypes.Value = room.JoinableRoles.Aggregate(CharacterRoleTypes.None, static (all, roles) => all | roles);
            IsAlivable.Value = JoinableRoleTypes.Value.IsSuitable(LobbySelection.Deck.RoleType);
        });
    }

    public IObservable<Unit> JoinAsync() => selection.JoinAsync(this);

    public void OnBrokenUp() => IsAlivable.Value = false;

    public void ToggleDetail() => IsDetailView.Value = !IsDetailView.Value;

    private static IBattleQuestMasterResponse QuestOf(LobbyRoomResponse room) => QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(room.QuestId, room.Difficulty)];
}
