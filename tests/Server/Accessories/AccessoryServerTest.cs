/*
 * Gives the workshop's tests a few ids and ways to hand out pieces and to compare what a player
 * owns. Changes and readings go through TurnOf, so they happen in the player's turn on the server.
 * A test takes StockAsync before and after a call: equal texts mean that it cost nothing.
 */
using Solvane.Server;
using Solvane.Share.Enums;

namespace Server.Tests.Accessories;

public abstract class AccessoryServerTest : ServerTest
{
    protected const int HatRecipe = 102;
    protected const int PlainHat = 2021;
    protected const int FineHat = 2022;
    protected const int BestHat = 2023;
    protected const int Bamboo = 1003;

    /// <summary>
    /// Serves for taking as well as giving.
    /// </summary>
    private protected static Reward Material(int id, int count) => new(ObjectCategory.AccessoryMaterial, id, count);

    /// <summary>Gives the player one, and says its id.</summary>
    private protected Task<long> PieceAsync(GameClient client, int accessoryId, Action<Player, OwnedAccessory>? change = null) => TurnOf(client, player =>
    {
        Get<Possessions>().Give(player, new Reward(ObjectCategory.Accessory, accessoryId, 1));
        // The new piece is the last in the list, and the change reaches it within the same turn.
        change?.Invoke(player, player.Accessories[^1]);
        return player.Accessories[^1].Id;
    });

    /// <summary>All that the workshop can change of what the player owns, as a text to compare.</summary>
    private protected Task<string> StockAsync(GameClient client) => TurnOf(client, player => string.Join(
        ' ',
        [
            .. player.Accessories.Select(static piece => $"{piece.Id}:{piece.Luck}"),
            .. Get<StackRecords>().AccessoryMaterials(player).Select(static material => $"{material.AccessoryMaterialId}x{material.Num}"),
            .. Get<StackRecords>().Items(player).Select(static item => $"{item.ItemId}x{item.Num}"),
            $"{Get<Possessions>().Count(player, ObjectCategory.Gil, 0)}",
        ]));
}
