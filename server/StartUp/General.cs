using Solvane.Server.Rpc;
using Solvane.Server.Tables;
using Solvane.Service.Api;
using Solvane.Share.Responses.General;

namespace Solvane.Server;

internal sealed class General(GameTables tables, Session session, PlayerRecords records, TimeProvider time) : IAnswers<IGeneral>
{
    public string GetMasterInitialDataHashAsync() => tables.Hash;

    public InitialDataWithHash GetInitialMasterDataAsync() => new() { Hash = tables.Hash, Data = tables.Master };

    public ServerSendConfigResponse GetServerSendConfigAsync() => new();

    public InitialUserDataResponse GetInitialUserDataAsync()
    {
        session.Player.LastLogin = time.GetUtcNow();
        return records.Everything(session.Player);
    }
}
