namespace Solvane.Quorin.Areas.Shared.Scenes;

public class BackgroundSceneArgs() : SceneArgsBase(SceneNames.Background)
{
    public bool Visible { get; set; } = true;

    /// <summary>The picture that a page asks for.</summary>
    public string? Path { get; set; }
}

/// <summary>Lies behind every scene of the game.</summary>
public class BackgroundScene : SolvaneSceneBase
{
    public override IEnumerable<SceneArgsBase> RequiredScenes => [];

    protected override void InitializeCore()
    {
    }
}
