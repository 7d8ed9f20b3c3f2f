using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scenes;

public sealed class MoreBattleHistorySceneArgs() : SolvaneSceneArgsBase(SceneNames.MoreBattleHistoryScene)
{
    public GuildEventBattleResponse[] EvnetResponse { get; set; } = [];

    /// <summary>The way back leads to the screen before, not to the player's guild.</summary>
    public bool IsOther { get; set; }
}

/// <summary>The guild's results in past events.</summary>
public sealed class MoreBattleHistoryScene : GuildListSceneBase<GuildEventBattleResponse>
{
    [Stored]
    public GuildEventResultPresenter ResultPrefab { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    protected override Enum EmptyText => Term.Guild.NotFoundGuildBattleHistory;

    private MoreBattleHistorySceneArgs Args => (MoreBattleHistorySceneArgs)RawArg!;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        List.Empty.SetDescription("還沒有活動戰績");
    }

    protected override IObservable<(GuildEventBattleResponse[] Items, int Page)> FetchAsync(int number) => Observable.Return((Args.EvnetResponse, 1));

    protected override void AddRow(GuildEventBattleResponse item) => Add(ResultPrefab).Initialize(item, SceneShared);

    protected override IObservable<Unit> Back() => Args.IsOther ? base.Back() : GuildModelBase.NavigateOwnGuild();
}

public sealed class GuildEventResultPresenter : SolvanePresenterBase<GuildEventBattleResponse>
{
    [Stored]
    public TextElement EventName { get; set; } = null!;

    [Stored]
    public TextElement Period { get; set; } = null!;

    [Stored]
    public TextElement Place { get; set; } = null!;

    public override void Initialize(GuildEventBattleResponse result, SceneSharedParameters sceneShared) =>
        (EventName.Text, Period.Text, Place.Text) = (result.EventName, result.EventTerm(), result.GetRank());
}

public static class GuildEventBattleResponseExtentions
{
    public static string EventTerm(this GuildEventBattleResponse self) => self.DateFrom.To期間(self.DateTo);

    public static string GetRank(this GuildEventBattleResponse self) => Term.Guild.RankValue.GetTermFormat(self.LeagueName, self.Rank);
}
