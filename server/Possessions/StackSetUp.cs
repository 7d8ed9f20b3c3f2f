namespace Solvane.Server;

/// <summary>Fills purses, and a veteran's boxes with plenty of every material, item and ticket.</summary>
internal sealed class StackSetUp(PlayerTables tables, Possessions possessions, Stacks stacks) : IEquipsPlayers, IGrowsPlayers
{
    private const int Plenty = 99;
    private const int MostGil = 1_000_000;

    private static readonly ObjectCategory[] boxes =
    [
        ObjectCategory.CharacterGrowMaterial, ObjectCategory.AccessoryMaterial, ObjectCategory.ConsumableItem, ObjectCategory.GatherBoostItem,
        ObjectCategory.GachaTicket, ObjectCategory.QuestTicket, ObjectCategory.PotIngredient,
    ];

    private static readonly Reward[] veteranPurse =
    [
        Reward.Jewels(5_000), new(ObjectCategory.PaidJewel, 0, 500), new(ObjectCategory.RareMedal, 0, 2_000),
        new(ObjectCategory.FriendPoint, 0, 20_000), new(ObjectCategory.GoisuPoint, 0, 2_000), new(ObjectCategory.JobPoint, 0, 200),
    ];

    public int Order => HookOrder.Possessions;

    public void Equip(Player player) => possessions.Give(player, [Reward.Gil(tables.NewPlayer.Gil), Reward.Jewels(tables.NewPlayer.Jewels), .. tables.NewPlayer.Bag]);

    public void Grow(Player player, Growth growth)
    {
        possessions.Give(player, Reward.Gil(growth.Between(0, MostGil)));
        if (growth.IsVeteran)
        {
            possessions.Give(player, veteranPurse);
            possessions.Give(player, boxes.SelectMany(stacks.IdsOf, static (box, id) => new Reward(box, id, Plenty)));
        }
    }
}
