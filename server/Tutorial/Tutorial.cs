using Solvane.Share.Responses.Tutorial;

namespace Solvane.Server;

internal sealed class Tutorial : IAnswers<ITutorial>
{
    public UserTutorialResponse GetUserTutorialDataAsync() => TutorialRecords.Ended();
}
