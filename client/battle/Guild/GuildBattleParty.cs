/*
 * Holds one guild's members at a place and its points at all places as reactive values. The
 * constructor makes one property per field type, and the total and the current place's points are
 * derived from those same properties. UpdateSituation therefore only writes the single values, and
 * whoever watches the sums follows.
 */
using Solvane.Share.HubResponses.Battle.Guild;

namespace Solvane.Quorin.Areas.Battle.Scripts.Guild;

/// <summary>A guild's players at one place, and the points that the guild has at all of them.</summary>
public class GuildBattleParty : Party<Player>
{
    private readonly Dictionary<GuildBattleFieldType, ReactiveProperty<long>> _gpByField;
    /// <summary>
    /// Starts below zero so that a frame with tick 0 is still applied.
    /// </summary>
    private long _lastAppliedTick = -1;

    public GuildBattleParty(
        BattleField field, GuildBattleFieldType fieldType, IEnumerable<Player> members, GuildBattleGuildResponse guild, int positionPatternId)
        : this(field, fieldType, members, (guild.GuildId, guild.GuildName), guild.GpByField, positionPatternId)
    {
    }

    /// <summary>
    /// Takes the guild as plain values, so a derived party can be built without a
    /// GuildBattleGuildResponse.
    /// </summary>
    protected GuildBattleParty(
        BattleField field,
        GuildBattleFieldType fieldType,
        IEnumerable<Player> members,
        (long Id, string Name) guild,
        Dictionary<GuildBattleFieldType, long> gpByField,
        int positionPatternId)
        : base(field, members, positionPatternId)
    {
        (GuildId, GuildName) = guild;
        // Types that the server left out still get a property, starting at 0, so lookups by any
        // listed type succeed.
        _gpByField = GuildBattleConstants.AllFieldTypes.ToDictionary(static type => type, type => new ReactiveProperty<long>(gpByField.GetValueOrDefault(type)));
        GpByField = _gpByField.ToDictionary(static entry => entry.Key, static entry => (IReadOnlyReactiveProperty<long>)entry.Value);
        // Fixed at construction by which keys the server sent: a place with 0 points is valid, a
        // place without an entry is not.
        IsValidField = GuildBattleConstants.AllFieldTypes.ToDictionary(static type => type, gpByField.ContainsKey);
        // Summed anew whenever one place changes: 100, 50 and 0 give 150, and a rise of the last
        // to 30 gives 180.
        TotalGp = Latest(_gpByField.Values.CombineLatest(static points => points.Sum()));
        CurrentFieldGp = Latest(_gpByField[fieldType]);
    }

    public long GuildId { get; }

    public string GuildName { get; }

    public IReadOnlyReactiveProperty<long> TotalGp { get; }

    public IReadOnlyReactiveProperty<long> CurrentFieldGp { get; }

    public IReadOnlyDictionary<GuildBattleFieldType, IReadOnlyReactiveProperty<long>> GpByField { get; }

    /// <summary>Whether the guilds fight there.</summary>
    public IReadOnlyDictionary<GuildBattleFieldType, bool> IsValidField { get; }

    /// <summary>Takes over a frame's points, unless a newer frame has been applied.</summary>
    public void UpdateSituation(GuildBattleSituationResponse situation, long tick)
    {
        // An equal tick is dropped too: after tick 5, both 5 and 4 change nothing.
        if (tick <= _lastAppliedTick)
        {
            return;
        }

        _lastAppliedTick = tick;
        // Places that the frame doesn't mention keep their points.
        foreach (var (type, points) in situation.GpByField)
        {
            _gpByField[type].Value = points;
        }
    }
}
