using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.PanelMission;

namespace Solvane.Service.Api;

public class IPanelMissionClient : ServiceClient<IPanelMission>, IPanelMission
{
    private static readonly Method<byte[], byte[]> GetCurrentPanelMissionMethod = UnaryMethod("IPanelMission", "GetCurrentPanelMission");
    private static readonly Method<byte[], byte[]> OpenPanelMissionRewardMethod = UnaryMethod("IPanelMission", "OpenPanelMissionReward");
    private static readonly Method<byte[], byte[]> GetHomePanelMissionMethod = UnaryMethod("IPanelMission", "GetHomePanelMission");

    public IPanelMissionClient()
    {
    }

    public IPanelMissionClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<PanelMissionResponse> GetCurrentPanelMissionAsync() =>
        Call<PanelMissionResponse>(GetCurrentPanelMissionMethod, EmptyBody);

    public UnaryResult<PanelMissionOpenResultResponse> OpenPanelMissionRewardAsync(int panelMissionId, int number) =>
        Call<PanelMissionOpenResultResponse>(OpenPanelMissionRewardMethod, Pack(panelMissionId, number));

    public UnaryResult<HomePanelMissionResponse> GetHomePanelMissionAsync() =>
        Call<HomePanelMissionResponse>(GetHomePanelMissionMethod, EmptyBody);

    protected override ServiceClient<IPanelMission> Create() => new IPanelMissionClient();
}
