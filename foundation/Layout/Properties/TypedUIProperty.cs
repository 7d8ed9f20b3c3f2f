using System.Globalization;
using System.Runtime.CompilerServices;

namespace Talmet.Quorin.Components.UI;

/// <summary>
/// Typed access to an attached property's text: an enumeration as its number (or, in files, its name), a text, a flag,
/// a number, a <see cref="Length"/> or a <see cref="Size"/>. Any other type reads as its default value.
/// </summary>
public class UIProperty<T> : UIProperty
{
    private static readonly Func<string, T> Read = FindReader();

    public new virtual T Value
    {
        get => Read(base.Value!);
        set => base.Value = value is Enum ? Convert.ToInt32(value, CultureInfo.InvariantCulture).ToString(CultureInfo.InvariantCulture)
            : value is IFormattable number ? number.ToString(null, CultureInfo.InvariantCulture)
            : value!.ToString();
    }

    private static Func<string, T> FindReader()
    {
        if (typeof(T).IsEnum)
        {
            return static text => int.TryParse(text, CultureInfo.InvariantCulture, out var number)
                ? Unsafe.As<int, T>(ref number)
                : (T)Enum.Parse(typeof(T), text);
        }

        Delegate[] readers =
        [
            static string (string text) => text,
            static bool (string text) => bool.Parse(text),
            static int (string text) => int.Parse(text, CultureInfo.InvariantCulture),
            static float (string text) => float.Parse(text, CultureInfo.InvariantCulture),
            static Length (string text) => Length.Parse(text),
            static Size (string text) => Size.Parse(text),
        ];
        return readers.OfType<Func<string, T>>().FirstOrDefault() ?? (static _ => default!);
    }
}
