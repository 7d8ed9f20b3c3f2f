/*
 * Classifies enemies by creation, destruction, entrance, grade, leaving and type. The three enums
 * that start at 1 have a default value without a name.
 */
namespace Solvane.Share.Enums;

public enum EnemyCreateType
{
    Normal = 1,
    Summon = 2,
    OtherSelf = 3,
}

public enum EnemyDestructionType
{
    Normal = 1,
    Boss = 2,
    StoryBoss = 3,
    Escape = 90,
}

public enum EnemyEntranceType
{
    Stay = 0,
    Run = 1,
    Summon = 2,
}

public enum EnemyGrade
{
    None = 0,
    Regular = 1,
    Deluxe = 2,
    SuperDeluxe = 3,
}

public enum EnemyLeavePattern
{
    None = 0,
    Double = 1,
    Escape = 2,
}

public enum EnemyType
{
    Normal = 1,
    Boss = 2,
}
