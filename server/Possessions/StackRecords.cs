using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Gacha;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Item;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>A player's stacks as clients see them. Each list is the whole stock.</summary>
internal sealed class StackRecords(GameTables tables, Stacks stacks, Hooks hooks, TimeProvider time)
    : IFills<UserResponse>, IFills<SolvaneUserDataResponse>, IFills<InitialUserDataResponse>
{
    private static readonly (ObjectCategory Things, AvatarPartCategory Parts)[] avatarParts =
    [
        (ObjectCategory.Hairstyle, AvatarPartCategory.Hair),
        (ObjectCategory.AvatarFace, AvatarPartCategory.Face),
        (ObjectCategory.Costume, AvatarPartCategory.Cloth),
        (ObjectCategory.AvatarWeapon, AvatarPartCategory.Weapon),
    ];

    public int Order => HookOrder.Possessions;

    public void Fill(Player player, UserResponse record)
    {
        record.FrindPoint = Points(player);
        record.Stamps = Stamps(player);
        record.AdditionalFriendNum = stacks.Held(player, ObjectCategory.FriendSlot);
        record.AdditionalSkillReserveCount = stacks.Held(player, ObjectCategory.SkillReserveCount);
        record.DeckNumPlus = Enum.GetValues<RoleType>().Where(static role => role != RoleType.None)
            .ToDictionary(static role => role, role => stacks.Held(player, ObjectCategory.DeckSlotExtension, (int)role));
    }

    public void Fill(Player player, SolvaneUserDataResponse record)
    {
        record.Jewels = Jewels(player);
        record.GrowMaterials = GrowMaterials(player);
        record.AccessoryMaterials = AccessoryMaterials(player);
        record.Items = Items(player);
        record.UserGachaTickets = GachaTickets(player);
        record.QuestTickets = QuestTickets(player);
        record.Stamps = Stamps(player);
        record.Emotions = Emotions(player);
        record.Voices = Voices(player);
        record.Avatar = Avatar(player);
    }

    public void Fill(Player player, InitialUserDataResponse record)
    {
        record.JewelResponse = Jewels(player);
        record.GrowMaterialResponses = GrowMaterials(player);
        record.AccessoryMaterialResponses = AccessoryMaterials(player);
        record.UserItemResponses = Items(player);
        record.UserGachaTicketResponses = GachaTickets(player);
        record.UserQuestTicketResponses = QuestTickets(player);
        record.UserEmotionAndPositionResponse = Emotions(player);
        record.UserVoiceResponses = Voices(player);
        record.UserAvatarResponse = Avatar(player);
    }

    public JewelResponse Jewels(Player player) =>
        new() { FreeJewel = stacks.Held(player, ObjectCategory.Jewel), PayJewel = stacks.Held(player, ObjectCategory.PaidJewel) };

    public GamePointResponse Points(Player player) => new()
    {
        Gil = stacks.Held(player, ObjectCategory.Gil),
        Medal = stacks.Held(player, ObjectCategory.RareMedal),
        FrindPoint = stacks.Held(player, ObjectCategory.FriendPoint),
        GoisuPoint = stacks.Held(player, ObjectCategory.GoisuPoint),
        JobPoint = stacks.Held(player, ObjectCategory.JobPoint),
    };

    public GrowMaterialResponse[] GrowMaterials(Player player) =>
        [.. stacks.Of(player, ObjectCategory.CharacterGrowMaterial).Select(static stack => new GrowMaterialResponse { MaterialId = stack.Id, Num = stack.Count })];

    public AccessoryMaterialResponse[] AccessoryMaterials(Player player) =>
    [
        .. stacks.Of(player, ObjectCategory.AccessoryMaterial).Select(stack =>
            new AccessoryMaterialResponse { AccessoryMaterialId = stack.Id, Uid = player.Uid, Num = stack.Count, GetDate = time.ToLocal(stack.Gained) }),
    ];

    public UserItemResponse[] Items(Player player) =>
        [.. stacks.Of(player, ObjectCategory.ConsumableItem).Select(static stack => new UserItemResponse { ItemId = stack.Id, Num = stack.Count })];

    public UserGachaTicketResponse[] GachaTickets(Player player) =>
        [.. stacks.Of(player, ObjectCategory.GachaTicket).Select(static stack => new UserGachaTicketResponse { TicketId = stack.Id, Num = stack.Count })];

    public UserQuestTicketResponse[] QuestTickets(Player player) =>
    [
        .. from stack in stacks.Of(player, ObjectCategory.QuestTicket)
           join ticket in tables.Master.QuestTicketMasterResponses on stack.Id equals ticket.TicketId
           select new UserQuestTicketResponse { TicketId = stack.Id, Uid = player.Uid, Num = stack.Count, Name = ticket.Name, Desc = ticket.Desc, CanDeal = ticket.CanDeal },
    ];

    /// <summary>The palette is filled in by the area that keeps it.</summary>
    public UserStampResponse Stamps(Player player) =>
        hooks.Fill(player, new UserStampResponse { StampIds = stacks.Owned(player, ObjectCategory.Stamp), PageSetting = [] });

    /// <summary>The positions are filled in by the area that keeps them.</summary>
    public UserEmotionAndPositionResponse Emotions(Player player) =>
        hooks.Fill(player, new UserEmotionAndPositionResponse { AllEmotions = stacks.Owned(player, ObjectCategory.Emotion), PositionSettings = [] });

    public UserVoiceResponse[] Voices(Player player) => [.. stacks.Owned(player, ObjectCategory.Voice).Select(static id => new UserVoiceResponse { VoiceId = id })];

    public UserAvatarResponse Avatar(Player player) => hooks.Fill(player, new UserAvatarResponse
    {
        Parts =
        [
            .. from kind in avatarParts
               from id in stacks.Owned(player, kind.Things)
               select new UserAvatarPartResponse { PartCategory = kind.Parts, PartId = id },
        ],
        Colors =
        [
            .. from color in tables.Master.AvatarColorMasterResponses
               where color.AcquireType != AvatarPartAcquireType.Individual
               select new UserAvatarColorResponse { PartCategory = color.PartCategory, ColorId = color.ColorId },
        ],
    });
}
