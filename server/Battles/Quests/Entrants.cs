using Solvane.Share.Logics;

namespace Solvane.Server.Battles;

/// <summary>Readies people and residents for a quest's party.</summary>
internal sealed class Entrants(Loadouts loadouts, QuestFares fares, Residents residents, Ranks ranks, PartyRooms rooms, BattleFields fields, Random random)
{
    /// <summary>A resident who helps is this much stronger than advised at most, in percent, so that there is something left to do.</summary>
    private const int StrongestHelp = 120;

    /// <summary>Help comes from one of so many residents nearest to the quest's rank.</summary>
    private const int Peers = 8;

    /// <summary>Those who sit in a room or fight in a battle with people, so that they can't be anywhere else.</summary>
    public HashSet<uint> Engaged =>
    [
        .. rooms.All.Where(static room => room.HasPeople).SelectMany(static room => room.Uids),
        .. fields.All<QuestField>().SelectMany(static running => running.Do(() => running.Battle.HasPeople ? running.Battle.Uids.ToArray() : [])),
    ];

    /// <param name="player">Who enters.</param>
    /// <param name="deck">One of theirs.</param>
    /// <param name="quest">May limit the deck's power.</param>
    /// <param name="place">From 0.</param>
    /// <param name="fare">None for a resident.</param>
    /// <param name="isAuto">Whether they like to begin with auto.</param>
    public Entrant Of(Player player, Deck deck, BattleQuest quest, int place, QuestFare? fare, bool isAuto)
    {
        var loadout = loadouts.Of(player, deck);
        var power = Math.Max(1, loadout.Status.TotalPower());
        var limit = fare is null ? quest.Terms.RecommendedPower * StrongestHelp / 100 : quest.Terms.PowerLimit;
        var wanted = Math.Min(power + (fare is null ? 0 : fares.PowerBoostOf(fare)), limit ?? int.MaxValue);
        return new()
        {
            Loadout = loadout.Scaled((int)(wanted * 10_000L / power)),
            Position = place,
            Fare = fare,
            DeckId = deck.Id,
            Level = ranks.Of(player).Level,
            IsAuto = fare is null || isAuto,
        };
    }

    /// <summary>One who is free and whose role the quest takes, on the first place for that role.</summary>
    public Entrant? AnyResident(BattleQuest quest, Func<Player, bool> isFree, Func<Player, bool>? isPreferred = null)
    {
        var engaged = Engaged;
        var able = residents.Present
            .Where(resident => !engaged.Contains(resident.Uid) && isFree(resident) && quest.Allows(QuestParties.PlaceOf(quest, resident.Role), resident.Role))
            .ToArray();
        var preferred = isPreferred is null ? [] : Array.FindAll(able, isPreferred.Invoke);
        var peers = preferred.Length > 0 ? preferred : [.. able.OrderBy(resident => Math.Abs(ranks.Of(resident).Level - quest.Terms.AppropriateRank)).Take(Peers)];
        return peers.Length > 0 && random.Pick(peers) is var chosen
            ? Of(chosen, chosen.DeckOf(chosen.Role), quest, QuestParties.PlaceOf(quest, chosen.Role), fare: null, isAuto: true)
            : null;
    }
}
