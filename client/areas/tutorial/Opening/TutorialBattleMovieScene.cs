using System.Collections;
using Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest.SceneArgs;
using Solvane.Quorin.Areas.Chat.Scripts;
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
using Talmet.Quorin.Asset;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Tutorial.Scenes;

/// <summary>Between the steps of the opening: fetches all assets, then hands over to a movie, the first battle or the chapter's banner.</summary>
public sealed class TutorialBattleMovieScene : SolvaneSceneBase
{
    private const int GentleParallelism = 2;
    private const float TitleComesSeconds = 1.5f;
    private const float TitleGoesSeconds = 1;
    private const float ButtonDelay = 0.5f;

    private static readonly Logger logger = new(nameof(TutorialBattleMovieScene));

    private readonly AssetBundleLoading loading = new();

    /// <summary>None while a player who is past the opening only fetches what is new.</summary>
    private Stage? ended;

    /// <summary>A report of a failed download names the last one that has ended.</summary>
    private enum Stage
    {
        ScreenShown = 1,
        PlayerKnown = 3,
        AssetsStored = 4,
        SoundsRegistered = 5,
    }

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

    [Stored]
    public Gauge GaugeForMovie { get; set; } = null!;

    [Stored]
    public TextElement GaugeTextForMovie { get; set; } = null!;

    protected override bool RequireFetch => false;

