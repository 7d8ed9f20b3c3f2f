/*
 * Leads from one wave to the next. Both routes first build the new enemies one scroll width to the
 * left, out of sight. Then either RunIn scrolls the background and slides them in, or
 * BossEscapePlayer plays the chase and does the shift itself. Enemies left over from the old wave
 * wait in DetachedEnemies and are disposed of on the escape route. Late enemies are deactivated
 * here and brought in by WaveEnemyReady.
 */
using System.Collections;
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>The way from one wave to the next: the party runs on until the new enemies come into view, or chases a boss that flees.</summary>
public sealed class WaveTransition(QuestBattleFieldPresenter fieldPresenter) : WaveStaging(fieldPresenter)
{
    private const int FirstWaveId = 1;
    private const float SlideSeconds = 1;
    private const float BossVoiceDelay = 3;

    private static readonly Logger logger = new(nameof(WaveTransition));

    public IObservable<Unit> Transition(QuestBattleWave prevWave, QuestBattleWave nextWave)
    {
        // Happens on the call itself, before anyone subscribes to the returned stream.
        Enemies.ForEach(static view => view.Member.IsFieldUIVisibleForSelf.Value = false);
        // Coming back to the same wave isn't an escape, even if it is an escape wave.
        var escapes = prevWave.IsEscapeWave && nextWave.WaveId != prevWave.WaveId;
        return Observable.FromRoutine(() => escapes ? TransitionEscape(nextWave) : TransitionNormal(nextWave), FieldPresetenr);
    }

    private static IObservable<Unit> Announce(string cue, IObservable<Unit> banner)
    {
        SolvaneAudioPlayer.SE.Play(cue);
        return banner;
    }

    private IEnumerator TransitionNormal(QuestBattleWave wave)
    {
        yield return BuildOutOfSight(wave);
        yield return RunIn(wave);
    }

    private IEnumerator TransitionEscape(QuestBattleWave wave)
    {
        logger.Log("TransitionEscape");
        var fleeing = EnemyParty.DetachedEnemies.OfType<EnemyPresenter>().FirstOrDefault(static view => view.Member.EnemyType.IsBoss());
        yield return BuildOutOfSight(wave);

        // Without a boss at both ends there is no chase, but the wave must still come.
        var escape = FieldPresetenr.BossEscapePlayer;
        // Looked up after the build, when Enemies holds the new wave.
        if (fleeing is null || Enemies.Find(static view => view.Member.EnemyType.IsBoss()) is not { } landing)
        {
            if (fleeing is not null)
            {
                yield return escape.PlayLeaving(fleeing).ToWait();
            }

            // Must come before RunIn, which slides the whole enemy party and would carry the
            // leftovers along with it.
            DisposeDetachedMembers();
            yield return RunIn(wave);
            yield break;
        }

        (escape.JumpOutEnemy, escape.JumpInEnemy) = (fleeing, landing);
        // Subscribed before Play, as the signal isn't repeated. The old enemies go at the first
        // scroll, or when this subscription is disposed of if the show never gets there.
        using var scrolled = escape.OnBackgroundScroll.Take(1).Ensure(DisposeDetachedMembers).Subscribe();
        yield return escape.Play().ToWait();
    }

    private IEnumerator BuildOutOfSight(QuestBattleWave wave)
    {
        // Who is left over from the last wave stays in its place.
        var shift = new Vector3(Background.GetMiddleScrollSize(), 0, 0);
        var left = EnemyParty.DetachedEnemies.Where(view => view.IsAlive && view.Transform.IsChildOf(EnemyParty.Transform)).ToList();
        // With a width of 20 the party goes from 0 to -20, and a leftover at local 3 goes to 23,
        // so it is still seen at 3. RunIn or MoveOn later adds the 20 again.
        EnemyParty.Transform.LocalPosition -= shift;
        left.ForEach(view => view.Transform.LocalPosition += shift);
        yield return null;
        yield return FieldPresetenr.VisualizeEnemiesAsync(wave).ToWait();
        yield return null;
        if (wave.WaveId != FirstWaveId)
        {
            Background.FadeInInvisibles(BattleBackground.WaveNearBackgroundFadeInSeconds);
        }

        yield return null;
    }

