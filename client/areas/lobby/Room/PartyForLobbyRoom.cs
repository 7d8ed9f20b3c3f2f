using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Menu.Scenes;

namespace Solvane.Quorin.Areas.Quest.Scripts.Content;

/// <summary>Those who are in a room now.</summary>
public sealed class PartyForLobbyRoom(LobbyRoom room) : IParty
{
    public ReactiveCollection<PartyMemberBase> Members { get; } = new(room.Members.Values.Select(static member => member.ToPartyMember()));
}

public sealed class LobbyPlayerPartyMember(LobbyMember member) : PartyMemberBase(member.Position, member.RoleLimitation.Value, UserProfileSceneType.Lobby)
{
    public override RoleType RoleType { get; } = member.PlayerRoleType.Value;

    public override string Name { get; } = member.Name.Value;

    public override QuestPartyMemberType MemberType => QuestPartyMemberType.Player;

    public override IObservable<Sprite?> FaceIconSprite { get; } = member.Face.Take(1);

    public override SceneArgsBase Profile { get; } = new UserProfileSceneArgs(member.Uid.Value, UserProfileSceneType.Lobby);
}
