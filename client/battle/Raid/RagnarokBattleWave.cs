using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.HubResponses.Battle.Ragnarok;

namespace Assets.Scripts.Areas.Battle.Scripts.Ragnarok;

/// <summary>One group of enemies in a raid.</summary>
public sealed class RagnarokBattleWave : BattleLogic
{
    private readonly RagnarokBattleWaveResponse response;

    public RagnarokBattleWave(RagnarokBattleField battleField, RagnarokBattleWaveResponse waveResponse)
    {
        response = waveResponse;
        Enemies = Own(new Party<Enemy>(battleField, waveResponse.Enemies.Select(record => CreateEnemy(battleField, record, inOnSummon: false)), PositionPattern));
    }

    public int RagnarokId => response.RagnarokId;

    public int BossGroupId => response.BossGroupId;

    public int WaveId => response.WaveId;

    public int PositionPattern => response.PositionPattern;

    public Party<Enemy> Enemies { get; }

    /// <summary>Its enemies have been given their views.</summary>
    public bool IsEnemyVisualized { get; set; }

    /// <summary>The next wave takes its place.</summary>
    public bool IsEnd { get; set; }

    /// <summary>The raid's waves are counted by the server, so each enemy may be of the last.</summary>
    public static Enemy CreateEnemy(RagnarokBattleField battleField, EnemyResponse response, bool inOnSummon) => new(battleField, response, isLastWave: true, inOnSummon);
}
