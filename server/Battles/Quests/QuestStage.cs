using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.HubResponses.Objects;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server.Battles;

/// <summary>A quest's waves on a simulation: who stands where, what they drop, and when a wave is won.</summary>
internal sealed class QuestStage
{
    private const int CrowdPattern = 2;
    private const int BossPattern = 3;
    private const int BossDrops = 2;
    private const int MessageSeconds = 5;

    /// <summary>A boss that will run away does so before it is spent.</summary>
    private const int EscapingHpRate = 4000;

    private readonly Simulation simulation;
    private readonly BattleQuest quest;
    private readonly BattleTables tables;
    private readonly Wave[] waves;

    /// <param name="simulation">Gets each wave's enemies in turn.</param>
    /// <param name="quest">The quest that is fought.</param>
    /// <param name="tables">Its scripts and episodes.</param>
    /// <param name="seed">The same gives the same waves and drops.</param>
    public QuestStage(Simulation simulation, BattleQuest quest, BattleTables tables, int seed)
    {
        this.simulation = simulation;
        this.quest = quest;
        this.tables = tables;
        var random = new Random(seed);
        waves =
        [
            .. from row in quest.Waves
               let script = tables.WaveScript.FirstOrDefault(script => new QuestKey(script.QuestId, script.Difficulty) == quest.Key && script.WaveId == row.WaveId) ?? new()
               where random.Next(100) < (script.Chance ?? 100)
               select new Wave(row, script, Cast(row, script, random)),
        ];
    }

    /// <summary>Among the waves that come, from 0.</summary>
    public int Index { get; private set; }

    public int WaveId => Current.Row.WaveId;

    public bool IsLastWave => Index == waves.Length - 1;

    public WaveScriptRow Script => Current.Script;

    /// <summary>Whether the enemies make an entrance of their own.</summary>
    public bool HasEntrance => Current.Enemies.Any(static enemy => enemy.Spawn.Entrance != EnemyEntranceType.Stay);

    public BattleEnemy? Boss => Current.Enemies.FirstOrDefault(static enemy => enemy.IsBoss);

    /// <summary>A boss's followers give up with it.</summary>
    public bool IsWaveWon => Boss is { IsOnField: true } boss ? boss.IsDown : simulation.IsDown(BattleFieldSide.B);

    private Wave Current => waves[Index];

    public void Enter(int index)
    {
        simulation.EndWave();
        Index = index;
        Array.ForEach(Current.Enemies, enemy => simulation.Add(enemy));
    }

    public QuestResponse ToRecord() => new()
    {
        QuestId = quest.Key.Id,
        Difficulty = quest.Key.Difficulty,
        Waves = [.. waves.Select(ToRecord)],
        BackgroundAssetId = quest.Group.BackgroundAssetId,
        TimeLimitSeconds = quest.Terms.TimeLimit,
        PlayerPositionPatternId = quest.Terms.PlayerPositionPatternId,
    };

    private QuestWaveResponse ToRecord(Wave wave, int index) => new()
    {
        WaveId = wave.Row.WaveId,
        WaveNo = index + 1,
        QuestWaveBattleType = wave.Row.QuestWaveBattleType,
        PositionPatternId = wave.HasBoss ? BossPattern : CrowdPattern,
        Enemies = [.. (index == Index ? simulation.Enemies : wave.Enemies).Select(static enemy => enemy.ToRecord())],
        QuestWaveVictoryConditionType = wave.HasBoss ? QuestWaveVictoryConditionType.BossSmashed : QuestWaveVictoryConditionType.WipedOut,
        IsLastWave = index == waves.Length - 1,
        IsFirstBossWave = index == Array.FindIndex(waves, static wave => wave.HasBoss),
        AllowSpeedUp = !wave.Script.ForbidsSpeedUp,
        BeforeEpisode = EpisodeOf(wave.Script.BeforeEpisodeId, wave)!,
        AfterEpisode = EpisodeOf(wave.Script.AfterEpisodeId, wave)!,
    };

    private BattleEpisodeResponse? EpisodeOf(int? episodeId, Wave wave) => episodeId is not { } id ? null : new()
    {
        EpisodeId = id,
        BgmName = quest.Music.WaitingBgmName,
        MainEnemyPosition = wave.HasBoss ? 0 : null,
        Messages =
        [
            .. tables.EpisodeLine.Where(line => line.EpisodeId == id).Select(static line => new BattleEpisodeMessageResponse
            {
                Seq = line.Seq,
                CharacterName = line.Name,
                IconAssetSource = line.Icon,
                FrameType = line.Frame,
                PositionType = line.Side,
                Message = line.Message,
                TimeoutSeconds = MessageSeconds,
            }),
        ],
    };

    /// <summary>A boss stands first.</summary>
    private BattleEnemy[] Cast(QuestWaveMasterResponse wave, WaveScriptRow script, Random random) =>
    [
        .. quest.Enemies
            .Where(row => row.WaveId == wave.WaveId)
            .Select(row => (Row: row, Escapes: row.EnemyId == script.EscapingEnemyId))
            .OrderByDescending(static enemy => enemy.Escapes || enemy.Row.EnemyType.IsBoss())
            .Select((enemy, place) => new BattleEnemy(simulation, new(enemy.Row.EnemyId, enemy.Row.EnemyLevel, place)
            {
                Type = enemy.Escapes ? EnemyType.Boss : enemy.Row.EnemyType,
                Destruction = enemy.Escapes ? EnemyDestructionType.Escape : (script.AfterEpisodeId ?? script.BeforeEpisodeId) is not null && enemy.Row.EnemyType.IsBoss() ? EnemyDestructionType.StoryBoss : null,
                HpRate = enemy.Escapes ? EscapingHpRate : 10_000,
                Entrance = script.Entrance ?? EnemyEntranceType.Stay,
                Drops = enemy.Escapes ? [] : Drops(enemy.Row, wave, random),
            })),
    ];

    private SolvaneObjectSimpleResponse[] Drops(QuestWaveEnemyMasterResponse enemy, QuestWaveMasterResponse wave, Random random)
    {
        var count = enemy.EnemyType.IsBoss() || wave.QuestWaveBattleType == QuestWaveBattleType.AdditionalBonus ? BossDrops
            : random.Next(10_000) < tables.BattleRule.DropChance ? 1
            : 0;
        return [.. quest.Roll(random, count).Select(static drop => new SolvaneObjectSimpleResponse { ObjectCategory = drop.Category, ObjectId = drop.Id, Num = drop.Count })];
    }

    private sealed record Wave(QuestWaveMasterResponse Row, WaveScriptRow Script, BattleEnemy[] Enemies)
    {
        public bool HasBoss => Enemies[0].IsBoss;
    }
}
