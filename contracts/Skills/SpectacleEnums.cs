namespace Solvane.Share.Enums;

[Flags]
public enum SpectacleAnimationType
{
    None = 0,
    Wait = 1,
    Appeal = 2,
    Summon = 4,
    All = 7,
}

public enum SpectacleChildType
{
    Effect = 1,
    Option = 2,
}

public enum SpectacleLifeType
{
    Always = 1,
    Period = 2,
    Interval = 3,
}

[Flags]
public enum SpectacleSummonReversalType
{
    AlwaysNot = 0,
    ReverseOnFriendSide = 1,
    ReverseOnEnemySide = 2,
    AlwaysReverse = 3,
}
