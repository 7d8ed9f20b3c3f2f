using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public interface IEnemy : IRemoteService<IEnemy>;

/// <summary>The remote side offers no calls yet.</summary>
public class IEnemyClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IEnemy>(callInvoker, resolver), IEnemy;
