using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>How a player has done in a battle. Players with as many points share a rank.</summary>
/// <param name="Ranking">Among the members of both guilds.</param>
/// <param name="GuildRanking">Among the members of the player's guild.</param>
public sealed record PersonalResultPlayerPresenterArgs(GuildBattleUserResponse Model, int Ranking, int GuildRanking);
