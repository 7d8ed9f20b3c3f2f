using Solvane.Share.Responses.Lobby;

namespace Solvane.Service.Api;

public interface ILobby : IRemoteService<ILobby>
{
    [AsyncInPath]
    UnaryResult<LobbyDisplayMemberResponse> GetDisplayMembersAsync(
        uint[] uids,
        int[] cpuPlayerIds,
        int[] cpuPlayerLevels,
        bool[] hasAppearanceDetailIds,
        int[] appearanceDetailIdValues);

    UnaryResult<LobbyMemberRestCountResponse[]> GetMemberRestCountResponseAsync(uint[] uids, uint hostUid, int questId, QuestDifficulty difficulty);

    UnaryResult<OthersQuestStatusesResponse> GetOthersQuestStatusesAsync(uint[] uids);
}
