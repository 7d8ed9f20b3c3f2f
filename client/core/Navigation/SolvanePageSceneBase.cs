using Solvane.Quorin.Areas.Shared.Scenes;

namespace Solvane.Quorin.Core.Scene;

/// <summary>A scene with a background picture of its own.</summary>
public abstract class SolvanePageSceneBase : SolvaneSceneBase
{
    [Stored]
    public string? BackgroundImagePath { get; private set; }

    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new BackgroundSceneArgs { Path = BackgroundImagePath });
}
