/*
 * Extension forms of two string helpers: the test accepts null, and formatting uses the current
 * culture.
 */
using System.Diagnostics.CodeAnalysis;

namespace Talmet.Extensions;

public static class StringExtensions
{
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? value) => string.IsNullOrEmpty(value);

    public static string Format(this string format, params object?[] args) => string.Format(format, args);
}
