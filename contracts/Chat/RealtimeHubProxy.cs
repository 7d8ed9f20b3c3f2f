using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;

namespace Solvane.ServiceDefinitions.Hubs.Chat;

/// <summary>The three sides of a realtime hub: calls to it, streams from it, and what it is told.</summary>
public class RealtimeHubProxy<TServer, TClient, TClientListener>(TServer invoke, TClient receive, TClientListener publish)
{
    public TServer Invoke { get; } = invoke;

    public TClient Receive { get; } = receive;

    public TClientListener Publish { get; } = publish;
}

/// <summary>Search for players nearby.</summary>
public class FriendSearchHubProxy(IFriendSearchHubServerInvoker invoke, IFriendSearchHubClientReceiver receive, IFriendSearchClient publish)
    : RealtimeHubProxy<IFriendSearchHubServerInvoker, IFriendSearchHubClientReceiver, IFriendSearchClient>(invoke, receive, publish);

public interface IFriendSearchHubServerInvoker
{
    IObservable<UserInfoListItemResponse[]> JoinAsync(LocationResponse location, bool observeOnMainThread, bool encrypt);
}

public interface IFriendSearchHubClientReceiver
{
    IObservable<UserInfoListItemResponse> OnUserInfoReceived(bool observeOnMainThread);
}

public interface IFriendSearchClient;
