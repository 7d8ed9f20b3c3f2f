using Microsoft.CodeAnalysis;

namespace Solvane.Rpc;

/// <summary>How types and calls are written, so that generated code needs no usings.</summary>
internal static class Formats
{
    public static SymbolDisplayFormat Type { get; } = SymbolDisplayFormat.FullyQualifiedFormat
        .AddMiscellaneousOptions(SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier);

    /// <summary>With its reply and its arguments.</summary>
    public static SymbolDisplayFormat Call { get; } = Type
        .WithMemberOptions(SymbolDisplayMemberOptions.IncludeType | SymbolDisplayMemberOptions.IncludeParameters)
        .WithParameterOptions(SymbolDisplayParameterOptions.IncludeType | SymbolDisplayParameterOptions.IncludeName | SymbolDisplayParameterOptions.IncludeDefaultValue);
}
