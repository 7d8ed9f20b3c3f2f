using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Scripts;

/// <summary>The guild battle that the player's guild is in.</summary>
public sealed class GuildBattleModel
{
    private readonly ReactiveProperty<GuildBattleMatchingResponse?> matching = new();

    /// <summary>None before the guild has an opponent.</summary>
    public IReadOnlyReactiveProperty<GuildBattleMatchingResponse?> Matching => matching;

    public void UpdateMatching(GuildBattleMatchingResponse? response) => matching.Value = response;
}
