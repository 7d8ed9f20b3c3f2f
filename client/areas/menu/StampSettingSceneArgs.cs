namespace Solvane.Quorin.Areas.Menu.Scenes;

public sealed class StampSettingSceneArgs() : SceneArgsBase(SceneNames.StampSetting)
{
    public bool HasFooter { get; set; } = true;
}
