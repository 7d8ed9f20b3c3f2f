/*
 * Runs the page of a guild, the player's own or another. ArriveAsync loads the guild that the
 * arguments ask for and puts its model into targetGuildModel, which the tabs, the lobby and the
 * texts set up in InitializeCore follow. Enter then needs the loaded status to bring in the
 * avatars, choose the first tab and start the tutorial. Where no status is found, IsLedHome sends
 * the player to the home screen. Leave undoes what Enter began: it stops watching the talk and
 * takes the avatars back.
 */
using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.GuildBattleRankingEvent.Scenes;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Guild.Scenes;

/// <summary>What the screen of a guild shows, be it the player's or another. It comes with one of two hub screens.</summary>
public sealed class GuildTopScene : SolvaneSceneBase
{
    /// <summary>
    /// Holds the own model from the start, so that it is never null for those who follow it;
    /// ArriveAsync may put the other in its place.
    /// </summary>
    private readonly ReactiveProperty<GuildModelBase> targetGuildModel = new(GuildModel.Instance());
    private readonly ReactiveProperty<BadgeValue> guildBattleRankingEventBadge = new();
    private readonly ReactiveProperty<BadgeValue> guildNaviBadge = new();
    /// <summary>
    /// Holds the running tutorial. Setting a new one disposes the one before, and as part of the
    /// lifetime disposables it ends with the scene.
    /// </summary>
    private readonly SerialDisposable tutorial = new();

    [Stored]
    public GuildTopTabPresenter TabPresenter { get; set; } = null!;

    [Stored]
    public GuildLobbyPresenter LobbyPresenter { get; set; } = null!;

    [Stored]
    public GuildTopTutorialPresenter TutorialPresenter { get; set; } = null!;

    [Stored]
    public TextElement GuildName { get; set; } = null!;

    [Stored]
    public TextElement TitleText { get; set; } = null!;

    [Stored]
    public ImageElement RankImage { get; set; } = null!;

    [Stored]
    public GuildRankIconSpriteSelector RankIcons { get; set; } = null!;

    [Stored]
    public Button GuildBattleButton { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public Button GuildBattleRankingEventButton { get; set; } = null!;

    [Stored]
    public ReactiveBadgePresenter GuildBattleRankingEventBadgePresenter { get; set; } = null!;

    [Stored]
    public ReactiveBadgePresenter GuildNaviBadgePresenter { get; set; } = null!;

    private GuildTopSceneArgs Args => (GuildTopSceneArgs)RawArg!;

    private bool IsOther => targetGuildModel.Value is OtherGuildModel;

    /// <summary>
    /// Null as long as the model has no guild; code that uses it has to check first.
    /// </summary>
    private GuildStatus? Status => targetGuildModel.Value.GuildStatus.Value;

    public override void Show()
    {
        Array.ForEach(UISystems, static system => system.InvalidateConvert(true));
        base.Show();
    }

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        // Status is read only after the base has entered. Without one there are no avatars to
        // bring in, and the entry still completes.
        var entry = base.Enter(options).SelectMany(_ => Status is { } status ? LobbyPresenter.InitializeAvatar(status.Users.Value) : Observable.ReturnUnit());
        // The way home is already under way here, so tabs and tutorial are left alone.
        if (IsLedHome())
        {
            return entry;
        }

        // On a return the tab stays as the player left it and the tutorial is not started again.
        var isNew = !options.IsReturn;
        if (isNew)
        {
            // A player who has just joined starts at the top tab, whatever the arguments say.
            TabPresenter.SetFistView(ApplicationContext.Current.Tutorial!.GuildTutorialStatus == GuildTutorialStatus.AfterJoined ? FirstView.Top : Args.FirstView);
        }

        // Turned off again in Leave; the two calls belong together.
        TabPresenter.WatchTalk(true);
        return entry.Do(_ =>
        {
            if (isNew && !IsOther)
            {
                // Starts once the avatars are in. It is subscribed apart from the entry, which
                // therefore does not wait for the tutorial to end.
                tutorial.Disposable = TutorialPresenter.ExcecuteTutorial(Args.IsFromCreatingGuild).Subscribe();
            }
        });
    }

    /// <summary>The page of another guild may have led to the player's own, whose members then come by themselves.</summary>
    public override IObservable<Unit> OnStay(NavigationOptions options)
    {
        // IsLedHome comes first because it also starts the way home, which the later conditions
        // must not prevent.
        if (!IsLedHome() && !options.IsReturn && Args.FirstView == FirstView.Top)
        {
            TabPresenter.SetFistView(FirstView.Top);
        }

        return base.OnStay(options);
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        TabPresenter.WatchTalk(false);
        // The base leaves only after the avatars have been taken back.
        return LobbyPresenter.CorrectAvatar().SelectMany(_ => base.Leave(options));
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        // An id without a ready status means another guild. Its model is put in place only when
        // its data has come.
        if (Args is { GuildStatus: null, GuildId: { } guildId })
        {
            return OtherGuildModel.Instance().Initialize(guildId, withUnion: false).Do(_ => targetGuildModel.Value = OtherGuildModel.Instance());
        }

        var own = GuildModel.Instance();
        // A status that came with the arguments is used as it is and saves the loading; otherwise
        // the own guild is fetched.
        return (Args.GuildStatus is { } record ? Observable.ReturnUnit().Do(_ => own.Initialize(record)) : own.Initialize(withUnion: false)).Do(_ =>
        {
            /// <summary>
            /// Used once. A later arrival with the same arguments must not bring back this older
            /// record.
            /// </summary>
            Args.GuildStatus = null;
            targetGuildModel.Value = own;
        });
    }

