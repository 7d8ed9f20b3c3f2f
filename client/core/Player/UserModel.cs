using Solvane.Quorin.Data.Book;
using Solvane.Quorin.Data.Gacha;
using Solvane.Quorin.Data.Item;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.Config;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Shared.GettingItems;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.User.Scripts;

using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Avatar.Scripts;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Job.Scripts;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Menu.Scripts.Emotion;
using Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>
/// What the game knows of a player. The one who plays is <see cref="ApplicationContext.User"/>; of others there are only
/// profile and status.
/// </summary>
public sealed class UserModel : DisposableLogicBase
{
    /// <summary>What ends when the model is filled anew.</summary>
    private CompositeDisposable filling = [];

    /// <summary>The shows that hold the change of the power back.</summary>
    private readonly HashSet<object> powerHolders = [];

    private int heldPower;
    private uint uid;

    public UserInfo UserInfo { get; private set; } = null!;

    public UserStatusInfo UserStatusInfo { get; private set; } = null!;

    public UserJewel UserJewel { get; private set; } = null!;

    public DeckManager DeckManager { get; private set; } = null!;

    public JobInfo JobInfo { get; private set; } = null!;

    public QuestContext QuestContext { get; private set; } = null!;

    public UserApBoostCount ApBoostCount { get; private set; } = null!;

    public CharacterList CharacterList { get; private set; } = null!;

    public GrowMaterialList GrowMaterialList { get; private set; } = null!;

    public UserAvatar UserAvatar { get; private set; } = null!;

    public UserEmotionList UserEmotionList { get; private set; } = null!;

    public UserVoiceList UserVoiceList { get; private set; } = null!;

    public AccessoryList AccessoryList { get; private set; } = null!;

    public AccessoryMaterialList AccessoryMaterialList { get; private set; } = null!;

    public AccessoryRecipeList AccessoryRecipeList { get; private set; } = null!;

    public CrafterList CrafterList { get; private set; } = null!;

    public ReactiveProperty<RequestGuildInviteSettingsResponse> RequestGuildInviteSettings { get; } = new();

    public ReactiveProperty<UserPushNotificationSettingsResponse> PushNotifySetting { get; } = new();

    public UserGachaTicketCache UserGachaTickets { get; private set; } = null!;

    public UserItemCache UserItems { get; private set; } = null!;

    public UserGiftHistoryCache UserGiftHistorys { get; private set; } = null!;

    public UserCharacterBookCache UserCharacterBook { get; private set; } = null!;

    public UserAccessoryBookCache UserAccessoryBook { get; private set; } = null!;

    public UserBlackListCache UserBlackList { get; private set; } = null!;

    public UserStamps UserStamps { get; private set; } = null!;

    public UserQuestTicketCache UserQuestTickets { get; private set; } = null!;

    public UserLobbyInvitationText UserLobbyInvitationText { get; private set; } = null!;

    public GuildPromptContext GuildPromptContext { get; private set; } = null!;

    /// <summary>The power of the current deck.</summary>
    public ReactiveProperty<int> TotalPowor { get; } = new();

    // What screens remember of each other.
    public int PrevTotalPowerAnimationValue { get; set; }

    public bool IsForceTotalPowerAnimationStopper { get; set; }

    public int? CharacterGrowSetCharacterGroupId { get; set; }

    public int? CharacterSkillGrowSetCharacterGroupId { get; set; }

    public int? CharacterEvolutionSetCharacterGroupId { get; set; }

    public FriendTabType? LastOpenFriendTabType { get; set; }

    public ChatRoomId? LastOpenChatRoomId { get; set; }

    public AvatarInfoResponse AvatarInfo => UserInfo.AvatarInfo.Value;

    /// <summary>Fills the whole model. Decks come last, for they are made of what the others hold.</summary>
    public void Initial(InitialUserDataResponse response) => Array.ForEach(StepsToFill(response), static step => step());

    public void Initial(UserProfileResponse response) => Initial(response.User);

    /// <summary>Fills profile and status.</summary>
    public void Initial(UserResponse response)
    {
        filling.Dispose();
        filling = [];
        UserInfo = new UserInfo(response).AddTo(filling);
        UserStatusInfo = new UserStatusInfo(response).AddTo(filling);
    }

    public void Update(UserResponse response)
    {
        Refresh(response);
        UserInfo.SystemSettings.UpdateByResponse(response.SystemSettings);
        SystemSettings.LoadServerSettings();
        PushNotifySetting.Value = response.PushNotificationSettings;
        RequestGuildInviteSettings.Value = response.RequestGuildInviteSettings;
    }

