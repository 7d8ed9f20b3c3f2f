using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Features.SolvaneObject;

/// <summary>Room for more of something. Unless its entry has a name, it goes by that of its kind.</summary>
public abstract class ExtensionObject(SolvaneObjectResponse entry, AsyncSpriteCache icon) : SolvaneObjectBase(entry, icon)
{
    public override string Name { get; protected init; } = string.IsNullOrEmpty(entry.Name) ? entry.ObjectCategory.ToTermText() : entry.Name;
}

/// <summary>One more party.</summary>
public class DeckNumExtensionObject(SolvaneObjectResponse entry) : ExtensionObject(entry, IconResources.GetIconSpriteAsync(entry));

/// <summary>Lets crafters reach higher levels.</summary>
public class AdditionalCrafterMaxLevelObject(SolvaneObjectResponse entry) : ExtensionObject(entry, IconResources.GetIconSpriteAsync(entry));

/// <summary>One more skill that can be reserved in battle.</summary>
public class SkillReserveCountObject(SolvaneObjectResponse entry) : ExtensionObject(entry, BuiltIn("Hourglass"))
{
    private const int Most = 6;

    public override int GetUserHasNum() => ApplicationContext.Current.User.UserStatusInfo.AdditionalSkillReserveCount.Value;

    public override long? GetAddLimitNum() => Math.Max(Most - GetUserHasNum(), 0);
}

/// <summary>Room for one more friend.</summary>
public class FriendNumObject(SolvaneObjectResponse entry) : ExtensionObject(entry, BuiltIn("UserAdd"))
{
    private const int Most = 50;

    public override long? GetAddLimitNum() => Math.Max(Most - ApplicationContext.Current.User.UserStatusInfo.AdditionalFriendNum.Value, 0);
}
