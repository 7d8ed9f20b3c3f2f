namespace Solvane.Server;

/// <summary>What a player has chosen for the battles of their guild, and the stamps for coming to them.</summary>
internal sealed class GuildSoldier
{
    /// <summary>None for the role that the player has everywhere.</summary>
    public RoleType Role { get; set; }

    /// <summary>Whether the draw may change the role.</summary>
    public bool IsFlexible { get; set; }

    /// <summary>On the card that is being filled.</summary>
    public int Stamps { get; set; }
}

/// <summary>How a guild has fared. It goes with the guild.</summary>
internal sealed class GuildCareer
{
    public const int RecentBattles = 10;

    public GuildRank BestRank { get; set; }

    /// <summary>The Monday of the last week with a battle for people.</summary>
    public DateOnly Week { get; set; }

    public int WeekWins { get; set; }

    public int WeekLosses { get; set; }

    /// <summary>Whether the last battles were won, the latest first.</summary>
    public List<bool> Recent { get; set; } = [];

    /// <summary>What members have earned in all.</summary>
    public Dictionary<uint, MemberCareer> Members { get; set; } = [];

    /// <summary>The best uses of skills in a battle.</summary>
    public List<SkillUse> Skills { get; set; } = [];

    /// <summary>The last battles of a guild. Those that it fought before any person saw it follow from its wins and losses in all.</summary>
    public static IReadOnlyList<bool> RecentOf(Guild guild)
    {
        if (guild.Section<GuildCareer>().Recent is { Count: > 0 } known)
        {
            return known;
        }

        var battles = guild.Wins + guild.Losses;
        return [.. Enumerable.Range(0, Math.Min(battles, RecentBattles)).Select(battle => guild.Wins * (battle + 1) / battles > guild.Wins * battle / battles)];
    }
}

internal sealed record MemberCareer(long Gp, int Kills);

internal static class PlayerGuildBattles
{
    extension(Player player)
    {
        public RoleType GuildBattleRole => player.Section<GuildSoldier>().Role is not RoleType.None and var role ? role : player.Role;

        /// <summary>The deck with which the player fights for the guild.</summary>
        public Deck GuildBattleDeck => player.Decks.Find(deck => deck.Role == player.GuildBattleRole && deck.Id == player.GuildBattleDeckId(player.GuildBattleRole))
            ?? player.DeckOf(player.GuildBattleRole);
    }
}
