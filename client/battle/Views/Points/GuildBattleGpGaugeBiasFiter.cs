namespace Solvane.Quorin.Areas.Battle.Presenters.Guild;

/// <summary>Bends the share of points that a gauge shows, so that a small lead looks larger, the more so the more points there are.</summary>
public static class GuildBattleGpGaugeBiasFiter
{
    private static readonly (long LowerLimit, float Gamma)[] biases = [(0, 1.1f), (10_000, 1.2f), (20_000, 1.3f), (50_000, 1.4f), (100_000, 1.5f), (150_000, 1.6f)];

    /// <param name="x">One's own share, from 0 to 1.</param>
    public static float Apply(float x, long totalGp)
    {
        var (lead, gamma) = (2 * (x - 0.5f), biases.LastOrDefault(bias => bias.LowerLimit <= totalGp, (0, 1)).Gamma);
        return 0.5f + (0.5f * MathF.CopySign(MathF.Pow(Math.Abs(lead), 1 / gamma), lead));
    }
}
