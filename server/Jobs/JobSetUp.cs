/*
 * Gives players the starting jobs, and lights part of a random route on each starting board for
 * residents, according to their growth.
 */
namespace Solvane.Server;

internal sealed class JobSetUp(PlayerTables tables, JobBoards boards) : IEquipsPlayers, IGrowsPlayers
{
    /// <summary>From here on a resident has walked a first board to its end.</summary>
    private const double Mastery = 0.6;

    public int Order => HookOrder.Jobs;

    /// <summary>
    /// Except leaves out jobs already held, so equipping a player again adds no duplicates.
    /// </summary>
    public void Equip(Player player) => player.Jobs.AddRange([.. tables.NewPlayer.JobIds.Except(player.Jobs)]);

    public void Grow(Player player, Growth growth)
    {
        foreach (var jobId in player.IsResident ? tables.NewPlayer.JobIds : [])
        {
            var end = growth.Random.Pick(Array.FindAll(boards.Of(jobId), static node => node.IsTerminal));
            var path = boards.PathTo(player, end);
            // On a path of 10 nodes, progress 0.3 gives 10 * 0.3 / 0.6 = 5 nodes. From 0.6 on Take
            // returns the whole path, and a count of 0 lights nothing.
            if (path.Take((int)(path.Length * growth.Progress / Mastery)).LastOrDefault() is { } farthest)
            {
                boards.Light(player, farthest);
            }
        }
    }
}
