using Solvane.Server.Rpc;
using Solvane.Service.Api;
using Solvane.Share.Responses.Tutorial;

namespace Solvane.Server;

internal sealed class Tutorial : IAnswers<ITutorial>
{
    public UserTutorialResponse GetUserTutorialDataAsync() => PlayerRecords.Tutorial();
}
