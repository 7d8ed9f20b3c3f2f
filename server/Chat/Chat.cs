/*
 * Answers the chat context call with five empty lists, so that a reader can enumerate them without
 * null checks.
 */
using Solvane.Server.Rpc;
using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Responses.Chat;

namespace Solvane.Server;

internal sealed class Chat : IAnswers<IChat>
{
    public ChatInfoResponse GetChatContextAsync() =>
        new() { Friends = [], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [], InvitedGroupRooms = [] };
}
