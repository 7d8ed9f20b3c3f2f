/*
 * Shows the job of the selected deck with its role, ranks, mode skill and command skills, and
 * leads to the skill list, the job board and the job tree. Initialize prepares the child
 * presenters and then subscribes ShowJob to the selected deck, which fills them at once and again
 * after each change.
 */
using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.User.Presenters;
using Solvane.Quorin.Data.Skill;
using Solvane.Quorin.Features.UI.Icons;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <summary>A deck's job with its ranks and skills, and the ways to its board and to other jobs.</summary>
public sealed class DeckJobTabPresenter : SolvanePresenterBase<DeckEdit>
{
    private const int RoleArticleId = 400055;
    private const int SkillArticleId = 400070;

    [Stored]
    private RoleIconMiniSetter roleImage = null!;

    [Stored]
    private TextElement roleNameText = null!;

    [Stored]
    private TextElement jobNameText = null!;

    [Stored]
    private UserParameterPresenter parameters = null!;

    [Stored]
    private Button jobSkillButton = null!;

    [Stored]
    private Button jobBoardButton = null!;

    [Stored]
    private Button jobChangeButton = null!;

    [Stored]
    private ReactiveBadgePresenter jobBoardBadge = null!;

    [Stored]
    private HelpPromptButtonPresenter helpPromptButtonPresenterRole = null!;

    [Stored]
    private HelpPromptButtonPresenter helpPromptButtonPresenterSkill = null!;

    [Stored]
    private DeckModeSkillPresenter modeSkill = null!;

    [Stored]
    public DeckJobSkillPresenter[] JobSkillPresenters { get; set; } = [];

    public override void Initialize(DeckEdit edit, SceneSharedParameters sceneShared)
    {
        // The places start empty and get their skills from ShowJob. This has to run before the
        // subscription below, or it would set their models back to null.
        Array.ForEach(JobSkillPresenters, skill => skill.Initialize(null, sceneShared));
        // Unlike the command skills this one can't start empty, as its presenter reads the name at
        // once.
        modeSkill.Initialize(GetModeSkill(edit.SelectedDeck.Value), sceneShared);
        jobBoardBadge.Initialize(edit.JobBoardBadgeValue, sceneShared);
        edit.SelectedDeck.Subscribe(ShowJob).AddTo(LifetimeDisposables);
        helpPromptButtonPresenterRole.Initialize(RoleArticleId, sceneShared);
        helpPromptButtonPresenterSkill.Initialize(SkillArticleId, sceneShared);

        Lead(jobSkillButton, static deck => new JobSkillListSceneArgs { TargetJob = deck.Job });
        Lead(jobBoardButton, deck => new JobBoardSceneArgs { TargetJobId = deck.Job.JobId, TargetDeck = deck, CanChangeRole = true, IsLobbyDeckModifying = edit.IsLobbyDeckModifying });
        Lead(jobChangeButton, deck => new JobTreeSceneArgs { TargetDeck = deck, IsLobbyDeckModifying = edit.IsLobbyDeckModifying });

        // The args are made at the tap, so the scene gets the deck selected at that moment.
        void Lead(Button button, Func<PlayerDeck, SceneArgsBase> way) =>
            button.SubscribeClick(sceneShared.CanUserInput, () => NavigationService.Current.NavigateAsync(way(edit.SelectedDeck.Value))).AddTo(LifetimeDisposables);
    }

    private static ModeSkillMasterResponse GetModeSkill(PlayerDeck deck) => ModeSkillMasterCache.ByModeSkillId[deck.Job.ModeSkillId];

    private void ShowJob(PlayerDeck deck)
    {
        // Setting the model is enough, since the presenter's name and thumbnail both follow it.
        modeSkill.Model.Value = GetModeSkill(deck);
        (roleImage.RoleType, jobNameText.Text) = (deck.RoleType, deck.Job.JobName);
        (roleNameText.Text, roleNameText.Source!.Color) = (deck.RoleType.ToTermText(), deck.RoleType.ToFontColor());
        parameters.UpdateInfo(UserParameterPresenterArgs.RanksOf(deck.Job));
        // Zip pairs by index and stops at the shorter side. JobSkills therefore needs an entry for
        // each view, null for an empty place; a view without one would keep the skill of the job
        // shown before.
        foreach (var (view, skill) in JobSkillPresenters.Zip(deck.Job.JobSkills))
        {
            // Forced, because a plain set stays silent for an equal value, and the same skill
            // object may return with changed contents.
            view.Model.SetValueAndForceNotify(skill);
        }
    }
}
