/*
 * Defines the numbered value sets that battle code and messages share. MessagePack writes enums as
 * their numbers by default, so renumbering a member changes what the other side reads. The
 * extension classes of this namespace also rely on particular values, notably the bits of DeadType
 * and the order of BattleLeaveReason.
 */
namespace Solvane.Share.Enums;

public enum AutoOperationStrategyType
{
    [Term(Term.Battle.AutoOperationType1)]
    ColosseumDebuffFocused = 0,

    [Term(Term.Battle.AutoOperationType2)]
    ColosseumOffensive = 1,

    [Term(Term.Battle.AutoOperationType3)]
    ColosseumDefensive = 2,

    [Term(Term.Battle.AutoOperationType9999)]
    QuestDefault = 9999,
}

/// <summary>
/// Numbering starts at 1, so an unset Type of 0 matches no activity.
/// </summary>
public enum BattleActivityType
{
    DamageHp = 1,
    HealHp = 2,
    DamageMp = 3,
    ReduceMp = 4,
    HealMp = 5,
    ReduceTp = 6,
    HealTp = 7,
    AddStatusEffect = 8,
    RemoveStatusEffect = 9,
    AddStatusEffectCount = 10,
    ReduceStatusEffectCount = 11,
    Dead = 12,
    Resurrection = 13,
    AutoResurrection = 14,
    ResurrectionIgnoreEffect = 15,
    AvoidInstantDeath = 16,
    PoisonDeath = 17,
    ChangeTarget = 18,
    Miss = 19,
    SkillStatusChanged = 20,
    Leave = 21,
}

public enum BattleFieldSide
{
    None = 0,
    A = 1,
    B = 2,
}

/// <summary>
/// HasReward tests the range Retire to HostLeaveGameOver, so a reason added after 8 throws there
/// until that range is widened.
/// </summary>
public enum BattleLeaveReason
{
    Retire = 1,
    ContinueTimedOut = 2,
    ContinueGiveup = 3,
    KickedByOther = 4,
    Disband = 5,
    BattleTimedOut = 6,
    ReconnectTimedOut = 7,
    HostLeaveGameOver = 8,
}

public enum BattleMemberType
{
    None = 0,

    Player = 1,

    [Obsolete("Players and CPU players are not told apart.")]
    CpuPlayer = 2,

    Enemy = 3,
}

public enum BattleSpeedType
{
    x1 = 0,
    x2 = 1,
}

public enum BattleSuspendTimerStatus
{
    Off = 0,
    On = 1,
    Timeout = 2,
}

public enum BuffDebuffEffect
{
    Beneficial = 1,
    Harmful = 2,
}

public enum BuffDebuffType
{
    Other = 0,
    Buff = 1,
    Debuff = 2,
}

/// <summary>
/// Each member is a single bit, so states add up: dead with a reserved dying action is 1 + 4 = 5. A
/// new member needs the next free power of two, 32.
/// </summary>
[Flags]
public enum DeadType
{
    None = 0,
    Dead = 1,
    ResurrectedIn = 2,
    ReserveDyingAction = 4,
    ReserveResurrectAction = 8,
    ReserveResurrectIgnoreEffect = 16,
}

public enum HpParameterChangeReason
{
    None = 0,
    Attack = 1,
    Heal = 20,
    Regene = 21,
    Resuscitation = 30,
    ReservedResurrction = 31,
    ReservedResurrctionIgnoreEffect = 32,
    Poison = 40,
    Suicide = 50,
    InstantDeath = 51,
}

/// <summary>
/// Any is the default value and is left out of OrderdPlayerPositions, which lists One to Four.
/// </summary>
public enum PlayerPosition
{
    Any = 0,
    One = 1,
    Two = 2,
    Three = 3,
    Four = 4,
}
