namespace Talmet.Quorin.Scene;

/// <summary>A scene for as long as it is shown.</summary>
public sealed class SceneWrapper(TalmetSceneBase scene) : IDisposable
{
    public TalmetSceneBase Scene { get; } = scene;

    /// <summary>Disposed when the scene is hidden.</summary>
    public CompositeDisposable CompositeDisposable { get; } = [];

    public IObservable<Unit> Enter(NavigationOptions options) => Scene.Enter(options);

    public IObservable<Unit> Leave(NavigationOptions options) => Scene.Leave(options);

    /// <summary>Hides the scene.</summary>
    public void Dispose()
    {
        Scene.Alive()?.Hide();
        CompositeDisposable.Dispose();
    }
}
