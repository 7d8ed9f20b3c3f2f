using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Help;
using Solvane.Share.Responses.News;

namespace Solvane.Service.Api;

public class INewsClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<INews>(callInvoker, resolver), INews
{
    public static readonly Method<byte[], byte[]> GetUnreadCountMethod = UnaryMethod("GetUnreadCount");
    public static readonly Method<byte[], byte[]> GetNewsPageMethod = UnaryMethod("GetNewsPage");
    public static readonly Method<byte[], byte[]> GetTargetNewsMethod = UnaryMethod("GetTargetNews");
    public static readonly Method<byte[], byte[]> GetTargetUserNewsMethod = UnaryMethod("GetTargetUserNews");
    public static readonly Method<byte[], byte[]> GetBugNewsMethod = UnaryMethod("GetBugNews");
    public static readonly Method<byte[], byte[]> SetNewsAlreadyReadMethod = UnaryMethod("SetNewsAlreadyRead");
    public static readonly Method<byte[], byte[]> GetRewardMethod = UnaryMethod("GetReward");

    public UnaryResult<NewsResponse> GetUnreadCountAsync(DateTime lastViewTime) =>
        Call<NewsResponse>(GetUnreadCountMethod, Pack(lastViewTime));

    public UnaryResult<NewsInfoTopResponse> GetNewsPageAsync(int currentPage, NewsCategory? category, NewsViewType viewType) =>
        Call<NewsInfoTopResponse>(GetNewsPageMethod, Pack(currentPage, category, viewType));

    public UnaryResult<NewsMasterResponse> GetTargetNewsAsync(int newsId, int moveCount) =>
        Call<NewsMasterResponse>(GetTargetNewsMethod, Pack(newsId, moveCount));

    public UnaryResult<NewsInfoResponse> GetTargetUserNewsAsync(int newsId, int moveCount) =>
        Call<NewsInfoResponse>(GetTargetUserNewsMethod, Pack(newsId, moveCount));

    public UnaryResult<NewsInfoResponse[]> GetBugNewsAsync(int num) =>
        Call<NewsInfoResponse[]>(GetBugNewsMethod, Pack(num));

    public UnaryResult<Unit> SetNewsAlreadyReadAsync(int[] targetNewsIds) =>
        Call<Unit>(SetNewsAlreadyReadMethod, Pack(targetNewsIds));

    public UnaryResult<NewsRewardResponse> GetRewardAsync(int targetNewsId) =>
        Call<NewsRewardResponse>(GetRewardMethod, Pack(targetNewsId));
}
