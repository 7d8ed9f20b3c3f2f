using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public class IHelpClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IHelp>(callInvoker, resolver), IHelp
{
    public static readonly Method<byte[], byte[]> GetArticleBodyMethod = UnaryMethod("GetArticleBody");
    public static readonly Method<byte[], byte[]> SendOpinionMethod = UnaryMethod("SendOpinion");

    public UnaryResult<string> GetArticleBodyAsync(int articleId) =>
        Call<string>(GetArticleBodyMethod, Pack(articleId));

    public UnaryResult<bool> SendOpinionAsync(string opinion) =>
        Call<bool>(SendOpinionMethod, Pack(opinion));
}
