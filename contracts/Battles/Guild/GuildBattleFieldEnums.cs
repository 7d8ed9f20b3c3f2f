/*
 * Names a guild battle field's states and sync kinds; zero means Created and None.
 */
namespace Solvane.Share.Enums;

public enum GuildBattleFieldState
{
    Created = 0,
    WaitingForStart = 1,
    Battle = 2,
    Finishing = 3,
    Finished = 4,
    WaitingForSync = 5,
}

public enum GuildBattleSyncType
{
    None = 0,
    SpecialSkill = 1,
}
