using System.Collections.Concurrent;
using System.Security.Cryptography;

namespace Solvane.Server;

/// <summary>Lets a page know which player asks for it. Each player has one token at most, and it serves once.</summary>
internal sealed class OneTimeTokens
{
    private readonly ConcurrentDictionary<uint, string> byUid = new();

    public string Issue(uint uid) => byUid[uid] = RandomNumberGenerator.GetHexString(32);

    public bool TryRedeem(uint uid, string token) => byUid.TryRemove(new(uid, token));
}
