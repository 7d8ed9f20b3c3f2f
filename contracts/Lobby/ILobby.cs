/*
 * Declares the lobby's one-shot queries about players, which ILobbyClient implements as gRPC
 * calls.
 */
using Solvane.Share.Responses.Lobby;

namespace Solvane.Service.Api;

public interface ILobby : IRemoteService<ILobby>
{
    /// <summary>
    /// Keeps the Async suffix in the name of the remote call; the other two methods lack this
    /// attribute, and their call names drop the suffix.
    /// </summary>
    [AsyncInPath]
    [OnlyAsks]
    UnaryResult<LobbyDisplayMemberResponse> GetDisplayMembersAsync(
        uint[] uids,
        int[] cpuPlayerIds,
        int[] cpuPlayerLevels,
        bool[] hasAppearanceDetailIds,
        int[] appearanceDetailIdValues);

    [OnlyAsks]
    UnaryResult<LobbyMemberRestCountResponse[]> GetMemberRestCountResponseAsync(uint[] uids, uint hostUid, int questId, QuestDifficulty difficulty);

    [OnlyAsks]
    UnaryResult<OthersQuestStatusesResponse> GetOthersQuestStatusesAsync(uint[] uids);
}
