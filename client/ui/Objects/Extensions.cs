using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Features.SolvaneObject;

/// <summary>One more party.</summary>
public class DeckNumExtensionObject(SolvaneObjectResponse entry) : SolvaneObjectBase(entry, IconResources.GetIconSpriteAsync(entry));

/// <summary>Lets crafters reach higher levels.</summary>
public class AdditionalCrafterMaxLevelObject(SolvaneObjectResponse entry) : SolvaneObjectBase(entry, IconResources.GetIconSpriteAsync(entry));

/// <summary>One more skill that can be reserved in battle.</summary>
public class SkillReserveCountObject(SolvaneObjectResponse entry) : SolvaneObjectBase(entry, BuiltIn("Hourglass"))
{
    private const int Most = 6;

    public override int GetUserHasNum() => ApplicationContext.Current.User.UserStatusInfo.AdditionalSkillReserveCount.Value;

    public override long? GetAddLimitNum() => Math.Max(Most - GetUserHasNum(), 0);
}

/// <summary>Room for one more friend.</summary>
public class FriendNumObject(SolvaneObjectResponse entry) : SolvaneObjectBase(entry, BuiltIn("UserAdd"))
{
    private const int Most = 50;

    public override long? GetAddLimitNum() => Math.Max(Most - ApplicationContext.Current.User.UserStatusInfo.AdditionalFriendNum.Value, 0);
}
