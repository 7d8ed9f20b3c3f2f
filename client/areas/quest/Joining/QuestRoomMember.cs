using Solvane.Quorin.Areas.Lobby.Scripts;
using Solvane.Share.Responses.Lobby;

namespace Solvane.Quorin.Areas.Quest.Scripts.Joining;

/// <summary>Who stands on one place of a running battle.</summary>
public sealed class QuestRoomMember
{
    /// <summary>An empty place.</summary>
    public QuestRoomMember()
    {
    }

    public QuestRoomMember(LobbyCpuPlayerMemberResponse response, LobbyDisplayMemberCache displayCache) =>
        (PlayerRoleType, Face, IsJoinable) = (response.RoleType, displayCache.GetCpuPlayerFaceIconAsync(response), !response.IsFixed);

    public QuestRoomMember(LobbyPlayerMemberResponse response, LobbyDisplayMemberCache displayCache)
    {
        var info = displayCache.GetPlayerOrDefault(response.Uid);
        (Uid, PlayerRoleType, CurrentDeckPower, IsBeginner) = (response.Uid, response.RoleType, response.CurrentDeckPower, response.IsBeginner);
        (Name, GuildName, RelationshipFlags) = (info?.User.Name ?? "", info?.GuildName ?? "", info?.PlayerRelationshipFlags ?? default);
        Face = displayCache.GetPlayerFaceIconAsync(response.Uid, response.JobId);
    }

    public uint Uid { get; }

    public IObservable<Sprite?> Face { get; } = Observable.Return<Sprite?>(null);

    public RoleType PlayerRoleType { get; }

    /// <summary>Only people have one.</summary>
    public string Name { get; } = "";

    public int CurrentDeckPower { get; }

    public string GuildName { get; } = "";

    public bool IsBeginner { get; }

    public PlayerRelationshipFlags RelationshipFlags { get; }

    /// <summary>A companion who gives way to a player.</summary>
    public bool IsJoinable { get; }
}
