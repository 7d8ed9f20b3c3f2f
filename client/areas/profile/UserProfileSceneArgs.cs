using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public enum UserProfileSceneType
{
    Default,
    Lobby,
    LobbyAsHost,
    LobbyAsHostWithoutHostChangingControl,
    GuildBattleLastDeck,
}

public sealed class UserProfileSceneArgs(uint uid) : SceneArgsBase(SceneNames.UserProfile)
{
    public UserProfileSceneArgs(uint uid, UserProfileSceneType profileType)
        : this(uid) => (ProfileType, IsImproperMoreNavigate) = (profileType, true);

    /// <summary>Shows the deck that a member of a guild took into the last guild battle.</summary>
    public UserProfileSceneArgs(GuildBattleLastDeckResponse response, long guildId, string guildName, DateTime? battleStartTime)
        : this(0) => (ProfileType, GuildBattleLastDeckResponse, GuildId, GuildName, BattleStartTime) =
            (UserProfileSceneType.GuildBattleLastDeck, response, guildId, guildName, battleStartTime);

    public uint Uid => uid;

    public UserProfileSceneType ProfileType { get; }

    /// <summary>The profile leads nowhere else: no footer, no talk, no guild.</summary>
    public bool IsImproperMoreNavigate { get; set; }

    /// <summary>The player comes from the chat: no footer, no talk.</summary>
    public bool IsNavigateFromTalk { get; set; }

    public GuildBattleLastDeckResponse? GuildBattleLastDeckResponse { get; }

    public long GuildId { get; }

    public string? GuildName { get; }

    public DateTime? BattleStartTime { get; }
}
