using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>One group of enemies on the way through a quest.</summary>
public sealed class QuestBattleWave : BattleLogic
{
    private readonly BattleField field;
    private readonly QuestWaveResponse response;

    public QuestBattleWave(BattleField field, QuestWaveResponse response)
    {
        (this.field, this.response) = (field, response);
        Enemies = Own(new Party<Enemy>(field, response.Enemies.Select(record => new Enemy(field, record, IsLastWave, inOnSummon: false)), response.PositionPatternId));
        IsEscapeWave = QuestWaveVictoryConditionType == QuestWaveVictoryConditionType.BossSmashed
            && Bosses.FirstOrDefault()?.EnemyDestructionType == EnemyDestructionType.Escape;
    }

    public int WaveId => response.WaveId;

    /// <summary>The number that the player sees.</summary>
    public int WaveNo => response.WaveNo;

    public QuestWaveBattleType QuestWaveBattleType => response.QuestWaveBattleType;

    public QuestWaveVictoryConditionType QuestWaveVictoryConditionType => response.QuestWaveVictoryConditionType;

    public bool IsLastWave => response.IsLastWave;

    public bool IsFirstBossWave => response.IsFirstBossWave;

    public bool AllowSpeedUp => response.AllowSpeedUp;

    public BattleEpisodeResponse? BeforeEpisode => response.BeforeEpisode;

    public BattleEpisodeResponse? AfterEpisode => response.AfterEpisode;

    public Party<Enemy> Enemies { get; }

    public IEnumerable<Enemy> Bosses => Enemies.Members.Where(static enemy => enemy.EnemyType.IsBoss());

    /// <summary>Its boss gets away instead of falling.</summary>
    public bool IsEscapeWave { get; }

    /// <summary>Its enemies have been given their views.</summary>
    public bool IsEnemyVisualized { get; set; }

    public bool IsEnd { get; set; }

    /// <summary>Gives the new enemy when it has its view.</summary>
    public IObservable<Enemy> OnSummonedEnemy(EnemyResponse record)
    {
        if (Enemies.FindById(record.Id) is not null)
        {
            return Observable.Empty<Enemy>();
        }

        var enemy = new Enemy(field, record, IsLastWave, inOnSummon: true);
        enemy.IsVisible.Value = false;
        return Enemies.AddMemberAsync(enemy).Select(_ => enemy);
    }

    public void OnLeftEnemy(int memberId) => Run(Enemies.RemoveMemberAsync(memberId));

    /// <summary>Takes the escaping boss and whoever still stands out of the party, so that they outlast it.</summary>
    public IObservable<Unit> DetachSurvivorsAsync() => Observable.WhenAll(Enemies.Members
        .Where(static enemy => (enemy.EnemyType.IsBoss() && enemy.EnemyDestructionType == EnemyDestructionType.Escape) || !enemy.DeadStatus.Value.Dead.IsCompleteDead())
        .ToList()
        .ConvertAll(enemy =>
        {
            field.RegisterLifetimeDisposable(enemy);
            return Enemies.DetachMemberAsync(enemy);
        }));
}
