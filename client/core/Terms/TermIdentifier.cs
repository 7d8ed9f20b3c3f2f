using System.Diagnostics.CodeAnalysis;

namespace Solvane.Quorin.Features.Terms;

/// <summary>Names one fixed text, in content files as "Title.Start".</summary>
public readonly record struct TermIdentifier(TermCategory Category, int Id) : IParsable<TermIdentifier>
{
    public TermIdentifier()
        : this(TermCategory.None, TermCache.EmptyTermID)
    {
    }

    public static TermIdentifier Parse(string s, IFormatProvider? provider) =>
        TryParse(s, provider, out var term) ? term : throw new FormatException($"There is no term '{s}'.");

    public static bool TryParse([NotNullWhen(true)] string? s, IFormatProvider? provider, out TermIdentifier result)
    {
        result = new();
        if (s?.Split('.') is not [var file, var name] || !Enum.TryParse<TermCategory>(file, out var category) || category == TermCategory.None
            || !Enum.TryParse(TermExtensions.GetIdentifierType(category), name, out var id))
        {
            return false;
        }

        result = new(category, (int)id);
        return true;
    }
}
