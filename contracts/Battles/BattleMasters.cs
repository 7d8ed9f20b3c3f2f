/*
 * Carries battle master data as MessagePack objects: backgrounds, ordered messages and position
 * patterns. Members are written by their integer keys, so a key must keep its meaning once data
 * uses it.
 */
using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.Battle;

[MessagePackObject]
public class BattleBackgroundAssetResponse
{
    [Key(0)]
    public int BattleBackgroundAssetId { get; set; }

    [Key(1)]
    public QuorinAssetSourceResponse BackgroundAsset { get; set; } = null!;
}

[MessagePackObject]
public class BattleMessageMasterResponse
{
    [Key(0)]
    public int MessageId { get; set; }

    [Key(1)]
    public string Message { get; set; } = null!;

    [Key(2)]
    public int Order { get; set; }
}

[MessagePackObject]
public class BattlePositionPatternResponse
{
    [Key(0)]
    public int PositionPatternId { get; set; }

    [Key(1)]
    public Position[] Positions { get; set; } = null!;
}

[MessagePackObject]
public struct Position
{
    [Key(0)]
    public int X;

    [Key(1)]
    public int Y;

    /// <summary>
    /// Parameter order follows keys 0 and 1, which is how MessagePack matches constructor arguments
    /// to integer keys.
    /// </summary>
    public Position(int x, int y)
    {
        X = x;
        Y = y;
    }
}
