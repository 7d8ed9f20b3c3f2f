/*
 * Checks how ServiceBinder matches the methods of answering classes to the declared calls, without
 * starting a server. Each test binds one small private class and looks either at the list of
 * unanswered calls or at the exception.
 */
using Grpc.Core;
using Microsoft.Extensions.Logging.Abstractions;
using Solvane.Rpc;
using Solvane.Server.Rpc;
using Solvane.Service.Api;
using Solvane.Share.Responses.Home;

namespace Contracts.Tests.Rpc;

public class ServiceBinderTests
{
    [Fact]
    public void The_binder_lists_the_calls_and_streams_that_nothing_answers()
    {
        var missing = Bind(typeof(Home)).Missing.Select(call => call.ToString()).ToArray();
        Assert.DoesNotContain("IHome.GetEventBannerResponsesAsync", missing);
        Assert.Contains("IHome.GetHomeBackgroundAssetAsync", missing);
        Assert.Contains("INotificationClient.NotifyReceived", missing);
        // Home answers exactly one call, so all the others of every service, streams included,
        // must be listed.
        Assert.Equal(RpcLayerInitializer.Services.Sum(service => service.Methods.Count) - 1, missing.Length);
    }

    [Theory]
    [InlineData(typeof(WrongArgument))]
    [InlineData(typeof(WrongReply))]
    public void A_method_that_fits_no_call_is_named(Type type) =>
        Assert.StartsWith($"{type.Name}.", Assert.Throws<MissingMethodException>(() => Bind(type)).Message);

    /// <summary>
    /// The delegate throws when invoked, so binding has to work from the types alone.
    /// </summary>
    private static ServiceBinder Bind(Type type) => new([type], (_, _) => throw new NotSupportedException(), NullLogger<ServiceBinder>.Instance);

    private sealed class Home : IAnswers<IHome>
    {
        /// <summary>
        /// A handler may take the ServerCallContext although the call declares no such argument.
        /// </summary>
        public Task<EventBannerResponse[]> GetEventBannerResponsesAsync(ServerCallContext context) => Task.FromResult<EventBannerResponse[]>([]);
    }

    private sealed class WrongArgument : IAnswers<IHome>
    {
        /// <summary>
        /// The name fits a call, but the argument should be a string.
        /// </summary>
        public BannerResponse[] GetBannerResponsesBySceneNameAsync(int sceneName) => [];
    }

    private sealed class WrongReply : IAnswers<IHome>
    {
        /// <summary>
        /// The argument fits, but the call replies with an array.
        /// </summary>
        public BannerResponse GetBannerResponsesBySceneNameAsync(string sceneName) => new();
    }
}
