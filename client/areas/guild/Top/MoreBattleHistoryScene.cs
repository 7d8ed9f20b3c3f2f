using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scenes;

public sealed class MoreBattleHistorySceneArgs() : SolvaneSceneArgsBase(SceneNames.MoreBattleHistoryScene)
{
    public GuildEventBattleResponse[] EvnetResponse { get; set; } = [];

    /// <summary>The way back leads to the screen before, not to the player's guild.</summary>
    public bool IsOther { get; set; }
}

/// <summary>Tells that there are no further results.</summary>
public sealed class MoreBattleHistoryScene : GuildPageSceneBase
{
    [Stored]
    public ListEmptyPanelPresenter GuildBattleEventNotYet { get; set; } = null!;

    private MoreBattleHistorySceneArgs Args => (MoreBattleHistorySceneArgs)RawArg!;

    protected override void InitializeCore() => GuildBattleEventNotYet.SetDescription(Term.Guild.NotFoundGuildBattleHistory.GetTerm());

    protected override void Fill(Arrival arrival) => GuildBattleEventNotYet.Show(Args.EvnetResponse.Length == 0);

    protected override IObservable<Unit> Back() => Args.IsOther ? base.Back() : GuildModelBase.NavigateOwnGuild();
}

public static class GuildEventBattleResponseExtentions
{
    public static string EventTerm(this GuildEventBattleResponse self) => $"{self.DateFrom.To年月日()}~{self.DateTo.To年月日()}";

    public static string GetRank(this GuildEventBattleResponse self) => Term.Guild.RankValue.GetTermFormat(self.LeagueName, self.Rank);
}
