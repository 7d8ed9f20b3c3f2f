/*
 * Identifies the accessory book's scene to navigation and carries no data besides the scene name.
 */
namespace Solvane.Quorin.Areas.Book.Scenes;

public sealed class AccessoryBookSceneArgs() : SceneArgsBase(SceneNames.AccessoryBook);
