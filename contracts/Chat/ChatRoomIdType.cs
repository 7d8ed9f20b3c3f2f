namespace Solvane.Share.Logics;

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