    protected override void InitializeCore()
    {
        TabPresenter.Initialize(targetGuildModel, SceneShared);
        LobbyPresenter.Initialize(targetGuildModel, SceneShared);
        GuildBattleRankingEventBadgePresenter.Initialize(guildBattleRankingEventBadge, SceneShared);
        GuildNaviBadgePresenter.Initialize(guildNaviBadge, SceneShared);
        // New avatars on a changed guild id are for a page already in view, hence the check of
        // IsActive; otherwise Enter brings them in. Switch drops an earlier avatar loading when
        // the id changes again. The ranking event is switched with the model too, so that the
        // button does not follow the guild shown before.
        new CompositeDisposable(
            tutorial,
            targetGuildModel.Select(_ => IsOther).SubscribeToShow(BackButton),
            targetGuildModel.Select(_ => !IsOther).SubscribeToShow(GuildBattleButton),
            targetGuildModel.Follow(static status => status.Name).SubscribeToText(GuildName),
            targetGuildModel.Follow(static status => status.Title).Select(static title => title?.Name ?? "無稱號").SubscribeToText(TitleText),
            targetGuildModel.Follow(static status => status.GuildRank).Subscribe(rank => RankImage.Sprite = RankIcons.GetIconByRank(rank)),
            targetGuildModel.Follow(static status => status.JoinRequestsToAnswer).Subscribe(count => guildNaviBadge.Value = count > 0 ? BadgeValue.ExclamationMark : BadgeValue.None),
            targetGuildModel.Follow(static status => status.GuildId)
                .DistinctUntilChanged()
                .Where(_ => IsActive)
                .Select(_ => LobbyPresenter.InitializeAvatar(Status!.Users.Value).OrNothing())
                .Switch()
                .Subscribe(),
            targetGuildModel.Select(static shown => shown.GuildBattleEventModel).Switch().Subscribe(ShowRankingEvent),
            GuildBattleRankingEventButton.SubscribeClick(CanUserInput, static () => GuildBattleRankingEventTopScene.NavigateToGuildBattleRankingEventScene(fromBanner: false)),
            BackButton.SubscribeClick(CanUserInput, static () => NavigationService.Current.NavigateBackWithUnloadSelfAsync(null)),
            GuildBattleButton.SubscribeClick(CanUserInput, static () =>
                NavigationService.Current.NavigateAsync(new GuildBattleTopSceneArgs { LoadingDisplay = LoadingDisplay.GetSceneChange() }, SceneStackOperation.Push)))
            .AddTo(LifetimeDisposables);
    }

    /// <summary>There is nothing here for whoever has no guild.</summary>
    private bool IsLedHome()
    {
        // Not a mere question: when the status is missing, this method also starts the navigation
        // home, so call it only where that is wanted.
        if (Status is not null)
        {
            return false;
        }

        // Called while a navigation is still going on, so the next one has to wait for its end.
        // The result does not wait: true is returned at once.
        SolvaneNavigationService.Current!.WaitCurrentNavigationEnd()
            .SelectMany(static _ => NavigationService.Current.NavigateAsync(new HomeSceneArgs(), SceneStackOperation.Clear))
            .Subscribe();
        return true;
    }

    /// <summary>Offers the ranking event while there is one, and reminds managers to enter.</summary>
    private void ShowRankingEvent(GuildBattleEventModel? current)
    {
        // A visitor never gets the button, even if the other guild has a ranking event.
        var isOn = current?.RankingEventModel is not null && !IsOther;
        // True only in the Entry or Open phase while no class is chosen. A missing event or
        // ranking event fails the pattern, so no null check is needed.
        var waitsForEntry = current is { EventStatus: GuildBattleEventModel.GuildBattleEventStatus.Entry or GuildBattleEventModel.GuildBattleEventStatus.Open, RankingEventModel.EntryClass: GuildBattleEventClassType.None };
        GuildBattleRankingEventButton.Show(isOn);
        // Members who are not managers see the button without the mark. Once a class has been
        // entered, the mark goes at the next event update.
        guildBattleRankingEventBadge.Value = isOn && waitsForEntry && GuildModel.IsManager ? BadgeValue.ExclamationMark : BadgeValue.None;
    }
}
