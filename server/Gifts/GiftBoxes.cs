using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Menu;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Leaves things in players' gift boxes, and tells clients what is there.</summary>
internal sealed class GiftBoxes(PlayerTables tables, TimeProvider time) : IEquipsPlayers, IFills<InitialUserDataResponse>, IFills<MenuResponse>
{
    /// <summary>Residents open no gifts, so they keep none.</summary>
    public void Send(Player player, string message, params IEnumerable<Reward> rewards)
    {
        var box = player.GiftBox;
        foreach (var reward in rewards.Where(reward => reward.Count > 0 && !player.IsResident))
        {
            box.Gifts.Add(new() { Id = ++box.LastId, Message = message, Reward = reward, Received = time.GetUtcNow() });
        }
    }

    public void Equip(Player player)
    {
        foreach (var gift in tables.NewPlayerGift)
        {
            Send(player, gift.Message, gift.Object);
        }
    }

    public void Fill(Player player, InitialUserDataResponse record) => record.UserGiftHistoryResponses = History(player);

    public void Fill(Player player, MenuResponse record) => record.GiftCount = player.GiftBox.Gifts.Count(static gift => gift.Opened is null);

    public GiftResponse ToRecord(Player player, Gift gift) => new()
    {
        UserGiftId = gift.Id,
        Uid = player.Uid,
        Message = gift.Message,
        Object = gift.Reward.ToRecord(),
        RecieveDate = time.ToLocal(gift.Received),
        OpenDate = gift.Opened is { } opened ? time.ToLocal(opened) : null,
    };

    /// <summary>Gifts that were opened, the latest first.</summary>
    public GiftResponse[] History(Player player) => [.. player.GiftBox.Opened.Select(gift => ToRecord(player, gift))];
}
