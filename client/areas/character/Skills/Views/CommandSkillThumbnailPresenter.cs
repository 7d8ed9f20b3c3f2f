/*
 * Draws thumbnails for command skills and for the roles that a character suits. A skill goes
 * through ReplaceModel, which stores it and calls the overridable SetSkillInfo, while a change of
 * CurrentRoleType rewrites just the wait and cost of the stored skill. Initialize sets up that
 * subscription once, so later skills should come in through ReplaceModel. The role icon works
 * alike: whoever writes to its Model redraws icon and frame together.
 */
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.Character.Presenters;

/// <summary>The icon of a command skill, with what it costs and how long it takes.</summary>
public class CommandSkillThumbnailPresenter : SolvanePresenterBase<ViewableCommandSkill>
{
    [Stored]
    public DynamicImage SkillIcon { get; set; } = null!;

    [Stored]
    public TextElement? SkillNameText { get; set; }

    [Stored]
    public TextElement? SkillWaitText { get; set; }

    [Stored]
    public TextElement? SkillCostText { get; set; }

    [Stored]
    public Image? SkillWaitAndCostBaseImage { get; set; }

    [Stored]
    public ElementIconSetter? ElementIconSelector { get; set; }

    [Stored]
    public ImageElement? SkillCategoryIcon { get; set; }

    /// <summary>
    /// Read only where the wait and cost base or the category icon is bound, since a
    /// null-conditional assignment doesn't evaluate its right side for a null target.
    /// </summary>
    [Stored]
    public CommandSkillSpriteSelector SpriteSelector { get; set; } = null!;

    [Stored]
    public UIElement? IsSpecialSkillIcon { get; set; }

    /// <summary>
    /// Writing a role here redraws wait and cost with that role's bonus.
    /// </summary>
    public ReactiveProperty<RoleType> CurrentRoleType { get; } = new(RoleType.None);

    public ViewableCommandSkill Model { get; private set; } = null!;

    public override void Initialize(ViewableCommandSkill skill, SceneSharedParameters sceneShared)
    {
        // The model must be set before the subscription below, which fires at once with the
        // current role and would otherwise pass on a null Model.
        ReplaceModel(skill);
        CurrentRoleType.Subscribe(role => SetWaitAndCostText(Model, role)).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Model is assigned before SetSkillInfo runs, so the role handler and the drawing see the same
    /// skill. It adds no subscription and may be called again and again.
    /// </summary>
    public void ReplaceModel(ViewableCommandSkill skill) => SetSkillInfo(Model = skill);

    protected virtual void SetSkillInfo(ViewableCommandSkill skill)
    {
        SkillNameText?.Text = skill.Master.NameFormatted;
        // The role subscription doesn't fire when only the skill changes, so the texts are written
        // here too.
        SetWaitAndCostText(skill, CurrentRoleType.Value);
        SkillWaitAndCostBaseImage?.Sprite = SpriteSelector.GetSkillWaitAndCostBase(skill.CommandSkillType, skill.ThumbnailSize);
        ElementIconSelector?.Element = skill.Master.Element;
        SkillCategoryIcon?.Sprite = SpriteSelector.GetSkillCategorySprite(skill.Master.CommandSkillCategory);
        IsSpecialSkillIcon?.Show(skill.CommandSkillType == CommandSkillType.Spectacle);
        SkillIcon.Bind(skill.Icon);
    }

    private void SetWaitAndCostText(ViewableCommandSkill skill, RoleType role)
    {
        SkillWaitText?.Text = $"{skill.GetWaitTimeWithRoleBonus(role)}";
        SkillCostText?.Text = $"{skill.GetCostWithRoleBonus(role)}";
    }
}

/// <summary>The icon of what a job's board adds to a command skill.</summary>
public sealed class JobExtraSkillThumbnailPresenter : CommandSkillThumbnailPresenter
{
    /// <summary>
    /// Binds nothing but the icon, falling back to the skill's own icon when it has no extra one.
    /// Wait and cost are still written by the role subscription of the base, where their texts are
    /// bound.
    /// </summary>
    protected override void SetSkillInfo(ViewableCommandSkill skill) => SkillIcon.Bind(skill.ExtraSkillIcon ?? skill.Icon);
}

/// <summary>The roles that a character suits, in the frame of its rank.</summary>
public sealed class CommandSkillProperRoleIconPresenter : SolvanePresenterBase<(CharacterRank Rank, CharacterRoleTypes RoleTypes)>
{
    [Stored]
    public RoleBonusIconSpriteSelector Atlas { get; set; } = null!;

    [Stored]
    public Image Icon { get; set; } = null!;

    [Stored]
    public Image Frame { get; set; } = null!;

    public ReactiveProperty<(CharacterRank Rank, CharacterRoleTypes RoleTypes)> Model { get; } = new();

    public override void Initialize((CharacterRank Rank, CharacterRoleTypes RoleTypes) first, SceneSharedParameters sceneShared)
    {
        // Set before subscribing, so that the atlas isn't asked for the default pair.
        Model.Value = first;
        Model.Subscribe(shown => (Icon.Sprite, Frame.Sprite) = (Atlas.GetIconSprite(shown.RoleTypes), Atlas.GetFrameSprite(shown.Rank))).AddTo(LifetimeDisposables);
    }
}
