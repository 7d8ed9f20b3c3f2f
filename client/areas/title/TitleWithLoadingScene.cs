using Solvane.Quorin.Areas.Title.Scripts;
using Solvane.Quorin.Data;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>The title with a gauge that fills while the data come. It answers whether assets have to be fetched.</summary>
public sealed class TitleWithLoadingScene : SolvaneSceneBase
{
    /// <summary>A title that is gone sooner would only flicker: whoever needn't wait stays behind the cover.</summary>
    private const double LongestWaitBehindCover = 0.3;

    private static readonly Logger logger = new(nameof(TitleWithLoadingScene));

    private readonly TitleWithLoading model = new();

    [Stored]
    public Gauge Progress { get; set; } = null!;

    [Stored]
    public TextElement? VersionText { get; set; }

    protected override bool RequireFetch => false;

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        if (!options.IsReturn)
        {
            Begin(options);
        }

        return base.Enter(options);
    }

    protected override void InitializeCore()
    {
        TitleParts.ShowVersion(VersionText);
        model.Max.Subscribe(max => Progress.MaxValue.Value = max).AddTo(LifetimeDisposables);
        model.Progress.Subscribe(progress => Progress.Value.Value = progress).AddTo(LifetimeDisposables);
    }

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            model.Reset();
        }
    }

    private void Begin(NavigationOptions options)
    {
        if (InitialDataLoader.Current.IsFetched)
        {
            NavigationService.Current.NavigateBackAsync(false).Subscribe();
            return;
        }

        Observable.Timer(LongestWaitBehindCover, ignoreTimeScale: true)
            .TakeUntil(model.Progress.Where(progress => progress > 0 && progress == model.Max.Value))
            .Subscribe(_ => TitleParts.HideLoadingDisplay(RawArg, options))
            .AddTo(LifetimeDisposables);

        // The frame that ends the transition has enough to do.
        Observable.NextFrame()
            .SelectMany(_ => model.LoadAsync())
            .Subscribe(static _ => { }, static error => logger.Exception(error))
            .AddTo(LifetimeDisposables);
    }
}
