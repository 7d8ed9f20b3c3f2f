using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public interface IAudio : IRemoteService<IAudio>;

/// <summary>The remote side offers no calls yet.</summary>
public class IAudioClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IAudio>(callInvoker, resolver), IAudio;
