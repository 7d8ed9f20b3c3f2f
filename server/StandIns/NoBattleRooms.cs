using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Solvane.Server;

[StandIn]
internal sealed class NoBattleRooms : IAnswers<IChat>
{
    public ChatRoomUpdateResponse CreateGroupRoomAsync(string name, int icon, ChatRoomFlags flags, uint[] uids) => new() { ChatRoomIdX = 0, ChatRoomIdY = 0 };
}
