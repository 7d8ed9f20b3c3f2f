using System.Collections.Concurrent;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Server.Battles;

/// <summary>
/// How a battle of two guilds stands on all its fields, for any thread. Where no person has come nobody fights, and the points just grow
/// towards what was foreseen.
/// </summary>
internal sealed class GuildBoard
{
    private readonly GuildScore foreseen;
    private readonly ConcurrentDictionary<(long GuildId, GuildBattleFieldType Field), long> fought = [];
    private readonly ConcurrentDictionary<(long GuildId, GuildBattleFieldType Field), long> gifts = [];
    private readonly ConcurrentDictionary<uint, GuildDeed> kept = [];
    private readonly List<(long GuildId, GuildBattleFeedResponse Feed)> news = [];

    /// <param name="battle">The battle.</param>
    /// <param name="stand">From where it goes on.</param>
    public GuildBoard(GuildFixture battle, GuildStand stand)
    {
        (foreseen, Fields) = (stand.Score, GuildBattleConstants.AllFieldTypes[..battle.FieldCount]);
        foreach (var (side, field) in battle.Sides.SelectMany(side => stand.Fought.Select(field => (side, field))))
        {
            GuildDeed[] deeds = [.. side.Places.Where(place => place.Field == field).Select(place => GuildBattleForecast.DeedOf(place, foreseen))];
            var earned = deeds.Sum(static deed => deed.Gp);
            Keep(deeds);
            Set(side.GuildId, field, earned);
            Give(side.GuildId, field, foreseen.FieldGp[side.GuildId][(int)field - 1] - earned);
        }
    }

    public GuildBattleFieldType[] Fields { get; }

    /// <summary>Those to which people have come.</summary>
    public GuildBattleFieldType[] Fought => [.. fought.Keys.Select(static place => place.Field).Distinct()];

    public void Set(long guildId, GuildBattleFieldType field, long points) => fought[(guildId, field)] = points;

    /// <summary>Remembers what members have done on a field that is gone.</summary>
    public void Keep(GuildDeed[] deeds) => Array.ForEach(deeds, deed => kept[deed.Uid] = deed);

    /// <summary>Gives a guild points on its other fields.</summary>
    public void Encourage(long guildId, GuildBattleFieldType from, long points)
    {
        foreach (var field in Fields.Where(field => field != from))
        {
            Give(guildId, field, points);
        }
    }

    /// <summary>Gives a guild points that nobody on the field has to earn.</summary>
    public void Give(long guildId, GuildBattleFieldType field, long points) => gifts.AddOrUpdate((guildId, field), points, (_, former) => former + points);

    /// <summary>Lets a guild know on all its fields.</summary>
    public void Announce(long guildId, GuildBattleFeedResponse feed)
    {
        lock (news)
        {
            news.Add((guildId, feed));
        }
    }

    /// <summary>What has been announced since as many announcements as a field has heard.</summary>
    public (long GuildId, GuildBattleFeedResponse Feed)[] NewsAfter(int heard)
    {
        lock (news)
        {
            return [.. news.Skip(heard)];
        }
    }

    /// <param name="guildId">One of the two guilds.</param>
    /// <param name="progress">The share of the battle's time that has passed.</param>
    public Dictionary<GuildBattleFieldType, long> PointsOf(long guildId, double progress) => Fields.ToDictionary(static field => field, field =>
        (fought.TryGetValue((guildId, field), out var points) ? points : (long)(foreseen.FieldGp[guildId][(int)field - 1] * progress)) + gifts.GetValueOrDefault((guildId, field)));

    /// <inheritdoc cref="PointsOf"/>
    public GuildDeed DeedOf(GuildPlace place, double progress)
    {
        if (kept.TryGetValue(place.Uid, out var done))
        {
            return done;
        }

        var deed = GuildBattleForecast.DeedOf(place, foreseen);
        return deed with
        {
            Gp = (long)(deed.Gp * progress),
            Kills = (int)(deed.Kills * progress),
            SkillGp = deed.SkillGp.ToDictionary(static skill => skill.Key, skill => (long)(skill.Value * progress)),
        };
    }
}
