using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Features.SolvaneObject;

/// <summary>What has no table of its own: its kind says all there is to it.</summary>
public abstract class CurrencyObject : SolvaneObjectBase
{
    private readonly Currency currency;

    protected CurrencyObject(SolvaneObjectResponse entry)
        : this(entry, Currency.Of(entry.ObjectCategory)!)
    {
    }

    private CurrencyObject(SolvaneObjectResponse entry, Currency currency)
        : base(entry, BuiltIn(currency.Icon))
    {
        this.currency = currency;
        (Name, Description) = (entry.ObjectCategory.ToTermText(), entry.ObjectCategory.ToDescription());
        IconNumVisibility = currency.HasCountOnIcon ? Visibility.Visible : Visibility.Collapsed;
    }

    protected static UserModel User => ApplicationContext.Current.User;

    public override int GetUserHasNum() => (int)Math.Min(currency.Held(User), int.MaxValue);
}

public class JewelObject(SolvaneObjectResponse entry) : CurrencyObject(entry)
{
    /// <summary>Free and paid ones together.</summary>
    public override int GetUserHasNum() => User.UserJewel.TotalJewel.Value;
}

public class GilObject(SolvaneObjectResponse entry) : CurrencyObject(entry);

public class MedalObject(SolvaneObjectResponse entry) : CurrencyObject(entry);

public class GachaPointObject(SolvaneObjectResponse entry) : CurrencyObject(entry)
{
    public override int GetUserHasNum() => -1;
}

public class GoisuPointObject(SolvaneObjectResponse entry) : CurrencyObject(entry)
{
    public override int GetUserHasNum() => -1;
}

public class JobPointObject(SolvaneObjectResponse entry) : CurrencyObject(entry);

/// <summary>Boosts for the stamina that quests take.</summary>
public class ApBoostCountObject(SolvaneObjectResponse entry) : CurrencyObject(entry)
{
    public override long? GetAddLimitNum() => Math.Max(User.ApBoostCount.MaxBoostCount - User.ApBoostCount.ApBoostCount, 0);
}
