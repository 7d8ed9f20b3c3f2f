namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>A figure that always looks the same, such as an animal beside an avatar.</summary>
public sealed class PetAvatar : SpineFigure
{
    [Stored]
    private SceneObject ModelPrefab { get; set; } = null!;

    public IObservable<Unit> Initialize() => InitializeCore(false);

    protected override IObservable<SceneObject> GetModelInstanceAsync() => Observable.Return(ModelPrefab.Copy());
}
