using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Job;

namespace Solvane.Server.Battles;

/// <summary>Packs what a player takes into a battle of any mode.</summary>
internal sealed class Loadouts(GameTables tables, BattleTables battleTables, BattleBook book, DeckRecords decks, CharacterRecords characters, PlayerRecords records, Hooks hooks)
{
    private const int FirstJobPosition = 11;
    private const int FirstCentrePosition = 21;

    /// <summary>The two skills beside the characters', then the great and the limited ones.</summary>
    public IEnumerable<SkillSlot> SkillsOf(JobMasterResponse job) =>
    [
        new(job.CommandSkill1.CommandSkillId, FirstJobPosition),
        new(job.CommandSkill2.CommandSkillId, FirstJobPosition + 1),
        .. tables.Master.JobCommandSkillMasterResponses
            .Where(row => row.JobId == job.JobId)
            .Select(row => tables.Skills[row.CommandSkillId])
            .Where(static skill => skill.CommandSkillType is CommandSkillType.JobOugi or CommandSkillType.Limitation)
            .OrderByDescending(static skill => skill.CommandSkillType)
            .Select(static (skill, index) => new SkillSlot(skill.CommandSkillId, FirstCentrePosition + index)),
    ];

    /// <summary>What a figure without words of its own says: always the same for one speaker.</summary>
    public Dictionary<AutoSerifType, string> LinesOf(long speaker)
    {
        var random = Dice.For(nameof(LinesOf), speaker);
        return battleTables.BattleLine.GroupBy(static line => line.Occasion).ToDictionary(static lines => lines.Key, lines => random.Pick([.. lines]).Text);
    }

    public Loadout Of(Player player, Deck chosen)
    {
        var deck = decks.Fielded(player, chosen);
        var job = decks.JobOf(deck);
        var kit = new BattleKit(deck, job.JobId) { Skills = [.. SkillsOf(job)] };
        foreach (var (index, group) in deck.Members.Index())
        {
            if (characters.FindOfGroup(player, group) is { } owned)
            {
                var master = tables.Characters[owned.CharacterId];
                kit.Skills.Add(new(master.CommandSkillId, index + 1, owned.RawSkillLevel, characters.MaxSkillLevelOf(owned) * GameTables.RawSkillLevel, owned.CharacterId));
                kit.Supports.AddRange(characters.SupportsOf(owned));
            }
        }

        hooks.Fill(player, kit);
        var lines = records.User(player).AutoSerifs.Where(static line => !string.IsNullOrEmpty(line.Text)).ToDictionary(static line => line.AutoSerifType, static line => line.Text);
        return new()
        {
            Uid = player.Uid,
            Name = player.Name,
            Role = deck.Role,
            JobId = job.JobId,
            Avatar = StateJson.Copy(player.Looks.Shown),
            Status = book.StatusOf(BattleConstants.PlayerDefault, decks.PowerOf(player, deck), kit.Supports),
            Skills = [.. kit.Skills.OrderBy(static skill => skill.Position)],
            Supports = [.. kit.Supports],
            Lines = player.IsResident ? LinesOf(player.Uid) : lines,
            Luck = kit.Luck,
            Fortune = kit.Fortune,
        };
    }
}

/// <summary>
/// What a deck brings besides its power. It holds the characters' share when other areas fill it: accessories add support skills and
/// luck, job boards support skills and the levels of the job's skills.
/// </summary>
internal sealed record BattleKit(Deck Deck, int JobId)
{
    public List<SkillSlot> Skills { get; init; } = [];

    public List<SupportSkillResponse> Supports { get; } = [];

    public int Luck { get; set; }

    /// <summary>What the day adds to the luck, or takes from it.</summary>
    public int Fortune { get; set; }
}
