using Solvane.Quorin.Areas.Quest.Scripts.Content;

namespace Solvane.Quorin.Areas.Menu.Scenes;

/// <param name="requiredNavigateBack">Whoever opens it waits for the player to come back.</param>
public sealed class CpuPlayerProfileSceneArgs(CpuPlayerPartyMember member, bool requiredNavigateBack) : SceneArgsBase(SceneNames.CpuPlayerProfile)
{
    public CpuPlayerPartyMember Member => member;

    public bool RequiredNavigateBack => requiredNavigateBack;
}
