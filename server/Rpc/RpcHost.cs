using System.Net;
using System.Net.NetworkInformation;
using System.Security.Cryptography.X509Certificates;
using Grpc.Core;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.DependencyInjection.Extensions;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Solvane.Server.Rpc;

/// <summary>Answers the game's calls over TLS.</summary>
public sealed class RpcHost : IAsyncDisposable
{
    /// <summary>In bytes. Calls are refused from half of it on, but only when all of them has come.</summary>
    private const int LongestCall = 1 << 17;

    /// <summary>In bytes. Whoever sends more waits until the caller has read some of it.</summary>
    internal const int LongestUnread = 1 << 14;

    /// <summary>From one home. A game has a dozen while it downloads, and several people may live behind one router.</summary>
    private const int MostConnections = 256;

    /// <summary>From one home. Most of a game's fifty are streams.</summary>
    private const int MostCalls = 500;

    private readonly WebApplication application;
    private Task? stopping;

    private RpcHost(WebApplication application)
    {
        this.application = application;
        Binder = application.Services.GetRequiredService<ServiceBinder>();
        var addresses = application.Services.GetRequiredService<HostAddresses>();
        Address = addresses.Calls;
        FileAddress = addresses.Files;
    }

    public ServiceBinder Binder { get; }

    public IServiceProvider Services => application.Services;

    public Uri Address { get; }

    /// <summary>Where files and pages are, if there are any.</summary>
    public Uri? FileAddress { get; }

    /// <summary>What a client needs to trust this host, as the chain policy of its TLS options.</summary>
    public X509ChainPolicy Trust => new()
    {
        TrustMode = X509ChainTrustMode.CustomRootTrust,
        CustomTrustStore = { X509CertificateLoader.LoadCertificate(Services.GetRequiredService<X509Certificate2>().RawData) },
        RevocationMode = X509RevocationMode.NoCheck,
    };

    /// <param name="answers">Classes that implement <see cref="IAnswers{TService}"/>; each call gets its own object unless the services say otherwise.</param>
    /// <param name="addServices">Adds what the answers take in their constructors, and the host's certificate, if it isn't to be a fresh one.</param>
    /// <param name="options">Where and how to listen.</param>
    public static async Task<RpcHost> StartAsync(IEnumerable<Type> answers, Action<IServiceCollection>? addServices = null, RpcHostOptions? options = null)
    {
        options ??= new();
        var types = answers.ToArray();
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.Services.AddSingleton(options);
        addServices?.Invoke(builder.Services);
        builder.Services.TryAddSingleton(TimeProvider.System);
        builder.Services.TryAddSingleton<HostAddresses>();
        builder.Services.TryAddSingleton(static _ => LoopbackCertificate.Create());
        builder.Services.AddSingleton<IHostLifetime, OwnerLifetime>();
        builder.Services.AddLogging().AddRoutingCore().AddRateLimiter(static _ => { }).AddGrpc(static grpc => grpc.MaxReceiveMessageSize = LongestCall);
        builder.Services.AddSingleton(services => new ServiceBinder(
            types,
            static (type, context) => context.GetHttpContext().RequestServices.GetRequiredService(type),
            services.GetRequiredService<ILogger<ServiceBinder>>()));
        foreach (var type in types)
        {
            builder.Services.TryAddScoped(type);
        }

        builder.WebHost.UseKestrelCore().UseKestrelHttpsConfiguration().ConfigureKestrel(kestrel => Listen(kestrel, options));
        var application = builder.Build();
        if (options.PublicAddress is not null)
        {
            application.UseRateLimiter(new() { GlobalLimiter = Homes.Limit(MostCalls, queue: 0).WithTranslatedKey<HttpContext>(static caller => caller.Connection, leaveOpen: false) });
            application.Use(FinishAsync);
        }

        foreach (var service in application.Services.GetRequiredService<ServiceBinder>().Bind())
        {
            application.MapGrpcService(service);
        }

        options.MapFiles?.Invoke(application);
        try
        {
            await application.StartAsync();
            return new RpcHost(application);
        }
        catch
        {
            await application.DisposeAsync();
            throw;
        }
    }

    /// <summary>Takes no more calls, and ends open ones at once. The services stay.</summary>
    public Task StopAsync() => stopping ??= application.StopAsync(new CancellationToken(canceled: true));

    public async ValueTask DisposeAsync()
    {
        await StopAsync();
        await application.DisposeAsync();
    }

    private static void Listen(KestrelServerOptions kestrel, RpcHostOptions options)
    {
        var certificate = kestrel.ApplicationServices.GetRequiredService<X509Certificate2>();
        kestrel.Limits.MaxResponseBufferSize = LongestUnread;
        if (options.PublicAddress is { } place)
        {
            // A game that has lost its way here would never be missed.
            kestrel.Limits.Http2.KeepAlivePingDelay = TimeSpan.FromSeconds(30);
            if (IPAddress.TryParse(place.Host, out var address) && IsOwn(address))
            {
                kestrel.Listen(address, place.Port, Secure);
            }
            else
            {
                kestrel.ListenAnyIP(place.Port, Secure);
            }

            return;
        }

        kestrel.Listen(IPAddress.Loopback, options.Port, endPoint =>
        {
            endPoint.Protocols = HttpProtocols.Http2;
            endPoint.UseHttps(certificate);
        });
        if (options.MapFiles is not null)
        {
            kestrel.Listen(IPAddress.Loopback, options.FilePort, endPoint => endPoint.Protocols = HttpProtocols.Http1);
        }

        void Secure(ListenOptions endPoint)
        {
            var limiter = Homes.LimitConnections(MostConnections);
            endPoint.Use(next => async connection =>
            {
                using var place = limiter.AttemptAcquire(connection);
                if (place.IsAcquired)
                {
                    await next(connection);
                }
            });
            endPoint.UseHttps(certificate);
            endPoint.Use(FairReading.Listen);
        }
    }

    /// <summary>Counts a call as open until the caller has taken all of its reply, or has gone. Who reads none fills no memory.</summary>
    private static async Task FinishAsync(HttpContext caller, RequestDelegate next)
    {
        await next(caller);
        if (caller.Response.BodyWriter is { CanGetUnflushedBytes: true, UnflushedBytes: > 0 } reply)
        {
            await reply.FlushAsync();
        }
    }

    /// <summary>Whether this machine has an address. A router that passes calls on has another.</summary>
    private static bool IsOwn(IPAddress address) => IPAddress.IsLoopback(address)
        || NetworkInterface.GetAllNetworkInterfaces().SelectMany(static network => network.GetIPProperties().UnicastAddresses).Any(own => own.Address.Equals(address));

    /// <summary>The host runs until its owner ends it, whatever the system asks the program for.</summary>
    private sealed class OwnerLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
