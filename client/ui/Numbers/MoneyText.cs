namespace Solvane.Quorin.Features.UI;

public static class MoneyText
{
    /// <summary>An amount of the game's money with its unit.</summary>
    public static string Of(long amount) => $"{amount:#,0}{Term.Shared.AbbrNameMoney.GetTerm()}";
}
