using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public interface IAvatar : IRemoteService<IAvatar>;

/// <summary>The remote side offers no calls yet.</summary>
public class IAvatarClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IAvatar>(callInvoker, resolver), IAvatar;
