using Solvane.Share.Logics;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Server;

/// <summary>Decides battles: by what has happened on the fields, and where there were none, by the members' power and luck.</summary>
internal sealed class GuildBattleForecast(GuildBattleTables rules, GameTables tables, DeckRecords decks, CharacterRecords characters, Ranks ranks, Players players, Random random)
{
    private const int MostKills = 4;
    private const double LeastLuck = 0.6;
    private const double MostLuck = 1.4;

    /// <summary>A member's points come from two skills, the first more than the second.</summary>
    private const double FirstSkillShare = 0.6;

    public int PowerOf(Player player) => decks.PowerOf(player, player.GuildBattleDeck).TotalPower();

    /// <summary>What a player can bring. Opponents are drawn by it, since the deck for the battle can still be another one.</summary>
    public int BestPowerOf(Player player) => player.IsResident ? PowerOf(player) : player.Decks.Max(deck => decks.PowerOf(player, deck).TotalPower());

    /// <summary>That with which a member fights.</summary>
    public int PowerOf(GuildPlace place)
    {
        var player = players.Peek(place.Uid)!;
        return Math.Max(decks.PowerOf(player, player.GetDeck(place.Role, place.DeckId)).TotalPower(), place.LeastPower);
    }

    /// <summary>That of the companions on free places. It follows the members', so that a larger guild has an advantage, but no certain victory.</summary>
    public int CompanionPowerOf(GuildFixture battle) => (int)(battle.Sides.SelectMany(static side => side.Places).Average(PowerOf) * rules.GuildBattleRule.CompanionPercent / 100);

    /// <summary>Both sides, in their order. They never have as many points.</summary>
    /// <param name="battle">The battle.</param>
    /// <param name="score">What the fields say; none without fields.</param>
    /// <param name="isWatched">Whether anybody will ask for the members.</param>
    public DuelSide[] Decide(GuildFixture battle, GuildScore? score, bool isWatched)
    {
        score ??= Guess(battle, isWatched);
        DuelSide[] sides = [.. battle.Sides.Select(side => SideOf(battle, side, score, isWatched))];
        if (sides[0].Gp == sides[1].Gp)
        {
            var stronger = battle.Sides.Index().MaxBy(side => side.Item.Places.Sum(place => (long)PowerOf(place))).Index;
            sides[stronger].FieldGp[0]++;
        }

        return sides;
    }

    public static GuildDeed DeedOf(GuildPlace place, GuildScore score) => Array.Find(score.Members, deed => deed.Uid == place.Uid) ?? new(place.Uid, 0, 0, [], []);

    /// <summary>The score that power and luck promise. Whoever is lifted against residents earns less than that, so that it pays to come.</summary>
    public GuildScore Guess(GuildFixture battle, bool isWatched)
    {
        var lifted = Array.TrueForAll(battle.Sides, static side => side.HasPeople) ? 100 : rules.GuildBattleRule.AbsentPercent;
        var deeds = battle.Sides.SelectMany(static side => side.Places).ToDictionary(static place => place.Uid, place => GuessDeed(place, place.LeastPower > 0 ? lifted : 100, isWatched));
        var companion = CompanionPowerOf(battle);
        return new(
            battle.Sides.ToDictionary(static side => side.GuildId, side => Array.ConvertAll(GuildBattleConstants.AllFieldTypes, field =>
            {
                var members = Array.FindAll(side.Places, place => place.Field == field);
                var free = (int)field <= battle.FieldCount ? GuildBattleConstants.GuildBattlePlayerNumByField - members.Length : 0;
                return members.Sum(place => deeds[place.Uid].Gp) + (free * GuessGp(companion));
            })),
            [.. deeds.Values]);
    }

    /// <summary>A member as they fight, or have fought.</summary>
    public MatchGuildBattleUserResponse RecordOf(GuildFixture battle, long guildId, GuildPlace place, GuildDeed deed)
    {
        var player = players.Peek(place.Uid)!;
        var deck = player.GetDeck(place.Role, place.DeckId);
        var power = decks.PowerOf(player, deck).TotalPower();
        return new()
        {
            Uid = place.Uid,
            GuildId = guildId,
            MatchId = battle.MatchId,
            TournamentBattleNo = battle.BattleNo,
            IsEntry = true,
            CurrentRole = place.Role,
            CurrentFieldType = place.Field,
            CurrentFieldPosition = place.Position,
            JobId = decks.JobOf(deck).JobId,
            TotalPower = power,
            MatchingPower = Math.Max(power, place.LeastPower),
            UserRank = ranks.Of(player).Level,
            Gp = deed.Gp,
            RawGp = deed.Gp,
            KillCount = deed.Kills,
            GoisuP = (uint)deed.Goisu.Sum(static feat => feat.Point),
            GoisuResults = deed.Goisu,
            GoisuCounter = deed.Goisu.GroupBy(static feat => feat.Id).ToDictionary(static feats => feats.Key, static feats => feats.Count()),
        };
    }

    private GuildDeed GuessDeed(GuildPlace place, int percent, bool isWatched)
    {
        var player = players.Peek(place.Uid)!;
        var gp = GuessGp(PowerOf(place) * percent / 100);
        var skills = isWatched ? random.Some(MembersOf(player, place).Select(member => tables.Characters[member.CharacterId].CommandSkillId).Distinct(), 2) : [];
        var first = skills.Length > 1 ? (long)(gp * FirstSkillShare) : gp;
        return new(place.Uid, gp, random.Next(MostKills + 1), skills.Index().ToDictionary(static skill => skill.Item, skill => skill.Index == 0 ? first : gp - first), []);
    }

    private long GuessGp(int power) => (long)(power * rules.GuildBattleRule.GpPerPower * (LeastLuck + (random.NextDouble() * (MostLuck - LeastLuck))));

    private DuelSide SideOf(GuildFixture battle, GuildSide side, GuildScore score, bool isWatched) => new()
    {
        FieldGp = [.. score.FieldGp[side.GuildId]],
        Users = isWatched ? [.. side.Places.Select(place => RecordOf(battle, side.GuildId, place, DeedOf(place, score)))] : [],
        Skills = isWatched ? [.. side.Places.SelectMany(place => SkillsOf(place, DeedOf(place, score)))] : [],
    };

    private IEnumerable<SkillUse> SkillsOf(GuildPlace place, GuildDeed deed)
    {
        var members = MembersOf(players.Peek(place.Uid)!, place).ToArray();
        return deed.SkillGp.Select(skill => new SkillUse(
            place.Uid, skill.Key, Array.Find(members, member => tables.Characters[member.CharacterId].CommandSkillId == skill.Key)?.CharacterId, skill.Value));
    }

    private IEnumerable<OwnedCharacter> MembersOf(Player player, GuildPlace place) =>
        decks.Fielded(player, player.GetDeck(place.Role, place.DeckId)).Members.Select(group => characters.FindOfGroup(player, group)).OfType<OwnedCharacter>();
}
