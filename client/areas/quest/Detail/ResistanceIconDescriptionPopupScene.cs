/*
 * Explains the resistance icons in a popup that takes no quest. InitializeCore turns the category
 * ids listed by StatusResistance into entries and gives them to the same kind of presenter that
 * the detail screen uses.
 */
using Solvane.Quorin.Areas.Quest.Presenters.Detail;
using Solvane.Quorin.Areas.Quest.Scripts.Detail;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Quest.Scenes;

public sealed class ResistanceIconDescriptionPopupSceneArgs() : PopupSceneArgsBase(SceneNames.ResistanceIconDescriptionPopup);

/// <summary>Names the icons of all ailments and weakenings that can be resisted.</summary>
public sealed class ResistanceIconDescriptionPopupScene : SolvanePopupSceneBase
{
    private const int ArticleId = 400140;

    [Stored]
    public StatusResistancesPresenter DiseaseResistanceIcons { get; set; } = null!;

    [Stored]
    public StatusResistancesPresenter StatusDebuffResistanceIcons { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter[] HelpPromptButtonPresenters { get; set; } = [];

    protected override void InitializeCore()
    {
        // The ids come sorted by Priority, with categories that have none at the end. No parameter
        // is passed, so each entry holds SupportSkillEffectiveParameter.None: the popup names
        // effects and does not rate them for a boss.
        DiseaseResistanceIcons.Initialize(StatusResistance.Diseases.Select(static id => new StatusResistance(id)).ToReactiveCollection(), SceneShared);
        StatusDebuffResistanceIcons.Initialize(StatusResistance.Debuffs.Select(static id => new StatusResistance(id)).ToReactiveCollection(), SceneShared);
        Array.ForEach(HelpPromptButtonPresenters, button => button.Initialize(ArticleId, SceneShared));
        RegisterAsDefaultCancelButton(OkButton);
    }
}
