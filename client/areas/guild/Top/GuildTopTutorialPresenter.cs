using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Data.General;
using static Solvane.Quorin.Areas.Guild.Presenters.GuildTopTabPresenter;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>The tours of the guild's screen: one for who has just joined, one for a master.</summary>
public sealed class GuildTopTutorialPresenter : ScriptComponent
{
    private readonly Subject<Unit> skipped = new();

    [Stored]
    public Button GuildBattleButton { get; set; } = null!;

    [Stored]
    public GuildTopTabPresenter TabPresenter { get; set; } = null!;

    private static UserTutorialModel Tutorial => ApplicationContext.Current.Tutorial!;

    private static GuildStatus Status => GuildModel.Instance().LastStatus;

    private ScreenLesson Lesson => field ??= new(this);

    public static string GetGuildBattleEntryTimeString(int entry1) => GuildBattleEntryMasterCache.ByEntryId.TryGetValue(entry1, out var entry)
        ? Term.Guild.GuildBattleTimeOne.GetTermFormat(entry.FromTime.Hours, entry.FromTime.Minutes)
        : Term.Guild.GuildBattleTimeNone.GetTerm();

    /// <summary>Runs the tour that is due, if any.</summary>
    public IObservable<Unit> ExcecuteTutorial(bool isFromCreatingGuild)
    {
        var steps = (Tutorial.GuildTutorialStatus, IsMaster: isFromCreatingGuild || Status.MasterId.Value == ApplicationContext.Current.Uid) switch
        {
            (GuildTutorialStatus.AfterJoined, true) =>
                [Advance(), .. GuildMasterTutorial(), ScreenLesson.SumUp(TutorialSummaryPopupType.GuildAfterJoined), .. isFromCreatingGuild ? GuildMasterTutorialLastHalf() : [Greet()]],
            (GuildTutorialStatus.GuildMaster, true) => [.. GuildMasterTutorial(), .. GuildMasterTutorialLastHalf()],
            (GuildTutorialStatus.AfterJoined, false) => AfterJoinedTutorial(),
            _ => [],
        };
        if (steps.Length == 0)
        {
            return Observable.ReturnUnit();
        }

        TabPresenter.Select(TabIndex.Top);
        Lesson.Navigator.SetSkipSettings(new(SkipGuildTutorial, HorizontalAlignment.Left));
        return ScreenLesson.Run([SolvaneNavigationService.Current!.WaitCurrentNavigationEnd().ToUnit(), .. steps]).TakeUntil(skipped);
    }

    private static TutorialMessageBoxSceneArgs Words(Term.Guild body, VerticalAlignment position = VerticalAlignment.Bottom) => ScreenLesson.Words(Term.Guild.Guild, body, position);

    private static IObservable<Unit> Advance() => Observable.Defer(Tutorial.UpdateGuildTutorialStatus);

    private static IObservable<Unit> UpdateSkipTutorialStatus() => Observable.Defer(static () =>
        Tutorial.GuildTutorialStatus == GuildTutorialStatus.End ? Observable.ReturnUnit() : Advance().SelectMany(static _ => UpdateSkipTutorialStatus()));

    private static IObservable<Unit> OfferGuildBattleTutorial() => NavigationService.Current
        .PopupAsync<bool>(
            new OkCancelPopUpSceneArgs
            {
                Title = Term.Guild.GuildBattleIntroTitle.GetTerm(),
                Body = Term.Guild.GuildBattleIntroText.GetTerm(),
                OkButtonText = Term.Guild.GuildBattleIntroOk.GetTerm(),
                CancelButtonText = Term.Guild.GuildBattleIntroCancel.GetTerm(),
            })
        .Where(static isOk => isOk)
        .SelectMany(static _ => NavigationService.Current.NavigateWithWaitResultAsync<object?>(new TutorialGuildBattleMovieSceneArgs(), keepCurrentScene: false))
        .SelectMany(static _ => NavigationService.Current.NavigateAsync(new GuildBattleDeckSelectSceneArgs(), SceneStackOperation.Push));

    private IObservable<Unit>[] AfterJoinedTutorial() =>
    [
        Lesson.Tell(Words(Term.Guild.WelcomeToGuild)),
        Lesson.Tell(Words(Term.Guild.GuildSummary)),
        .. TellOfBattles(Term.Guild.GuildBattleTimeYouBelonged),
        ScreenLesson.SumUp(TutorialSummaryPopupType.GuildAfterJoined),
        Greet(),
        Advance(),
    ];

    private IObservable<Unit>[] GuildMasterTutorial() =>
    [
        Lesson.Tell(Words(Term.Guild.CreatedYourGuild)),
        Lesson.Tell(Words(Term.Guild.CanSetGuildSettingsWithThisButton), () => TabPresenter.TopContentPresenter.MemberInfo.GuildSettingsButton),
        Lesson.Tell(Words(Term.Guild.CanRecruitInGuildInformationOffice), () => TabPresenter.TabOf(TabIndex.Navi)),
        .. TellOfBattles(Term.Guild.GuildBattleTime),
        Lesson.Tell(
            ScreenLesson.Words(Term.GuildUnion.GuildUnion, Term.Guild.GoAlongWithOtherGuilds, VerticalAlignment.Bottom), () => TabPresenter.TopContentPresenter.MasterAndManager.GuildUnionButton),
        Advance(),
    ];

    private IObservable<Unit>[] GuildMasterTutorialLastHalf() => [ScreenLesson.SumUp(TutorialSummaryPopupType.GuildMaster), LeadTo(TabIndex.Navi, Words(Term.Guild.RecruitGuildMembers))];

    private IObservable<Unit>[] TellOfBattles(Term.Guild time) =>
    [
        Lesson.Tell(Words(Term.Guild.CanTapWhenGuildBattle), () => GuildBattleButton),
        Lesson.Tell(
            new(
                Term.Guild.Guild.GetTerm(),
                time.GetTermFormat(GetGuildBattleEntryTimeString(GuildTexts.FirstEntry(Status.BattleEntry1.Value, Status.BattleEntry2.Value) ?? 0)),
                VerticalAlignment.Bottom),
            () => GuildBattleButton),
    ];

    private IObservable<Unit> Greet() => LeadTo(TabIndex.Talk, Words(Term.Guild.LetUsGreetings, VerticalAlignment.Center));

    private IObservable<Unit> LeadTo(TabIndex tab, TutorialMessageBoxSceneArgs words) => Lesson.AskFor(() => TabPresenter.TabOf(tab), words).Do(_ => TabPresenter.Select(tab));

    /// <summary>Goes on by itself, since the button that began it is gone with the step.</summary>
    private IObservable<Unit> SkipGuildTutorial()
    {
        skipped.OnNext(Unit.Default);
        ScreenLesson.Run(Lesson.Navigator.HideStepAsync(), UpdateSkipTutorialStatus())
            .LastOrDefaultAsync()
            .Where(static _ => !Tutorial.IsGuildBattleTutorialStatusEnd)
            .DelayFrames(1)
            .SelectMany(static _ => OfferGuildBattleTutorial())
            .Subscribe()
            .AddTo(this);
        return Observable.ReturnUnit();
    }
}
