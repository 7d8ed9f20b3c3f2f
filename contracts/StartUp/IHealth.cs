using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public interface IHealth : IRemoteService<IHealth>;

/// <summary>The remote side offers no calls yet.</summary>
public class IHealthClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IHealth>(callInvoker, resolver), IHealth;
