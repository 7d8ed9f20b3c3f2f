using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public interface ITotalLoginBonus : IRemoteService<ITotalLoginBonus>;

/// <summary>The remote side offers no calls yet.</summary>
public class ITotalLoginBonusClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<ITotalLoginBonus>(callInvoker, resolver), ITotalLoginBonus;