    /// <summary>Tells the screens that show the reminders how they are set now.</summary>
    public void ShowReminders() => PushNotifySetting.Value = new()
    {
        NewTokenRequired = PushNotifySetting.Value?.NewTokenRequired ?? false,
        NotifyWhenBazaarItemIsSold = UserInfo.SystemSettings.NotifyWhenBazaarItemIsSold,
        NotifyBeforeGuildBattle = UserInfo.SystemSettings.NotifyBeforeGuildBattle,
        NotifyNews = UserInfo.SystemSettings.NotifyNews,
    };

    /// <summary>Takes what a reply says about the player. What it leaves out or empty stays as it is.</summary>
    public void ReplaceUserData(SolvaneUserDataResponse? userData)
    {
        if (userData is null)
        {
            return;
        }

        IfAny(userData.User, Refresh);
        IfAny(userData.Jewels, UserJewel.UpdateByResponse);
        IfAny(userData.Characters, CharacterList.ReplaceAllByResponse);
        IfAny(userData.GrowMaterials, GrowMaterialList.ReplaceAllByResponse);
        IfAny(userData.AccessoryList?.AccessoryResponses, AccessoryList.ReplaceAllByResponse);
        IfAny(userData.AccessoryMaterials, AccessoryMaterialList.ReplaceAllByResponse);
        IfAny(userData.UserGachaTickets, UserGachaTickets.RegisterCache);
        IfAny(userData.Emotions, UserEmotionList.UpdateAllByResponses);
        IfAny(userData.Stamps, UserStamps.UpdateByResponse);
        IfAny(userData.Items, UserItems.RegisterCache);
        IfAny(userData.QuestTickets, UserQuestTickets.RegisterCache);
        IfAny(userData.Voices, UserVoiceList.UpdateAllByResponses);
        IfAny(userData.Avatar, UserAvatar.UpdateByResponse);
    }

    /// <summary>Takes what the player got, and the recipes that came with it.</summary>
    public void ReplaceUserData(IGotItemsResponse? response)
    {
        ReplaceUserData(response?.SolvaneUserData);
        IfAny(response?.ReleasedRecipeIds, ids => ApplicationContext.Current.User.AccessoryRecipeList.UpdateAvailableByReleaseKey(ids));
    }

    public void UpdateTotalPowor() => TotalPowor.Value = DeckManager.CurrentDeck.Value.TotalParameter;

    /// <summary>Shows the power once more though it is the same.</summary>
    public void ForcePlayTotalPowerChangeAnimation() => TotalPowor.SetValueAndForceNotify(TotalPowor.Value);

    /// <summary>Holds the change of the power back while a show leads up to it, until what is returned is disposed.</summary>
    public IDisposable HoldTotalPowerChange()
    {
        if (powerHolders.Count == 0)
        {
            // Before the first hub screen, none has been shown.
            (heldPower, IsForceTotalPowerAnimationStopper) = (PrevTotalPowerAnimationValue == 0 ? TotalPowor.Value : PrevTotalPowerAnimationValue, true);
        }

        var holder = new object();
        powerHolders.Add(holder);
        return Disposable.Create(() =>
        {
            // A show of an earlier run holds nothing any more.
            if (powerHolders.Remove(holder) && powerHolders.Count == 0)
            {
                (PrevTotalPowerAnimationValue, IsForceTotalPowerAnimationStopper) = (heldPower, false);
                ForcePlayTotalPowerChangeAnimation();
            }
        });
    }

    /// <summary>
    /// Does on another thread what <see cref="Initial(InitialUserDataResponse)"/> is about to do on the main one. The first
    /// time takes longer than a frame, for the code has to be compiled.
    /// </summary>
    internal static void Rehearse(InitialUserDataResponse response)
    {
        new UserInfo(response.UserResponse).Dispose();
        new UserModel().FillRecords(response);
    }

    /// <summary>What <see cref="Initial(InitialUserDataResponse)"/> does, in steps that several frames can share.</summary>
    internal Action[] StepsToFill(InitialUserDataResponse response) =>
    [
        () => Initial(response.UserResponse),
        () =>
        {
            // A show that the game has left by starting over won't end any more.
            powerHolders.Clear();
            IsForceTotalPowerAnimationStopper = false;
            if (uid != response.UserResponse.Uid)
            {
                uid = response.UserResponse.Uid;
                ForgetFormerPlayer();
            }

            UserJewel = new(response.JewelResponse);
            ApBoostCount = new UserApBoostCount(response.UserResponse.UserApBoostCountResponse).AddTo(filling);
            RequestGuildInviteSettings.Value = response.UserResponse.RequestGuildInviteSettings;
            PushNotifySetting.Value = response.UserResponse.PushNotificationSettings;
            FillRecords(response);
        },
        () => DeckManager = new DeckManager(response.DeckListResponse).AddTo(filling),
        KeepTotalPowerUpToDate,
    ];

