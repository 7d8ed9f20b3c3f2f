namespace Solvane.Share.Enums;

/// <summary>What a player does with a friendship.</summary>
public enum FriendSearchType
{
    Request = 11,
    BreakUp = 12,
    Approve = 21,
    Reject = 22,
    Withdraw = 31,
}

public enum FriendTabType
{
    Favorites = 1,
    All = 2,
    Guild = 3,
    Group = 4,
    Friend = 5,
    GuildUnion = 6,
}
