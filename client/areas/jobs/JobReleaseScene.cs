using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Job.Scenes;

using Solvane.Quorin.Areas.Job.Scripts;

/// <summary>Presents a job that a board has just released, and leaves by itself.</summary>
public sealed class JobReleaseScene : CampSceneBase
{
    /// <summary>In which the question about the job comes.</summary>
    private const int FramesToQuestion = 12;

    [Stored]
    private JobReleaseAnimationPresenter presenter = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasTitlebar => false;

    public override bool HasFooter => false;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        presenter.PlayAsync(((JobReleaseSceneArgs)RawArg!).NewJob)
            .SelectMany(static _ => NavigationService.Current.NavigateBackWithUnloadSelfAsync(Unit.Default))
            .Subscribe()
            .AddTo(LifetimeDisposables);
    }

    /// <summary>The board below isn't seen before a question that follows.</summary>
    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        if (((JobReleaseSceneArgs)RawArg!).IsFollowed)
        {
            Rendering.KeepPicture(FramesToQuestion);
            options |= NavigationOptions.LeaveImmediate;
        }

        return base.Leave(options);
    }

    protected override void InitializeCore()
    {
    }
}

/// <summary>The avatar stands in the dark in a job's clothes, until light bursts and shows them.</summary>
public sealed class JobReleaseAnimationPresenter : ScriptComponent
{
    public const float DarkSeconds = 0.9f;

    private const float ShownSeconds = 2.2f;

    [Stored]
    private AvatarView avatar = null!;

    [Stored]
    private LightBurst shine = null!;

    [Stored]
    private RectTransform rays = null!;

    [Stored]
    private CanvasGroup words = null!;

    [Stored]
    private TextElement jobNameText = null!;

    [Stored]
    private TextElement jobDescriptionText = null!;

    /// <param name="isAwaited">The avatar stands there from the start; otherwise it comes with the light.</param>
    public IObservable<Unit> PlayAsync(Job job, bool isAwaited = true)
    {
        (avatar.JobId, avatar.Tint, words.Alpha) = (job.JobId, isAwaited ? Color.Black : Color.Clear, 0);
        (jobNameText.Text, jobDescriptionText.Text) = (job.JobName, job.JobDescription);
        SolvaneAudioPlayer.SE.Play("SE_0414");
        return Observable.ReturnUnit().Delay(DarkSeconds).SelectMany(_ =>
        {
            SolvaneAudioPlayer.SE.Play("SE_0421");
            avatar.Action?.PlayAction(AvatarActionState.Support.StateName(), updateAction: true);
            var lit = ObservableEasing.EaseOutQuad(0.4f).Do(done => (avatar.Tint, words.Alpha) = (new(done, done, done, 1), done));
            return Observable.WhenAll(lit.ToUnit(), shine.PlayAsync(), Observable.ReturnUnit().Delay(ShownSeconds));
        });
    }

    protected override void OnUpdate() => rays.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, (float)Time.RealtimeSinceStartup * -0.2f);
}
