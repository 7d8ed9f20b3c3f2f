using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.Colosseum;
using Solvane.Share.Responses.Deck;
using Solvane.Share.Responses.Gacha;
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.Item;
using Solvane.Share.Responses.Quest;

namespace Solvane.Share.Responses.User;

/// <summary>The account-link state.</summary>
[MessagePackObject]
public class AccountFederationStatusResponse
{
    /// <summary>Identity provider the account is linked with.</summary>
    [Key(0)]
    public string Idp { get; set; } = null!;
}

/// <summary>Badge state of the footer menu.</summary>
[MessagePackObject]
public class FooterBadgeStatusResponse
{
    /// <summary>The my-town button shows its badge.</summary>
    [Key(0)]
    public bool HasMyTownNotification;

    [Key(1)]
    public int TalkNotificationCount;

    /// <summary>The guild button shows its mark badge.</summary>
    [Key(2)]
    public bool HasGuildNotification;

    /// <summary>Hash of the master data in force on the server.</summary>
    [Key(3)]
    public string MasterDataHashCode = null!;

    /// <summary>Guild invitations and requests.</summary>
    [Key(4)]
    public int GuildInvitedRequestNum;
}

[MessagePackObject]
public class LoginInfoResponse
{
    [Key(0)]
    public int CallCount { get; set; }

    [Key(1)]
    public object Score { get; set; } = null!;

    [Key(2)]
    public object Uid { get; set; } = null!;
}

[MessagePackObject]
public class SolvaneUserDataResponse
{
    /// <summary>The player's record.</summary>
    [Key(0)]
    public UserResponse User { get; set; } = null!;

    /// <summary>Jewel balance.</summary>
    [Key(1)]
    public JewelResponse Jewels { get; set; } = null!;

    /// <summary>Characters owned.</summary>
    [Key(2)]
    public CharacterResponse[] Characters { get; set; } = null!;

    /// <summary>Growth materials held.</summary>
    [Key(3)]
    public GrowMaterialResponse[] GrowMaterials { get; set; } = null!;

    /// <summary>Accessories held with their limit.</summary>
    [Key(4)]
    public AccessoryListResponse AccessoryList { get; set; } = null!;

    /// <summary>Accessory materials held.</summary>
    [Key(5)]
    public AccessoryMaterialResponse[] AccessoryMaterials { get; set; } = null!;

    /// <summary>Gacha tickets held.</summary>
    [Key(6)]
    public UserGachaTicketResponse[] UserGachaTickets { get; set; } = null!;

    /// <summary>Quest tickets held.</summary>
    [Key(7)]
    public UserQuestTicketResponse[] QuestTickets { get; set; } = null!;

    [Key(8)]
    public UserEmotionAndPositionResponse Emotions { get; set; } = null!;

    /// <summary>Stamps owned.</summary>
    [Key(9)]
    public UserStampResponse Stamps { get; set; } = null!;

    /// <summary>Items held.</summary>
    [Key(10)]
    public UserItemResponse[] Items { get; set; } = null!;

    /// <summary>Voices owned.</summary>
    [Key(11)]
    public UserVoiceResponse[] Voices { get; set; } = null!;

    [Key(12)]
    public UserAvatarResponse Avatar { get; set; } = null!;
}

/// <summary>A player as an entry of a list.</summary>
[MessagePackObject]
public class UserInfoListItemResponse
{
    [Key(0)]
    public UserResponse User { get; set; } = null!;

    [Key(1)]
    public long? GuildId { get; set; }

    [Key(2)]
    public string GuildName { get; set; } = null!;

    /// <summary>Relation to the asking player.</summary>
    [Key(3)]
    public PlayerRelationshipFlags PlayerRelationshipFlags { get; set; }

    /// <summary>The asking player is block-listed.</summary>
    [Key(4)]
    public bool RequestUserIsBlacklisted { get; set; }

    /// <summary>Friendship meter between the two players.</summary>
    [Key(5)]
    public FriendMeterResponse FriendMeter { get; set; } = null!;
}

/// <summary>A profile page.</summary>
[MessagePackObject]
public class UserProfileResponse : UserInfoListItemResponse
{
    /// <summary>The player's current deck with its job.</summary>
    [Key(7)]
    public DeckJobResponse CurrentDeck { get; set; } = null!;

    [Key(8)]
    public CrafterResponse Crafter { get; set; } = null!;

    /// <summary>State of a friend request between the asking player and this one.</summary>
    [Key(9)]
    public FriendApproveType FriendApproveType { get; set; }

    /// <summary>The player's colosseum record.</summary>
    [Key(10)]
    public ColosseumUserResponse ColosseumUser { get; set; } = null!;

    /// <summary>The friendship, when the two players are friends.</summary>
    [Key(11)]
    public FriendResponse Friend { get; set; } = null!;
}

