using Solvane.Share.Responses.Deck;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Server;

/// <summary>Eight guilds that fight three battles each, one after the other.</summary>
internal sealed class Tournament : IIndexed
{
    public const int GuildCount = 8;
    public const int BattleCount = 3;

    /// <summary>Opponents are drawn so long before the start.</summary>
    public static readonly TimeSpan DrawnBefore = 6.Minutes();

    /// <summary>Until then a guild can still enter.</summary>
    public static readonly TimeSpan ClosedBefore = 1.Minutes();

    private static readonly TimeSpan battle = 3.Minutes();
    private static readonly TimeSpan interlude = 2.Minutes();

    /// <summary>After a battle its result stands for a moment.</summary>
    private static readonly TimeSpan commit = 10.Seconds();

    /// <summary>Between two battles the fields open so long before the second.</summary>
    private static readonly TimeSpan restart = 30.Seconds();

    public required long Id { get; init; }

    /// <summary>The time of day that the guilds have entered for.</summary>
    public required DateTime Start { get; init; }

    /// <summary>How far the clock on the wall was set back during the battles. What follows them comes sooner by it.</summary>
    public TimeSpan SetBack { get; set; }

    public required List<Contender> Guilds { get; init; }

    /// <summary>Those that are drawn, in the order of their numbers.</summary>
    public List<GuildDuel> Duels { get; set; } = [];

    /// <summary>The people who have come to a battle.</summary>
    public HashSet<uint> Visitors { get; set; } = [];

    public static TimeSpan Duration => EndOf(BattleCount);

    /// <summary>What follows on what, from the start on. Clients walk it to tell the time that is left.</summary>
    public static GuildBattleTimeMasterResponse[] Sections => [.. Enumerable.Range(1, (2 * BattleCount) - 1).Select(static number => number % 2 == 1
        ? new GuildBattleTimeMasterResponse { Seq = number, SectionType = GuildBattleSectionType.Battle, SectionMinutes = (int)battle.TotalMinutes }
        : new GuildBattleTimeMasterResponse { Seq = number, SectionType = GuildBattleSectionType.Interlude, SectionMinutes = (int)interlude.TotalMinutes })];

    /// <summary>The guilds in it.</summary>
    public IEnumerable<object> Keys => Guilds.Select(static guild => (object)guild.GuildId);

    /// <summary>When the first battle begins, or began, by the clock on the wall.</summary>
    public DateTime Opening => Start - SetBack;

    public DateTime End => Opening + Duration;

    public int EntryId => GuildTables.EntryIdAt(Start.TimeOfDay);

    /// <summary>How many battles are decided. They end for all guilds at once.</summary>
    public int Decided => Duels.Where(static duel => duel.IsDecided).Select(static duel => duel.BattleNo).DefaultIfEmpty(0).Max();

    public bool IsOver => Decided == BattleCount;

    public static TimeSpan StartOf(int battleNo) => (battleNo - 1) * (battle + interlude);

    public static TimeSpan EndOf(int battleNo) => StartOf(battleNo) + battle;

    public Contender? Of(long guildId) => Guilds.Find(guild => guild.GuildId == guildId);

    public IEnumerable<GuildDuel> DuelsOf(long guildId) => Duels.Where(duel => duel.Has(guildId));

    /// <summary>Where the tournament stands. What is decided stays so, whatever the clock says.</summary>
    public (GuildBattleMatchingStatus Status, int BattleNo) PhaseAt(DateTime now)
    {
        var (passed, last) = (now - Opening, Decided);
        if (last == BattleCount)
        {
            return (GuildBattleMatchingStatus.WaitingMatching, last);
        }

        if (last > 0 && passed >= EndOf(last) && passed < EndOf(last) + commit)
        {
            return (GuildBattleMatchingStatus.TounamentBattleCommit, last);
        }

        var (next, left) = (last + 1, StartOf(last + 1) - passed);
        return (next, left) switch
        {
            _ when left <= TimeSpan.Zero => (GuildBattleMatchingStatus.Opening, next),
            (1, _) => (left <= ClosedBefore ? GuildBattleMatchingStatus.WaitingStart : GuildBattleMatchingStatus.Matching, next),
            _ => (left <= restart ? GuildBattleMatchingStatus.WaitingRestart : GuildBattleMatchingStatus.Interlude, next),
        };
    }

