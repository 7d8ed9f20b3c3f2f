using System.Reactive.Linq;
using System.Security.Cryptography.X509Certificates;
using Grpc.Net.Client;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;
using Solvane.Rpc;

namespace Solvane.Server;

/// <summary>
/// The game's server. Calls go over TLS, with a certificate made at the first start. Files and pages do so too if others reach the
/// server; on its own machine they go over plain HTTP, so that the player's browser shows them without a warning.
/// </summary>
public sealed class GameServer : IAsyncDisposable
{
    /// <summary>How Windows, Linux and macOS say that somebody else has a file.</summary>
    private static readonly int[] inUse = [unchecked((int)0x80070020), 11, 35];

    private static readonly TimeSpan nextTry = 30.Seconds();

    private readonly RpcHost host;
    private readonly FileStream folderLock;
    private readonly CancellationTokenSource closing = new();
    private readonly Task preparation;
    private World? world;

    private GameServer(RpcHost host, GameFiles files, FileStream folderLock)
    {
        this.host = host;
        this.folderLock = folderLock;
        Ready = Task.Run(SettleAsync);

        // Does once what the first client would have to wait for.
        preparation = Task.WhenAll(ReadStateAsync(), Task.Run(AnswerFirstCallAsync), files.PrepareAsync());
        OwnerKey = host.Services.GetRequiredService<Owner>().Key;
    }

    /// <summary>Where calls go.</summary>
    public Uri Address => host.Address;

    /// <summary>Where files and notices are.</summary>
    public Uri FileAddress => host.FileAddress!;

    /// <summary>Opens the pages on which a player is taken back. Whoever has it owns this machine.</summary>
    public string OwnerKey { get; }

    /// <summary>Ends when the residents have moved in. Calls are answered before.</summary>
    public Task Ready { get; }

    public Incidents Incidents => Get<Incidents>();

    public Maintenance Maintenance => host.Services.GetRequiredService<Maintenance>();

    /// <summary>Calls that nothing answers.</summary>
    public IReadOnlyList<RemoteMethod> Missing => host.Binder.Missing;

    /// <summary>What a client has to know of the server, under the names of its own settings.</summary>
    public IReadOnlyDictionary<string, string> EndPoints => GameFiles.EndPoints(host.Services);

    /// <summary>
    /// Fails with a <see cref="FolderInUseException"/> when another server works in the same folder, and with a <see cref="FormatException"/>
    /// that names the file when a table is damaged.
    /// </summary>
    public static async Task<GameServer> StartAsync(GameServerOptions options)
    {
        // What was copied back from a disc or a backup may all be marked read-only.
        foreach (var file in Directory.CreateDirectory(options.StateFolder).GetFiles().Where(static file => file.IsReadOnly))
        {
            file.IsReadOnly = false;
        }

        var folderLock = LockFolder(options.StateFolder);
        RpcHost? host = null;
        try
        {
            RpcLayerInitializer.Register();
            var files = new GameFiles(options.ContentFolder);
            var answers = ServiceBinder.AnswersIn(typeof(GameServer).Assembly).ToArray();
            host = await RpcHost.StartAsync(
                answers,
                services => AddServices(services, options, answers),
                new() { PublicAddress = options.PublicAddress, Port = options.Port, FilePort = options.FilePort, MapFiles = files.Map });
            await Task.Run(host.Services.GetRequiredService<GameTables>);
            return new(host, files, folderLock);
        }
        catch
        {
            await (host?.DisposeAsync() ?? ValueTask.CompletedTask);
            await folderLock.DisposeAsync();
            throw;
        }
    }

    /// <summary>Whether the server couldn't start because somebody else, such as a backup or a virus scanner, has one of its files. That passes.</summary>
    public static bool IsInUse(IOException error) => error is FolderInUseException || inUse.Contains(error.HResult);

    /// <summary>One of the server's services or tables. Operations on players need a turn.</summary>
    public T Get<T>() => ActivatorUtilities.GetServiceOrCreateInstance<T>(host.Services);

    /// <summary>Works on a player in a turn, as a call would.</summary>
    public Task<T> TakeTurnAsync<T>(uint uid, Func<Player, T> work) => Task.Run(async () =>
    {
        await Get<Agenda>().CatchUpAsync();
        return await Get<World>().TakeTurnAsync(() => work(Get<Players>().Get(uid)));
    });

    public Task TakeTurnAsync(uint uid, Action<Player> work) => TakeTurnAsync(uid, player =>
    {
        work(player);
        return true;
    });

