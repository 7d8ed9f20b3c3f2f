using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Responses.Chat;

namespace Solvane.Server;

[StandIn]
internal sealed class NoChat : IAnswers<IChat>
{
    public ChatInfoResponse GetChatContextAsync() =>
        new() { Friends = [], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [], InvitedGroupRooms = [] };
}
