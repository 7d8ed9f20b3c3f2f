/*
 * Holds the pictures and icon backgrounds for the commands of a room's menu, as plain data without
 * logic. TalkRoomMenuPresenter passes its instance on to the button list before it initializes
 * that list. The properties are nullable, so whoever reads one has to allow for a picture that was
 * not set.
 */
namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>The pictures of the commands of a room's menu.</summary>
public sealed class TalkRoomMenuSettings
{
    [Stored]
    public Sprite? QuestJoinSprite { get; set; }

    [Stored]
    public Sprite? QuestDepartureSprite { get; set; }

    [Stored]
    public Sprite? PresentSprite { get; set; }

    [Stored]
    public Sprite? EditGroupSprite { get; set; }

    [Stored]
    public Sprite? AddMemberSprite { get; set; }

    [Stored]
    public Sprite? NoteSprite { get; set; }

    [Stored]
    public Sprite? LeaveGroupSprite { get; set; }

    [Stored]
    public Sprite? SystemMessageSpriteOn { get; set; }

    [Stored]
    public Sprite? SystemMessageSpriteOff { get; set; }

    [Stored]
    public Sprite? GuildAssociationMissionSprite { get; set; }

    [Stored]
    public Sprite? StampSettingSprite { get; set; }

    [Stored]
    public Sprite? CommonIconBackground { get; set; }

    [Stored]
    public Sprite? QuestIconBackground { get; set; }

    [Stored]
    public Sprite? SystemMessageOffIconBackground { get; set; }
}
