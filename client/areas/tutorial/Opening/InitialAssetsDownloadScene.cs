using Solvane.Quorin.Areas.Tutorial.Scripts;

namespace Solvane.Quorin.Areas.Tutorial.Scenes;

public sealed class InitialAssetsDownloadSceneArgs() : SolvaneSceneArgsBase(SceneNames.InitialAssetsDownloadScene);

/// <summary>The first screen of a new player: pictures and a gauge.</summary>
public sealed class InitialAssetsDownloadScene : SolvaneSceneBase
{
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
