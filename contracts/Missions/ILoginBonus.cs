/*
 * Declares one call that unlocks login bonuses and returns their state.
 */
using Solvane.Share.Responses.LoginBonus;

namespace Solvane.Service.Api;

public interface ILoginBonus : IRemoteService<ILoginBonus>
{
    UnaryResult<LoginBonusResponse> UnlockBonusesAsync();
}
