using Solvane.Quorin.Areas.Job.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scripts;

namespace Solvane.Quorin.Areas.Job.Scenes;

/// <summary>Sums up what some nodes give and cost, and sends the player back to the board to see them lit.</summary>
public sealed class JobBoardSkillConfirmPopupScene : ArgumentPopupSceneBase<JobBoardSkillConfirmPopupSceneArgs>
{
    [Stored]
    private TextElement skillNameText = null!;

    [Stored]
    private TextElement confirmText = null!;

    [Stored]
    private UIElement tutorialText = null!;

    [Stored]
    private JobBoardObtainSkillsPresenter obtainSkillsPresenter = null!;

    [Stored]
    private Button cancelButton = null!;

    [Stored]
    private Button getSkillButton = null!;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (TutorialJobGrow.IsTutorial)
        {
            TutorialJobGrow.OnConfirmation(this, getSkillButton, Confirm);
        }
    }

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(cancelButton);
        BindClick(getSkillButton, Confirm);
    }

    protected override void Fill(JobBoardSkillConfirmPopupSceneArgs args)
    {
        skillNameText.Text = args.SkillName;
        confirmText.Text = args.Nodes.Length > 1 ? Term.Job.AutoGetSkillConfirmationBody.GetTermFormat(args.Nodes.Length) : Term.Job.GetSkillConfirmationBody.GetTerm();
        tutorialText.Show(ApplicationContext.Current.Tutorial?.IsJobGrowTutorial == true);
        obtainSkillsPresenter.UpdateInfo(args.Manager, args.Nodes);
    }

    /// <summary>Neither this popup nor the node's, nor the board as it was, stay on the way back.</summary>
    private IObservable<Unit> Confirm()
    {
        var (args, manager, navigation) = (Args, Args.Manager, NavigationService.Current);
        manager.ActivateTargetNodeIds = [.. args.Nodes.Select(static node => node.NodeId)];
        navigation.Forget(static place => place is JobBoardSkillPopupSceneBaseArgs);
        return navigation.NavigateAsync(
            new JobBoardSceneArgs
            {
                TargetJobId = manager.TargetJobId,
                TargetDeck = manager.TargetDeck,
                CanChangeRole = manager.CanChangeRole,
                IsLobbyDeckModifying = manager.IsLobbyDeckModifying,
                ActivatedNodeId = args.TargetNodeId,
                IsAutoActivation = args.IsAutoConfirmation,
            },
            SceneStackOperation.Pop);
    }
}
