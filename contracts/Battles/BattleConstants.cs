/*
 * Supplies shared starting statuses and the player position list; MaxMp is set to 100 for players
 * alone.
 */
namespace Solvane.Share.Logics;

/// <summary>What members of a battle start from.</summary>
public static class BattleConstants
{
    public static readonly IStatus PlayerDefault = new EditableStatus { MaxMp = 100, MaxTp = 300 }.AsReadonly();
    public static readonly IStatus CpuPlayerDefault = new EditableStatus { MaxTp = 300 }.AsReadonly();
    public static readonly IStatus EnemyDefault = new EditableStatus { MaxTp = 300 }.AsReadonly();
    /// <summary>
    /// One array is shared by all readers, so writing to an element changes it everywhere.
    /// </summary>
    public static readonly PlayerPosition[] PlayerPositions = PlayerPositionExtentions.OrderdPlayerPositions();
}
