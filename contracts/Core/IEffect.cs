using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public interface IEffect : IRemoteService<IEffect>;

/// <summary>The remote side offers no calls yet.</summary>
public class IEffectClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IEffect>(callInvoker, resolver), IEffect;
