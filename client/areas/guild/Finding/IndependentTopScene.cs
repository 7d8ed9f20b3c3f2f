using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Guild.Scenes;

/// <summary>The guilds' main screen for a player who has none: all the ways into one.</summary>
public sealed class IndependentTopScene : GuildPageSceneBase
{
    private static readonly Color idle = new(1, 1, 1, 0.45f);

    private readonly ReactiveProperty<GuildIndependentUserResponse> counts = new(new GuildIndependentUserResponse());
    private readonly SerialDisposable tutorial = new();

    [Stored]
    public Button Recommend { get; set; } = null!;

    [Stored]
    public Button InviteList { get; set; } = null!;

    [Stored]
    public Button JoinRequestList { get; set; } = null!;

    [Stored]
    public Button RecruitGuildList { get; set; } = null!;

    [Stored]
    public Button RecruiteSetting { get; set; } = null!;

    [Stored]
    public Button CreateGuild { get; set; } = null!;

    [Stored]
    public Button FriendGuild { get; set; } = null!;

    [Stored]
    public UIElement RequestBadge { get; set; } = null!;

    [Stored]
    public UIElement InvitedRequestBadge { get; set; } = null!;

    [Stored]
    public TextElement InvitedRequestNum { get; set; } = null!;

    [Stored]
    public Image InviteListImage { get; set; } = null!;

    [Stored]
    public Image JoinRequestListImage { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Guild;

    public override bool UseDefaultTransitionAnimation => true;

    protected override int ArticleId => 500010;

    private ScreenLesson Lesson => field ??= new(this);

    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options).SelectMany(_ =>
    {
        if (ApplicationContext.Current.Tutorial!.GuildTutorialStatus == GuildTutorialStatus.None && tutorial.Disposable is null)
        {
            tutorial.Disposable = Teach().Ensure(() => tutorial.Disposable = null).Subscribe();
        }

        LeadOnWhenAccepted();
        return options.HasFlag(NavigationOptions.NavigateBack) ? Observable.ReturnUnit() : ((IndependentTopSceneArgs)RawArg!).ResourceCleaner?.Invoke() ?? Observable.ReturnUnit();
    });

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => new SolvaneClient().Guild.GetUserDataWithInvitedNumAsync().Do(reply =>
        {
            ApplicationContext.Current.User.Update(reply.UserResponse);
            counts.Value = reply;
        }).ToUnit();

    protected override void InitializeCore()
    {
        Page.BackButton.Show(false);
        Link(Recommend, static () => new IndependentRecommendQAEntryTimeSceneArgs());
        Link(InviteList, static () => new IndependentRecruitListSceneArgs());
        Link(JoinRequestList, static () => new IndependentJoinRequestsSceneArgs());
        Link(RecruitGuildList, static () => new GuildSearchConditionSceneArgs { IsIndividual = true });
        Link(RecruiteSetting, static () => new RequestInviteUserSettingSceneArgs());
        Link(CreateGuild, static () => new CreateGuildSceneArgs());
        Link(FriendGuild, static () => new FriendGuildsSceneArgs());
        new CompositeDisposable(
            tutorial,
            counts.Select(static count => count.NewerRequestGuildInviteNum).SubscribeToBadge(InvitedRequestBadge, InvitedRequestNum),
            counts.Subscribe(count => (InviteListImage.Color, JoinRequestListImage.Color) =
                (count.RequestGuildInvitedNum > 0 ? Color.White : idle, count.RequestGuildJoinedNum > 0 ? Color.White : idle)),
            ApplicationContext.Current.User.RequestGuildInviteSettings.Select(static wish => wish.IsRequested).SubscribeToShow(RequestBadge))
            .AddTo(LifetimeDisposables);
    }

    protected override bool CanGlobalBackCore() => base.CanGlobalBackCore() && ApplicationContext.Current.Tutorial!.IsMainTutorialEnd;

    protected override IObservable<Unit> Back() => Push(new HomeSceneArgs());

    /// <summary>Whoever lets the player into a guild meanwhile has made this the wrong page for them. Only the way to the guild outlives it.</summary>
    private void LeadOnWhenAccepted() => FlagStreams
        .All(Navigation.CurrentScene.Select(scene => scene == this), OwnGuild.IsIndependents.Select(static isAlone => !isAlone))
        .WhenTrue()
        .SelectMany(static _ => SolvaneNavigationService.Current!.WaitCurrentNavigationEnd())
        .SelectMany(static _ => new SolvaneClient().Guild.GetGuildAsync(null))
        .Subscribe(static own => GuildModelBase.NavigateOwnGuild(own, FirstView.Top, withUnload: false).Subscribe())
        .AddTo(ActiveTimeDisposables);

    private IObservable<Unit> Teach() => ScreenLesson.Run(
            SolvaneNavigationService.Current!.WaitCurrentNavigationEnd().ToUnit(),
            Lesson.Tell(ScreenLesson.Words(Term.Guild.Guild, Term.Guild.CanGetVariousBenefits)),
            Lesson.Tell(ScreenLesson.Words(Term.Guild.Guild, Term.Guild.CanJoinGuildBattle)),
            ScreenLesson.SumUp(TutorialSummaryPopupType.GuildJoin),
            Lesson.AskFor(() => Recommend, ScreenLesson.Words(Term.Guild.Guild, Term.Guild.SearchGuildsWhichFitsYou, VerticalAlignment.Bottom)))
        .TakeLast(1)
        .DelayFrames(1)
        .SelectMany(static _ => Push(new IndependentRecommendQAEntryTimeSceneArgs()));
}
