/*
 * Numbers equal the Union keys on IChatMessageBodyResponse, so Bot is 6 in both.
 */
namespace Solvane.Share.Responses.Chat;

public enum ChatMessageBodyType
{
    Text = 0,
    LobbyInvitation = 1,
    QuestSet = 2,
    FriendBattleInvitation = 3,
    BattleFeed = 4,
    GuildBattleFeed = 5,
    Bot = 6,
}
