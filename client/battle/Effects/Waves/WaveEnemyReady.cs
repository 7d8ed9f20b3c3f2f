/*
 * Finishes the line-up of a wave in a fixed order: boss music, the speaker's step back to its
 * battle position, the entrances of the enemies still inactive, and last the draw order. It picks
 * up what WaveTransition and BossEscapePlayer left behind, as they deactivate the enemies that are
 * to come later. Ready returns the sequence as a stream tied to the field presenter.
 */
using System.Collections;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>The last moment before a wave: the speaker of its episode takes its place, and those who were hidden come in.</summary>
public sealed class WaveEnemyReady(QuestBattleFieldPresenter fieldPresenter) : WaveStaging(fieldPresenter)
{
    private const float StepBackSeconds = 0.3f;

    /// <summary>Of the way between two waves.</summary>
    private const float SlideShare = 0.25f;

    private static readonly Logger logger = new(nameof(WaveEnemyReady));

    public IObservable<Unit> Ready(QuestBattleWave currentWave) => Observable.FromRoutine(() => EnemyReady(currentWave), FieldPresetenr);

    private IEnumerator EnemyReady(QuestBattleWave wave)
    {
        // A chase from boss to boss skips the announcement in WaveTransition, so in that case the
        // music starts here.
        if (wave.QuestWaveBattleType == QuestWaveBattleType.Boss)
        {
            PlayBossMusic();
        }

        // A speaker that is still inactive is passed over here and comes in with the hidden
        // enemies below.
        if (MainEnemyOf(wave) is { SceneObject.ActiveSelf: true } speaker)
        {
            // WaveTransition had moved the speaker to the height for the episode. It also leaves
            // the roar to this place when there is an episode.
            yield return Observable.WhenAll(
                LocalXYTween.Add(speaker.SceneObject, StepBackSeconds, speaker.WorldPositionData).OnCompleteAsObservable(),
                wave.IsFirstBossWave ? RoarAsync(speaker) : Observable.ReturnUnit()).ToWait();
            speaker.Member.IsFieldUIVisibleForSelf.Value = true;
        }

        if (Enemies.FindAll(static view => !view.SceneObject.ActiveSelf) is { Count: > 0 } hidden)
        {
            // The entrances run side by side, and AppearAction ends each after 3 seconds at the
            // latest.
            yield return Observable.WhenAll(hidden.ConvertAll(view => EnterAsync(view, wave))).ToWait();
        }

        FieldPresetenr.SortBattleMemberDrawOrder();
    }

    private IObservable<Unit> EnterAsync(EnemyPresenter view, QuestBattleWave wave)
    {
        // Switched off before the enemy becomes active, so that its display doesn't show during
        // the entrance.
        view.Member.IsFieldUIVisibleForSelf.Value = false;
        view.SceneObject.SetActive(true);
        return Appear(view, wave).Do(static view => view.Member.IsFieldUIVisibleForSelf.Value = true).ToUnit();
    }

    private IObservable<EnemyPresenter> Appear(EnemyPresenter view, QuestBattleWave wave)
    {
        if (view.Member.EnemyEntranceType == EnemyEntranceType.Stay)
        {
            // This is no more than a log entry, and the enemy still comes in by SummonAppear.
            logger.WarningFormat("EntranceTypeがStayのEnemyがEnemyReadyStateにて非表示になっています. QuestId:{0},WaveId:{1}", BattleField.Information.QuestId, wave.WaveId);
        }

        return view.Member.EnemyEntranceType == EnemyEntranceType.Run
            ? AppearAction.RunAppear(view, Background.GetMiddleScrollSize() * SlideShare)
            : AppearAction.SummonAppear(view);
    }
}
