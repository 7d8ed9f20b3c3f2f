using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Job.Presenters;

/// <summary>A job's name on the colour of its role.</summary>
public sealed class JobNamePlate : ScriptComponent
{
    [Stored]
    private Image plate = null!;

    [Stored]
    private TextElement jobName = null!;

    public void ShowName(string name, RoleType role) => (jobName.Text, plate.Color) = (name, SolvaneColor.RoleTagColor.GetColor(role));
}
