using System.Reactive.Threading.Tasks;
using Server.Tests;
using Solvane.Rpc;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.Share.Responses.General;

namespace Client.Tests.Data;

/// <summary>What the game's own server tells a new player.</summary>
internal static class SampleGame
{
    private static readonly (InitialDataWithHash Master, InitialUserDataResponse User) replies = Task.Run(AskAsync).Result;

    public static InitialDataWithHash Master => replies.Master;

    /// <summary>A copy that a test may change.</summary>
    public static InitialUserDataResponse User
    {
        get
        {
            var data = Payload.Deserialize<InitialUserDataResponse>(Payload.Serialize(replies.User));

            // A record of an earlier day would be asked for every second, also under later tests.
            data.UserResponse.UserApBoostCountResponse.LastUpdate = DateTime.MaxValue;

            // A suggestion to join a guild would open over the home screen.
            data.UserGuildPromptResponses = [];
            return data;
        }
    }

    private static async Task<(InitialDataWithHash, InitialUserDataResponse)> AskAsync()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            await using var server = await GameServer.StartAsync(new() { StateFolder = folder.FullName, ContentFolder = Resources.ContentRoot });
            using var client = await new GameClient(server).RegisterAsync();
            var general = client.Service<IGeneral>();
            return (await general.GetInitialMasterDataAsync().Reply.ToTask(), await general.GetInitialUserDataAsync().Reply.ToTask());
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
