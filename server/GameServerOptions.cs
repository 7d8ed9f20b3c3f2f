using Microsoft.Extensions.DependencyInjection;

namespace Solvane.Server;

/// <summary>What a <see cref="GameServer"/> needs to know.</summary>
public sealed class GameServerOptions
{
    /// <summary>The server's own folder. One server at a time works in it.</summary>
    public required string StateFolder { get; init; }

    /// <summary>The folder "content" with master tables, resources and bundles.</summary>
    public required string ContentFolder { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Whether players who register begin with the tutorial. Otherwise they are past it and all its lessons.</summary>
    public bool TeachesNewPlayers { get; init; }

    /// <summary>How many new players one address may bring in a day. Several people behind one router stay far below it.</summary>
    public int NewPlayersPerAddress { get; init; } = 20;

    /// <summary>Makes the server's luck the same in every run.</summary>
    public int? Seed { get; init; }

    /// <summary>Fails a turn that changes a document which it has only searched for. Slow, and meant for tests.</summary>
    public bool Audits { get; init; }

    /// <summary>Hears what went wrong and what isn't answered, on any thread.</summary>
    public Action<string>? Report { get; init; }

    /// <summary>Hears who comes and who goes, on any thread.</summary>
    public Action<string>? Greet { get; init; }

    /// <inheritdoc cref="RpcHostOptions.PublicAddress"/>
    public Uri? PublicAddress { get; init; }

    /// <summary>0 takes any free one. A server that comes back keeps its clients when it takes its old ports.</summary>
    public int Port { get; init; }

    /// <summary>The port of files and notices; 0 takes any free one.</summary>
    public int FilePort { get; init; }

    /// <summary>Adds hooks to those of the areas.</summary>
    internal Action<IServiceCollection>? AddServices { get; init; }
}
