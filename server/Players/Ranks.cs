using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Players' ranks, and the stamina that they allow.</summary>
internal sealed class Ranks(GameTables tables, Possessions possessions, Deeds deeds, TimeProvider time)
{
    /// <summary>Those who play along with others are marked as beginners up to this rank.</summary>
    public const int LastOfBeginners = 10;

    /// <summary>The rank that a player reaches with the first chapter.</summary>
    public const int FirstOfKnown = 5;

    private readonly UserLevelMasterResponse[] levels = tables.Master.UserLevelMasterResponse;

    public int Top => levels[^1].Level;

    public UserLevelMasterResponse Of(Player player) => levels.Last(level => level.TotalExp <= player.Exp);

    /// <summary>
    /// Whether a person hasn't played much yet. An account costs nothing, so nobody gains by what a newcomer gives, sells or does for them.
    /// Residents trade with newcomers and visit them as they do others.
    /// </summary>
    public bool IsNewcomer(Player player) => !player.IsResident && player.Exp < ExpFor(FirstOfKnown);

    /// <summary>The experience at which a rank begins.</summary>
    public long ExpFor(int rank) => levels[rank - 1].TotalExp;

    /// <summary>What a player can still gain. Nothing lies beyond the top rank.</summary>
    public long ExpLeft(Player player) => Math.Max(levels[^1].TotalExp - player.Exp, 0);

    /// <summary>Each rank that is reached adds its whole stamina and its job points. Tells which were.</summary>
    public UserLevelMasterResponse[] AddExp(Player player, long exp)
    {
        var before = Of(player).Level;
        player.Ap = StaminaOf(player);
        player.Exp += Math.Min(exp, ExpLeft(player));
        var reached = levels[before..Of(player).Level];
        foreach (var level in reached)
        {
            AddStamina(player, level.MaxAP);
            possessions.Give(player, new Reward(ObjectCategory.JobPoint, 0, level.JobPoint));
            deeds.Reach(player, Deed.Rank, level.Level);
        }

        return reached;
    }

    public Stamina StaminaOf(Player player) => player.Ap.At(time.GetUtcNow(), Of(player).MaxAP);

    /// <summary>It may go above the maximum.</summary>
    public void AddStamina(Player player, int points)
    {
        var stamina = StaminaOf(player);
        player.Ap = stamina with { Points = stamina.Points + points };
    }

    public bool TrySpendStamina(Player player, int points)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(points);
        if (StaminaOf(player).Points < points)
        {
            return false;
        }

        AddStamina(player, -points);
        deeds.Report(player, Deed.SpendStamina, points);
        return true;
    }

    public UserApResponse StaminaRecord(Player player)
    {
        var stamina = StaminaOf(player);
        return new() { Ap = stamina.Points, LastUpdate = time.ToLocal(stamina.Since) };
    }
}
