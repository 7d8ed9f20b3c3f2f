using Solvane.Share.Responses.Tutorial;

namespace Solvane.Server;

internal sealed class Tutorial(Session session, TutorialRecords records) : IAnswers<ITutorial>
{
    public UserTutorialResponse GetUserTutorialDataAsync() => records.Of(session.Player);
}
