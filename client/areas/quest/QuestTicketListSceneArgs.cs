namespace Solvane.Quorin.Areas.Quest.Scenes;

public sealed class QuestTicketListSceneArgs() : SceneArgsBase(SceneNames.QuestTicketList);
