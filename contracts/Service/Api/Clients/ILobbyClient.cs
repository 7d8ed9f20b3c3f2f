using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Lobby;

namespace Solvane.Service.Api;

public class ILobbyClient : ServiceClient<ILobby>, ILobby
{
    private static readonly Method<byte[], byte[]> GetDisplayMembersAsyncMethod = UnaryMethod("ILobby", "GetDisplayMembersAsync");
    private static readonly Method<byte[], byte[]> GetMemberRestCountResponseMethod = UnaryMethod("ILobby", "GetMemberRestCountResponse");
    private static readonly Method<byte[], byte[]> GetOthersQuestStatusesMethod = UnaryMethod("ILobby", "GetOthersQuestStatuses");

    public ILobbyClient()
    {
    }

    public ILobbyClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<LobbyDisplayMemberResponse> GetDisplayMembersAsync(
        uint[] uids,
        int[] cpuPlayerIds,
        int[] cpuPlayerLevels,
        bool[] hasAppearanceDetailIds,
        int[] appearanceDetailIdValues) =>
        Call<LobbyDisplayMemberResponse>(GetDisplayMembersAsyncMethod, Pack(uids, cpuPlayerIds, cpuPlayerLevels, hasAppearanceDetailIds, appearanceDetailIdValues));

    public UnaryResult<LobbyMemberRestCountResponse[]> GetMemberRestCountResponseAsync(
        uint[] uids,
        uint hostUid,
        int questId,
        QuestDifficulty difficulty) =>
        Call<LobbyMemberRestCountResponse[]>(GetMemberRestCountResponseMethod, Pack(uids, hostUid, questId, difficulty));

    public UnaryResult<OthersQuestStatusesResponse> GetOthersQuestStatusesAsync(uint[] uids) =>
        Call<OthersQuestStatusesResponse>(GetOthersQuestStatusesMethod, Pack(uids));

    protected override ServiceClient<ILobby> Create() => new ILobbyClient();
}
