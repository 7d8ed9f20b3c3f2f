/*
 * Enums for guild battle matching, fields, events and results; a member sent in a MessagePack
 * response travels as its number, so existing values must stay fixed.
 */
namespace Solvane.Share.Enums;

/// <summary>
/// From 4 upwards the value equals the lower bound in the name, so 7 entries belong to
/// LargerEqualsThan6 (6).
/// </summary>
public enum EntryNumRewardSegment
{
    SmallerThan4 = 1,
    LargerEqualsThan4 = 4,
    LargerEqualsThan6 = 6,
    LargerEqualsThan8 = 8,
    LargerEqualsThan10 = 10,
}

public enum GuildBattleEventClassType
{
    [Label("未エントリー")]
    None = 0,

    [Label("中級")]
    Middle = 1,

    [Label("上級")]
    High = 2,
}

public enum GuildBattleEventType
{
    [Label("イベント非開催")]
    Normal = 0,

    [Label("総力決戦")]
    Ranking = 1,

    [Label("ラグナロク")]
    Ragnarok = 2,
}

/// <summary>
/// Values 1 to 4 run in the order of GuildBattleConstants.AllFieldTypes, so a guild with two fields
/// uses Ace and Normal1.
/// </summary>
public enum GuildBattleFieldType
{
    None = 0,

    [Label("A")]
    Ace = 1,

    [Label("B")]
    Normal1 = 2,

    [Label("C")]
    Normal2 = 3,

    [Label("D")]
    Sub = 4,
}

/// <summary>
/// NoMatching lies above Finished, so a larger number does not always mean a later stage.
/// </summary>
public enum GuildBattleMatchingStatus
{
    NoEntry = 0,
    WaitingMatching = 10,
    Matching = 20,
    InPreparation = 30,
    WaitingStart = 35,
    Opening = 40,
    TounamentBattleCommit = 45,
    Interlude = 50,
    WaitingRestart = 55,
    Finished = 60,
    NoMatching = 70,
}

public enum GuildBattleResultType
{
    None = 0,
    Win = 1,
    Lose = 2,
}

public enum GuildBattleSectionType
{
    Battle = 1,
    Interlude = 2,
}

public enum GuildBattleSegment
{
    None = 0,
    First = 1,
    Last = 2,
}

public enum GuildBattleSituationState
{
    None = 0,
    Winning = 1,
    Losing = 2,
    Close = 3,
}

public enum GuildBattleType
{
    Normal = 1,
}

/// <summary>
/// Used in the answers to both a field reservation and a move between fields.
/// </summary>
public enum ReserveFieldResultType
{
    None = 0,
    Reserved = 1,
    Change = 2,
    ReleaseAndReverse = 3,
    Release = 4,
}
