using Grpc.Core;
using Solvane.ServiceDefinitions.Hubs;
using Solvane.Share.Exceptions;

namespace Solvane.Server;

/// <summary>The calls of a battle's channel aren't signed. One signed call admits its connection, whose id then stands for the player.</summary>
[Anonymous]
internal sealed class HubAuthentication(Session session, Connections connections) : IAnswers<IHubAuthentication>
{
    public bool AuthenticateAsync()
    {
        try
        {
            return connections.TryAdmit(session.ConnectionId, session.CheckSignature());
        }
        catch (Exception error) when (error is SolvaneStatusException or RpcException)
        {
            return false;
        }
    }
}

/// <summary>The connections that were admitted since the start: of each player the latest few.</summary>
internal sealed class Connections
{
    private const int MostPerPlayer = 16;

    private readonly Dictionary<string, uint> uidById = [];
    private readonly Dictionary<uint, Queue<string>> idsByUid = [];

    /// <summary>An id must be too long to guess, and nobody else's.</summary>
    public bool TryAdmit(string id, uint uid)
    {
        if (Guid.TryParse(id, out _) && uidById.TryAdd(id, uid))
        {
            var ids = idsByUid.GetValueOrDefault(uid) ?? (idsByUid[uid] = []);
            ids.Enqueue(id);
            if (ids.Count > MostPerPlayer)
            {
                uidById.Remove(ids.Dequeue());
            }
        }

        return Find(id) == uid;
    }

    public uint? Find(string id) => uidById.TryGetValue(id, out var uid) ? uid : null;
}
