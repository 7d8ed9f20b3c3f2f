namespace Solvane.Quorin.Areas.Menu.Scenes;

public sealed class EquipMenuTopSceneArgs(Func<IObservable<Unit>>? resourceCleaner = null) : SolvaneSceneArgsBase(SceneNames.EquipMenuTop, resourceCleaner);

public sealed class EquipGrowMenuSceneArgs() : SceneArgsBase(SceneNames.EquipGrowMenu);

public sealed class EquipListMenuSceneArgs() : SceneArgsBase(SceneNames.EquipListMenu);

public sealed class EquipItemListMenuSceneArgs() : SceneArgsBase(SceneNames.EquipItemList);

public sealed class EquipEditMenuSceneArgs() : SceneArgsBase(SceneNames.EquipEditMenu);
