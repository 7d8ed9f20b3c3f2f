using System.Reactive;
using Solvane.Share.Responses.Help;
using Solvane.Share.Responses.News;

namespace Solvane.Service.Api;

public interface INews : IRemoteService<INews>
{
    [OnlyAsks]
    UnaryResult<NewsResponse> GetUnreadCountAsync(DateTime lastViewTime);

    [OnlyAsks]
    UnaryResult<NewsInfoTopResponse> GetNewsPageAsync(int currentPage, NewsCategory? category, NewsViewType viewType);

    [OnlyAsks]
    UnaryResult<NewsMasterResponse> GetTargetNewsAsync(int newsId, int moveCount);

    [OnlyAsks]
    UnaryResult<NewsInfoResponse> GetTargetUserNewsAsync(int newsId, int moveCount);

    [OnlyAsks]
    UnaryResult<NewsInfoResponse[]> GetBugNewsAsync(int num);

    UnaryResult<Unit> SetNewsAlreadyReadAsync(int[] targetNewsIds);

    UnaryResult<NewsRewardResponse> GetRewardAsync(int targetNewsId);
}
