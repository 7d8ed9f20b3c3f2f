namespace Talmet.Quorin.Scene;

/// <summary>Names the scene to go to and carries what it needs to know. Each scene has a class of its own for it.</summary>
public abstract class SceneArgsBase
{
    protected SceneArgsBase(string sceneName)
    {
        SceneName = sceneName;
        Arg = this;
    }

    public string SceneName { get; }

    /// <summary>The scene enters without its animations.</summary>
    public bool EnterImmediate { get; set; }

    /// <summary>The scenes before it leave without their animations.</summary>
    public bool LeaveImmediate { get; set; }

    /// <summary>What the scene gets to see: this object, unless a subclass sets something else.</summary>
    public object? Arg { get; protected set; }
}

/// <summary>Shows the scene that the program started with.</summary>
internal sealed class InitialSceneArgs : SceneArgsBase
{
    public InitialSceneArgs(string sceneName, object? arg)
        : base(sceneName) => Arg = arg;
}
