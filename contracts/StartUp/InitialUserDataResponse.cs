/*
 * Bundles the player's own data into one MessagePack reply, the result of GetInitialUserDataAsync.
 * Many entries are the player's side of a table in InitialMasterDataResponse, such as items, quest
 * tickets and reward status. Integer keys 0 to 29, without gaps, fix each entry's slot in the
 * serialized array, so a number must keep its meaning on both ends. Properties are null until
 * assigned, despite null!.
 */
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Book;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.Colosseum;
using Solvane.Share.Responses.Deck;
using Solvane.Share.Responses.Gacha;
using Solvane.Share.Responses.Item;
using Solvane.Share.Responses.Job;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.Tutorial;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.General;

[MessagePackObject]
public class InitialUserDataResponse
{
    [Key(0)]
    public UserResponse UserResponse { get; set; } = null!;

    [Key(1)]
    public JewelResponse JewelResponse { get; set; } = null!;

    /// <summary>
    /// Unlike the user and jewel entries above, this is an array and can be empty as well as null.
    /// </summary>
    [Key(2)]
    public CharacterResponse[] UserCharacterResponses { get; set; } = null!;

    [Key(3)]
    public GrowMaterialResponse[] GrowMaterialResponses { get; set; } = null!;

    [Key(4)]
    public UserAvatarResponse UserAvatarResponse { get; set; } = null!;

    [Key(5)]
    public UserEmotionAndPositionResponse UserEmotionAndPositionResponse { get; set; } = null!;

    [Key(6)]
    public UserVoiceResponse[] UserVoiceResponses { get; set; } = null!;

    /// <summary>
    /// A single wrapper object, as is the recipe list at key 9, whereas the materials between them
    /// at key 8 are a bare array.
    /// </summary>
    [Key(7)]
    public AccessoryListResponse AccessoryListResponse { get; set; } = null!;

    [Key(8)]
    public AccessoryMaterialResponse[] AccessoryMaterialResponses { get; set; } = null!;

    [Key(9)]
    public AccessoryRecipeListResponse AccessoryRecipeListResponse { get; set; } = null!;

    [Key(10)]
    public CrafterResponse[] CrafterResponses { get; set; } = null!;

    [Key(11)]
    public JobInfoResponse JobInfoResponse { get; set; } = null!;

    /// <summary>A list despite the singular name.</summary>
    [Key(12)]
    public UserQuestStatusResponse[] UserQuestStatusResponse { get; set; } = null!;

    /// <summary>A list despite the singular name.</summary>
    [Key(13)]
    public UserMainQuestAreaMapTreasureResponse[] UserMainQuestAreaMapTreasureResponse { get; set; } = null!;

    [Key(14)]
    public ChatInfoResponse ChatInfoResponse { get; set; } = null!;

    [Key(15)]
    public DeckListResponse DeckListResponse { get; set; } = null!;

    [Key(16)]
    public UserGachaTicketResponse[] UserGachaTicketResponses { get; set; } = null!;

    /// <summary>
    /// The property name speaks of a history, but the rows are plain GiftResponse objects.
    /// </summary>
    [Key(17)]
    public GiftResponse[] UserGiftHistoryResponses { get; set; } = null!;

    [Key(18)]
    public ColosseumResponse ColosseumInfo { get; set; } = null!;

    [Key(19)]
    public UserCharacterBookResponse[] UserCharacterBookResponses { get; set; } = null!;

    [Key(20)]
    public UserAccessoryBookResponse[] UserAccessoryBookResponses { get; set; } = null!;

    /// <summary>
    /// Rows for the player's tickets; the ticket definitions are in QuestTicketMasterResponses of
    /// the master data.
    /// </summary>
    [Key(21)]
    public UserQuestTicketResponse[] UserQuestTicketResponses { get; set; } = null!;

    /// <summary>User ids on the player's block list.</summary>
    [Key(22)]
    public uint[] UserBlackListIds { get; set; } = null!;

    [Key(23)]
    public UserItemResponse[] UserItemResponses { get; set; } = null!;

    [Key(24)]
    public UserTutorialResponse UserTutorialResponse { get; set; } = null!;

    [Key(25)]
    public UserLobbyInvitationTextResponse[] UserLobbyInvitationTextResponses { get; set; } = null!;

    [Key(26)]
    public UserMainQuestTriggerArticleResponse[] UserMainQuestTriggerArticleResponses { get; set; } = null!;

    /// <summary>
    /// Pairs with the one-time reward table of the master data at key 107, as the loop status below
    /// pairs with key 108.
    /// </summary>
    [Key(27)]
    public UserQuestClearOnetimeRewardStatusResponse[] UserQuestClearOnetimeRewardStatusResponses { get; set; } = null!;

    [Key(28)]
    public UserQuestClearLoopRewardStatusResponse[] UserQuestClearLoopRewardStatusResponses { get; set; } = null!;

    /// <summary>
    /// Highest key in use; the next free number is 30.
    /// </summary>
    [Key(29)]
    public UserGuildPromptResponse[] UserGuildPromptResponses { get; set; } = null!;
}
