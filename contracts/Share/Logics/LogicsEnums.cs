/*
 * Names the kinds of chat room and of character status by number.
 */
namespace Solvane.Share.Logics;

/// <summary>
/// The battle field rooms share the 400 block: 400 for all, 401 to 404 for A to D.
/// </summary>
public enum ChatRoomIdType
{
    None = 0,
    Group = 100,
    Guild = 200,
    Peer = 300,
    GuildBattleFieldAll = 400,
    GuildBattleFieldA = 401,
    GuildBattleFieldB = 402,
    GuildBattleFieldC = 403,
    GuildBattleFieldD = 404,
    GuildUnion = 500,
    CookingEvent = 600,
}

/// <summary>
/// Numbers 5 and 14 to 19 have no member.
/// </summary>
public enum StatusCategory
{
    None = 0,
    Hp = 1,
    Mp = 2,
    Tp = 3,
    Attack = 4,
    Dexterity = 6,
    Recovery = 7,
    FireResist = 8,
    WaterResist = 9,
    ThunderResist = 10,
    LightResist = 11,
    DarkResist = 12,
    PlainResist = 13,
    StatusEffectResist = 20,
}
