using Solvane.Share.Responses.Job;

namespace Solvane.Quorin.Areas.User.Presenters;

using Solvane.Quorin.Areas.Job.Scripts;

public sealed record UserParameterPresenterArgs(string? Total = null, string? Hp = null, string? Attack = null, string? Recovery = null, string? Dexterity = null)
{
    public static UserParameterPresenterArgs RanksOf(Job job) =>
        new(null, job.HpRank.RankName, job.AttackPowerRank.RankName, job.HealPowerRank.RankName, job.DexterityRank.RankName);
}

/// <summary>The four parameters of a player or a job, and maybe their total.</summary>
public sealed class UserParameterPresenter : SolvanePresenterBase<UserParameterPresenterArgs>
{
    [Stored]
    private TextElement? totalText = null;

    [Stored]
    private TextElement hpText = null!;

    [Stored]
    private TextElement attackText = null!;

    [Stored]
    private TextElement recoveryText = null!;

    [Stored]
    private TextElement dexterityText = null!;

    public static string GetParameterText(JobParameterRankMasterResponse preRank, JobParameterRankMasterResponse afterRank) => preRank.RankId == afterRank.RankId
        ? $"{preRank.RankName,-2}"
        : $"{preRank.RankName,-2} → <color={(afterRank.BonusNum < preRank.BonusNum ? "red" : "green")}>{afterRank.RankName,-2}</color>";

    public override void Initialize(UserParameterPresenterArgs argument, SceneSharedParameters sceneShared) => UpdateInfo(argument);

    public void UpdateInfo(UserParameterPresenterArgs argument)
    {
        totalText?.Text = argument.Total ?? "";
        (hpText.Text, attackText.Text) = (argument.Hp ?? "", argument.Attack ?? "");
        (recoveryText.Text, dexterityText.Text) = (argument.Recovery ?? "", argument.Dexterity ?? "");
    }

    public void SetParameterTransitionText(Job currentJob, Job targetJob) => UpdateInfo(new(
        totalText?.Text,
        GetParameterText(currentJob.HpRank, targetJob.HpRank),
        GetParameterText(currentJob.AttackPowerRank, targetJob.AttackPowerRank),
        GetParameterText(currentJob.HealPowerRank, targetJob.HealPowerRank),
        GetParameterText(currentJob.DexterityRank, targetJob.DexterityRank)));
}
