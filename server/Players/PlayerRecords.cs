using Solvane.Server.Tables;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Item;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.Tutorial;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>A player as clients see them.</summary>
internal sealed class PlayerRecords(GameTables tables, CharacterRecords characters, DeckRecords decks, JobRecords jobs, TimeProvider time)
{
    private const int AccessoryLimit = 200;
    private const int BoostLimit = 3;

    public UserResponse User(Player player)
    {
        var levels = tables.Master.UserLevelMasterResponse;

        // The last row only marks the end of the last level.
        var level = levels[..^1].Last(level => level.TotalExp <= player.Exp);
        var next = levels[Array.IndexOf(levels, level) + 1];
        var stamina = player.Ap.At(time.GetUtcNow(), level.MaxAP);
        var deck = player.DeckOf(player.Role);
        var jobId = decks.JobOf(deck).JobId;
        var power = decks.PowerOf(player, deck);
        return new()
        {
            Uid = player.Uid,
            Name = player.Name,
            DeckNumPlus = player.DeckIds.ToDictionary(role => role.Key, _ => 0),
            AvatarInfos = player.Avatars,
            AccessoryMaxHasNum = AccessoryLimit,
            Level = level.Level,
            Exp = player.Exp,
            NeedExpFrom = level.TotalExp,
            NeedExpTo = next.TotalExp,
            UserAp = new() { Ap = stamina.Points, LastUpdate = time.ToLocal(stamina.Since) },
            MaxAp = level.MaxAP,
            FrindPoint = new() { Gil = player.Gil },
            CurrentRoleType = player.Role,
            CurrentDeckId = deck.Id,
            DisplayJobId = jobId,
            RequestGuildInviteSettings = new() { Comment = "" },
            Power = power.ToRecord(),
            UserMessage = player.Message,
            LastLoginDate = time.ToLocal(player.LastLogin),
            LastLogin = "",
            AutoSerifs = [],
            Stamps = new() { StampIds = [], PageSetting = [] },
            AvatarSex = player.AvatarSex,
            GuilBattleDeckIndex = new()
            {
                FighterDeckId = player.DeckIds[RoleType.Fighter],
                SorcererDeckId = player.DeckIds[RoleType.Sorcerer],
                HunterDeckId = player.DeckIds[RoleType.Hunter],
                HealerDeckId = player.DeckIds[RoleType.Healer],
                CurrentRoleType = player.Role,
                CurrentJobId = jobId,
            },
            PushNotificationSettings = new(),
            SystemSettings = player.Settings,
            ContactId = player.Uid.ToString("D9"),

            // An older day would make the client ask for the player again and again.
            UserApBoostCountResponse = new() { MaxBoostCount = BoostLimit, LastUpdate = time.GetLocalNow().DateTime },
            MaxTotalPower = power.TotalPower(),
        };
    }

    public static JewelResponse Jewels(Player player) => new() { FreeJewel = player.Jewels };

    public static GrowMaterialResponse[] GrowMaterials(Player player) =>
        [.. player.GrowMaterials.Select(material => new GrowMaterialResponse { MaterialId = material.Key, Num = material.Value })];

    public static UserItemResponse[] Items(Player player) => [.. player.Items.Select(item => new UserItemResponse { ItemId = item.Key, Num = item.Value })];

    public static UserQuestStatusResponse[] Quests(Player player) => [.. player.Quests.Select(quest => new UserQuestStatusResponse
    {
        QuestId = quest.QuestId,
        Difficulty = quest.Difficulty,
        State = quest.State,
        AchievedMissionOrders = [],
    })];

    public GiftResponse Gift(Player player, Gift gift) => new()
    {
        UserGiftId = gift.Id,
        Uid = player.Uid,
        Message = gift.Message,
        Object = Possessions.ToRecord(gift.Reward),
        RecieveDate = time.ToLocal(gift.Received),
        OpenDate = gift.Opened is { } opened ? time.ToLocal(opened) : null,
    };

    /// <summary>Gifts that were opened, the latest first.</summary>
    public GiftResponse[] GiftHistory(Player player) =>
        [.. player.Gifts.Where(gift => gift.Opened is not null).OrderByDescending(gift => gift.Opened).Select(gift => Gift(player, gift))];

    /// <summary>The scripted beginning is over. Its player parts stay out: clients would apply them to a player they don't have yet.</summary>
    public static UserTutorialResponse Tutorial() => new()
    {
        MainTutorialStatus = MainTutorialStatus.End,
        OpenFunctionStatus = TutorialOpenFunctionStatus.All,
        GatherTutorialStatus = GatherTutorialStatus.End,
        AccessoryTutorialStatus = AccessoryTutorialStatus.End,
        GuildTutorialStatus = GuildTutorialStatus.End,
        ColosseumTutorialStatus = ColosseumTutorialStatus.End,
        AccessoryDissolutionTutorialStatus = AccessoryDissolutionTutorialStatus.End,
        QuestJoiningTutorialStatus = QuestJoiningTutorialStatus.End,
        MultiPlayTutorialStatus = MultiPlayTutorialStatus.End,
        ReviewTutorialStatus = ReviewTutorialStatus.End,
        GuildBattleTutorialStatus = GuildBattleTutorialStatus.End,
        TicketQuestTutorialStatus = TicketQuestTutorialStatus.End,
    };

    public InitialUserDataResponse Everything(Player player) => new()
    {
        UserResponse = User(player),
        JewelResponse = Jewels(player),
        UserCharacterResponses = characters.Of(player),
        GrowMaterialResponses = GrowMaterials(player),
        UserAvatarResponse = new() { Parts = [], Colors = [] },
        UserEmotionAndPositionResponse = new() { AllEmotions = [], PositionSettings = [] },
        UserVoiceResponses = [],
        AccessoryListResponse = new() { AccessoryResponses = [], MaxHasNum = AccessoryLimit },
        AccessoryMaterialResponses = [],
        AccessoryRecipeListResponse = new() { AccessoryRecipeResponses = [] },
        CrafterResponses = [],
        JobInfoResponse = jobs.Of(player),
        UserQuestStatusResponse = Quests(player),
        UserMainQuestAreaMapTreasureResponse = [],
        DeckListResponse = decks.Of(player),
        UserGachaTicketResponses = [],
        UserGiftHistoryResponses = GiftHistory(player),
        ColosseumInfo = ColosseumRecords.Of(player),
        UserCharacterBookResponses = [],
        UserAccessoryBookResponses = [],
        UserQuestTicketResponses = [],
        UserBlackListIds = [],
        UserItemResponses = Items(player),
        UserTutorialResponse = Tutorial(),
        UserLobbyInvitationTextResponses = [],
        UserMainQuestTriggerArticleResponses = [],
        UserQuestClearOnetimeRewardStatusResponses = [],
        UserQuestClearLoopRewardStatusResponses = [],
        UserGuildPromptResponses = [],
    };
}
