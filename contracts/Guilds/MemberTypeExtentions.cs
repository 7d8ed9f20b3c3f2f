namespace Solvane.Share.Enums;

public static class MemberTypeExtentions
{
    public static readonly MemberType[] MangerMemberType = [MemberType.Master, MemberType.SubMaster];

    public static bool IsMaster(this MemberType value) => value == MemberType.Master;
}
