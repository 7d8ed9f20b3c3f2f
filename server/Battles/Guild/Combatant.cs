namespace Solvane.Server.Battles;

/// <summary>One who fights for a guild, and the points that they earn for it.</summary>
/// <param name="player">The figure.</param>
/// <param name="guildId">The guild.</param>
/// <param name="place">None for a companion.</param>
/// <param name="headStart">What they had earned when the field was opened.</param>
internal sealed class Combatant(BattlePlayer player, long guildId, GuildPlace? place, GuildDeed? headStart)
{
    public const int KillPoints = 500;

    private const int DamagePerPoint = 10;

    /// <summary>Skills within one mode.</summary>
    private const int Frenzy = 5;

    private readonly HashSet<GoisuId> feats = [];
    private readonly Dictionary<int, long> skillPoints = new(headStart?.SkillGp ?? []);
    private long credited;
    private int skillsBeforeMode;

    public BattlePlayer Player => player;

    public long GuildId => guildId;

    public GuildPlace? Place => place;

    public long Points => (headStart?.Gp ?? 0) + Earned;

    /// <summary>Opponents struck down since the combatant has last fallen.</summary>
    public int Streak { get; set; }

    public GuildDeed Deed => new(player.Uid, Points, (headStart?.Kills ?? 0) + player.Tally.Kills, new(skillPoints), [.. headStart?.Goisu ?? [], .. player.Tally.Goisu]);

    private long Earned => (player.Tally.Damage / DamagePerPoint) + (player.Tally.Kills * KillPoints);

    /// <summary>The feats that the combatant has managed for the first time in this battle.</summary>
    /// <param name="toughest">The health of the toughest opponent.</param>
    public IEnumerable<GoisuId> NewFeats(int toughest)
    {
        skillsBeforeMode = player.IsInMode ? skillsBeforeMode : player.Tally.SkillsInMode;
        if (player.Tally.BiggestHit >= toughest && feats.Add(GoisuId.SuperDamage))
        {
            yield return GoisuId.SuperDamage;
        }

        if (player.Tally.SkillsInMode - skillsBeforeMode >= Frenzy && feats.Add(GoisuId.DancingAll))
        {
            yield return GoisuId.DancingAll;
        }
    }

    /// <summary>Writes the latest points to the skill that has earned them. Those of counters and poison belong to none.</summary>
    public void Credit(int? skillId)
    {
        if (skillId is { } skill && Earned > credited)
        {
            skillPoints[skill] = skillPoints.GetValueOrDefault(skill) + Earned - credited;
        }

        credited = Earned;
    }
}
