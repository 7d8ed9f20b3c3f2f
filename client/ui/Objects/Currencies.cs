using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Features.SolvaneObject;

/// <summary>What has no table of its own: its kind says all there is to it.</summary>
public abstract class CurrencyObject : SolvaneObjectBase
{
    protected CurrencyObject(SolvaneObjectResponse entry, string icon)
        : base(entry, BuiltIn(icon)) => (Name, Description) = (entry.ObjectCategory.ToTermText(), entry.ObjectCategory.ToDescription());

    protected static UserModel User => ApplicationContext.Current.User;
}

public class JewelObject(SolvaneObjectResponse entry) : CurrencyObject(entry, "Gem")
{
    public override int GetUserHasNum() => User.UserJewel.TotalJewel.Value;
}

public class GilObject : CurrencyObject
{
    public GilObject(SolvaneObjectResponse entry)
        : base(entry, "Coins") => IconNumVisibility = Visibility.Collapsed;

    public override int GetUserHasNum() => (int)Math.Min(User.UserStatusInfo.Gil.Value, int.MaxValue);
}

public class MedalObject(SolvaneObjectResponse entry) : CurrencyObject(entry, "MedalGold")
{
    public override int GetUserHasNum() => (int)Math.Min(User.UserStatusInfo.Medal.Value, int.MaxValue);
}

public class GachaPointObject : CurrencyObject
{
    public GachaPointObject(SolvaneObjectResponse entry)
        : base(entry, "Heart") => IconNumVisibility = Visibility.Collapsed;
}

public class GoisuPointObject : CurrencyObject
{
    public GoisuPointObject(SolvaneObjectResponse entry)
        : base(entry, "Smile") => IconNumVisibility = Visibility.Collapsed;
}

public class JobPointObject : CurrencyObject
{
    public JobPointObject(SolvaneObjectResponse entry)
        : base(entry, "Tome") => IconNumVisibility = Visibility.Collapsed;

    public override int GetUserHasNum() => User.UserStatusInfo.JobPoint.Value;
}

/// <summary>Boosts for the stamina that quests take.</summary>
public class ApBoostCountObject : CurrencyObject
{
    public ApBoostCountObject(SolvaneObjectResponse entry)
        : base(entry, "Stamina") => IconNumVisibility = Visibility.Collapsed;

    public override int GetUserHasNum() => User.ApBoostCount.ApBoostCount;

    public override long? GetAddLimitNum() => Math.Max(User.ApBoostCount.MaxBoostCount - User.ApBoostCount.ApBoostCount, 0);
}
