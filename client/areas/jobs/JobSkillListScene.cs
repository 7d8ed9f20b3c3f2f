using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Job.Presenters;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Share.Logics.Skill;

namespace Solvane.Quorin.Areas.Job.Scenes;

using Solvane.Quorin.Areas.Job.Scripts;

/// <summary>A job's command skills, and all that the boards have given which serves it.</summary>
public sealed class JobSkillListScene : CampSceneBase
{
    [Stored]
    private JobHeadingPresenter heading = null!;

    [Stored]
    private Button closeButton = null!;

    [Stored]
    private PanelBase commandSkillParent = null!;

    [Stored]
    private PanelBase jobOnliySpSkillParent = null!;

    [Stored]
    private PanelBase roleCommonSpSkillParent = null!;

    [Stored]
    private PanelBase commonSpSkillParent = null!;

    [Stored]
    private CommandSkillDetailPresenter commandSkillPrefab = null!;

    [Stored]
    private DeckSupportSkillPresenter spSkillPrefab = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasTitlebar => false;

    public override bool HasFooter => false;

    public override bool UseDefaultTransitionAnimation => false;

    protected override bool CanGlobalBackCore() => true;

    protected override void InitializeCore() =>
        BindClick(closeButton, static () => NavigationService.Current.NavigateBackAsync(Unit.Default).ToUnit());

    protected override void Fill(Arrival arrival)
    {
        CreateList((JobSkillListSceneArgs)RawArg!);
    }

    private void CreateList(JobSkillListSceneArgs args)
    {
        var job = args.TargetJob;
        var supports = job.GetSupportSkills(args.Jobs, includeNotActivated: false).ToLookup(static skill => skill.SupportSkillMaskedNodeType);
        heading.ShowJob(job);
        commandSkillParent.Refill(commandSkillPrefab, job.JobSkills.OfType<ViewableCommandSkill>(), (view, skill) => view.Initialize(Observable.Return(skill), SceneShared));
        List(jobOnliySpSkillParent, JobBoardNodeType.JobSpSkill);
        List(roleCommonSpSkillParent, JobBoardNodeType.RoleSpSkill);
        List(commonSpSkillParent, JobBoardNodeType.SpSkill);

        // Each panel's parent holds its title too.
        void List(PanelBase panel, JobBoardNodeType type)
        {
            panel.Transform.Parent!.Show(supports.Contains(type));
            panel.Refill(spSkillPrefab, supports[type].AggregatenBySkillTypeId(), (view, skill) => view.Initialize(skill, SceneShared));
        }
    }
}
