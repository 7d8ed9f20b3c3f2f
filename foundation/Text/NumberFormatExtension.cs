namespace Talmet.Extensions;

/// <summary>The ways in which players see numbers, in the culture of the running program.</summary>
public static class NumberFormatExtension
{
    /// <summary>With separators between the thousands.</summary>
    public static string Toカンマ区切り<T>(this T value)
        where T : INumber<T> => value.ToString("#,0", null);

    /// <summary>With one decimal place, if it isn't 0.</summary>
    public static string To小数点<T>(this T value)
        where T : INumber<T> => value.ToString("0.#", null);

    /// <summary>With a sign.</summary>
    public static string Toプラスマイナス<T>(this T value)
        where T : INumber<T> => value.ToString("+0;-0", null);

    /// <summary>With a sign and separators between the thousands.</summary>
    public static string Toプラスマイナス_カンマ区切り<T>(this T value)
        where T : INumber<T> => value.ToString("+#,0;-#,0", null);
}
