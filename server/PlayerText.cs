namespace Solvane.Server;

/// <summary>Texts that players write.</summary>
internal static class PlayerText
{
    /// <summary>At most so many units, with no half of a pair at the end and no control characters but line breaks, where those are allowed.</summary>
    public static string Cut(string? text, int limit, bool keepsLines = false)
    {
        var plain = string.Concat((text ?? "").Where(unit => !char.IsControl(unit) || (keepsLines && unit == '\n')));
        return plain.Length <= limit ? plain : plain[..(char.IsHighSurrogate(plain[limit - 1]) ? limit - 1 : limit)];
    }
}
