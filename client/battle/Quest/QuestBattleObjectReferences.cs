/*
 * Gives quest battles a reference type of their own, adding no members.
 */
namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

public sealed class QuestBattleObjectReferences : BattleObjectReferences;
