using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public class IEnemyClient : ServiceClient<IEnemy>, IEnemy
{
    public IEnemyClient()
    {
    }

    public IEnemyClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    protected override ServiceClient<IEnemy> Create() => new IEnemyClient();
}