    private TutorialBattleMovieSceneArgs Args => (TutorialBattleMovieSceneArgs)RawArg!;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);

        // One step may follow another on this very screen.
        if (!options.IsReturn)
        {
            Observable.NextFrame()
                .SelectMany(static _ => NavigationService.Current.UnloadAsync([SceneNames.TutorialQuestBattle, SceneNames.ScenarioMovie]))
                .SelectMany(_ => ExecuteAsync())
                .Subscribe(static _ => { }, Fail);
        }
    }

    protected override void InitializeCore()
    {
        imageSwitcher.StartAutoSwitchImage();
        loading.AddTo(LifetimeDisposables).Max.Subscribe(max => Gauge.MaxValue.Value = GaugeForMovie.MaxValue.Value = Math.Max(1, max)).AddTo(LifetimeDisposables);
        loading.Progress.Subscribe(count => Gauge.Value.Value = GaugeForMovie.Value.Value = count).AddTo(LifetimeDisposables);
        loading.Progress.CombineLatest(loading.Max.Where(static max => max > 0), static (count, max) => $"{count * 100 / max} %")
            .SubscribeToText(GaugeTextForMovie).AddTo(LifetimeDisposables);
        loading.ProgressText.SubscribeToText(GaugeText, text => loading.Max.Value > 0 ? text : "").AddTo(LifetimeDisposables);
        BindClick(StartButton, () => FadeTitle(1, 0, TitleGoesSeconds).SelectMany(static _ => ScreenLesson.Advance()));
    }

    /// <summary>Whoever is past the opening sees the pictures at once.</summary>
    protected override void Fill(Arrival arrival)
    {
        LoadingElement.Show(!Args.IsTutorial);
        CompletedElement.Show(false);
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
        var template = new AreaMapDynamicAsset(MainQuestAssetDataCache.AreaMapAsset).ChapterReleaseLoadAsync(QuestTutorialConstants.FirstWorldId, 1).ToWait();
        yield return template;
        var banner = template.Result!.Copy().GetComponent<EffectController>()!;
        banner.Play();
        banner.SetParameters(new TriggerAnimatorParameter("Trigger"));
        SolvaneAudioPlayer.Jingle.Play("jingle003");
        yield return banner.EndAsync().ToWait();
        Destroy(banner.SceneObject);
    }

    private IObservable<Unit> ExecuteAsync() => ApplicationContext.Current.Tutorial!.MainTutorialStatus switch
    {
        _ when !Args.IsTutorial => ExecuteDownloadAsync(() => Observable.FromRoutine(UpdateYield)),
        <= MainTutorialStatus.AssetDownload2 => ExecuteDownloadAsync(() => Observable.FromRoutine(DownloadAllYield).TakeUntilDestroyed(this)),
        MainTutorialStatus.ZeroChapterMovie1 => PlayMovie("smv_1010001.usm", isFirstPlay: true),
        MainTutorialStatus.Battle1 => SystemSettings.PowerSavingModeSetting().SelectMany(static _ => new TutorialQuestStarter(0).StartQuest(null)).DefaultIfEmpty(false)
            .SelectMany(static hasBegun => hasBegun ? Observable.ReturnUnit() : ApplicationContext.Current.Tutorial!.GoOn()),
        MainTutorialStatus.ZeroChapterMovie2 => PlayMovie("smv_1010002.usm"),
        MainTutorialStatus.OneChapterOpen => Observable.FromRoutine(PlayChapter1OpeningYield).SelectMany(static _ => ScreenLesson.Advance()),
        <= MainTutorialStatus.OneChapterMovie => PlayMovie("smv_1010101.usm"),
        _ => Observable.ReturnUnit(),
    };

    private IObservable<Unit> ExecuteDownloadAsync(Func<IObservable<Unit>> download) => Observable.Defer(download).Catch((Exception error) =>
    {
        logger.Exception(error);
        return NavigationService.Current.ShowDownloadErrorAsync(error, UnknownErrorCode.TutorialBattleMovieExecuteDownloadAsync, (int?)ended);
    });

    /// <summary>For players who are past the opening: fetches what is new, and leads back.</summary>
    private IEnumerator UpdateYield()
    {
        if (ApplicationContext.Current.Tutorial!.MainTutorialStatus is >= MainTutorialStatus.Battle2 and <= MainTutorialStatus.Battle4)
        {
            yield return SystemSettings.PowerSavingModeSetting().ToWait();
        }

        yield return loading.ResetAsync().ToWait();
        yield return Observable.FromRoutine(loading.LoadCoreYield).ToWait();
    }

    private IEnumerator DownloadAllYield()
    {
        SolvaneAudioPlayer.Music.Stop();
        ended = Stage.ScreenShown;

        // Bundles that come meanwhile leave room for the player's own data.
        var parallelism = ObservableAssetBundle.AssetBundleUpdatingMaxDegreeOfParallelism;
        ObservableAssetBundle.AssetBundleUpdatingMaxDegreeOfParallelism = GentleParallelism;
        yield return LoadingDisplay.GetSceneChange().During(static () => Observable.FromRoutine(MeetPlayerYield)).Ensure(() => ObservableAssetBundle.AssetBundleUpdatingMaxDegreeOfParallelism = parallelism).ToWait();
        ended = Stage.PlayerKnown;
        LoadingElement.Show(true);
        loading.CountsAll = true;
        yield return loading.ResetAsync().ToWait();
        yield return Observable.FromRoutine(loading.FetchYield).ToWait();
        ended = Stage.AssetsStored;
        SolvaneAudioManager.CleanupAssets();
        yield return SolvaneAudioManager.RegisterAssetsYield(CancellationToken.None);
        ended = Stage.SoundsRegistered;
        yield return SystemSettings.PowerSavingModeSetting().ToWait();
        yield return imageSwitcher.EndAsync().ToWait();
        StartButton.Show(false);
        CompletedElement.Show(true);
        yield return FadeTitle(0, 1, TitleComesSeconds).ToWait();
        LoadingElement.Show(false);
        yield return Observable.Timer(ButtonDelay).ToWait();
        StartButton.Show(true);
    }

    private static IEnumerator MeetPlayerYield()
    {
        yield return InitialDataLoader.Current.FetchAsync().ToWait();
        yield return PushNotificationRegistration.Register().ToWait();
        yield return AdvertisingIdManager.RegisterAdvertisingId().ToWait();
        AnalyticsEvents.InitializeAttributes();
        ChatContext.Instance.WaitInitializeAsync().Subscribe();
    }

    private IObservable<Unit> FadeTitle(float from, float to, float seconds)
    {
        var title = CompletedElement.GetComponent<CanvasGroup>()!;
        return ObservableEasing.Linear(seconds).Do(done => title.Alpha = from + ((to - from) * done)).TakeLast(1).ToUnit();
    }
}
