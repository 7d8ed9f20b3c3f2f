using Solvane.Rpc;

namespace Solvane.Server.Rpc;

/// <summary>
/// Marks a class that answers the calls of a remote interface, with methods of the same names and arguments.
/// They return the reply or a task of it, and an <see cref="IAsyncEnumerable{T}"/> for a stream.
/// A method may end in a <see cref="Grpc.Core.ServerCallContext"/> or <see cref="CancellationToken"/> of its own.
/// </summary>
public interface IAnswers<TService>
    where TService : IRemoteService<TService>;

/// <summary>Marks an answer, or a class of them, that callers get before they are registered. All others check the signature.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method)]
public class AnonymousAttribute : Attribute;

/// <summary>Marks a class of answers that are also given over a connection that a signed call has admitted.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ByConnectionAttribute : Attribute;

/// <summary>Marks an answer that is the same for everybody for as long as the server runs. It is written once, and nobody waits for a turn to get it.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ConstantAttribute : AnonymousAttribute;
