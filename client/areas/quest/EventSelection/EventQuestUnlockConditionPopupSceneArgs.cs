/*
 * Carries the unlock conditions to their popup, given directly or taken from a group, where they
 * may be null.
 */
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scenes;

public sealed class EventQuestUnlockConditionPopupSceneArgs(EventQuestUnlockStatusResponse[] unlockStatuses) : PopupSceneArgsBase(SceneNames.EventQuestUnlockConditionPopup)
{
    public EventQuestUnlockConditionPopupSceneArgs(EventQuestGroupMasterResponse group)
        : this(group.UnlockStatuses)
    {
    }

    public EventQuestUnlockStatusResponse[] UnlockStatuses { get; set; } = unlockStatuses;
}
