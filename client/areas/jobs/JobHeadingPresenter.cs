using Solvane.Quorin.Features.UI.Icons;

namespace Solvane.Quorin.Areas.Job.Presenters;

using Solvane.Quorin.Areas.Job.Scripts;

/// <summary>A job's name with its role and the mark of its mastery.</summary>
public sealed class JobHeadingPresenter : ScriptComponent
{
    [Stored]
    private RoleIconMiniSetter roleSpriteSelector = null!;

    [Stored]
    private TextElement roleNameText = null!;

    [Stored]
    private TextElement jobNameText = null!;

    [Stored]
    public JobMasterSpriteSelector MasterAtlas { get; set; } = null!;

    /// <param name="isNameColored">Whether the job's name has its role's colour, too.</param>
    public void ShowJob(Job job, bool isNameColored = false)
    {
        roleSpriteSelector.RoleType = job.RoleType;
        (roleNameText.Text, roleNameText.Source!.Color) = (job.RoleType.ToLabelName(), job.RoleType.ToFontColor());
        jobNameText.Text = isNameColored ? job.JobName.ToEnclosedInColorTag(job.RoleType.ToFontColor()) : job.JobName;
        MasterAtlas.JobMasterLevel = (int)job.MasterLevel;
    }
}
