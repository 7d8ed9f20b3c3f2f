using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattleTournament.Scenes;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Data.GuildBattle;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Logics;
using Solvane.Share.Responses.GuildBattle;
using Talmet.Core;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>How a battle has ended. Between two battles of a tournament the player is taken on to the next.</summary>
public sealed class GuildBattleResultScene : GuildBattleSceneBase
{
    private const int LastBattle = 3;
    private const float BareBottom = 20;

    /// <summary>Who comes late still has so long to read.</summary>
    private const int ReadingSeconds = 15;

    /// <summary>Nobody reads on when the next battle begins.</summary>
    private const int LastSeconds = 5;

    private static readonly Logger _logger = new("GuildBattleResultScene");

    private readonly ReactiveProperty<GuildBattleResultResponse?> model = new();
    private readonly ReactiveProperty<bool> viewableInterval = new();
    private readonly ReactiveProperty<bool> _isFinished = new();
    private readonly SerialDisposable remainTimer = new();
    private readonly SerialDisposable newMessages = new();
    private readonly ChatRoomClient chatRoomClient = new(StampEffectType.None);
    private Thickness aboveFooter;

    [Stored]
    public Button PersonalResult { get; set; } = null!;

    [Stored]
    public GuildResultBoxInfoPresenter InfoPresenter { get; set; } = null!;

    [Stored]
    public GuildBattleResultTabPresenter tabPresenter = null!;

    [Stored]
    public Button TournamentResultButton { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.None;

    public override bool HasHeader => false;

    public override bool HasFooter => !Args.IsFinalBattle;

    protected override SceneArgsBase? WayOut => Args.IsFinalBattle ? null : new GuildBattleTopSceneArgs();

    private GuildBattleResultSceneArgs Args => RawArg as GuildBattleResultSceneArgs ?? new() { IsFinalBattle = true };

    private UIElement Sheet => field ??= tabPresenter.GetComponent<UIElement>()!;

    private bool IsWon => model.Value is { } battle && battle.BattleGuild.Gp > battle.TargetBattleGuild.Gp;

    private GuildBattleUserResponse? OwnRecord => Array.Find(model.Value!.OwnUsers, static member => member.BattleUser.Uid == ApplicationContext.Current.Uid);

    public override void PlayBgm()
    {
        if (IsWon)
        {
            SolvaneAudioPlayer.Music.Play("bgm024");
        }
        else
        {
            base.PlayBgm();
        }
    }

    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options).Do(_ =>
    {
        tabPresenter.WatchTalk(true);
        SolvaneNavigationService.Current!.WaitCurrentNavigationEnd().SelectMany(_ => ShowRewardsAsync()).Subscribe().AddTo(LifetimeDisposables);
    });

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        tabPresenter.WatchTalk(false);

        return base.Leave(options);
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => base.GlobalBack(backType).SelectMany(_ => NavigationService.Current.UnloadAsync([SceneName]));

