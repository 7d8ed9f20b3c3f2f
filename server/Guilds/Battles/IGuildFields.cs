using Solvane.Share.Responses.Battle;

namespace Solvane.Server;

/// <summary>
/// Where guilds fight when people take part. A battle's fields are opened for the first person who comes, and are gone after a
/// restart: then what the battle keeps counts. Whatever no field has decided is decided by the guilds' power. All calls come within a turn.
/// </summary>
internal interface IGuildFields : IHook
{
    /// <summary>The id of the field on which a member has their place. All of the battle's fields are open from then on.</summary>
    string Enter(GuildFixture battle, uint uid);

    /// <summary>How the battle stands; none without fields.</summary>
    GuildScore? ScoreOf(GuildFixture battle);

    /// <summary>What would count if the fighting ended now. None without fields.</summary>
    GuildStand? StandOf(GuildFixture battle);

    /// <summary>Ends the fighting where it stands, and gives the final score. None without fields.</summary>
    GuildScore? Close(GuildFixture battle);
}

/// <summary>One battle between two guilds.</summary>
/// <param name="MatchId">The tournament's. It is the same for all its battles and guilds.</param>
/// <param name="BattleNo">Which of the tournament's battles: 1 to 3.</param>
/// <param name="RivalId">Tells the pair from the others that fight at the same time.</param>
/// <param name="Start">The wall-clock time at which the fighting begins. The fields open up to a minute before it.</param>
/// <param name="End">The wall-clock time at which it ends.</param>
/// <param name="Sides">The two guilds.</param>
/// <param name="Stand">From where new fields go on.</param>
internal sealed record GuildFixture(int MatchId, int BattleNo, int RivalId, DateTime Start, DateTime End, GuildSide[] Sides, GuildStand? Stand = null)
{
    /// <summary>Fields in use: those of the larger guild. They are the first ones of all.</summary>
    public int FieldCount => Math.Max(1, Sides.SelectMany(static side => side.Places).Max(static place => (int)place.Field));

    public GuildSide SideOf(uint uid) => Sides.First(side => Array.Exists(side.Places, place => place.Uid == uid));
}

/// <summary>A guild and where its members stand. Places that nobody has are free.</summary>
internal sealed record GuildSide(long GuildId, string Name, GuildPlace[] Places)
{
    public bool HasPeople => Array.Exists(Places, static place => place.Uid >= Players.UidBase);
}

/// <summary>A member's place, and what they bring to it.</summary>
/// <param name="LeastPower">Whoever is weaker is lifted to it for the battle.</param>
internal sealed record GuildPlace(uint Uid, GuildBattleFieldType Field, PlayerPosition Position, RoleType Role, int DeckId, int LeastPower = 0);

/// <summary>The points of a battle.</summary>
/// <param name="FieldGp">By guild: the points on each field, as many as there are fields in all.</param>
/// <param name="Members">What each member has done. Companions who fill free places aren't among them.</param>
internal sealed record GuildScore(Dictionary<long, long[]> FieldGp, GuildDeed[] Members);

/// <summary>How a battle stands that is being fought.</summary>
/// <param name="Score">Final where nobody fights.</param>
/// <param name="Fought">The fields to which people have come.</param>
internal sealed record GuildStand(GuildScore Score, GuildBattleFieldType[] Fought);

/// <param name="Uid">The member.</param>
/// <param name="Gp">All that they have earned.</param>
/// <param name="Kills">How many they have struck down.</param>
/// <param name="SkillGp">What each command skill has earned, by its id.</param>
/// <param name="Goisu">Their feats.</param>
internal sealed record GuildDeed(uint Uid, long Gp, int Kills, Dictionary<int, long> SkillGp, GoisuResultResponse[] Goisu);
