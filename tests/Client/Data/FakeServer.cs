/*
 * Stands in for the network under the game's RPC layer. The constructor installs the object as the
 * channel's invoker; from then on AsyncUnaryCall notes each call's name and looks up its answer as
 * serialized bytes, and HandleUnaryCall wraps the resulting stream to hold game time or swallow a
 * refusal. Answers are found by method name alone, and a call without one fails as unimplemented.
 * The invoker is static, so one server can be active at a time and has to be disposed.
 */
using System.Reactive.Disposables;
using System.Reactive.Linq;
using Grpc.Core;
using Grpc.Net.Client;
using Solvane.Quorin.Core;
using Solvane.Rpc;

namespace Client.Tests.Data;

/// <summary>Answers the game's calls with what a test gives it, until it is disposed.</summary>
internal sealed class FakeServer : ReplyHandlingInvoker, IDisposable
{
    /// <summary>
    /// The base class wants a channel, but the overrides below don't use it, so no connection is
    /// opened.
    /// </summary>
    private static readonly GrpcChannel nowhere = GrpcChannel.ForAddress("http://localhost");

    private readonly Dictionary<string, Func<byte[], Task<byte[]>>> answers = [];
    private readonly HashSet<string> refusals = [];
    /// <summary>
    /// The reply of the last call, handed from AsyncUnaryCall to HandleUnaryCall.
    /// </summary>
    private Task latest = Task.CompletedTask;

    public FakeServer()
        : base(nowhere)
    {
        RpcLayerInitializer.Register();
        Service2Channel.Invoker = this;
    }

    /// <summary>The names of the calls so far.</summary>
    public List<string> Calls { get; } = [];

    public void Answer<T>(string call, T reply) => Answer(call, () => Task.FromResult(reply));

    /// <summary>
    /// The function runs at each call, so a reply may change between calls or stay open until the
    /// test completes it. A second answer for the same name replaces the first.
    /// </summary>
    public void Answer<T>(string call, Func<Task<T>> reply) => answers[call] = async _ => Payload.Serialize(await reply());

    /// <summary>Answers by what the game has sent: the call's arguments, as a tuple.</summary>
    public void Answer<TArguments, T>(string call, Func<TArguments, T> reply) =>
        answers[call] = body => Task.FromResult(Payload.Serialize(reply(Payload.Deserialize<TArguments>(body))));

    /// <summary>The player reads why, and the call ends without a value.</summary>
    public void Refuse(string call) => refusals.Add(call);

    public void Dispose() => Service2Channel.Invoker = null;

    /// <summary>Once a test has given an answer, the game's time stands still until it arrives, however busy the machine is.</summary>
    protected override IObservable<TResponse> HandleUnaryCall<TResponse>(IObservable<TResponse> source, IMethod details, Func<Metadata> getTrailers)
    {
        // Tracking starts when the reply is complete and ends with the stream. A reply that a test
        // holds back doesn't stop the time, so Play goes on meanwhile. If the stream ends first,
        // the disposed SerialDisposable releases the late tracking at once.
        var arriving = new SerialDisposable();
        latest.ContinueWith(_ => arriving.Disposable = InFlight.Track(), TaskContinuationOptions.ExecuteSynchronously);
        return (refusals.Contains(details.Name) ? source.Catch(static (RpcException _) => Observable.Empty<TResponse>()) : source).Ensure(arriving.Dispose);
    }

    public override AsyncUnaryCall<TResponse> AsyncUnaryCall<TRequest, TResponse>(Method<TRequest, TResponse> method, string? host, CallOptions options, TRequest request)
    {
        // Noted before the answer is looked up, so failed calls count too.
        Calls.Add(method.Name);
        // Requests and replies must be byte arrays, as the casts through object demand; another
        // type would throw here.
        var reply = answers.TryGetValue(method.Name, out var answer)
            ? answer((byte[])(object)request)
            : Task.FromException<byte[]>(new RpcException(new Status(StatusCode.Unimplemented, method.Name)));
        latest = reply;
        // The status says success even for a failed call; the failure travels in the faulted reply
        // task.
        return new((Task<TResponse>)(object)reply, Task.FromResult(new Metadata()), () => Status.DefaultSuccess, () => [], () => { });
    }

    public override TResponse BlockingUnaryCall<TRequest, TResponse>(Method<TRequest, TResponse> method, string? host, CallOptions options, TRequest request) =>
        throw new NotSupportedException();

    public override AsyncServerStreamingCall<TResponse> AsyncServerStreamingCall<TRequest, TResponse>(Method<TRequest, TResponse> method, string? host, CallOptions options, TRequest request) =>
        throw new NotSupportedException();

    public override AsyncClientStreamingCall<TRequest, TResponse> AsyncClientStreamingCall<TRequest, TResponse>(Method<TRequest, TResponse> method, string? host, CallOptions options) =>
        throw new NotSupportedException();

    public override AsyncDuplexStreamingCall<TRequest, TResponse> AsyncDuplexStreamingCall<TRequest, TResponse>(Method<TRequest, TResponse> method, string? host, CallOptions options) =>
        throw new NotSupportedException();
}
