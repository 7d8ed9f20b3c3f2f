using System.Security.Cryptography;

namespace Solvane.Server;

/// <summary>How a person proves to be a player. Residents have none.</summary>
/// <param name="Uid">The player.</param>
/// <param name="Proposal">The token that the device proposed when it registered.</param>
/// <param name="Token">Names the player in every call.</param>
/// <param name="Secret">Signs the player's calls.</param>
internal sealed record Account(uint Uid, string Proposal, string Token, string Secret) : IIndexed
{
    public long Id => Uid;

    public IEnumerable<object> Keys => [Proposal, Token];

    public override string ToString() => $"{nameof(Account)} {Uid}";
}

/// <summary>Opens accounts and finds them.</summary>
internal sealed class Accounts(Store store)
{
    public Account Open(uint uid, string proposal) => store.Add(new Account(uid, proposal, NewKey(), NewKey()));

    public Account? FindByProposal(string proposal) => store.With<Account>(proposal).FirstOrDefault(account => account.Proposal == proposal);

    public Account? FindByToken(string token) => store.With<Account>(token).FirstOrDefault(account => account.Token == token);

    private static string NewKey() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));
}
