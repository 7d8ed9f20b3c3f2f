using System.Runtime.CompilerServices;

namespace Solvane.Share.Enums;

/// <summary>Bits of any enumeration.</summary>
public static class EnumExt
{
    public static T Set<T>(this T value, T flag, bool OnOff)
        where T : struct, Enum => FromBits<T>(OnOff ? Bits(value) | Bits(flag) : Bits(value) & ~Bits(flag));

    public static T RemoveFlag<T>(this T value, T flag)
        where T : struct, Enum => value.Set(flag, false);

    /// <summary>Whether both are the same, not whether one contains the other.</summary>
    public static bool Is<T>(this T value, T flag)
        where T : struct, Enum => Bits(value) == Bits(flag);

    private static long Bits<T>(T value)
        where T : struct, Enum => Unsafe.SizeOf<T>() == sizeof(long) ? Unsafe.BitCast<T, long>(value) : Unsafe.BitCast<T, int>(value);

    private static T FromBits<T>(long bits)
        where T : struct, Enum => Unsafe.SizeOf<T>() == sizeof(long) ? Unsafe.BitCast<long, T>(bits) : Unsafe.BitCast<int, T>((int)bits);
}
