/*
 * Joins the AssetBundleLoading model to the gauge, the text and the two rows of events. A new
 * arrival resets the model, which decides whether anything must be downloaded; entering then
 * starts the download or goes straight back. The reset has to be done before Enter, which reads
 * RequireDownload.
 */
using Solvane.Quorin.Areas.Title.Presenters;
using Solvane.Quorin.Areas.Title.Scripts;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>Fetches assets while the player reads what begins soon.</summary>
public sealed class AssetBundleLoadingScene : SolvaneSceneBase
{
    [Stored]
    public Gauge Progress { get; set; } = null!;

    [Stored]
    public TextElement ProgressText { get; set; } = null!;

    [Stored]
    public EventSchedulePresenter UpperEventSchedule { get; set; } = null!;

    [Stored]
    public EventSchedulePresenter LowerEventSchedule { get; set; } = null!;

    [Stored]
    public UniformGrid UpperEventScheduleUniformGrid { get; set; } = null!;

    [Stored]
    public UniformGrid LowerEventScheduleUniformGrid { get; set; } = null!;

    protected override bool RequireFetch => false;

    /// <summary>
    /// Created at first use and disposed with the scene. The bindings, the reset and the download
    /// all share this one instance.
    /// </summary>
    private AssetBundleLoading Model => field ??= new AssetBundleLoading().AddTo(LifetimeDisposables);

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        // Coming back from a scene above this one must not start a second download.
        if (!options.IsReturn)
        {
            Begin(options);
        }

        return base.Enter(options);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival == Arrival.Anew ? Model.ResetAsync() : Observable.ReturnUnit();

    protected override void InitializeCore()
    {
        var schedule = Model.EventSchedule;
        UpperEventSchedule.Initialize(schedule.UpperEvents, SceneShared);
        LowerEventSchedule.Initialize(schedule.LowerEvents, SceneShared);
        // Both rows get the same number of columns, so that events in the same column stand below
        // each other even if one row has fewer entries.
        foreach (var grid in new[] { UpperEventScheduleUniformGrid, LowerEventScheduleUniformGrid })
        {
            schedule.ScheduleLength.Subscribe(length => grid.Columns.Value = length).AddTo(LifetimeDisposables);
        }

        Model.Max.Subscribe(max => Progress.MaxValue.Value = max).AddTo(LifetimeDisposables);
        Model.Progress.Subscribe(progress => Progress.Value.Value = progress).AddTo(LifetimeDisposables);
        Model.ProgressText.SubscribeToText(ProgressText).AddTo(LifetimeDisposables);
    }

    private void Begin(NavigationOptions options)
    {
        // The display is taken away only if there is a download to watch; otherwise the scene is
        // left at once.
        if (Model.RequireDownload)
        {
            TitleParts.HideLoadingDisplay(RawArg, options);
        }

        var wayBack = Model.RequireDownload ? Model.LoadAsync() : NavigationService.Current.NavigateBackAsync(Unit.Default).ToUnit();
        // Nobody waits for this subscription, so Enter completes while the download runs. It ends
        // with the scene, and the display shown by LoadCoreYield is hidden once the way back has
        // yielded.
        wayBack.SelectMany(static _ => LoadingDisplay.GetSceneChange().Hide()).Subscribe().AddTo(LifetimeDisposables);
    }
}
