/*
 * Opens a popup about the jobs that may use a part, with the job info carried in by its args.
 */
using Solvane.Quorin.Areas.Avatar.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Avatar.Scenes;

public sealed class AvatarPartConfigurableJobsPopupSceneArgs(AvatarPartConfigurableJobInfo jobInfo) : PopupSceneArgsBase(SceneNames.AvatarPartConfigurableJobsPopup)
{
    public AvatarPartConfigurableJobInfo JobInfo => jobInfo;
}

/// <summary>Which jobs may wear a costume or carry a weapon, by role.</summary>
public sealed class AvatarPartConfigurableJobsPopupScene : ShowingPopupSceneBase<AvatarPartConfigurableJobsPopupSceneArgs>
{
    [Stored]
    public AvatarPartConfigurableRolePresenter[] RolePresenters { get; set; } = [];

    /// <summary>
    /// Each row gets the same info; which role a row stands for isn't decided here, so the rows
    /// must know it themselves.
    /// </summary>
    protected override void Fill(AvatarPartConfigurableJobsPopupSceneArgs args) => Array.ForEach(RolePresenters, row => row.UpdateModel(args.JobInfo));
}
