/*
 * Shows the present and the target job of a deck side by side, and changes the job when the player
 * agrees. Fill paints the comparison; OK runs Change, which updates the deck, fetches the job
 * information anew, plays the animation and then closes the popup through CancelDefault. Each step
 * starts only when the one before it has yielded a value, so an error ends the chain before
 * anything later is touched.
 */
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Job.Presenters;
using Solvane.Quorin.Areas.User.Presenters;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Job.Scenes;

/// <summary>Gives a deck another job, and shows the avatar changing clothes.</summary>
public sealed class JobChangePopupScene : ArgumentPopupSceneBase<JobChangePopupSceneArgs>
{
    /// <summary>
    /// Carries taps on the animation's cancel button into the chain that Change is waiting on. A
    /// Subject keeps nothing, so a tap made before the animation starts is not remembered.
    /// </summary>
    private readonly Subject<Unit> skips = new();

    [Stored]
    private JobNamePlate jobTextPre = null!;

    [Stored]
    private JobNamePlate jobTextAfter = null!;

    [Stored]
    private TextElement deckNameText = null!;

    [Stored]
    private TextElement luckValueText = null!;

    [Stored]
    private AvatarView currentJobAvatar = null!;

    [Stored]
    private AvatarView targetJobAvatar = null!;

    [Stored]
    private UserParameterPresenter userParameterPresenter = null!;

    [Stored]
    private JobChangeAnimationPresenter animationPresenter = null!;

    [Stored]
    private Button okButton = null!;

    [Stored]
    private Button cancelButton = null!;

    [Stored]
    private Button animationCancelButton = null!;

    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new JobChangePopupBackgroundSceneArgs());

    /// <summary>
    /// Looked up at each read and not held, so that Change does not work on a deck fetched when the
    /// popup was filled.
    /// </summary>
    private PlayerDeck Deck => ApplicationContext.Current.User.DeckManager.LatestOf(Args.TargetDeck);

    protected override void Fill(JobChangePopupSceneArgs args)
    {
        var (before, after) = (Deck.Job, args.TargetJob);
        jobTextPre.ShowName(before.JobName, before.RoleType);
        jobTextAfter.ShowName(after.JobName, after.RoleType);
        (currentJobAvatar.JobId, targetJobAvatar.JobId) = (before.JobId, after.JobId);
        (deckNameText.Text, luckValueText.Text) = (Deck.Name, $"{Deck.TotalLuckNum}");
        userParameterPresenter.SetParameterTransitionText(before, after);
        animationPresenter.Show(false);
    }

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(cancelButton);
        BindClick(okButton, Change);
        animationCancelButton.OnClickAsObservable().Subscribe(skips.OnNext).AddTo(LifetimeDisposables);
    }

    /// <summary>The show begins when the server has agreed, so that it never celebrates a change that failed.</summary>
    private IObservable<Unit> Change() => Deck.UpdateJob(Args.TargetJob.JobId)
        .SelectMany(static _ => new SolvaneClient().Job.UserJobContextInfoAsync())
        .SelectMany(jobs =>
        {
            var info = ApplicationContext.Current.User.JobInfo;
            info.UpdateByResponse(jobs);
            // Told only after UpdateByResponse, so that listeners who read the job information
            // find the new state.
            info.OnUpdateJobInfos.OnNext(Unit.Default);
            // Without a manager nothing is assigned; the popup can be opened from places that have
            // none.
            Args.Manager?.TargetJobId = Args.TargetJob.JobId;
            if (!Args.FromJobBoard)
            {
                // The predicate picks the job detail and the tree. When the popup came from a
                // board, navigation is left as it is.
                NavigationService.Current.Forget(static place => place is JobDetailSceneArgs or JobTreeSceneArgs);
            }

            // Whichever comes first, the end of the animation or a skip, goes on. Take(1) keeps
            // the later one from running CancelDefault a second time.
            return animationPresenter.PlayAsync(Args.TargetJob, currentJobAvatar, targetJobAvatar).Merge(skips).Take(1);
        })
        .SelectMany(_ => CancelDefault());
}
