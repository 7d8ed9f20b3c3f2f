namespace Solvane.Quorin.Features.Render;

/// <summary>Digits of numbers that are drawn with sprites, the last digit first. -1 draws nothing.</summary>
public static class ImageNumberHelper
{
    public const int NoValue = -1;

    public static void Clear(int[] digits) => Array.Fill(digits, NoValue);

    public static int DigitCount(long number)
    {
        var count = 1;
        for (; number >= 10; number /= 10)
        {
            count++;
        }

        return count;
    }

    /// <summary>Writes so many digits, with zeros before a number that has fewer.</summary>
    public static void FillDigitsArray(long number, int digitCount, int[] digits, int indexOffset)
    {
        for (var i = 0; i < digitCount; i++, number /= 10)
        {
            digits[indexOffset + i] = (int)(number % 10);
        }
    }

    public static int[] CreateDigitsArray(long number)
    {
        var digits = new int[DigitCount(number)];
        FillDigitsArray(number, digits.Length, digits, 0);
        return digits;
    }
}
