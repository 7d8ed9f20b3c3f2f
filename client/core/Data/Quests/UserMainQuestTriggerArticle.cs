using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Data.Quest;

/// <summary>The articles of the main quest, and which of them the player has still to read.</summary>
public sealed class UserMainQuestTriggerArticle
{
    private Dictionary<int, UserMainQuestTriggerArticleResponse> articles = [];

    public UserMainQuestTriggerArticleResponse[] All { get; private set; } = [];

    public IReadOnlyDictionary<int, UserMainQuestTriggerArticleResponse> ByTriggerId => articles;

    public void Update(UserMainQuestTriggerArticleResponse[]? allResponses)
    {
        if (allResponses is null)
        {
            return;
        }

        articles = allResponses.ToDictionary(article => article.TriggerId);
        All = allResponses;
    }

    /// <summary>Marks an article once the server has.</summary>
    public IObservable<Unit> MarkMainQuestTriggerArticleReadAsync(int triggerId) => new SolvaneClient().Quest.MarkMainQuestTriggerArticleReadAsync(triggerId).Do(_ =>
    {
        articles[triggerId] = new() { TriggerId = triggerId, IsRequiredRead = false };
        All = [.. articles.Values];
    });
}