    private IEnumerator RunIn(QuestBattleWave wave)
    {
        // Keeps the arrival, so it still counts if the scroll ends in the two frames before
        // WhenAll subscribes.
        var arrived = new AsyncSubject<Unit>();
        PlayerParty.DashAll();
        Background.Scroll().Do(_ => PlayerParty.ActionAll(static action => action.Default(true))).Subscribe(arrived).AddTo(LifetimeDisposables);
        // Has to happen before the slide, or the late ones would be seen riding in with the party.
        HideLateComers(wave);
        LocalXTween.Add(EnemyParty.SceneObject, SlideSeconds, EnemyParty.Transform.LocalPosition.X + Background.GetMiddleScrollSize());
        yield return null;
        if (wave.WaveId != FirstWaveId)
        {
            PlayerParty.PlayVoice(PlayerPartyPresenter.BattleVoiceMode.Default, BattleVoice.WaveTransite);
        }

        yield return null;
        yield return Observable.WhenAll(arrived, AnnounceAsync(wave)).ToWait();
    }

    /// <summary>Those with an entrance of their own come later, and so do all but the speaker of an episode.</summary>
    private void HideLateComers(QuestBattleWave wave)
    {
        var speaker = MainEnemyOf(wave);
        var hasEpisode = wave.BeforeEpisode?.MainEnemyPosition is not null;
        foreach (var view in Enemies)
        {
            // With an episode and a speaker of type Stay, the speaker alone remains. Without an
            // episode, those of type Stay remain.
            var isLate = view.Member.EnemyEntranceType != EnemyEntranceType.Stay || (hasEpisode && view != speaker);
            // The operator can switch the display off but not on, and with an episode it goes off
            // for everyone.
            view.Member.IsFieldUIVisibleForSelf.Value &= !isLate && !hasEpisode;
            if (isLate)
            {
                view.SceneObject.SetActive(false);
            }
        }

        // Changes the height alone. WaveEnemyReady moves the speaker to its battle position
        // afterwards.
        speaker?.Transform.Position = new(speaker.Transform.Position.X, FieldPresetenr.MainEnemyCharacterPosition.Transform.Position.Y, 0);
    }

    private IObservable<Unit> AnnounceAsync(QuestBattleWave wave)
    {
        switch (wave.QuestWaveBattleType)
        {
            case QuestWaveBattleType.AdditionalBonus:
                return Announce("SE_0200", FieldPresetenr.FrontEffect.PlayBonusWaveAsync());
            case QuestWaveBattleType.AdditionalEncount:
                return Announce("SE_0201", FieldPresetenr.FrontEffect.PlayWarningWaveAsync());
            case QuestWaveBattleType.Boss:
                PlayBossMusic();
                // GreetAsync is called after the delay, so it looks for the boss among the enemies
                // of that moment.
                return Observable.WhenAll(FieldPresetenr.FrontEffect.PlayBossAppearAync(), Observable.Timer(BossVoiceDelay).SelectMany(_ => GreetAsync(wave)));
            default:
                return Observable.ReturnUnit();
        }
    }

    /// <summary>
    /// With an episode before the wave there is no roar here, because WaveEnemyReady plays it for
    /// the speaker.
    /// </summary>
    private IObservable<Unit> GreetAsync(QuestBattleWave wave) =>
        wave is { BeforeEpisode: null, IsFirstBossWave: true } && Enemies.Find(static view => view.Member.EnemyType.IsBoss()) is { } boss
            ? RoarAsync(boss)
            : Observable.ReturnUnit();

    /// <summary>
    /// Goes over a copy, so a change to the list during Dispose can't break the loop. The list is
    /// emptied at the end, so a second call finds nothing to do.
    /// </summary>
    private void DisposeDetachedMembers()
    {
        foreach (var view in EnemyParty.DetachedEnemies.ToList())
        {
            view.Member.Dispose();
            EngineObject.Destroy(view.Alive()?.SceneObject);
        }

        EnemyParty.DetachedEnemies.Clear();
    }
}
