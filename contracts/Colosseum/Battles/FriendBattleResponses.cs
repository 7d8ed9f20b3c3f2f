/*
 * Wraps the players of a friend battle room, as carried by FriendBattleRoomResponse.Members.
 */
using Solvane.Shared.HubResponses.Battle.Colosseum.PlayerBattle.FriendBattle;

namespace Solvane.Shared.Responses.Battle.Colosseum.PlayerBattle.FriendBattle;

[MessagePackObject]
public class FriendBattleMembersResponse
{
    [Key(0)]
    public FriendBattlePlayerMemberResponse[] Players { get; set; } = null!;
}
