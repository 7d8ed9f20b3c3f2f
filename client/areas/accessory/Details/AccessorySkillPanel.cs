/*
 * Fills a panel with one row for each skill and keeps the same array, so that a click or a long
 * press can open a popup about just what is shown. Initialize wires the press, while ShowSkills
 * may run again with other skills; the handler reads the kept array only when the press comes.
 */
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Skill.Scenes;
using Solvane.Share.Logics.Skill;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>Some skills of an accessory below each other. A tap explains them.</summary>
public sealed class AccessorySkillPanel : SolvanePresenterBase<Unit>
{
    private ISupportSkill[] skills = [];

    [Stored]
    public PanelBase Root { get; set; } = null!;

    [Stored]
    public DeckSupportSkillPresenter DeckSupportSkillPresenterPrefab { get; set; } = null!;

    /// <summary>Stands where there are none.</summary>
    [Stored]
    public UIElement Nothing { get; set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared) =>
        SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>().SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, Explain).AddTo(LifetimeDisposables);

    public void ShowSkills(ISupportSkill[] shown)
    {
        Root.Refill(DeckSupportSkillPresenterPrefab, skills = shown, static (row, skill) => row.ReplaceModel(skill));
        Nothing.Show(shown.Length == 0);
    }

    /// <summary>
    /// Without skills the press completes at once and opens nothing. That also holds before the
    /// first ShowSkills, as the array starts empty.
    /// </summary>
    private IObservable<Unit> Explain() => skills.Length == 0 ? Observable.ReturnUnit() : NavigationService.Current.ShowPopupAsync(new SupportSkillDetailPopUpSceneArgs(skills));
}
