/*
 * Numbers the kinds of chat room and turns the battle fields into player-facing terms. Letters
 * shift by one: GuildBattleFieldB becomes FieldA, while GuildBattleFieldA, like every kind without
 * its own arm, falls through to FieldAce.
 */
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

public static class CharRoomIdTypeExtensions
{
    /// <summary>The name of a guild battle field as players see it.</summary>
    public static Term.GuildBattle ToTerm(this ChatRoomIdType type) => type switch
    {
        ChatRoomIdType.GuildBattleFieldB => Term.GuildBattle.FieldA,
        ChatRoomIdType.GuildBattleFieldC => Term.GuildBattle.FieldB,
        ChatRoomIdType.GuildBattleFieldD => Term.GuildBattle.FieldC,
        _ => Term.GuildBattle.FieldAce,
    };
}
