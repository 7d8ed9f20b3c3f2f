/*
 * Sends the ILobby queries over gRPC. Each method packs its arguments into one byte array and
 * hands it, with the matching static method descriptor, to the inherited Call, which is typed with
 * the expected reply. The descriptors deal in raw bytes because serialization happens here and not
 * in gRPC's marshallers.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Lobby;

namespace Solvane.Service.Api;

public class ILobbyClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<ILobby>(callInvoker, resolver), ILobby
{
    /// <summary>
    /// This call name ends in Async because ILobby marks the method with AsyncInPath; the next two
    /// names go without the suffix. Name and attribute must change together.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetDisplayMembersAsyncMethod = UnaryMethod("GetDisplayMembersAsync");
    public static readonly Method<byte[], byte[]> GetMemberRestCountResponseMethod = UnaryMethod("GetMemberRestCountResponse");
    public static readonly Method<byte[], byte[]> GetOthersQuestStatusesMethod = UnaryMethod("GetOthersQuestStatuses");

    /// <summary>
    /// The arrays are packed as given, with no check here that their lengths match.
    /// </summary>
    public UnaryResult<LobbyDisplayMemberResponse> GetDisplayMembersAsync(
        uint[] uids,
        int[] cpuPlayerIds,
        int[] cpuPlayerLevels,
        bool[] hasAppearanceDetailIds,
        int[] appearanceDetailIdValues) =>
        Call<LobbyDisplayMemberResponse>(GetDisplayMembersAsyncMethod, Pack(uids, cpuPlayerIds, cpuPlayerLevels, hasAppearanceDetailIds, appearanceDetailIdValues));

    /// <summary>
    /// The arguments are packed in the order of the parameter list, which both ends must share.
    /// </summary>
    public UnaryResult<LobbyMemberRestCountResponse[]> GetMemberRestCountResponseAsync(
        uint[] uids,
        uint hostUid,
        int questId,
        QuestDifficulty difficulty) =>
        Call<LobbyMemberRestCountResponse[]>(GetMemberRestCountResponseMethod, Pack(uids, hostUid, questId, difficulty));

    public UnaryResult<OthersQuestStatusesResponse> GetOthersQuestStatusesAsync(uint[] uids) =>
        Call<OthersQuestStatusesResponse>(GetOthersQuestStatusesMethod, Pack(uids));
}
