using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Server;

/// <summary>The card on which players collect a stamp for each tournament that they come to. A full one is followed by the next.</summary>
internal sealed class GuildBattleStamps(GuildBattleTables tables, GiftBoxes gifts)
{
    private int Size => tables.GuildBattleStamp.Length;

    public GuildBattleLoginStampResponse CardOf(Player player) => new()
    {
        StampNum = player.Section<GuildSoldier>().Stamps,
        Master = new() { StampNum = Size },
        Rewards =
        [
            .. tables.GuildBattleStamp.Where(static stamp => stamp.Reward is not null)
                .Select(static stamp => new GuildBattleLoginStampRewardMasterResponse { StampNum = stamp.StampNum, Object = stamp.Reward!.Value.ToRecord() }),
        ],
    };

    public GuildBattleStampResultResponse Press(Player player)
    {
        var soldier = player.Section<GuildSoldier>();
        soldier.Stamps = (soldier.Stamps % Size) + 1;
        var reward = tables.GuildBattleStamp.Single(stamp => stamp.StampNum == soldier.Stamps).Reward;
        if (reward is { } earned)
        {
            gifts.Send(player, $"公會戰第{soldier.Stamps}個印章的報酬", earned);
        }

        return new()
        {
            StampId = soldier.Stamps,
            NextStampId = (soldier.Stamps % Size) + 1,
            StampNum = soldier.Stamps,
            IsCompleted = soldier.Stamps == Size,
            IsReceive = reward is not null,
            StampResponse = CardOf(player),
        };
    }
}
