/*
 * Adds to the enemy battle's parameters the position pattern of the guild's party and the number
 * style for ClimaxTpHealImageNumber, which stays null until LoadNumberSprites has stored it.
 */
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Ragnarok;

namespace Assets.Scripts.Areas.Battle.Scripts.Ragnarok;

public sealed class RagnarokBattleParameters(BattleParametersResponse battleParameters, RagnarokBattleParametersResponse ragnarokBattleParameters)
    : EnemyBattleParameters(battleParameters), IClimaxParameters
{
    public int RightSidePositionPatternId => ragnarokBattleParameters.RightSidePositionPatternId;

    public BattleImageNumber ClimaxTpHealImageNumber { get; private set; } = null!;

    /// <summary>
    /// Both loads run side by side, and the result completes when the slower one is done, so
    /// waiting for it is enough before drawing numbers.
    /// </summary>
    public override IObservable<Unit> LoadNumberSprites() =>
        Observable.WhenAll(base.LoadNumberSprites(), ClimaxNumbers.LoadAsync().Do(style => ClimaxTpHealImageNumber = style).ToUnit());
}
