/*
 * Gives guild battles a scene-reference type of their own, which GuildBattleVisual requires, while
 * adding nothing to the base.
 */
namespace Solvane.Quorin.Areas.Battle.Scripts.Guild;

public class GuildBattleObjectReferences : BattleObjectReferences;
