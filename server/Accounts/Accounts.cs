using System.Security.Cryptography;

namespace Solvane.Server;

/// <summary>How a person proves to be a player. Residents have none.</summary>
/// <param name="Uid">The player.</param>
/// <param name="Proposal">The token that the device proposed when it registered.</param>
/// <param name="Token">Names the player in every call.</param>
/// <param name="Secret">Signs the player's calls.</param>
internal sealed record Account(uint Uid, string Proposal, string Token, string Secret) : IDocument
{
    public long Id => Uid;

    public override string ToString() => $"{nameof(Account)} {Uid}";
}

/// <summary>Opens accounts and finds them.</summary>
internal sealed class Accounts(Store store)
{
    private readonly Dictionary<string, uint> uidByToken = [];

    public Account Open(uint uid, string proposal) => store.Add(new Account(uid, proposal, NewKey(), NewKey()));

    public Account? FindByProposal(string proposal) => store.All<Account>().FirstOrDefault(account => account.Proposal == proposal);

    public Account? FindByToken(string token)
    {
        var account = uidByToken.TryGetValue(token, out var uid)
            ? store.Peek<Account>(uid)
            : store.All<Account>().FirstOrDefault(account => account.Token == token);
        if (account is not null)
        {
            uidByToken[token] = account.Uid;
        }

        return account;
    }

    private static string NewKey() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));
}
