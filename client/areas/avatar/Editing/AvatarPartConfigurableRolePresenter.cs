/*
 * Narrows a model's target jobs to those of the stored RoleType and shows their names, or one
 * general text when the whole role qualifies, so that several of these components can take the
 * same model and each pick out its own role.
 */
using Solvane.Quorin.Data.Job;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI.Icons;

namespace Solvane.Quorin.Areas.Avatar.Presenters;

/// <summary>The jobs of one role that may wear something. It goes if there are none.</summary>
public sealed class AvatarPartConfigurableRolePresenter : ScriptComponent
{
    [Stored]
    public RoleType RoleType { get; set; }

    [Stored]
    public RoleIconMiniSetter IconImage { get; set; } = null!;

    [Stored]
    public TextElement RoleNameText { get; set; } = null!;

    [Stored]
    public TextElement JobNamesText { get; set; } = null!;

    public void UpdateModel(AvatarPartConfigurableJobInfo model)
    {
        string[] names = [.. (model.TargetJobs ?? []).Where(job => job.RoleType == RoleType).Select(static job => job.JobName)];
        // A complete list counts as all: if the master has 4 jobs of the role and 4 names are
        // left, the general text replaces them. With 3 of 4, the names are listed one per line.
        var isForAll = model.Type == AvatarPartConfigurableJobInfoType.AllJobs || names.Length == JobMasterCache.All.Count(job => job.RoleType == RoleType);
        this.Show(isForAll || names.Length > 0);
        (IconImage.RoleType, RoleNameText.Text) = (RoleType, RoleType.ToTermText());
        JobNamesText.Text = isForAll ? Term.Avatar.AllOfJob.GetTerm() : string.Join('\n', names);
    }
}
