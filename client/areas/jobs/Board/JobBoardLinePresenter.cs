using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Job.Presenters;

public sealed record JobBoardLinePresenterArgs(JobBoardNodePresenter SourceNodePresenter, JobBoardNodePresenter DestinationNodePresenter);

/// <summary>The road between a node and one of its parents. It shines once both are lit.</summary>
public sealed class JobBoardLinePresenter : SolvanePresenterBase<JobBoardLinePresenterArgs>
{
    private const float OpeningSeconds = 0.2f;

    /// <summary>Grows from the parent's end.</summary>
    [Stored]
    private RectTransform lineOpendPanel = null!;

    public float RouteLength { get; private set; }

    public override void Initialize(JobBoardLinePresenterArgs argument, SceneSharedParameters sceneShared)
    {
        var (source, destination) = argument;
        var way = source.Place - destination.Place;
        RouteLength = way.Length();
        var road = (RectTransform)Transform;
        road.AnchoredPosition = (source.Place + destination.Place) / 2;
        road.SetHeight(RouteLength);
        road.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X) - (MathF.PI / 2));
        source.IsLit.CombineLatest(destination.IsLit, static (one, other) => one && other)
            .DistinctUntilChanged()
            .Select(static (isOpen, index) => !isOpen ? Observable.Return(0f) : index == 0 ? Observable.Return(1f) : ObservableEasing.EaseOutQuad(OpeningSeconds))
            .Switch()
            .Subscribe(share => lineOpendPanel.LocalScale = new(1, share, 1))
            .AddTo(LifetimeDisposables);
    }
}
