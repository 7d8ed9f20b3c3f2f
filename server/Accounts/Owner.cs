using System.Security.Cryptography;
using System.Text;

namespace Solvane.Server;

/// <summary>
/// Whoever runs the server. Others on the machine can reach its pages too, so the key is handed over within the program and is a
/// new one at each start.
/// </summary>
internal sealed class Owner(GameServerOptions options)
{
    /// <summary>Whether players are found again by the machine that they play on. On a server for others nobody can prove to be a player's owner.</summary>
    public bool VouchesForPlayers => options.PublicAddress is null;

    public string Key { get; } = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));

    public bool Has(string key) => CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(Key), Encoding.UTF8.GetBytes(key));
}
