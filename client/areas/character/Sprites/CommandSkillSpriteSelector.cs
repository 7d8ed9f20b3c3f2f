/*
 * Chooses the sprites around a command skill's icon by its element, category, type and thumbnail
 * size. Element and category are passed on to their atlases, while the frames and the bases for
 * wait and cost are chosen here.
 */
using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>The small pictures around the icon of a command skill.</summary>
public sealed class CommandSkillSpriteSelector : TalmetBehaviour
{
    [Stored]
    public SkillThumnailSkillCategoryIconSpriteSelector SkillCategoryAtlas { get; set; } = null!;

    [Stored]
    public ElementIconSpriteSelector ElementAtlas { get; set; } = null!;

    [Stored]
    public Sprite SkillFrameNormalMini { get; set; } = null!;

    [Stored]
    public Sprite SkillFrameSpecialMini { get; set; } = null!;

    [Stored]
    public Sprite SkillFrameJobMini { get; set; } = null!;

    [Stored]
    public Sprite SkillWaitAndMpBase { get; set; } = null!;

    [Stored]
    public Sprite SkillWaitAndMpBaseMini { get; set; } = null!;

    [Stored]
    public Sprite SkillWaitAndTpBase { get; set; } = null!;

    [Stored]
    public Sprite SkillWaitAndTpBaseMini { get; set; } = null!;

    public Sprite? GetSkillElementSprite(Elements element) => ElementAtlas.GetSprite(element);

    public Sprite? GetSkillCategorySprite(CommandSkillCategory category) => SkillCategoryAtlas.GetSprite(category);

    /// <summary>
    /// The job arms must stay ahead of the Mini arm, which matches any type: Job with Mini gives
    /// SkillWaitAndTpBaseMini, Normal with Mini gives SkillWaitAndMpBaseMini. Sizes other than Mini
    /// share the large base.
    /// </summary>
    public Sprite GetSkillWaitAndCostBase(CommandSkillType type, CommandSkillThumbnailSize size) => (type, size) switch
    {
        (CommandSkillType.Job or CommandSkillType.JobOugi, CommandSkillThumbnailSize.Mini) => SkillWaitAndTpBaseMini,
        (CommandSkillType.Job or CommandSkillType.JobOugi, _) => SkillWaitAndTpBase,
        (_, CommandSkillThumbnailSize.Mini) => SkillWaitAndMpBaseMini,
        _ => SkillWaitAndMpBase,
    };

    /// <summary>
    /// Types without an arm, JobOugi among them, give null, so callers must cope with having no
    /// frame.
    /// </summary>
    public Sprite? GetSkillFrameMini(CommandSkillType type) => type switch
    {
        CommandSkillType.Normal => SkillFrameNormalMini,
        CommandSkillType.Spectacle => SkillFrameSpecialMini,
        CommandSkillType.Job => SkillFrameJobMini,
        _ => null,
    };
}
