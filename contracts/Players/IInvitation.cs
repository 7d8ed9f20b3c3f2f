namespace Solvane.Service.Api;

public interface IInvitation : IRemoteService<IInvitation>
{
    UnaryResult<string> GetGuidAsync(string guid);
}
