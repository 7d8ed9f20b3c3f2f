namespace Solvane.Server;

internal sealed class JobSetUp(PlayerTables tables) : IEquipsPlayers
{
    public int Order => HookOrder.Jobs;

    public void Equip(Player player) => player.Jobs.AddRange([.. tables.NewPlayer.JobIds.Except(player.Jobs)]);
}
