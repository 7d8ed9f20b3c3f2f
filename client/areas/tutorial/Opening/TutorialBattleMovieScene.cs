using System.Collections;
using Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest.SceneArgs;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.AreaMap;
using Solvane.Quorin.Areas.Scenario.Scenes;
using Solvane.Quorin.Areas.Title.Scripts;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Data;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Config;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Quorin.Logics.Initial;

namespace Solvane.Quorin.Areas.Tutorial.Scenes;

/// <summary>Between the steps of the opening: fetches all assets, then hands over to a movie, the first battle or the chapter's banner.</summary>
public sealed class TutorialBattleMovieScene : SolvaneSceneBase
{
    private const int FirstWorldId = 101;

    private static readonly Logger logger = new(nameof(TutorialBattleMovieScene));

    private readonly AssetBundleLoading loading = new();

    [Stored]
    private LoadingImageSwitcher imageSwitcher = null!;

    [Stored]
    public UIElement LoadingElement { get; set; } = null!;

    [Stored]
    public UIElement CompletedElement { get; set; } = null!;

    [Stored]
    public Button StartButton { get; set; } = null!;

    [Stored]
    public Gauge Gauge { get; set; } = null!;

    [Stored]
    public TextElement GaugeText { get; set; } = null!;

    protected override bool RequireFetch => false;

    public override void OnReady(bool stayVisible, NavigationOptions options)
    {
        base.OnReady(stayVisible, options);
        if (!stayVisible && !options.HasFlag(NavigationOptions.NavigateBack))
        {
            Observable.NextFrame()
                .SelectMany(static _ => NavigationService.Current.UnloadAsync([SceneNames.TutorialQuestBattle, SceneNames.ScenarioMovie]))
                .SelectMany(_ => ExecuteAsync((TutorialBattleMovieSceneArgs)RawArg!))
                .Subscribe(static _ => { }, Fail);
        }
    }

    protected override void InitializeCore()
    {
        ShowPanel(null);
        imageSwitcher.StartAutoSwitchImage();
        loading.AddTo(LifetimeDisposables).Max.Subscribe(max => Gauge.MaxValue.Value = Math.Max(1, max)).AddTo(LifetimeDisposables);
        loading.Progress.Subscribe(count => Gauge.Value.Value = count).AddTo(LifetimeDisposables);
        loading.ProgressText.SubscribeToText(GaugeText).AddTo(LifetimeDisposables);
        StartButton.SubscribeClick(CanUserInput, ScreenLesson.Advance).AddTo(LifetimeDisposables);
    }

    private static void Fail(Exception error)
    {
        logger.Exception(error);
        NavigationService.Current.ShowCriticalErrorAsync(UnknownErrorCode.TutorialBattleMovieEnter).Subscribe();
    }

    private static IObservable<Unit> PlayMovie(string file, bool isFirstPlay = false) =>
        NavigationService.Current.NavigateAsync(new ScenarioMovieSceneArgs(file, isTutorial: true, isPlayBack: false, isFirstPlay));

    private static IEnumerator PlayChapter1OpeningYield()
    {
        var template = new AreaMapDynamicAsset(MainQuestAssetDataCache.AreaMapAsset).ChapterReleaseLoadAsync(FirstWorldId, 1).ToWait();
        yield return template;
        var banner = template.Result!.Copy().GetComponent<EffectController>()!;
        banner.Play();
        banner.SetParameters(new TriggerAnimatorParameter("Trigger"));
        SolvaneAudioPlayer.Jingle.Play("jingle003");
        yield return banner.EndEffectAsObservable().Take(1).ToWait();
        Destroy(banner.SceneObject);
    }

    private void ShowPanel(UIElement? panel)
    {
        LoadingElement.Show(panel == LoadingElement);
        CompletedElement.Show(panel == CompletedElement);
    }

    private IObservable<Unit> ExecuteAsync(TutorialBattleMovieSceneArgs args)
    {
        ShowPanel(null);
        return ApplicationContext.Current.Tutorial!.MainTutorialStatus switch
        {
            _ when !args.IsTutorial => ExecuteDownloadAsync(() => loading.ResetAsync().Do(_ => ShowPanel(LoadingElement)).SelectMany(_ => Observable.FromRoutine(loading.LoadCoreYield))),
            <= MainTutorialStatus.AssetDownload2 => ExecuteDownloadAsync(() => Observable.FromRoutine(DownloadAllYield)),
            MainTutorialStatus.ZeroChapterMovie1 => PlayMovie("smv_1010001.usm", isFirstPlay: true),
            MainTutorialStatus.Battle1 => SystemSettings.PowerSavingModeSetting().SelectMany(static _ => new TutorialQuestStarter(0).StartQuest(null)).ToUnit(),
            MainTutorialStatus.ZeroChapterMovie2 => PlayMovie("smv_1010002.usm"),
            MainTutorialStatus.OneChapterOpen => Observable.FromRoutine(PlayChapter1OpeningYield).SelectMany(static _ => ScreenLesson.Advance()),
            <= MainTutorialStatus.OneChapterMovie => PlayMovie("smv_1010101.usm"),
            _ => Observable.ReturnUnit(),
        };
    }

    private static IObservable<Unit> ExecuteDownloadAsync(Func<IObservable<Unit>> download) => Observable.Defer(download).Catch(static (Exception error) =>
    {
        logger.Exception(error);
        return NavigationService.Current.ShowDownloadErrorAsync(error, UnknownErrorCode.TutorialBattleMovieExecuteDownloadAsync);
    });

    private IEnumerator DownloadAllYield()
    {
        SolvaneAudioPlayer.Music.Stop();
        ShowPanel(LoadingElement);
        yield return InitialDataLoader.Current.FetchAsync().ToWait();
        yield return PushNotificationRegistration.Register().ToWait();
        yield return AdvertisingIdManager.RegisterAdvertisingId().ToWait();
        AnalyticsEvents.InitializeAttributes();
        ChatContext.Instance.WaitInitializeAsync().Subscribe();
        yield return loading.ResetAsync().ToWait();
        yield return Observable.FromRoutine(loading.FetchYield).ToWait();
        SolvaneAudioManager.CleanupAssets();
        yield return SolvaneAudioManager.RegisterAssetsYield(CancellationToken.None);
        yield return SystemSettings.PowerSavingModeSetting().ToWait();
        ShowPanel(CompletedElement);
    }
}
