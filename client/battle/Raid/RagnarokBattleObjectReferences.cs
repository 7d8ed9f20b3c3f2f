/*
 * Gives raids their own type of object references, with nothing added to
 * GuildBattleObjectReferences.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Guild;

namespace Assets.Scripts.Areas.Battle.Scripts.Ragnarok;

public sealed class RagnarokBattleObjectReferences : GuildBattleObjectReferences;
