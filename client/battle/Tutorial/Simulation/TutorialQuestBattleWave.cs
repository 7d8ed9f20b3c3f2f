/*
 * Builds the enemies of one wave from its master and answers whether they have all fallen. The
 * main loop keeps the waves in order, runs the current one until IsFinished and sends ToResponse
 * to the views on joining.
 */
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

public sealed class TutorialQuestBattleWave(TutorialQuestWaveMasterResponse master, TutorialQuestMasterResponse quest, TutorialQuestBattleFieldMainLoop mainLoop)
{
    public TutorialQuestWaveMasterResponse Master => master;

    public int WaveId => master.WaveId;

    /// <summary>
    /// Made while the main loop is still under construction, before its Players exist.
    /// </summary>
    public TutorialEnemy[] Enemyes { get; } = Array.ConvertAll(master.Enemies, enemy => new TutorialEnemy(enemy, quest, mainLoop));

    /// <summary>
    /// A wave without enemies counts as finished at once.
    /// </summary>
    public bool IsFinished => Array.TrueForAll(Enemyes, static enemy => enemy.IsDead);

    /// <summary>
    /// The first boss found, or null, in which case the boss victory condition never applies.
    /// </summary>
    public TutorialEnemy? Boss => Array.Find(Enemyes, static enemy => enemy.Enemy.EnemyType.IsBoss());

    /// <summary>The loop itself fells the rest with a boss, so the views are never told of that condition.</summary>
    public QuestWaveResponse ToResponse(bool isFirstBossWave) => new()
    {
        WaveId = WaveId,
        WaveNo = WaveId,
        QuestWaveBattleType = master.WaveBattleType,
        PositionPatternId = master.PositionPatternId,
        Enemies = Array.ConvertAll(Enemyes, static enemy => enemy.Enemy),
        QuestWaveVictoryConditionType = QuestWaveVictoryConditionType.WipedOut,
        BeforeEpisode = master.BeforEpisode,
        AfterEpisode = master.AfterEpisode,
        IsLastWave = master == quest.WaveMasters[^1],
        IsFirstBossWave = isFirstBossWave,
    };
}
