using System.Collections;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Areas.Scenario.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Render;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Quest.Scenes;

// Coming and going: all that the player is shown on arrival, and where they are led afterwards.
public sealed partial class QuestAreaMapScene
{
    public const string QuestAreaMapEnter = nameof(QuestAreaMapEnter);
    public const string QuestAreaMapLeave = nameof(QuestAreaMapLeave);

    private readonly SerialDisposable arrival = new();

    /// <summary>The arguments with which the player came last.</summary>
    private QuestAreaMapSceneArgs? arrived;

    /// <summary>Title bar, header and footer are the map's own.</summary>
    private bool hasFrame;

    /// <summary>Where the player goes when the arrival is over, if they don't stay.</summary>
    private Func<IObservable<Unit>>? onward;

    private static UserTutorialModel Tutorial => ApplicationContext.Current.Tutorial!;

    private IEnumerable<MainQuestTriggerArticleMasterResponse> DueArticles => MainQuestTriggerArticleMasterCache.All
        .Where(article => Logic.QuestContext.UserMainQuestTriggerArticle.ByTriggerId.GetValueOrDefault(article.TriggerId) is { IsRequiredRead: true });

    private bool IsReviewDue => !Tutorial.IsReviewTutorialStatusEnd
        && Args is { ChallengedQuestId: QuestTutorialConstants.ReviewQuestId, ChallengedDIfficulty: QuestDifficulty.Normal }
        && Logic.QuestContext.GetUserQuestStatus(QuestTutorialConstants.ReviewQuestId, QuestDifficulty.Normal).IsCleared;

    private UserGuildPromptResponse? DueGuildPrompt => Tutorial is { IsReviewTutorialStatusEnd: true, IsMainTutorialEnd: true } ? userGuildPromptResponse : null;

    private CameraBlur Blur => QuestAreaMapFieldPresenter.AreaMapField.MapCamera.GetComponent<CameraBlur>()!;

