/*
 * Declares the remote calls that fetch home login bonuses, mark one as read by its string id, and
 * reset them.
 */
using System.Reactive;
using Solvane.Share.Responses.Home;

namespace Solvane.Service.Api;

public interface IHomeLoginBonus : IRemoteService<IHomeLoginBonus>
{
    [OnlyAsks]
    UnaryResult<HomeLoginBonusResponse[]> GetAllBonusesAsync();

    UnaryResult<Unit> SetBonusAlreadyReadAsync(string targetId);

    UnaryResult<Unit> ResetHomeLoginBonusAsync();
}
