/*
 * Numbers the popups in one row across the tutorials, so a single value names the topic: 1 to 4
 * concern battle, 5 to 8 share names with main tutorial steps, and 17 to 19 concern the guild.
 */
namespace Solvane.Share.Enums;

/// <summary>Topics that a popup sums up at the end of a tutorial.</summary>
public enum TutorialSummaryPopupType
{
    None = 0,
    BattleMpTpMode = 1,
    BattleTargetSelect = 2,
    BattleTargetJamming = 3,
    BattleRoleDescription = 4,
    CharacterGrow = 5,
    CharacterDeckEdit = 6,
    JobGrow = 7,
    Mission = 8,
    Gather = 9,
    GatherMammoth = 10,
    Craft = 11,
    AccessoryMix = 12,
    AccessoryDeckEdit = 13,
    AccessoryDissolution = 14,
    ColosseumChangeStrategyType = 15,
    Colosseum = 16,
    GuildJoin = 17,
    GuildAfterJoined = 18,
    GuildMaster = 19,
    QuestJoiningTutorial = 20,
    MultiTutorial = 21,
    Cooking = 22,
}
