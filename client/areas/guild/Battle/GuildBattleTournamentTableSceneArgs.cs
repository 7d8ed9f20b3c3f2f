using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattleTournament.Scenes;

public sealed class GuildBattleTournamentTableSceneArgs : SolvaneSceneArgsBase
{
    public GuildBattleTournamentTableSceneArgs(GuildBattleTournamentResponse? tournamentResponse)
        : base(SceneNames.GuildBattleTournamentTable) => TournamentResponse = tournamentResponse;

    public GuildBattleTournamentTableSceneArgs(GuildBattleMatchingResponse? matchingResponse)
        : this(matchingResponse?.TournamentInfo) => MatchingResponse = matchingResponse;

    public GuildBattleMatchingResponse? MatchingResponse { get; }

    public GuildBattleTournamentResponse? TournamentResponse { get; }

    /// <summary>The tournament is a past one.</summary>
    public bool IsHistory { get; set; }
}
