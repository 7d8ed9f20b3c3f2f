/*
 * Names the crystal list as the scene to open, without further arguments.
 */
namespace Solvane.Quorin.Areas.Gather.Scenes;

public sealed class GatherCrystalListSceneArgs() : SceneArgsBase(SceneNames.GatherCrystalList);
