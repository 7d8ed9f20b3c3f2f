namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>A battle has no place for the player's role.</summary>
public sealed class QuestFailToJoinByRoleLimitationSceneArgs(string title, string body, string label, CharacterRoleTypes availableRoleTypes)
    : PopupSceneArgsBase(SceneNames.QuestFailtToJoinByRoleLimitation)
{
    public string Title => title;

    public string Body => body;

    public string Label => label;

    public CharacterRoleTypes AvailableRoleTypes => availableRoleTypes;
}
