using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.ServiceDefinitions.Hubs.Battle;

public interface IBattleDebugClientService : IRemoteService<IBattleDebugClientService>;

/// <summary>The remote side offers no calls yet.</summary>
public class IBattleDebugClientServiceClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IBattleDebugClientService>(callInvoker, resolver), IBattleDebugClientService;
