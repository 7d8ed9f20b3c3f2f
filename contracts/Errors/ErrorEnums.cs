namespace Solvane.Share.Enums.Error;

public enum GuildErrorCode
{
    Default = 0,
    TargetGuildMemberIsFull = 1,
    TargetUserIsJoinedOtherGuild = 2,
    TargetUnionIsFull = 11,
    TargetGuildIsJoinedOtherUnion = 12,
}

public enum ShopErrorCode
{
    Default = 0,
    ReceiptValidateFailed = 1,
    SuccessButFinished = 2,
}
