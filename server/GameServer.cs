using System.Reactive.Linq;
using System.Security.Cryptography.X509Certificates;
using Grpc.AspNetCore.Server;
using Grpc.Net.Client;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;
using Solvane.Rpc;
using Solvane.Server.Rpc;
using Solvane.Server.Tables;
using Solvane.Service.Api;

namespace Solvane.Server;

/// <summary>
/// The game's server on this machine. Calls go over TLS, with a certificate made at the first start; files and notices, which hold
/// no secrets, go over plain HTTP, so that a client's web requests need no certificate of ours.
/// </summary>
public sealed class GameServer : IAsyncDisposable
{
    private readonly RpcHost host;
    private readonly FileStream folderLock;
    private readonly Task preparation;

    private GameServer(RpcHost host, GameFiles files, FileStream folderLock)
    {
        this.host = host;
        this.folderLock = folderLock;
        preparation = PrepareAsync(files);
        Certificate = host.Services.GetRequiredService<X509Certificate2>().ExportCertificatePem();
        OwnerKey = host.Services.GetRequiredService<Owner>().Key;
    }

    /// <summary>Where calls go.</summary>
    public Uri Address => host.Address;

    /// <summary>Where files and notices are.</summary>
    public Uri FileAddress => host.FileAddress!;

    /// <summary>The certificate that clients must trust, as PEM text.</summary>
    public string Certificate { get; }

    /// <summary>Opens the pages on which a player is taken back. Whoever has it owns this machine.</summary>
    public string OwnerKey { get; }

    public Maintenance Maintenance => host.Services.GetRequiredService<Maintenance>();

    /// <summary>Calls that nothing answers yet.</summary>
    public IReadOnlyList<RemoteMethod> Missing => host.Binder.Missing;

    /// <summary>The addresses under the names that the client's configuration gives them.</summary>
    public IReadOnlyDictionary<string, string> EndPoints => GameFiles.EndPoints(host.Services.GetRequiredService<HostAddresses>());

    /// <summary>Fails with an <see cref="IOException"/> when another server works in the same folder.</summary>
    public static async Task<GameServer> StartAsync(GameServerOptions options)
    {
        Directory.CreateDirectory(options.StateFolder);
        var folderLock = new FileStream(Path.Combine(options.StateFolder, "server.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        try
        {
            RpcLayerInitializer.Register();
            var certificate = LoopbackCertificate.LoadOrCreate(Path.Combine(options.StateFolder, "certificate.pfx"));
            var files = new GameFiles(options.ContentFolder);
            var host = await RpcHost.StartAsync(
                ServiceBinder.AnswersIn(typeof(GameServer).Assembly),
                services => AddServices(services, options, certificate),
                new() { Port = options.Port, FilePort = options.FilePort, Certificate = certificate, MapFiles = files.Map });
            return new(host, files, folderLock);
        }
        catch
        {
            await folderLock.DisposeAsync();
            throw;
        }
    }

    public async ValueTask DisposeAsync()
    {
        await preparation.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        await host.DisposeAsync();
        await folderLock.DisposeAsync();
    }

    /// <summary>Does once what the first client would have to wait for.</summary>
    private Task PrepareAsync(GameFiles files) => Task.WhenAll(Task.Run(AnswerFirstCallAsync), Task.Run(ReadyFirstRecordsAsync), files.PrepareAsync());

    private async Task AnswerFirstCallAsync()
    {
        using var channel = GrpcChannel.ForAddress(Address, new() { HttpHandler = new SocketsHttpHandler { SslOptions = { CertificateChainPolicy = host.Trust } } });
        await RemoteClients.Create<IAuth>(channel.CreateCallInvoker()).GetServiceStatusAsync().Reply;
    }

    private async Task ReadyFirstRecordsAsync()
    {
        var world = host.Services.GetRequiredService<World>();
        var records = host.Services.GetRequiredService<PlayerRecords>();
        if (world.State.Players is [.., var known])
        {
            await world.TakeTurnAsync(() => Task.FromResult(Payload.Serialize(records.Everything(known))), CancellationToken.None);
            return;
        }

        // Only a new player's device has no master data yet.
        var nobody = host.Services.GetRequiredService<NewPlayers>().Create(uid: 0, proposal: "", token: "", secret: "");
        Payload.Serialize(records.Everything(nobody));
        Payload.Serialize(host.Services.GetRequiredService<GameTables>().Master);
    }

    private static void AddServices(IServiceCollection services, GameServerOptions options, X509Certificate2 certificate)
    {
        services.AddSingleton(options.Time);
        services.AddSingleton(certificate);
        services.AddSingleton<Maintenance>();
        services.AddSingleton<Owner>();
        services.AddSingleton<OneTimeTokens>();
        services.AddSingleton(_ => GameTables.Load(Path.Combine(options.ContentFolder, "master")));
        services.AddSingleton(provider => new World(new StateFile(
            Path.Combine(options.StateFolder, "state.json"), options.Time, provider.GetRequiredService<ILogger<World>>())));
        services.AddSingleton<NewPlayers>();
        services.AddSingleton<CharacterRecords>();
        services.AddSingleton<DeckRecords>();
        services.AddSingleton<JobRecords>();
        services.AddSingleton<PlayerRecords>();
        services.AddSingleton<CharacterArrivals>();
        services.AddSingleton<Possessions>();
        services.AddHttpContextAccessor();
        services.AddScoped<Session>();
        services.Configure<GrpcServiceOptions>(grpc => grpc.Interceptors.Add<CallTurns>());
        if (options.Report is { } report)
        {
            services.AddLogging(logging => logging.AddProvider(new ReportingLogs(report)).SetMinimumLevel(LogLevel.Warning));
        }
    }
}