    /// <summary>The list of a symbol has come before the map or has gone, or the map shows another area.</summary>
    public override IObservable<Unit> OnStay(NavigationOptions options)
    {
        BlurBackground();
        if (IsBackground)
        {
            CanUserInput.Value = false;
        }

        return hasFrame && IsBackground ? StepBackAsync(options)
            : IsBackground || (hasFrame && !IsArrival(options)) ? base.OnStay(options)
            : ComeForwardAsync(Observable.ReturnUnit(), options);
    }

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        BlurBackground();
        return ComeForwardAsync(Observable.FromRoutine(QuestAreaMapFieldPresenter.BuildAreaMapField).Do(_ => QuestAreaMapFieldPresenter.PlayBalloons()), options);
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        Preferences.Flush();
        return Observable.WhenAll(HideButtonsAsync(), base.Leave(options)).Do(_ => KeepMapInView())
            .SelectMany(_ => Observable.FromRoutine(QuestAreaMapFieldPresenter.CacheOrDelete));
    }

    private static IObservable<Unit> HideCoverAsync() => LoadingDisplay.GetSceneChange().Hide();

    /// <summary>It goes piece by piece before its screen does. A list before it may still be sliding out then.</summary>
    private void KeepMapInView()
    {
        if (IsBackground)
        {
            Blur.IsHeld = true;
        }
        else
        {
            Rendering.KeepPicture(frames: 4);
        }
    }

    private void BlurBackground() => (Blur.enabled, Blur.IsHeld) = (IsBackground, false);

    /// <summary>The player comes from elsewhere: not back, nor out of a popup or the list of a symbol.</summary>
    private bool IsArrival(NavigationOptions options) => Args != arrived && !options.IsReturn && !IsWithList;

    private IEnumerator EnterCoreYield()
    {
        var (args, map) = (Args, QuestAreaMapFieldPresenter);
        onward = null;
        if (Logic.GetUnlockedChapterNumber() is not null || Logic.GetUnlockedSectionNo().Length > 0)
        {
            map.StopBgm();
        }
        else
        {
            map.PlayBgm();
        }

        if (Logic.AreaId != QuestTutorialConstants.FirstAreaId)
        {
            yield return map.PlayChapterUnlockEffect(args.LoadingDisplay!);
        }

        yield return map.BuildAreaMapField();
        if (!IsOnlyPassing(args))
        {
            yield return LoadingDisplay.WaitForPicturesAsync().ToWait();
            yield return HideCoverAsync().ToWait();
        }

        yield return QuestFirstRewardPopup.PopupFirstRewards(args.FirstRewards);
        if (!IsActive)
        {
            // The player has been led elsewhere meanwhile.
            yield break;
        }

        Logic.CloseInput();
        yield return Logic.NavigateToOpeningHardAreaPopupAsync().ToWait();
        Logic.CloseInput();
        if (ApplicationContext.Current.ServiceStatus?.ServiceStatus != ServiceStatus.CBT)
        {
            yield return PlayTriggerPopupsCoroutine();
        }

        if (onward is not null)
        {
            Logic.ClearUserQuestUnlockStatus();
            yield break;
        }

        yield return map.PlayUnlockEffects();
        map.PlayBgm();
        onward = FindWayOn(args);
    }

    /// <summary>There is nothing to see on the way to a symbol's quests, so that the map can stay covered.</summary>
    private bool IsOnlyPassing(QuestAreaMapSceneArgs args) => args.FirstRewards is []
        && (args.SelectionGroup is not null || Tutorial.MainTutorialStatus <= MainTutorialStatus.FirstStory)
        && !QuestAreaMapFieldPresenter.IsExistMapEventInEditData(Logic.GetUnlockedQuestIds())
        && Logic.GetUnlockedGroups().Length + Logic.GetUnlockedTreasures().Length == 0
        && !DueArticles.Any()
        && !IsReviewDue
        && Tutorial.MainTutorialStatus is not (MainTutorialStatus.Battle2 or MainTutorialStatus.Battle3 or MainTutorialStatus.Battle4);

    /// <summary>A link that the player follows in an article ends the arrival.</summary>
    private IEnumerator PlayTriggerPopupsCoroutine()
    {
        foreach (var article in DueArticles.ToArray())
        {
            var help = new HelpPopupSceneArgs(article.ArticleId, isContactUs: false) { EventTrigger = new() };
            var answer = NavigationService.Current.NavigateWithWaitResultAsync<SolvanePopupResult>(help, keepCurrentScene: true).ToWait();
            yield return answer;
            Logic.CloseInput();
            yield return Logic.QuestContext.UserMainQuestTriggerArticle.MarkMainQuestTriggerArticleReadAsync(article.TriggerId).ToWait();
            if (answer.Result?.Value is IObservable<Unit> link)
            {
                onward = () => link;
                yield break;
            }
        }

        if (IsReviewDue)
        {
            yield return NavigationService.Current.ShowPopupAsync(new ReviewPopupSceneArgs()).ToWait();
            Logic.CloseInput();
            yield return Tutorial.UpdateNextReviewTutorialStatus().ToWait();
        }
    }

    private Func<IObservable<Unit>>? FindWayOn(QuestAreaMapSceneArgs args)
    {
        if (Tutorial.MainTutorialStatus <= MainTutorialStatus.FirstStory)
        {
            return static () => NavigationService.Current.NavigateAsync(new ScenarioPlayerSceneArgs(QuestTutorialConstants.FirstStoryId, QuestDifficulty.Normal, null, isPlayback: false));
        }

        if (args.SelectionGroup is { } group)
        {
            return () => Logic.NavigateToQuestSelectionAsync(group, DueGuildPrompt).SelectMany(static _ => HideCoverAsync());
        }

        return Logic.GetUnlockedNextAreaId() is { } next && (Logic.Difficulty.Value == QuestDifficulty.Normal || next.Difficulty == QuestDifficulty.Normal)
            ? () => NavigationService.Current.NavigateAsync(new QuestWorldMapSceneArgs(Logic.Place.WorldId) { UnlockedAreaId = next.AreaId }, SceneStackOperation.Clear)
            : null;
    }

    private IObservable<Unit> GoOnAsync() =>
        !IsActive ? Observable.ReturnUnit()
        : onward is { } way ? FollowAsync(way)
        : TutorialAreaMap.IsTutorial ? new TutorialAreaMap(Transform, TutorialNavigatorPrefab).NavigateTutorial(PlayUiAnimationEnterAsync())
        : PlayUiAnimationEnterAsync().SelectMany(_ => DueGuildPrompt is { } prompt ? GuildPromptModel.AutoOpenInQuestAreaMap(prompt) : Observable.ReturnUnit());

    /// <summary>If the way leads nowhere, the player gets the map's buttons.</summary>
    private IObservable<Unit> FollowAsync(Func<IObservable<Unit>> way) => Observable.Defer(way).OrNothing().LastOrDefaultAsync()
        .SelectMany(_ => hasFrame ? HideCoverAsync().SelectMany(_ => PlayUiAnimationEnterAsync()) : Observable.ReturnUnit());

    /// <param name="field">Builds the field, unless it is there already. On an arrival that is a part of the show.</param>
    private IObservable<Unit> ComeForwardAsync(IObservable<Unit> field, NavigationOptions options)
    {
        hasFrame = !IsBackground;
        Titlebar.Instance.IsSmallText.Value = hasFrame;
        UIParent.ShowInPlace(false);
        if (IsArrival(options))
        {
            arrived = Args;
            Logic.CloseInput();
            return base.Enter(options).Do(_ =>
            {
                arrival.Disposable = null;
                arrival.Disposable = Logic.WithoutInput(EnterCoreYield).OrNothing().Concat(Observable.Defer(GoOnAsync)).Subscribe();
            });
        }

        CanUserInput.Value = hasFrame;
        QuestAreaMapFieldPresenter.PlayBgm();
        return field.SelectMany(_ => base.Enter(options)).SelectMany(_ => hasFrame ? PlayUiAnimationEnterAsync() : Observable.ReturnUnit());
    }

    private IObservable<Unit> StepBackAsync(NavigationOptions options) => Observable.WhenAll(HideButtonsAsync(), Footer.Instance.Hide(options));

    private IObservable<Unit> HideButtonsAsync()
    {
        var buttons = hasFrame ? SceneShared.TriggerBroker.Publish(QuestAreaMapLeave).Do(_ => UIParent.ShowInPlace(false)) : Observable.ReturnUnit();
        (hasFrame, Titlebar.Instance.IsSmallText.Value) = (false, false);
        return buttons;
    }

    private IObservable<Unit> PlayUiAnimationEnterAsync()
    {
        UIParent.ShowInPlace(true);
        return SceneShared.TriggerBroker.Publish(QuestAreaMapEnter);
    }
}
