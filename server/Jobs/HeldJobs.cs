namespace Solvane.Server;

internal sealed class HeldJobs
{
    /// <summary>The jobs that are open to the player.</summary>
    public List<int> Ids { get; set; } = [];
}

internal static class PlayerJobs
{
    extension(Player player)
    {
        public List<int> Jobs => player.Section<HeldJobs>().Ids;
    }
}
