namespace Solvane.Service.Api;

public interface IHelp : IRemoteService<IHelp>
{
    [OnlyAsks]
    UnaryResult<string> GetArticleBodyAsync(int articleId);

    UnaryResult<bool> SendOpinionAsync(string opinion);
}
