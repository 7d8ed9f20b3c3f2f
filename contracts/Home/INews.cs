using System.Reactive;
using Solvane.Share.Responses.Help;
using Solvane.Share.Responses.News;

namespace Solvane.Service.Api;

public interface INews : IRemoteService<INews>
{
    UnaryResult<NewsResponse> GetUnreadCountAsync(DateTime lastViewTime);

    UnaryResult<NewsInfoTopResponse> GetNewsPageAsync(int currentPage, NewsCategory? category, NewsViewType viewType);

    UnaryResult<NewsMasterResponse> GetTargetNewsAsync(int newsId, int moveCount);

    UnaryResult<NewsInfoResponse> GetTargetUserNewsAsync(int newsId, int moveCount);

    UnaryResult<NewsInfoResponse[]> GetBugNewsAsync(int num);

    UnaryResult<Unit> SetNewsAlreadyReadAsync(int[] targetNewsIds);

    UnaryResult<NewsRewardResponse> GetRewardAsync(int targetNewsId);
}
