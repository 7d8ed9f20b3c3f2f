/*
 * Shows a command skill or, for null, an empty panel. The owner swaps the skill by setting Model,
 * which ShowSkill listens to.
 */
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Skill.Scenes;
using Solvane.Quorin.Areas.Skill.Scripts;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <summary>One of a job's two command skills, or its empty place. A tap tells more.</summary>
public sealed class DeckJobSkillPresenter : SolvanePresenterBase<ViewableCommandSkill?>
{
    /// <summary>
    /// The inner presenter is initialized once, with the first skill that isn't null, and later
    /// ones go through ReplaceModel. The first value may well be null, so Initialize can't do this
    /// itself.
    /// </summary>
    private bool hasShownSkill;

    [Stored]
    private CommandSkillThumbnailPresenter commandSkillPresenter = null!;

    [Stored]
    private UIElement emptyPanel = null!;

    [Stored]
    private CommandSkillThumbnailSize thumbnailSize = CommandSkillThumbnailSize.Normal;

    public ReactiveProperty<ViewableCommandSkill?> Model { get; } = new();

    public override void Initialize(ViewableCommandSkill? first, SceneSharedParameters sceneShared)
    {
        Model.Value = first;
        Model.Subscribe(skill => ShowSkill(skill, sceneShared)).AddTo(LifetimeDisposables);
        // The Micro size ignores taps; the other sizes need the trigger component on the same
        // object.
        if (thumbnailSize != CommandSkillThumbnailSize.Micro)
        {
            GetComponent<ObservableLongPointerDownTrigger>()!.SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, ShowDetail).AddTo(LifetimeDisposables);
        }
    }

    /// <summary>
    /// An empty place completes at once, without a popup.
    /// </summary>
    private IObservable<Unit> ShowDetail() =>
        Model.Value is { } skill ? NavigationService.Current.ShowPopupAsync(new SkillDetailPopUpSceneArgs(skill)) : Observable.ReturnUnit();

    private void ShowSkill(ViewableCommandSkill? skill, SceneSharedParameters sceneShared)
    {
        commandSkillPresenter.Show(skill is not null);
        emptyPanel.Show(skill is null);
        if (skill is null)
        {
            return;
        }

        // The size belongs to the place and not to the skill, so it is written to the skill before
        // the thumbnail receives it.
        skill.ThumbnailSize = thumbnailSize;
        if (hasShownSkill)
        {
            commandSkillPresenter.ReplaceModel(skill);
            return;
        }

        hasShownSkill = true;
        commandSkillPresenter.Initialize(skill, sceneShared);
    }
}
