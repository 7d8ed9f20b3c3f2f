using Grpc.Core;
using Solvane.Quorin.Core;
using Solvane.Rpc;
using Solvane.Server.Rpc;
using Solvane.Service.Api;

namespace Client.Tests.Server;

/// <summary>A server whose answer the test chooses, and the client set up to ask it.</summary>
public sealed class StandInServer : IAsyncLifetime
{
    private RpcHost host = null!;

    /// <summary>Answers <see cref="IGeneral.GetMasterInitialDataHashAsync"/>, on the server's threads.</summary>
    internal static Func<ServerCallContext, string> Answer { get; set; } = static _ => "";

    public async Task InitializeAsync()
    {
        RpcLayerInitializer.Register();
        host = await RpcHost.StartAsync([typeof(General)]);
        Certification.Value = host.Trust.CustomTrustStore[0].ExportCertificatePem();
        ApplicationContext.Current.EntryPointConfig = new() { Service2EndPoint = host.Address.Authority, SslOverrideTarget = "localhost" };
        Service2Channel.RestartChannel();
    }

    public Task DisposeAsync()
    {
        // Or the client would look for the server under all later tests.
        Service2Channel.StopChannnel();
        return host.DisposeAsync().AsTask();
    }

    private sealed class General : IAnswers<IGeneral>
    {
        public string GetMasterInitialDataHashAsync(ServerCallContext context) => Answer(context);
    }
}
