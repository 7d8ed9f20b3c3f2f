using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Areas.Menu.Scenes;

namespace Solvane.Quorin.Areas.Quest.Scripts.Content;

/// <summary>Those who are in a room.</summary>
public sealed class PartyForLobbyRoom(LobbyRoom room) : IParty
{
    public IObservable<PartyMemberBase[]> Members => room.OnChangeAsObservable().StartWith(room).Select(static room => room.Members.Values.Select(static member => member.ToPartyMember()).ToArray());
}

public sealed class LobbyPlayerPartyMember(LobbyMember member) : PartyMemberBase(member.Position, member.RoleLimitation.Value, UserProfileSceneType.Lobby)
{
    public override RoleType RoleType { get; } = member.PlayerRoleType.Value;

    public override string Name { get; } = member.Name.Value;

    public override QuestPartyMemberType MemberType => QuestPartyMemberType.Player;

    public override IObservable<Sprite?> FaceIconSprite { get; } = member.Face.Take(1);

    public override SceneArgsBase Profile { get; } = new UserProfileSceneArgs(member.Uid.Value, UserProfileSceneType.Lobby);
}
