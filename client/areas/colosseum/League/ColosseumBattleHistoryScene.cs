using Solvane.Quorin.Areas.Colosseum.Presenters;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Share.Responses.Colosseum;
using Solvane.Shared.Enums;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

public sealed class ColosseumBattleHistoryScene : ColosseumSceneBase
{
    private ColosseumRecentBattleHistoryResponse[] battles = [];

    [Stored]
    private ColosseumUserStatusPresenter _userStatusPresenter = null!;

    [Stored]
    private TextElement _rankingBattleHistoryText = null!;

    [Stored]
    private TextElement _friendBattleHistoryText = null!;

    [Stored]
    private PanelBase _recentBattleHistoryParent = null!;

    [Stored]
    private ColosseumRecentBattleHistoryPresenter _recentBattleHistoryPrefab = null!;

    [Stored]
    private UIElement _recentBattleHistoryEmptyInfo = null!;

    protected override void InitializeCore()
    {
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        arrival == Arrival.Anew ? new SolvaneClient().Colosseum.GetRecentBattleHistoryAsync().Do(reply => battles = reply).ToUnit() : Observable.ReturnUnit();

    protected override void Fill(Arrival arrival)
    {
        if (arrival != Arrival.Anew)
        {
            return;
        }

        _userStatusPresenter.Initialize(ColosseumStatusInfo.Own(), SceneShared);
        _rankingBattleHistoryText.Text = $"{Context.ColosseumUser.TotalRankingBattleWinNum}勝";
        _friendBattleHistoryText.Text = $"{Context.ColosseumUser.TotalFriendBattleWinNum}勝";
        _recentBattleHistoryEmptyInfo.Show(battles.Length == 0);
        _recentBattleHistoryParent.Refill(_recentBattleHistoryPrefab, battles.OrderBy(static battle => battle.Seq), SceneShared);
    }
}

public sealed class ColosseumRecentBattleHistoryPresenter : SolvanePresenterBase<ColosseumRecentBattleHistoryResponse>
{
    [Stored]
    public UIElement WinMark { get; set; } = null!;

    [Stored]
    public UIElement LoseMark { get; set; } = null!;

    [Stored]
    public TextElement BattleDateText { get; set; } = null!;

    [Stored]
    public TextElement GetPointText { get; set; } = null!;

    [Stored]
    public ColosseumTargetStatusPresenter TargetStatus { get; set; } = null!;

    public override void Initialize(ColosseumRecentBattleHistoryResponse battle, SceneSharedParameters sceneShared)
    {
        var date = battle.BattleDate;
        WinMark.Show(battle.BattleResult == ColosseumBattleResultType.Victory);
        LoseMark.Show(battle.BattleResult != ColosseumBattleResultType.Victory);
        (BattleDateText.Text, GetPointText.Text) = ($"{date.Year}年{date.Month}月{date.Day}日 {date.Hour}:{date.Minute:D2} ～", $"CP {battle.GetPoint:#,0}");
        var opponent = new ColosseumPlayer(new()
        {
            Uid = battle.TargetUid,
            Name = battle.TargetName,
            AvatarInfo = battle.TargetAvatarInfo,
            AverageParameter = battle.TargetAveragePower,
            GuildName = battle.TargetGuildName,
            Decks = new() { [battle.TargetRoleType] = new() { RoleType = battle.TargetRoleType, JobId = battle.TargetJobId, Characters = battle.TargetDeckCharacters } },
        });
        TargetStatus.Initialize(new(ColosseumPlayerBattleFieldType.RankingBattle, new(opponent)), sceneShared);
    }
}
