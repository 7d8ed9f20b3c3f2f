using Solvane.Server.Rpc;
using Solvane.Service.Api;
using Solvane.Share.Enums;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

internal sealed class User(Session session, PlayerRecords records) : IAnswers<IUser>
{
    public int GetClearCacheAndMarkAsDoneAsync() => (int)ClearCacheType.None;

    public UserResponse GetUserDataAsync() => records.User(session.Player);
}
