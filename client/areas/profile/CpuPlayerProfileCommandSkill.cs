using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Responses.Character;

namespace Solvane.Quorin.Areas.Menu.Scripts;

/// <summary>One of the twelve places for skills of a member whom the computer plays.</summary>
public sealed class CpuPlayerProfileCommandSkill
{
    private const int FirstJobPosition = 11;
    private const int LastJobPosition = 12;

    public CpuPlayerProfileCommandSkill(ViewableCommandSkillResponse response, int position)
        : this(response.CommandSkillType, position)
    {
        Desc = response.Desc;
        Master = CommandSkillMasterCache.ByCommandSkillId.GetValueOrDefault(response.CommandSkillId);
        if (Master is null)
        {
            Log.Info($"マスタデータが一致しませんでした, CommandSkillId:{response.CommandSkillId}");
            return;
        }

        Icon = response.SourceCharacterId is { } id
            ? CharacterMasterCache.ByCharacterId[id].IconMedium
            : new(CommandSkillIcons.Find(Master, null, isSmall: false));
    }

    private CpuPlayerProfileCommandSkill(CommandSkillType type, int position) => (CommandSkillType, Position) = (type, position);

    /// <summary>None for an empty place.</summary>
    public CommandSkillMaster? Master { get; }

    public string? Desc { get; }

    public CommandSkillType CommandSkillType { get; }

    public AsyncSpriteCache Icon { get; } = IconResources.NullSpriteCache;

    public int Position { get; }

    public static CpuPlayerProfileCommandSkill CreateEmptyCommandSkill(int position) => new(
        position switch
        {
            _ when DeckConstants.SummonSkillSlots.Contains(position) => CommandSkillType.Spectacle,
            < FirstJobPosition => CommandSkillType.Normal,
            <= LastJobPosition => CommandSkillType.Job,
            _ => CommandSkillType.None,
        },
        position);
}
