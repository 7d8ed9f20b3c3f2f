/*
 * Makes the guild's party for a raid by taking the id, name and GpByField out of the server's
 * guild record for GuildBattleParty.
 */
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Share.HubResponses.Battle.Ragnarok;

namespace Assets.Scripts.Areas.Battle.Scripts.Ragnarok;

public sealed class RagnarokBattleParty(
    BattleField field, GuildBattleFieldType fieldType, IEnumerable<Player> members, RagnarokBattleGuildResponse guild, int positionPatternId)
    : GuildBattleParty(field, fieldType, members, (guild.GuildId, guild.GuildName), guild.GpByField, positionPatternId);
