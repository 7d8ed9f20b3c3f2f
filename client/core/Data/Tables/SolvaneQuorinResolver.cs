using MessagePack;

namespace Solvane.Quorin.Data;

/// <summary>Formatters of the records that the client keeps on the device, written when it is built.</summary>
[GeneratedMessagePackResolver]
public sealed partial class SolvaneQuorinResolver;
