/*
 * Fills one tile with a skill from another player's deck: picture, name, wait, cost, element and
 * category. Initialize first shows or hides the details by whether the slot has a master, and
 * fills in the rest only if it has one.
 */
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>A skill of another player, only to be looked at. An empty slot keeps the picture of the template.</summary>
public sealed class SimpleViewableCommandSkillButtonPresenter : SolvanePresenterBase<SimpleViewableCommandSkill>
{
    [Stored]
    private DynamicImage _background = null!;

    /// <summary>All that an empty slot lacks.</summary>
    [Stored]
    private SceneObject _details = null!;

    [Stored]
    private Text _nameText = null!;

    [Stored]
    private Text _waitText = null!;

    [Stored]
    private Text _costText = null!;

    [Stored]
    private Image _element = null!;

    [Stored]
    private ElementIconSpriteSelector _elementAtlas = null!;

    [Stored]
    private Image _skillCategory = null!;

    [Stored]
    private SkillThumnailSkillCategoryIconSpriteSelector _skillCategoryAtlas = null!;

    public override void Initialize(SimpleViewableCommandSkill slot, SceneSharedParameters sceneShared)
    {
        _details.SetActive(slot.Master is not null);
        // Only a missing master ends it here, since var accepts a null skill too. A slot with a
        // master must therefore bring its skill and the skill's Viewable, which are used below
        // without a check.
        if (slot is not { Master: { } master, CommandSkill: var skill })
        {
            return;
        }

        _background.Bind(skill.Viewable!.Icon);
        (_nameText.text, _waitText.text, _costText.text) = (skill.NameFormatted, $"{master.WaitTimeFrom}", $"{master.CostFrom}");
        // A job skill gets no element icon; its null sprite hides the image in the next step.
        _element.Sprite = skill.CommandSkillType == CommandSkillType.Job ? null : _elementAtlas.GetSprite(skill.Element);
        _element.Show(_element.Sprite is not null);
        _skillCategory.Sprite = _skillCategoryAtlas.GetSprite(skill.Category);
    }
}
