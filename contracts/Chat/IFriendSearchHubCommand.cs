/*
 * Defines a contract without methods and its client, which merely passes the call invoker and
 * resolver to the base class.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.ServiceDefinitions.Hubs.Chat;

public interface IFriendSearchHubCommand : IRemoteService<IFriendSearchHubCommand>;

/// <summary>The remote side offers no calls yet.</summary>
public class IFriendSearchHubCommandClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IFriendSearchHubCommand>(callInvoker, resolver), IFriendSearchHubCommand;
