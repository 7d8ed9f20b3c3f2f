namespace Solvane.Server.Battles;

/// <summary>Opens a battle's fields for the people who come to them. Those without a person need none.</summary>
internal sealed class GuildFields(
    BattleFields fields, BattleBook book, Companions companions, GuildBattleForecast forecast, Agenda agenda, World world, Calendar calendar, Random random) : IGuildFields
{
    private readonly Dictionary<(int MatchId, int BattleNo, int RivalId), Encounter> running = [];

    public string Enter(GuildFixture battle, uint uid)
    {
        var encounter = running.GetValueOrDefault(KeyOf(battle)) ?? new(battle, LineupsOf(battle), new(battle, battle.Stand ?? new(forecast.Guess(battle, isWatched: true), [])), []);
        var type = battle.SideOf(uid).Places.First(place => place.Uid == uid).Field;
        if (encounter.Fields.TryGetValue(type, out var open))
        {
            if (!open.IsClosed)
            {
                return open.Id;
            }

            // It has failed. Another takes its place, and nobody loses what they have done.
            open.HandOver();
        }

        var field = new GuildDuelField(battle, type, encounter.Board, encounter.Lineups[type], book, random.Next(), calendar.Now, () => EndAsync(battle));
        fields.Open(field);
        world.AfterCommit(() => running[KeyOf(battle)] = encounter with { Fields = new(encounter.Fields) { [type] = field } });
        return field.Id;
    }

    public GuildScore? ScoreOf(GuildFixture battle) => running.GetValueOrDefault(KeyOf(battle))?.Score(ProgressOf(battle), static field => field.Deeds());

    public GuildStand? StandOf(GuildFixture battle) => running.GetValueOrDefault(KeyOf(battle)) is { } encounter
        ? new(encounter.Score(1, static field => field.Deeds()), encounter.Board.Fought)
        : null;

    public GuildScore? Close(GuildFixture battle)
    {
        if (!running.TryGetValue(KeyOf(battle), out var encounter))
        {
            return null;
        }

        world.AfterCommit(() => running.Remove(KeyOf(battle)));
        return encounter.Score(1, static field => field.End());
    }

    /// <summary>Decides the battle if the clock on the wall hasn't done so, as it may have been set back meanwhile.</summary>
    private Task EndAsync(GuildFixture battle) => fields.TakeTurnAsync(() => agenda.NoLaterThan(TimeSpan.Zero, new EndGuildBattle(battle.MatchId, battle.BattleNo)));

    private static (int MatchId, int BattleNo, int RivalId) KeyOf(GuildFixture battle) => (battle.MatchId, battle.BattleNo, battle.RivalId);

    private double ProgressOf(GuildFixture battle) => Math.Clamp((calendar.Now - battle.Start) / (battle.End - battle.Start), 0, 1);

    private Dictionary<GuildBattleFieldType, GuildLineup[]> LineupsOf(GuildFixture battle)
    {
        var (rank, power) = (companions.RankOf(battle.Sides.SelectMany(static side => side.Places)), forecast.CompanionPowerOf(battle));
        return GuildBattleConstants.AllFieldTypes[..battle.FieldCount].ToDictionary(static type => type, type =>
        {
            var members = companions.Fill((battle.MatchId * 100) + (battle.BattleNo * 10) + (int)type, rank, power, Array.ConvertAll(battle.Sides, side => Array.FindAll(side.Places, place => place.Field == type)));
            return battle.Sides.Zip(members, static (side, members) => new GuildLineup(side, members)).ToArray();
        });
    }

    /// <summary>A battle to which somebody has come.</summary>
    /// <param name="Battle">The battle, as it was then.</param>
    /// <param name="Lineups">Who fights on each field, and with what. Both guilds are measured at one moment, so that nobody gains by changing decks between two fields.</param>
    /// <param name="Board">The points.</param>
    /// <param name="Fields">Those that are open.</param>
    private sealed record Encounter(GuildFixture Battle, Dictionary<GuildBattleFieldType, GuildLineup[]> Lineups, GuildBoard Board, Dictionary<GuildBattleFieldType, GuildDuelField> Fields)
    {
        /// <param name="progress">The share of the battle's time that has passed.</param>
        /// <param name="deeds">Asks a field for its members' deeds.</param>
        public GuildScore Score(double progress, Func<GuildDuelField, GuildDeed[]> deeds)
        {
            GuildDeed[] fought = [.. Fields.Values.SelectMany(field => field.Do(() => deeds(field)))];
            var others = Battle.Sides.SelectMany(static side => side.Places).Where(place => !Fields.ContainsKey(place.Field));
            return new(
                Battle.Sides.ToDictionary(static side => side.GuildId, side =>
                {
                    var points = Board.PointsOf(side.GuildId, progress);
                    return Array.ConvertAll(GuildBattleConstants.AllFieldTypes, type => points.GetValueOrDefault(type));
                }),
                [.. fought, .. others.Select(place => Board.DeedOf(place, progress))]);
        }
    }
}
