/*
 * Adds quest-only values to the enemy battle parameters: the general response goes to the base
 * class, the quest response is read here on access.
 */
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

public sealed class QuestBattleParameters(BattleParametersResponse battleParameters, QuestBattleParametersResponse questBattleParameters)
    : EnemyBattleParameters(battleParameters)
{
    /// <summary>How long the offer to continue stands.</summary>
    public int ContinueWaitSeconds => questBattleParameters.ContinueWaitSeconds;
}
