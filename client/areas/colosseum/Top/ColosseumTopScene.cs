using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Colosseum.Presenters;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Share.Responses.Colosseum;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

/// <summary>The colosseum's gate. It is here that the player hears of a season's end.</summary>
public sealed class ColosseumTopScene : ColosseumSceneBase
{
    private const int ArticleId = 9998;

    private readonly ReactiveProperty<ColosseumContextInfo> model = new();

    private ColosseumRankingBattlePointResetAndRewardGetResultResponse? closing;

    [Stored]
    public ColosseumBattleButtonPresenter BattleButtonPresenter { get; set; } = null!;

    [Stored]
    public Button ColosseumDeckButton { get; set; } = null!;

    [Stored]
    public Button FriendBattleButton { get; set; } = null!;

    [Stored]
    public Button BattleHistoryButton { get; set; } = null!;

    [Stored]
    public ColosseumFriendBattleMenuPopupPresenter FriendBattleMenuPopupPresenter { get; set; } = null!;

    [Stored]
    public ColosseumSpecialEffectListPresenter SpecialEffectListPresenter { get; set; } = null!;

    [Stored]
    public ColosseumMatchingScheduleTimesPresenter MatchingScheduleTimesPresenter { get; set; } = null!;

    [Stored]
    public ColosseumDailyBattleInfoPresenter DailyBattleInfoPresenter { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    [Stored]
    public BannersPlacePresenter BannersPlacePresenter { get; set; } = null!;

    /// <summary>Gives way to the friend battle's menu.</summary>
    [Stored]
    public UIElement MainMenu { get; set; } = null!;

    public override bool HasTitlebar => false;

    public override bool HasBackButton => true;

    public override bool UseDefaultTransitionAnimation => false;

    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new NaviCharaCampSceneArgs((int)NaviCharaFigureId.Colosseum));

    protected override SceneArgsBase WayOut => new HomeSceneArgs();

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        ColosseumContextInfo.SetNaviCharaCampMessages();

        return base.Enter(options);
    }

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        TellOfSeasonAsync().Subscribe().AddTo(LifetimeDisposables);
    }

    /// <summary>After a battle there is no screen to return to.</summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType) =>
        FriendBattleMenuPopupPresenter.IsOpen ? FriendBattleMenuPopupPresenter.Cancel() : base.GlobalBack(backType);

    protected override void InitializeCore()
    {
        BattleButtonPresenter.Initialize(model, SceneShared);
        FriendBattleMenuPopupPresenter.Initialize(CloseFriendBattleMenuAction, SceneShared);
        SpecialEffectListPresenter.Initialize(model, SceneShared);
        MatchingScheduleTimesPresenter.Initialize(model, SceneShared);
        DailyBattleInfoPresenter.Initialize(model, SceneShared);
        HelpPromptButtonPresenter.Initialize(ArticleId, SceneShared);
        Link(ColosseumDeckButton, static () => new ColosseumDeckEditSceneArgs());
        Link(BattleHistoryButton, static () => new ColosseumBattleHistorySceneArgs());
        BindClick(FriendBattleButton, () => OpenFriendBattleMenuAction().SelectMany(_ => FriendBattleMenuPopupPresenter.OpenPopup()));

        BannersPlacePresenter.Open(SceneName, SceneShared);
        this.WhenDayBegins(CanUserInput, FetchAsync).AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => ColosseumUser.GetRankingBattleRewardAndResetPoint()
            .Do(result => closing = result ?? closing)
            .SelectMany(_ => FetchAsync());

    /// <summary>Whoever comes back finds the friend battle's menu closed.</summary>
    protected override void Fill(Arrival arrival)
    {
        FriendBattleMenuPopupPresenter.ClosePopup().Subscribe().AddTo(LifetimeDisposables);
        MainMenu.Show(true);
    }

    private IObservable<Unit> FetchAsync() => ColosseumContextInfo.CreateAsync(isRenewal: true).Do(context => model.Value = context).ToUnit();

    /// <summary>What a season has brought is told once.</summary>
    private IObservable<Unit> TellOfSeasonAsync()
    {
        if (closing is not { } result)
        {
            return Observable.ReturnUnit();
        }

        closing = null;
        return ColosseumDialogs.WhenSettled()
            .SelectMany(_ => Navigation.ShowPopupAsync(new ColosseumFixSeasonRankRewardPopupSceneArgs(result)))
            .Where(_ => result.FixRanking != 0)
            .SelectMany(_ => Navigation.ShowPopupAsync(new ColosseumFixRankingRewardPopupSceneArgs(result)));
    }

    private IObservable<Unit> OpenFriendBattleMenuAction()
    {
        ColosseumContextInfo.SetFriendBattleNaviCharaCampMessages();
        BattleButtonPresenter.UnSetAllEffects();
        MainMenu.Show(false);
        return Observable.ReturnUnit();
    }

    private IObservable<Unit> CloseFriendBattleMenuAction()
    {
        ColosseumContextInfo.SetNaviCharaCampMessages();
        MainMenu.Show(true);
        BattleButtonPresenter.SetAllEffects();
        return Observable.ReturnUnit();
    }
}