    protected override void InitializeCore()
    {
        new CompositeDisposable(remainTimer, newMessages, chatRoomClient).AddTo(LifetimeDisposables);
        aboveFooter = Sheet.Margin.Value;
        InfoPresenter.Initialize(model, SceneShared);
        tabPresenter.Initialize(new(model, 0, chatRoomClient), SceneShared);
        new CompositeDisposable(
            PersonalResult.SubscribeClick(CanUserInput, ShowPersonalResult),
            TournamentResultButton.SubscribeClick(CanUserInput, ShowTournament),
            _isFinished.SubscribeToShow(TournamentResultButton),
            model.Where(static battle => battle is not null).Subscribe(_ => PersonalResult.SetInteractableWithSwitchPattern(OwnRecord is not null)),
            viewableInterval.Where(static isOver => isOver).SelectMany(_ =>
            {
                remainTimer.Disposable = null;
                return LeaveFor(new GuildBattleReadySceneArgs());
            }).Subscribe())
            .AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        DataRefresh().SelectMany(_ => base.ArriveAsync(arrival));

    /// <summary>Without a footer the lists get its room.</summary>
    protected override void Fill(Arrival arrival) => Sheet.Margin.Value = HasFooter ? aboveFooter : aboveFooter with { Bottom = Length.FromAbsolute(BareBottom) };

    private static IObservable<Unit> LeaveFor(SolvaneSceneArgsBase scene)
    {
        scene.LoadingDisplay = LoadingDisplay.GetSceneChange();
        return NavigationService.Current.ForceNavigateWithUnloadSelfAsync(scene);
    }

    private IObservable<Unit> DataRefresh()
    {
        (remainTimer.Disposable, newMessages.Disposable) = (null, null);
        viewableInterval.Value = false;
        _isFinished.Value = Args.IsFinalBattle;
        var result = Args.MatchId is { } matchId ? new SolvaneClient().GuildBattle.GetResultInfoAsync(matchId, Args.BattleNo) : FetchLastBattle();
        return result
            .Do(battle => model.Value = battle)
            .SelectMany(battle => chatRoomClient.SwitchRoomAsync(ChatRoomId.Guild(battle.BattleGuild.GuildId), withMember: false, forceLatest: false))
            .Do(_ => newMessages.Disposable = chatRoomClient.TrackNewMessages().Subscribe(), static error => _logger.Exception(error))
            .ToUnit();
    }

    /// <summary>What it has brought the player is theirs by now.</summary>
    private IObservable<GuildBattleResultResponse> FetchLastBattle() => new SolvaneClient().GuildBattle.GetLastMatchingInfoAsync()
        .SelectMany(static battle => new SolvaneClient().User.GetUserDataAsync()
            .Do(ApplicationContext.Current.User.UserStatusInfo.UpdateByResponse)
            .Select(_ => battle))
        .Do(WatchInterlude);

    private void WatchInterlude(GuildBattleResultResponse battle)
    {
        _logger.Log($"x.BattleGuild.TournamentBattleNo = {battle.BattleGuild.TournamentBattleNo}");
        remainTimer.Disposable = battle.BattleGuild.TournamentBattleNo < LastBattle && SystemClock.Now < battle.CloseTime
            ? Observable.Interval(1).Where(_ => NavigationService.Current.CurrentScene.Value == this)
                .Select(static (_, seconds) => seconds >= ReadingSeconds)
                .Subscribe(isRead => viewableInterval.Value |= IsTimeToLeave(battle, isRead))
            : null;
    }

    /// <summary>Whether a break between two battles has lasted long enough to read the result.</summary>
    private static bool IsTimeToLeave(GuildBattleResultResponse battle, bool isRead)
    {
        var (now, start) = (SystemClock.Now, battle.StartTime!.Value);
        foreach (var section in battle.TimeMaster)
        {
            (var begin, start) = (start, start.AddMinutes(section.SectionMinutes));
            if (section.SectionType == GuildBattleSectionType.Interlude && begin <= now && now <= start)
            {
                return now >= (isRead ? begin.AddSeconds(GuildBattleParameterMasterCache.WaitingMoveIntervalSeconds) : start.AddSeconds(-LastSeconds));
            }
        }

        return false;
    }

    /// <summary>Once for each battle, however often the player comes back to its result.</summary>
    private IObservable<Unit> ShowRewardsAsync()
    {
        if (Args.MatchId is not null || Args.ViewedRewardPopup || OwnRecord is not { } own || model.Value is not { JobPRewards: { Length: > 0 } rewards } battle)
        {
            return Observable.ReturnUnit();
        }

        Args.ViewedRewardPopup = true;
        return NavigationService.Current.ShowPopupAsync(new GuildBattleRewardPopupSceneArgs(rewards.Sum(static source => source.JobP), rewards, battle.BattleGuild.TournamentBattleNo))
            .SelectMany(_ => own.BattleUser.GoisuResults is { Length: > 0 } plays
                ? NavigationService.Current.ShowPopupAsync(new GuildBattleGoisuResultPopupSceneArgs(plays, own.BattleUser.JobId))
                : Observable.ReturnUnit());
    }

    private IObservable<Unit> ShowTournament() => new SolvaneClient().GuildBattle.GetLastMatchingInfoAsync().SelectMany(battle => NavigationService.Current.NavigateAsync(
        new GuildBattleTournamentTableSceneArgs(battle.TournamentResponse) { IsHistory = Args.MatchId is not null }, SceneStackOperation.Push));

    private IObservable<Unit> ShowPersonalResult()
    {
        var (battle, own) = (model.Value!, OwnRecord!);
        return NavigationService.Current.NavigateAsync(
            new GuildBattlePersonalResultSceneArgs(new(own, RankAmong([.. battle.OwnUsers, .. battle.TargetUsers]), RankAmong(battle.OwnUsers)), battle.SelfSkillRanking),
            SceneStackOperation.Push);

        int RankAmong(GuildBattleUserResponse[] members) => 1 + members.Count(member => member.BattleUser.RawGp > own.BattleUser.RawGp);
    }
}
