using Solvane.Share.Responses.General;

namespace Solvane.Server;

internal sealed class General(GameTables tables, Session session, Players players, PlayerRecords records) : IAnswers<IGeneral>
{
    [Constant]
    public string GetMasterInitialDataHashAsync() => tables.Hash;

    [Constant]
    public InitialDataWithHash GetInitialMasterDataAsync() => new() { Hash = tables.Hash, Data = tables.Master };

    [Constant]
    public ServerSendConfigResponse GetServerSendConfigAsync() => new();

    public InitialUserDataResponse GetInitialUserDataAsync()
    {
        players.LogIn(session.Player);
        return records.Everything(session.Player);
    }
}