[MessagePackObject]
public class UserResponse
{
    [Key(0)]
    public uint Uid { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>Additional decks per role.</summary>
    [Key(2)]
    public Dictionary<RoleType, int> DeckNumPlus { get; set; } = null!;

    /// <summary>The player's avatar look for each avatar sex.</summary>
    [Key(3)]
    public Dictionary<CharacterSex, AvatarInfoResponse> AvatarInfos { get; set; } = null!;

    /// <summary>Limit of accessories the player may hold.</summary>
    [Key(4)]
    public int AccessoryMaxHasNum { get; set; }

    [Key(5)]
    public int Level { get; set; }

    /// <summary>Total experience.</summary>
    [Key(6)]
    public long Exp { get; set; }

    /// <summary>Total experience at which the current level began.</summary>
    [Key(7)]
    public long NeedExpFrom { get; set; }

    /// <summary>Total experience at which the next level begins.</summary>
    [Key(8)]
    public long NeedExpTo { get; set; }

    /// <summary>Stamina.</summary>
    [Key(9)]
    public UserApResponse UserAp { get; set; } = null!;

    /// <summary>Stamina maximum.</summary>
    [Key(10)]
    public int MaxAp { get; set; }

    [Key(11)]
    public GamePointResponse FrindPoint { get; set; } = null!;

    /// <summary>Role in use.</summary>
    [Key(12)]
    public RoleType CurrentRoleType { get; set; }

    /// <summary>Deck in use.</summary>
    [Key(13)]
    public int CurrentDeckId { get; set; }

    [Key(14)]
    public int DisplayJobId { get; set; }

    /// <summary>The player's listing as looking for a guild.</summary>
    [Key(15)]
    public RequestGuildInviteSettingsResponse RequestGuildInviteSettings { get; set; } = null!;

    [Key(16)]
    public PowerResponse Power { get; set; } = null!;

    /// <summary>Profile message.</summary>
    [Key(17)]
    public string UserMessage { get; set; } = null!;

    [Key(18)]
    public DateTime LastLoginDate { get; set; }

    /// <summary>Last-login text as shown in player lists.</summary>
    [Key(19)]
    public string LastLogin { get; set; } = null!;

    [Key(20)]
    public int GatherTotalLevel { get; set; }

    /// <summary>Monthly payment total, as last recorded.</summary>
    [Key(21)]
    public int LastMonthlyTotalPayment { get; set; }

    [Key(22)]
    public DateTime? LastPaymentDate { get; set; }

    /// <summary>The player's automatic lines.</summary>
    [Key(23)]
    public AutoSerifResponse[] AutoSerifs { get; set; } = null!;

    /// <summary>Stamps the player owns.</summary>
    [Key(24)]
    public UserStampResponse Stamps { get; set; } = null!;

    /// <summary>Avatar sex in use.</summary>
    [Key(25)]
    public CharacterSex AvatarSex { get; set; }

    /// <summary>Status message chosen by the player.</summary>
    [Key(26)]
    public FeelingType Feeling { get; set; }

    /// <summary>The status message is shown to others.</summary>
    [Key(27)]
    public bool IsPublishFeeling { get; set; }

    /// <summary>Deck per role for guild battles.</summary>
    [Key(28)]
    public GuildBattleDeckIndexResponse GuilBattleDeckIndex { get; set; } = null!;

    /// <summary>Guild battles may change the player's role automatically.</summary>
    [Key(29)]
    public bool PermittedGuildBattleAutoChangeRole { get; set; }

    [Key(30)]
    public UserPushNotificationSettingsResponse PushNotificationSettings { get; set; } = null!;

    /// <summary>Settings kept on the server.</summary>
    [Key(31)]
    public UserSystemSettingsResponse SystemSettings { get; set; } = null!;

    /// <summary>Id that the contact screen shows and support mails quote.</summary>
    [Key(32)]
    public string ContactId { get; set; } = null!;

    /// <summary>The player is banned.</summary>
    [Key(33)]
    public bool IsBan { get; set; }

    /// <summary>AP boost counter.</summary>
    [Key(34)]
    public UserApBoostCountResponse UserApBoostCountResponse { get; set; } = null!;

    /// <summary>The player's highest total power.</summary>
    [Key(35)]
    public int MaxTotalPower { get; set; }

    /// <summary>Command reserve slots beyond the base one.</summary>
    [Key(36)]
    public int AdditionalSkillReserveCount { get; set; }

    /// <summary>Friend slots beyond the base number.</summary>
    [Key(37)]
    public int AdditionalFriendNum { get; set; }

    /// <summary>The avatar look in use. Fails when there is none for the current sex.</summary>
    [IgnoreMember]
    public AvatarInfoResponse AvatarInfo =>
        AvatarInfos is { } looks ? looks[AvatarSex] : throw new KeyNotFoundException($"No avatar look for {AvatarSex}.");
}
