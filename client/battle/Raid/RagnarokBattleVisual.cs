/*
 * Gives raids their own visual type, made by RagnarokBattleField.CreateVisual, with nothing added
 * to GuildBattleVisual.
 */
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Guild;

namespace Assets.Scripts.Areas.Battle.Scripts.Ragnarok;

public sealed class RagnarokBattleVisual(BattleField field, GuildBattleObjectReferences objectReferences) : GuildBattleVisual(field, objectReferences);
