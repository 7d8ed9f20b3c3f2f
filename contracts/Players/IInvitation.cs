/*
 * Declares one remote query that takes a guid string and returns a string.
 */
namespace Solvane.Service.Api;

public interface IInvitation : IRemoteService<IInvitation>
{
    [OnlyAsks]
    UnaryResult<string> GetGuidAsync(string guid);
}
