using Solvane.Quorin.Areas.Title.Presenters;
using Solvane.Quorin.Areas.Title.Scripts;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>Fetches assets while the player reads what begins soon.</summary>
public sealed class AssetBundleLoadingScene : SolvaneSceneBase
{
    private AssetBundleLoading model = null!;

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

    public override IObservable<Unit> PrepareAsync()
    {
        model = new AssetBundleLoading().AddTo(LifetimeDisposables);
        return base.PrepareAsync().SelectMany(_ => model.ResetAsync());
    }

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        var adapted = base.AdaptAsync(stayVisible, options);
        return options.IsReturn ? adapted : adapted.SelectMany(_ => model.ResetAsync());
    }

    public override IObservable<Unit> Enter(bool stayVisible, NavigationOptions options)
    {
        if (!options.IsReturn)
        {
            Begin(options);
        }

        return base.Enter(stayVisible, options);
    }

    protected override void InitializeCore()
    {
        var schedule = model.EventSchedule;
        UpperEventSchedule.Initialize(schedule.UpperEvents, SceneShared);
        LowerEventSchedule.Initialize(schedule.LowerEvents, SceneShared);
        foreach (var grid in new[] { UpperEventScheduleUniformGrid, LowerEventScheduleUniformGrid })
        {
            schedule.ScheduleLength.Subscribe(length => grid.Columns.Value = length).AddTo(LifetimeDisposables);
        }

        model.Max.Subscribe(max => Progress.MaxValue.Value = max).AddTo(LifetimeDisposables);
        model.Progress.Subscribe(progress => Progress.Value.Value = progress).AddTo(LifetimeDisposables);
        model.ProgressText.SubscribeToText(ProgressText).AddTo(LifetimeDisposables);
    }

    private void Begin(NavigationOptions options)
    {
        if (model.RequireDownload)
        {
            TitleParts.HideLoadingDisplay(RawArg, options);
        }

        var wayBack = model.RequireDownload ? model.LoadAsync() : NavigationService.Current.NavigateBackAsync(Unit.Default).ToUnit();
        wayBack.SelectMany(static _ => LoadingDisplay.GetSceneChange().Hide()).Subscribe().AddTo(LifetimeDisposables);
    }
}
