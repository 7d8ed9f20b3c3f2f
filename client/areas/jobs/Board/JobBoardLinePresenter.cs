using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Job.Presenters;

/// <summary>The road between a node and one of its parents. It shines once both are lit.</summary>
public sealed class JobBoardLinePresenter : ScriptComponent
{
    private const float OpeningSeconds = 0.2f;

    /// <summary>Grows from the parent's end.</summary>
    [Stored]
    private RectTransform lineOpendPanel = null!;

    public void Join(JobBoardNodePresenter source, JobBoardNodePresenter destination)
    {
        var way = source.Place - destination.Place;
        var road = (RectTransform)Transform;
        road.AnchoredPosition = (source.Place + destination.Place) / 2;
        road.SetHeight(way.Length());
        road.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X) - (MathF.PI / 2));
        source.IsLit.CombineLatest(destination.IsLit, static (one, other) => one && other)
            .DistinctUntilChanged()
            .Select(static (isOpen, index) => !isOpen ? Observable.Return(0f) : index == 0 ? Observable.Return(1f) : ObservableEasing.EaseOutQuad(OpeningSeconds))
            .Switch()
            .Subscribe(share => lineOpendPanel.LocalScale = new(1, share, 1))
            .AddTo(this);
    }
}
