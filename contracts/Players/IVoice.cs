using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public interface IVoice : IRemoteService<IVoice>;

/// <summary>The remote side offers no calls yet.</summary>
public class IVoiceClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IVoice>(callInvoker, resolver), IVoice;