    /// <summary>What screens remember is of no use to another player.</summary>
    internal void ForgetFormerPlayer()
    {
        PrevTotalPowerAnimationValue = 0;
        CharacterGrowSetCharacterGroupId = CharacterSkillGrowSetCharacterGroupId = CharacterEvolutionSetCharacterGroupId = null;
        (LastOpenFriendTabType, LastOpenChatRoomId) = (null, null);
    }

    internal void Refresh(UserResponse response)
    {
        UserInfo.UpdateByResponse(response);
        UserStatusInfo.UpdateByResponse(response);
        ApBoostCount.UpdateByResponse(response.UserApBoostCountResponse);
    }

    protected override void Dispose(bool disposing)
    {
        filling.Dispose();
        base.Dispose(disposing);
    }

    private static void IfAny<T>(T? data, Action<T> update)
        where T : class
    {
        if (data is not (null or Array { Length: 0 }))
        {
            update(data);
        }
    }

    /// <summary>Those parts that are made of records and tables alone.</summary>
    private void FillRecords(InitialUserDataResponse response)
    {
        CharacterList = new();
        CharacterList.ReplaceAllByResponse(response.UserCharacterResponses);
        GrowMaterialList = new();
        GrowMaterialList.ReplaceAllByResponse(response.GrowMaterialResponses);
        UserAvatar = new();
        UserAvatar.UpdateByResponse(response.UserAvatarResponse);
        UserEmotionList = new();
        UserEmotionList.UpdateAllByResponses(response.UserEmotionAndPositionResponse);
        UserVoiceList = new();
        UserVoiceList.UpdateAllByResponses(response.UserVoiceResponses);
        AccessoryList = new([.. response.AccessoryListResponse.AccessoryResponses.Select(accessory => new Accessory(accessory))]);
        AccessoryRecipeList = new([.. response.AccessoryRecipeListResponse.AccessoryRecipeResponses.Select(recipe => new AccessoryRecipe(recipe))]);
        AccessoryMaterialList = new([.. response.AccessoryMaterialResponses.Select(material => new AccessoryMaterial(material))]);
        CrafterList = new(response.CrafterResponses);
        JobInfo = new(response.JobInfoResponse);
        UserQuestTickets = new(response.UserQuestTicketResponses);
        UserGachaTickets = new(response.UserGachaTicketResponses);
        UserCharacterBook = new(response.UserCharacterBookResponses);
        UserAccessoryBook = new(response.UserAccessoryBookResponses);
        UserStamps = new(response.UserResponse.Stamps);
        UserItems = new(response.UserItemResponses);
        UserGiftHistorys = new(response.UserGiftHistoryResponses);
        UserBlackList = new(response.UserBlackListIds);
        UserLobbyInvitationText = new(response.UserLobbyInvitationTextResponses);
        GuildPromptContext = new(response.UserGuildPromptResponses);
        QuestContext = new(
            response.UserQuestStatusResponse,
            response.UserMainQuestAreaMapTreasureResponse,
            response.UserMainQuestTriggerArticleResponses,
            response.UserQuestClearOnetimeRewardStatusResponses,
            response.UserQuestClearLoopRewardStatusResponses);
    }

    private void KeepTotalPowerUpToDate()
    {
        CharacterList.OnUpdateCharacters.Subscribe(_ =>
        {
            DeckManager.UpdateDeckCharacters();
            UpdateTotalPowor();
        }).AddTo(filling);
        AccessoryList.OnUpdateAccessories.Subscribe(_ =>
        {
            DeckManager.UpdateDeckAccessories();
            UpdateTotalPowor();
        }).AddTo(filling);
        JobInfo.OnUpdateJobInfos.Subscribe(_ =>
        {
            // Some slots wait for a mastered job.
            DeckManager.ShouldUpdateByServerData = true;
            DeckManager.UpdateDeckJobs();
            UpdateTotalPowor();
        }).AddTo(filling);
        DeckManager.CurrentDeck.Subscribe(_ => UpdateTotalPowor()).AddTo(filling);

        // The server chooses anew for a recommended deck, whose power the player sees on every hub screen. One reply often changes both lists.
        CharacterList.OnUpdateCharacters.Merge(AccessoryList.OnUpdateAccessories)
            .Do(_ => DeckManager.ShouldUpdateByServerData = true)
            .Select(static _ => Observable.NextFrame())
            .Switch()
            .Where(_ => DeckManager is { ShouldUpdateByServerData: true, CurrentDeck.Value.IsRecommendDeck: true })
            .SelectMany(_ => DeckManager.UpdateDeckManager().OrNothing())
            .Subscribe()
            .AddTo(filling);
    }
}
