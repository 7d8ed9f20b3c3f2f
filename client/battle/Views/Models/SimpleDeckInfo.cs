/*
 * Lays out a player's skills by slot, so that a view can draw the whole deck, gaps included. The
 * constructor sorts the responses into deck and job skills, and Fill makes an entry for each slot,
 * with an empty skill where none was found. Each entry then looks up its own master data.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.User.Scripts;

/// <summary>The skills of a player in battle, as the others may see them.</summary>
public sealed class SimpleDeckInfo
{
    private const int DeckSlots = 10;
    private const int JobSlots = 2;

    public SimpleDeckInfo(Player player, CommandSkillResponse[] commandSkillResponses)
    {
        Player = player;
        var (deck, job) = (Placed(IsDeckSkill), Placed(IsJobSkill));
        // A deck skill keeps its Position as its slot; one beyond DeckSlots is not found by any
        // slot and drops out.
        SimpleViewableCommandSkils = Fill(DeckSlots, slot => deck.Find(skill => skill.Position == slot));
        // Job skills are numbered by their order in the response, not by Position: positions 5 and
        // 3, in that order, take slots 1 and 2.
        SimpleViewableJobSkils = Fill(JobSlots, slot => job.ElementAtOrDefault(slot - 1));

        // Position 0 is left out, and of two skills of one kind with the same position the first
        // stays.
        List<CommandSkillResponse> Placed(Func<CommandSkillResponse, bool> isOfKind) =>
            [.. commandSkillResponses.Where(skill => skill.Position != 0 && isOfKind(skill)).DistinctBy(static skill => skill.Position)];
    }

    public Player Player { get; }

    /// <summary>By slot, from 1.</summary>
    public Dictionary<int, SimpleViewableCommandSkill> SimpleViewableCommandSkils { get; }

    public Dictionary<int, SimpleViewableCommandSkill> SimpleViewableJobSkils { get; }

    public static bool IsDeckSkill(CommandSkillResponse skill) => skill.CommandSkillType is CommandSkillType.Normal or CommandSkillType.Spectacle;

    public static bool IsJobSkill(CommandSkillResponse skill) => skill.CommandSkillType == CommandSkillType.Job;

    /// <summary>
    /// The keys run from 1 to the number of slots without gaps, so a reader can index any slot in
    /// that range.
    /// </summary>
    private Dictionary<int, SimpleViewableCommandSkill> Fill(int slots, Func<int, CommandSkillResponse?> find) => Enumerable.Range(1, slots).ToDictionary(
        static slot => slot,
        slot => new SimpleViewableCommandSkill(find(slot) is { } skill ? new CommandSkill(Player, skill) : CommandSkill.CreateEmptyCommandSkill(slot), slot));
}

/// <summary>A slot of a <see cref="SimpleDeckInfo"/>.</summary>
public sealed class SimpleViewableCommandSkill
{
    private static readonly Logger logger = new(nameof(SimpleViewableCommandSkill));

    public SimpleViewableCommandSkill(CommandSkill commandSkill, int position)
    {
        (CommandSkill, Position) = (commandSkill, position);
        if (commandSkill.IsEmpty)
        {
            return;
        }

        Master = CommandSkillMasterCache.ByCommandSkillId.GetValueOrDefault(commandSkill.CommandSkillId);
        // An unknown id is logged and leaves Master null, so a null Master does not prove that the
        // slot is empty.
        if (Master is null)
        {
            logger.Error($"マスタデータが一致しませんでした, CommandSkillId:{commandSkill.CommandSkillId}");
        }
    }

    /// <summary>None in an empty slot.</summary>
    public CommandSkillMaster? Master { get; }

    public CommandSkill CommandSkill { get; }

    public int Position { get; }
}
