using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public class IHelpClient : ServiceClient<IHelp>, IHelp
{
    private static readonly Method<byte[], byte[]> GetArticleBodyMethod = UnaryMethod("IHelp", "GetArticleBody");
    private static readonly Method<byte[], byte[]> SendOpinionMethod = UnaryMethod("IHelp", "SendOpinion");

    public IHelpClient()
    {
    }

    public IHelpClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<string> GetArticleBodyAsync(int articleId) =>
        Call<string>(GetArticleBodyMethod, Pack(articleId));

    public UnaryResult<bool> SendOpinionAsync(string opinion) =>
        Call<bool>(SendOpinionMethod, Pack(opinion));

    protected override ServiceClient<IHelp> Create() => new IHelpClient();
}
