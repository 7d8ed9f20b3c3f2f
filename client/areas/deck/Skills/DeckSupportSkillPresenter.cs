using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Skill.Scenes;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Features.Loading;
using Solvane.Share.Logics.Skill;

namespace Solvane.Quorin.Areas.Deck.Presenters;

public sealed class DeckSupportSkillCollectionPresenter : RowListPresenter<ISupportSkill, DeckSupportSkillPresenter>;

/// <summary>A support skill in one line: its icon, its name and its rate.</summary>
public sealed class DeckSupportSkillPresenter : SolvanePresenterBase<ISupportSkill>
{
    [Stored]
    public DynamicImage SkillIcon { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement ValueText { get; set; } = null!;

    /// <summary>Tells the extra skills of an accessory apart.</summary>
    [Stored]
    public TextElement? NumberText { get; set; }

    /// <summary>Shows a skill that a tap explains.</summary>
    public override void Initialize(ISupportSkill skill, SceneSharedParameters sceneShared)
    {
        ReplaceModel(skill);
        SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>()
            .SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, () => NavigationService.Current.ShowPopupAsync(new SupportSkillDetailPopUpSceneArgs(skill)))
            .AddTo(LifetimeDisposables);
    }

    /// <summary>Shows a skill, and leaves taps to what it stands on.</summary>
    public void ReplaceModel(ISupportSkill skill)
    {
        SkillIcon.Bind(skill.GetIcon());
        var isAtLimit = skill.LimitedRate() >= skill.RateLimit;
        (NameText.Text, ValueText.Text) = (skill.ShortName ?? "", isAtLimit ? $"<color=red>{skill.FormatRate()}</color>" : skill.FormatRate());
        var number = skill is AccessorySupportSkill { EffectCategory: AccessoryEffectCategory.ExtraEffect } extra ? extra.Number : 0;
        NumberText.Alive()?.Text = number > 0 ? $"{number}" : "";
    }
}
