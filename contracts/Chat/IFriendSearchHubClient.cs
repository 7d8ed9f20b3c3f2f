using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.ServiceDefinitions.Hubs.Chat;

public interface IFriendSearchHubClient : IRemoteService<IFriendSearchHubClient>;

/// <summary>The remote side offers no calls yet.</summary>
public class IFriendSearchHubClientClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IFriendSearchHubClient>(callInvoker, resolver), IFriendSearchHubClient;
