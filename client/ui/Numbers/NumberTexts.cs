using System.Numerics;

namespace Solvane.Quorin.Core;

/// <summary>How the game writes numbers.</summary>
public static class NumberTexts
{
    /// <summary>Such as ×30, behind the name of what is counted.</summary>
    public static string AsCount<T>(this T number)
        where T : IBinaryInteger<T> => $"{Term.Shared.Multiple.GetTerm()}{number}";

    /// <summary>Such as 3,000金幣.</summary>
    public static string AsMoney<T>(this T number)
        where T : IBinaryInteger<T> => $"{number:#,0}{Term.Shared.AbbrNameMoney.GetTerm()}";

    /// <summary>Such as 3名. A dash stands for no place.</summary>
    public static string AsPlace(this int place) => place == 0 ? "-名" : $"{place}名";
}
