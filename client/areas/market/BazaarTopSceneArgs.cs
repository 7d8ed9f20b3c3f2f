namespace Solvane.Quorin.Areas.Bazaar.Scenes;

public sealed class BazaarTopSceneArgs() : SceneArgsBase(SceneNames.BazaarTop);
