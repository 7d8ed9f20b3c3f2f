using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Tutorial.Scenes;

public sealed class InitialAssetsDownloadSceneArgs() : SolvaneSceneArgsBase(SceneNames.InitialAssetsDownloadScene);

/// <summary>The first screen of a new player: pictures and a gauge.</summary>
public sealed class InitialAssetsDownloadScene : SolvaneSceneBase
{
    /// <summary>Nobody can read a screen that is gone sooner: it stays behind the cover.</summary>
    private const double LongestWaitBehindCover = 0.5;

    private readonly InitialAssetsDownload download = new();

    [Stored]
    private LoadingImageSwitcher imageSwitcher = null!;

    [Stored]
    public Gauge Gauge { get; set; } = null!;

    [Stored]
    public TextElement GaugeText { get; set; } = null!;

    protected override bool RequireFetch => false;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        Observable.Timer(LongestWaitBehindCover, ignoreTimeScale: true)
            .Where(static _ => !IsHeldByNavigation)
            .Subscribe(static _ => LoadingDisplay.GetSceneChange().Hide().Subscribe())
            .AddTo(LifetimeDisposables);
        Observable.NextFrame().SelectMany(_ => download.StartDownloadSequenceAsync()).Subscribe();
    }

    protected override void InitializeCore()
    {
        imageSwitcher.StartAutoSwitchImage();
        download.GaugeText.SubscribeToText(GaugeText).AddTo(LifetimeDisposables);
        download.GaugeMax.Subscribe(max => Gauge.MaxValue.Value = Math.Max(1, max)).AddTo(LifetimeDisposables);
        download.GaugeCurrent.Subscribe(count => Gauge.Value.Value = count).AddTo(LifetimeDisposables);
    }
}
