namespace Solvane.Rpc;

/// <summary>Formatters of the library's own records, enumerations and unions, written when the library is built.</summary>
[GeneratedMessagePackResolver]
public sealed partial class SolvaneSharedLibraryResolver;