    /// <summary>Turns a player who has only registered into a prepared one.</summary>
    public async Task PrepareAsync(uint uid, PreparedPlayer kind)
    {
        await Ready.ConfigureAwait(false);
        await TakeTurnAsync(uid, player => Get<Players>().Prepare(player, kind)).ConfigureAwait(false);
    }

    /// <summary>Ends when all errands have run that are due. For whoever has moved the clock and can't wait for a timer or a call.</summary>
    public Task CatchUpAsync() => Get<Agenda>().MayBeDue ? Task.Run(() => Get<Agenda>().CatchUpAsync()) : Task.CompletedTask;

    public async ValueTask DisposeAsync()
    {
        await closing.CancelAsync().ConfigureAwait(false);
        await preparation.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        await host.StopAsync();

        // A turn that is still running needs the services.
        await (world?.CloseAsync() ?? Task.CompletedTask);
        await host.DisposeAsync();
        await folderLock.DisposeAsync();
    }

    private static FileStream LockFolder(string folder)
    {
        var path = Path.Combine(folder, "server.lock");
        try
        {
            return new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException error) when (IsInUse(error))
        {
            throw new FolderInUseException(folder, error);
        }
    }

    private static void AddServices(IServiceCollection services, GameServerOptions options, Type[] answers)
    {
        var incidents = new Incidents();
        services.AddLogging(logging => logging
            .AddProvider(incidents.Listen(options.Report))
            .SetMinimumLevel(LogLevel.Warning)
            .AddFilter(typeof(ServiceBinder).FullName, LogLevel.Information));
        services.AddSingleton(incidents);
        services.AddSingleton(options);
        services.AddSingleton<TimeProvider>(new ServerClock(options.Time));
        services.AddSingleton(options.Seed is { } seed ? new Random(seed) : new Random());
        services.AddSingleton(static provider => ActivatorUtilities.CreateInstance<KeptCertificate>(provider).Load());
        services.AddSingleton(_ => GameTables.Load(Path.Combine(options.ContentFolder, "master")));
        services.AddSingleton<ICallGate, CallTurns>();
        services.AddSingleton<WebPages>();
        services.AddHttpContextAccessor();
        services.AddScoped<Session>();
        options.AddServices?.Invoke(services);
        services.AddAreas([.. answers, typeof(CallTurns), typeof(Session), typeof(WebPages), typeof(KeptCertificate)]);
    }

    private async Task AnswerFirstCallAsync()
    {
        // It knows its own certificate, which needn't name the address.
        var certificate = Get<X509Certificate2>();
        using var channel = GrpcChannel.ForAddress(Address, new()
        {
            HttpHandler = new SocketsHttpHandler { SslOptions = { RemoteCertificateValidationCallback = (_, shown, _, _) => certificate.Equals(shown) } },
        });

        // A router may let nobody behind it reach its own address, and then nothing ever answers.
        await RemoteClients.Create<IGeneral>(channel.CreateCallInvoker()).WithCancellationToken(closing.Token).GetInitialMasterDataAsync().Reply;
    }

    private async Task ReadStateAsync()
    {
        await Ready;
        foreach (var kind in Discovery.ClassesOf<IIndexed>())
        {
            await Get<World>().TakeTurnAsync(() => Get<Store>().Prepare(kind), closing.Token);
        }
    }

    private async Task SettleAsync()
    {
        while (true)
        {
            try
            {
                await MoveInAsync();
                return;
            }
            catch (NotSavedException error)
            {
                Get<ILogger<GameServer>>().LogWarning("The residents have to wait: {Reason}", error.Message);
                await Task.Delay(nextTry, Get<TimeProvider>(), closing.Token);
            }
            catch (Exception error) when (error is not OperationCanceledException)
            {
                Get<ILogger<GameServer>>().LogError(error, "The residents couldn't move in.");
                throw;
            }
        }
    }

    /// <summary>Goes on where an earlier try, or an earlier run of the server, has ended.</summary>
    private async Task MoveInAsync()
    {
        world = Get<World>();
        await world.TakeTurnAsync(Get<LostPages>().Announce);

        // The first player whom the server reads and describes takes longest, so that is none who waits.
        var first = Get<Residents>().Uids[0];
        await world.TakeTurnAsync(() => Get<Residents>().SetUp(Get<Players>().Get(first)));
        await TakeTurnAsync(first, player => Payload.Serialize(Get<PlayerRecords>().Everything(player)));
        await Get<Neighbourhood>().SettleAsync(closing.Token);
    }
}
