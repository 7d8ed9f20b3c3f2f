namespace Solvane.Share.Exceptions;

public enum BattleStatus
{
    BattleFieldNotFournd = 0,
    BattleFieldDeleted = 1,
}
