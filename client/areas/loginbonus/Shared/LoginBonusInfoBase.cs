using Solvane.Share.Responses.LoginBonus;

namespace Solvane.Quorin.Areas.LoginBonus.Scripts;

/// <summary>What one of the login bonuses has to show.</summary>
public abstract class LoginBonusInfoBase
{
    /// <summary>Lets the server hand out what today's login has earned, and tells what that was.</summary>
    public static IObservable<LoginBonusResponse> GetLoginBonusResponseAsync() => new SolvaneClient().LoginBonus.UnlockBonusesAsync();
}
