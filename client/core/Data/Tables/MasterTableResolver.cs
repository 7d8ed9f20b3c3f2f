using MessagePack;
using MessagePack.Resolvers;
using Solvane.Rpc;

namespace Solvane.Quorin.Data;

/// <summary>Formatters of everything that master tables hold: the client's own records and those of the server.</summary>
public static class MasterTableResolver
{
    public static readonly IFormatterResolver Instance = CompositeResolver.Create(SolvaneQuorinResolver.Instance, Payload.Resolver);
}
