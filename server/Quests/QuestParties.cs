using Solvane.Server.Battles;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>Who stands where in a quest's party.</summary>
internal sealed class QuestParties(Mercenaries mercenaries, QuestBook book)
{
    // Quests advise this power at the first rank, and so much more for each further one.
    private const int FirstPower = 1000;
    private const int PowerPerRank = 320;

    /// <summary>By how many ranks the mercenaries of the main quest may outgrow whoever hires them.</summary>
    private const int Lead = 1;

    /// <summary>The first place from 0 that takes the role and no fixed mercenary holds, else the first of all.</summary>
    public static int PlaceOf(BattleQuest quest, RoleType role) =>
        Enumerable.Range(0, BattleQuest.Places).FirstOrDefault(place => quest.Allows(place, role) && FixedAt(quest, place) is null);

    public static int? FixedAt(BattleQuest quest, int place) => Array.Find(quest.Mercenaries, row => row.FixedPosition == (PlayerPosition)(place + 1))?.CpuPlayerId;

    /// <summary>Mercenaries for the places that players leave, of the roles that are missing first.</summary>
    /// <param name="quest">Its set of mercenaries.</param>
    /// <param name="players">Their roles by their places.</param>
    public List<(int Place, int Id)> Fill(BattleQuest quest, IReadOnlyDictionary<int, RoleType> players)
    {
        var free = Enumerable.Range(0, BattleQuest.Places).Where(place => !players.ContainsKey(place)).ToArray();
        List<(int Place, int Id)> hired = [.. free.Where(place => FixedAt(quest, place) is not null).Select(place => (place, FixedAt(quest, place)!.Value))];
        foreach (var place in free.Where(place => FixedAt(quest, place) is null))
        {
            var roles = players.Values.Concat(hired.Select(other => mercenaries.RoleOf(other.Id))).ToArray();
            var best = quest.Mercenaries
                .Where(row => row.FixedPosition == PlayerPosition.Any && quest.Allows(place, mercenaries.RoleOf(row.CpuPlayerId)) && !hired.Exists(other => other.Id == row.CpuPlayerId))
                .MinBy(row => roles.Count(role => role == mercenaries.RoleOf(row.CpuPlayerId)));
            if (best is not null)
            {
                hired.Add((place, best.CpuPlayerId));
            }
        }

        return [.. hired.OrderBy(static mercenary => mercenary.Place)];
    }

    public BattleQuestPositionsResponse Suggest(BattleQuest quest, Loadout leader)
    {
        var (role, own) = (leader.Role, PlaceOf(quest, leader.Role));
        return new()
        {
            PlayerPosition = (PlayerPosition)(own + 1),
            CpuPlayerPositions =
            [
                .. Fill(quest, new Dictionary<int, RoleType> { [own] = role }).Select(hired => new QuestCpuPlayerResponse
                {
                    Position = (PlayerPosition)(hired.Place + 1),
                    IsFixed = FixedAt(quest, hired.Place) is not null,
                    CpuPlayer = mercenaries.RecordOf(hired.Id, LevelOf(quest, leader)),
                }),
            ],
        };
    }

    public Entrant Hire(BattleQuest quest, int place, int id, Loadout leader) => new()
    {
        Loadout = mercenaries.LoadoutOf(id, LevelOf(quest, leader)),
        Position = place,
        Level = LevelOf(quest, leader),
        MercenaryId = id,
        IsFixed = FixedAt(quest, place) == id,
    };

    /// <summary>A mercenary is as strong as the rank for which the quest is meant, but doesn't carry a party through the story that hasn't grown.</summary>
    private int LevelOf(BattleQuest quest, Loadout leader) => book.SymbolOf(quest.Entry.GroupId) is null
        ? quest.Terms.AppropriateRank
        : Math.Min(quest.Terms.AppropriateRank, 1 + Lead + (Math.Max(0, (int)leader.Status.TotalPower() - FirstPower) / PowerPerRank));
}
