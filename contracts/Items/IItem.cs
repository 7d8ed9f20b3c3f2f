using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public interface IItem : IRemoteService<IItem>;

/// <summary>The remote side offers no calls yet.</summary>
public class IItemClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IItem>(callInvoker, resolver), IItem;
