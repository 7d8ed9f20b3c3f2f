/*
 * Shows a character's support skills as a row of icons and opens a popup with all of them on a
 * click or long press. Each new status makes ShowSkills rebuild both arrays, which the popup then
 * reads at the time of the tap.
 */
using Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Skill.Scenes;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Data.Character;

namespace Solvane.Quorin.Areas.Character.Presenters;

/// <summary>A character's support skills.</summary>
public sealed class CharacterSupportSkillPresenter : SolvanePresenterBase<IObservable<IViewableCharacterStatus?>>
{
    private SupportSkill[] allSkills = [];
    private SupportSkill[] lockedSkills = [];

    /// <summary>Leaves out those that an evolution will bring.</summary>
    [Stored]
    public bool IsOfPresentForm { get; set; }

    [Stored]
    public SupportSkillIconPresenter[] Icons { get; set; } = [];

    [Stored]
    public ObservableLongPointerDownTrigger ObservableLongPointerDownTrigger { get; set; } = null!;

    public override void Initialize(IObservable<IViewableCharacterStatus?> status, SceneSharedParameters sceneShared)
    {
        // Sets up taps and locks before any status comes; the skills follow later through SetIcon.
        Array.ForEach(Icons, icon => icon.Initialize(null, sceneShared));
        status.OfType<IViewableCharacterStatus>().Subscribe(ShowSkills).AddTo(LifetimeDisposables);
        ObservableLongPointerDownTrigger
            .SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, () => allSkills is []
                ? Observable.ReturnUnit()
                : NavigationService.Current.ShowPopupAsync(new SupportSkillDetailPopUpSceneArgs(allSkills, lockedSkills)))
            .AddTo(LifetimeDisposables);
    }

    private void ShowSkills(IViewableCharacterStatus status)
    {
        var stages = CharacterMasterCache.ByCharacterGroupId[CharacterMasterCache.ByCharacterId[status.CharacterId].CharacterGroupId];
        // Without IsOfPresentForm, the stage with the most skills supplies the list, the first one
        // on a tie.
        allSkills = IsOfPresentForm ? [.. status.SupportSkills] : [.. stages.Select(static stage => stage.SupportSkills).OrderByDescending(static rows => rows.Length).First().Select(static row => new SupportSkill(row))];
        // Table rows are wrapped in new objects, so possession is judged by type and rate. The
        // array holds the same objects as allSkills, which the popup compares by reference.
        lockedSkills = [.. allSkills.Where(skill => !status.SupportSkills.Any(skill.IsSameAs))];
        foreach (var (index, icon) in Icons.Index())
        {
            // Icons beyond the last skill are hidden: with 3 skills, the fourth gets null.
            var skill = allSkills.ElementAtOrDefault(index);
            icon.ShowInPlace(skill is not null);
            icon.SetIcon(skill);
            icon.IsLocked.Value = lockedSkills.Contains(skill);
        }
    }
}
