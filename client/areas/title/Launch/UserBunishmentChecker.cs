namespace Solvane.Quorin.Logics.Initial;

/// <summary>Asks the server whether the player may still play.</summary>
public sealed class UserBunishmentChecker
{
    public IObservable<bool> IsBunishedUserAsync() => new SolvaneClient().Loading.IsBunishedUserAsync();
}
