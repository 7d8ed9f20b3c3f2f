/*
 * Shows a mode skill's thumbnail and name, both of which follow Model, so after Initialize the
 * owner swaps the skill by setting that property.
 */
using Solvane.Quorin.Areas.Skill.Presenters;
using Solvane.Quorin.Areas.Skill.Scenes;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <summary>The picture of a job's mode skill. A tap tells more.</summary>
public sealed class DeckModeSkillPresenter : SolvanePresenterBase<ModeSkillMasterResponse>
{
    [Stored]
    private ModeSkillThumbnailPresenter thumbnail = null!;

    [Stored]
    private TextElement nameText = null!;

    public ReactiveProperty<ModeSkillMasterResponse> Model { get; } = new();

    public override void Initialize(ModeSkillMasterResponse skill, SceneSharedParameters sceneShared)
    {
        // Set before the subscription, which runs at once and reads the name; null is not allowed
        // here.
        Model.Value = skill;
        Model.Subscribe(shown => nameText.Text = shown.Name).AddTo(LifetimeDisposables);
        thumbnail.Initialize(Model, sceneShared);
        // Model is read at the tap, so the popup explains the skill shown then.
        GetComponent<ObservableLongPointerDownTrigger>()!
            .SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, () => NavigationService.Current.ShowPopupAsync(new ModeSkillDetailPopUpSceneArgs(Model.Value)))
            .AddTo(LifetimeDisposables);
    }
}
