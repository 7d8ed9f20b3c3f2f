namespace Solvane.Quorin.Areas.Job.Scenes;

public sealed class JobBoardBackgroundSceneArgs() : SceneArgsBase(SceneNames.JobBoardBackground);

public sealed class JobTreeBackgroundSceneArgs() : SceneArgsBase(SceneNames.JobTreeBackground);

public sealed class JobChangePopupBackgroundSceneArgs() : SceneArgsBase(SceneNames.JobChangePopupBackground);

/// <summary>The night sky behind the screens about jobs.</summary>
public sealed class JobBackgroundScene : SolvaneSceneBase
{
    protected override void InitializeCore()
    {
    }
}
