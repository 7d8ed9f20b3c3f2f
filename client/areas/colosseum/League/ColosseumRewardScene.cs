using Solvane.Quorin.Areas.Colosseum.Presenters;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

public enum ColosseumRewardTabCategory
{
    RankingReward,
    LeagueRankReward,
    ParticipationReward,
}

/// <summary>All that a season pays: by place, by rank, and out of the boxes that wins bring.</summary>
public sealed class ColosseumRewardScene : ColosseumSceneBase
{
    private readonly ReactiveProperty<ColosseumContextInfo> model = new();

    [Stored]
    public TabGroupPresenter CategoryTabPresenter { get; set; } = null!;

    [Stored]
    public ColosseumRankSelectPresenter RankSelectPresenter { get; set; } = null!;

    [Stored]
    public ColosseumRankingRewardTabPresenter RankingRewardTabPresenter { get; set; } = null!;

    [Stored]
    public ColosseumRankRewardTabPresenter RankRewardTabPresenter { get; set; } = null!;

    [Stored]
    public ColosseumBattleRewardTabPresenter BattleRewardTabPresenter { get; set; } = null!;

    /// <summary>Whose rewards the second and third tab show.</summary>
    public ReactiveProperty<int> SelectedRank { get; } = new();

    protected override void InitializeCore()
    {
        CategoryTabPresenter.InitializePages(ColosseumRewardTabCategory.RankingReward, SceneShared);
        RankSelectPresenter.Initialize(SelectedRank, SceneShared);
        RankingRewardTabPresenter.Initialize(model, SceneShared);
        RankRewardTabPresenter.Initialize(new(model, SelectedRank), SceneShared);
        BattleRewardTabPresenter.Initialize(new(model, SelectedRank), SceneShared);
        CategoryTabPresenter.SelectedTabIndex.Subscribe(CategoryTabPresenter.ShowContent).AddTo(LifetimeDisposables);
        CategoryTabPresenter.TabOf(ColosseumRewardTabCategory.RankingReward).IsActive.Not().SubscribeToShow(RankSelectPresenter).AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            SelectedRank.Value = Context.ColosseumUser.Rank;
            CategoryTabPresenter.Choose(ColosseumRewardTabCategory.RankingReward);
            model.SetValueAndForceNotify(Context);
        }

        return Observable.ReturnUnit();
    }
}
