namespace Solvane.Quorin.Areas.Job.Presenters;

using Solvane.Quorin.Areas.Job.Scripts;

public enum JobPointType
{
    Normal = 0,
    Special = 1,
}

/// <summary>The player's job points, or the special ones that the highest jobs have for themselves.</summary>
public sealed class JobPointPresenter : SolvanePresenterBase<IObservable<Job>>
{
    public const int JobPointDispMax = 9_999_999;

    private const int FirstSpecialRank = 4;

    [Stored]
    private JobPointType jobPointType = JobPointType.Normal;

    [Stored]
    private TextElement jobPointText = null!;

    public override void Initialize(IObservable<Job> jobs, SceneSharedParameters sceneShared)
    {
        var points = jobPointType == JobPointType.Normal
            ? ApplicationContext.Current.User.UserStatusInfo.JobPoint
            : jobs.Do(job => this.Show(job.JobRank >= FirstSpecialRank)).Select(static job => job.SpecialJobPoint);
        points.Subscribe(value => jobPointText.Text = value > JobPointDispMax ? $"{JobPointDispMax}+" : $"{value}").AddTo(LifetimeDisposables);
    }
}