    /// <summary>The guild's place, once all is decided.</summary>
    public int? PlaceOf(long guildId) => IsOver ? Bracket.Places(Duels).IndexOf(guildId) + 1 : null;
}

/// <summary>A guild in a tournament, with the members that it had at the draw.</summary>
internal sealed class Contender
{
    public required long GuildId { get; init; }

    public required string Name { get; init; }

    public required List<GuildFighter> Fighters { get; set; }

    public long Power => Fighters.Sum(static fighter => (long)fighter.Power);

    public int MeanPower => (int)(Power / Math.Max(1, Fighters.Count));

    public bool HasPeople => Fighters.Exists(static fighter => fighter.Uid >= Players.UidBase);

    /// <summary>How often somebody has changed places.</summary>
    public int Moves { get; set; }

    public GuildFighter? FighterOf(uint uid) => Fighters.Find(fighter => fighter.Uid == uid);
}

internal sealed class GuildFighter
{
    public required uint Uid { get; init; }

    public int Power { get; init; }

    public GuildBattleFieldType Field { get; set; }

    public PlayerPosition Position { get; set; }

    /// <summary>As what the player fights on the open fields; none before, while they can still choose.</summary>
    public RoleType Role { get; set; }

    /// <inheritdoc cref="Role"/>
    public int DeckId { get; set; }

    /// <summary>What a person who has come has last fought with in this tournament, as it was then, without their jobs.</summary>
    public DeckJobResponse? Deck { get; set; }

    /// <summary>The moves of which the player knows.</summary>
    public int SeenMoves { get; set; }
}

/// <summary>A battle of two guilds.</summary>
internal sealed class GuildDuel
{
    public required int BattleNo { get; init; }

    /// <summary>Tells it from the others with the same number.</summary>
    public required int RivalId { get; init; }

    public required long Left { get; init; }

    public required long Right { get; init; }

    /// <summary>Whether the fields are open. From then on nobody changes places.</summary>
    public bool IsEntered { get; set; }

    /// <summary>How it stood a moment ago, in case the server ends before the battle does.</summary>
    public GuildStand? Stand { get; set; }

    /// <summary>The left guild's and the right one's. None before the end.</summary>
    public DuelSide[] Sides { get; set; } = [];

    public bool IsDecided => Sides.Length > 0;

    public long Winner => Sides[0].Gp > Sides[1].Gp ? Left : Right;

    public long Loser => RivalOf(Winner);

    public bool Has(long guildId) => Left == guildId || Right == guildId;

    public long RivalOf(long guildId) => Left == guildId ? Right : Left;

    public DuelSide SideOf(long guildId) => Sides[Left == guildId ? 0 : 1];

    public GuildBattleResultType ResultOf(long guildId) =>
        !IsDecided ? GuildBattleResultType.None : Winner == guildId ? GuildBattleResultType.Win : GuildBattleResultType.Lose;
}

/// <summary>What a guild has done in a battle. Its members are only named where people were in it.</summary>
internal sealed class DuelSide
{
    /// <summary>For each field there is, in use or not.</summary>
    public required long[] FieldGp { get; init; }

    public MatchGuildBattleUserResponse[] Users { get; init; } = [];

    public List<SkillUse> Skills { get; init; } = [];

    public long Gp => FieldGp.Sum();
}

/// <summary>What a skill has earned its user in a battle.</summary>
/// <param name="CharacterId">Whose skill it is; none for a job's.</param>
internal sealed record SkillUse(uint Uid, int SkillId, int? CharacterId, long Gp);
