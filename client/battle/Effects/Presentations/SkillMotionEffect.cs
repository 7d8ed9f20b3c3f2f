/*
 * Plays a member's skill motion with its voice and tells the timeline when the motion is over.
 * Play hands motionEnd to the action as the place to report its end; End reports it instead when
 * the actor is missing or gets destroyed. EndAsObservable passes that on to the timeline. For a
 * special skill Play also lowers music and voices, which return when the disposables from Ducking
 * are disposed.
 */
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>The motion and the voice of who uses a skill. During an enemy's special one the music and the other voices step back.</summary>
public sealed class SkillMotionEffect(
    EffectTimeline effectTimeline, TimeSpan startTime, IBattleMemberPresenter memberPresenter, string motionStateName, int voiceId, bool isSepecialSkill)
    : PresentationEffectBase(startTime)
{
    private const float VoicesQuietSeconds = 3;

    private static readonly Logger logger = new(nameof(SkillMotionEffect));

    /// <summary>
    /// An AsyncSubject keeps its value for late subscribers and ignores signals after completion,
    /// so the motion's own end and the actor's destruction may both arrive.
    /// </summary>
    private readonly AsyncSubject<Unit> motionEnd = new();

    /// <summary>
    /// A motion that fails is logged and counted as ended, so that the error doesn't reach the
    /// timeline and SkillMotionEnd is still called.
    /// </summary>
    public override IObservable<Unit> EndAsObservable() => motionEnd
        .Catch((Exception error) =>
        {
            logger.Exception(error);
            return Observable.ReturnUnit();
        })
        .Do(_ => effectTimeline.SkillMotionEnd());

    protected override void Play()
    {
        if (memberPresenter.Actor.Alive() is not { } figure || memberPresenter.Action is not { } action)
        {
            logger.Log("Play: _memberPresenter.Actor == null");
            End();
            return;
        }

        memberPresenter.Member.PlayVoice(voiceId, ignoreAffect: isSepecialSkill);
        action.PlayAction(motionStateName, updateAction: true, motionEnd);
        figure.OnDestroyAsObservable().Subscribe(_ => End()).AddTo(LifetimeDisposables);
        if (!isSepecialSkill)
        {
            return;
        }

        var music = Ducking.Begin(Category.Bgm, 0.2f, returnSeconds: 1).AddTo(LifetimeDisposables);
        var voices = Ducking.Begin(Category.BattleVoice, 0, returnSeconds: 0.5f).AddTo(LifetimeDisposables);
        // Voices return after three seconds or at the end of the motion, whichever comes first;
        // the second Dispose then does nothing.
        Observable.Timer(VoicesQuietSeconds).Subscribe(_ => voices.Dispose()).AddTo(LifetimeDisposables);
        effectTimeline.OnSkillMotionEndAsObservable().Subscribe(_ =>
        {
            music.Dispose();
            voices.Dispose();
            if (figure.IsAlive)
            {
                action.Default(updateAction: true);
            }
        }).AddTo(LifetimeDisposables);
    }

    private void End()
    {
        motionEnd.OnNext(Unit.Default);
        motionEnd.OnCompleted();
    }
}

/// <summary>Turns a kind of sound down until the result is disposed.</summary>
internal static class Ducking
{
    private const float FadeSeconds = 0.5f;

    public static IDisposable Begin(Category category, float volume, float returnSeconds)
    {
        SolvaneAudioPlayer.SetCategoryVolume(category, volume, FadeSeconds);
        return Disposable.Create(() => SolvaneAudioPlayer.ResetCategoryVolume(category, returnSeconds));
    }
}
