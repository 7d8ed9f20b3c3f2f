namespace Solvane.Quorin.Areas.Mission.Scenes;

public sealed class MissionSceneArgs() : SceneArgsBase(SceneNames.Mission)
{
    /// <summary>Whether a screen that is shown again asks for the missions again.</summary>
    public bool Reload { get; set; } = true;

    /// <summary>0 for the union's missions, 1 for those with a time limit, 2 for the others.</summary>
    public int TargetTabIndex { get; set; } = 1;
}
