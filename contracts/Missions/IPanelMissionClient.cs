/*
 * Implements IPanelMission over gRPC: each method passes its static descriptor and a body to the
 * inherited Call, which returns the typed reply. The two queries send EmptyBody; only opening a
 * reward packs arguments.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.PanelMission;

namespace Solvane.Service.Api;

public class IPanelMissionClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IPanelMission>(callInvoker, resolver), IPanelMission
{
    public static readonly Method<byte[], byte[]> GetCurrentPanelMissionMethod = UnaryMethod("GetCurrentPanelMission");
    public static readonly Method<byte[], byte[]> OpenPanelMissionRewardMethod = UnaryMethod("OpenPanelMissionReward");
    public static readonly Method<byte[], byte[]> GetHomePanelMissionMethod = UnaryMethod("GetHomePanelMission");

    public UnaryResult<PanelMissionResponse> GetCurrentPanelMissionAsync() =>
        Call<PanelMissionResponse>(GetCurrentPanelMissionMethod, EmptyBody);

    /// <summary>
    /// Mission id goes first, then the panel number; both are ints, so the compiler would not catch
    /// a swap.
    /// </summary>
    public UnaryResult<PanelMissionOpenResultResponse> OpenPanelMissionRewardAsync(int panelMissionId, int number) =>
        Call<PanelMissionOpenResultResponse>(OpenPanelMissionRewardMethod, Pack(panelMissionId, number));

    public UnaryResult<HomePanelMissionResponse> GetHomePanelMissionAsync() =>
        Call<HomePanelMissionResponse>(GetHomePanelMissionMethod, EmptyBody);
}
