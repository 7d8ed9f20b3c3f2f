namespace Solvane.Server;

internal sealed class HeldJobs
{
    /// <summary>The jobs that are open to the player.</summary>
    public List<int> Ids { get; set; } = [];

    /// <summary>What has been lit on each job's board, besides its start.</summary>
    public Dictionary<int, List<int>> Nodes { get; set; } = [];
}

internal static class PlayerJobs
{
    extension(Player player)
    {
        public List<int> Jobs => player.Section<HeldJobs>().Ids;

        public Dictionary<int, List<int>> JobNodes => player.Section<HeldJobs>().Nodes;
    }
}
