using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Features.SolvaneObject;

/// <summary>
/// What the server's entry for a thing stands for. There is a class for each kind of thing, which knows its name and its icon,
/// how many of it the player has, and how many more there is room for.
/// </summary>
public abstract class SolvaneObjectBase(SolvaneObjectResponse entry, AsyncSpriteCache icon) : ISolvaneObject
{
    public ObjectCategory ObjectCategory { get; } = entry.ObjectCategory;

    public int ObjectId { get; } = entry.ObjectId;

    public virtual string Name { get; protected init; } = entry.Name;

    public virtual string Description { get; protected init; } = entry.Description;

    public string Unit { get; } = entry.ObjectCategory.GetUnit();

    public bool IsGuild => false;

    public int Num { get; } = entry.Num;

    public virtual AsyncSpriteCache Icon { get; set; } = icon;

    public string NameWithNumText => ObjectCategory.NameWithNum(Name, Num);

    public virtual Visibility IconNumVisibility { get; set; }

    public virtual bool IsNew { get; set; } = entry.IsNew;

    public static ISolvaneObject Create(SolvaneObjectResponse entry) => entry.ObjectCategory switch
    {
        ObjectCategory.Jewel or ObjectCategory.PaidJewel => new JewelObject(entry),
        ObjectCategory.Gil => new GilObject(entry),
        ObjectCategory.RareMedal => new MedalObject(entry),
        ObjectCategory.FriendPoint => new GachaPointObject(entry),
        ObjectCategory.GoisuPoint => new GoisuPointObject(entry),
        ObjectCategory.JobPoint => new JobPointObject(entry),
        ObjectCategory.Character => new CharacterObject(entry),
        ObjectCategory.CharacterGrowMaterial => new GrowMaterialObject(entry),
        ObjectCategory.Accessory => new AccessoryObject(entry),
        ObjectCategory.AccessoryMaterial => new AccessoryMaterialObject(entry),
        ObjectCategory.GatherBoostItem => new GatherCrystalObject(entry),
        ObjectCategory.ConsumableItem => new ItemObject(entry),
        ObjectCategory.ItemSet => new SetItemObject(entry),
        ObjectCategory.GachaTicket => new GachaTicketObject(entry),
        ObjectCategory.QuestTicket => new QuestTicketObject(entry),
        ObjectCategory.Emotion => new EmotionObject(entry),
        ObjectCategory.Voice => new VoiceObject(entry),
        ObjectCategory.Stamp => new StampObject(entry),
        ObjectCategory.DeckSlotExtension => new DeckNumExtensionObject(entry),
        ObjectCategory.StaminaBoostCount => new ApBoostCountObject(entry),
        ObjectCategory.SkillReserveCount => new SkillReserveCountObject(entry),
        ObjectCategory.FriendSlot => new FriendNumObject(entry),
        ObjectCategory.CrafterMaxLevelExtension => new AdditionalCrafterMaxLevelObject(entry),
        ObjectCategory.Hairstyle => new AvatarPartObject(entry, AvatarPartCategory.Hair),
        ObjectCategory.AvatarFace => new AvatarPartObject(entry, AvatarPartCategory.Face),
        ObjectCategory.Costume => new AvatarPartObject(entry, AvatarPartCategory.Cloth),
        ObjectCategory.AvatarWeapon => new AvatarPartObject(entry, AvatarPartCategory.Weapon),
        ObjectCategory.Title => new TitleObject(entry),
        ObjectCategory.PotIngredient => new CookingMaterialObject(entry),
        _ => throw new NotImplementedException($"cannnot create ISolvaneObject ObjectCategory:{entry.ObjectCategory} ObjectId:{entry.ObjectId}"),
    };

    /// <summary>How many the player has; -1 for what isn't counted.</summary>
    public virtual int GetUserHasNum() => -1;

    /// <summary>How many more there is room for; none without a limit.</summary>
    public virtual long? GetAddLimitNum() => null;

    public virtual IObservable<Unit> NavigateToPopupInfo(bool isImproperMoreNavigate) =>
        Ask(new SolvaneObjectSimpleDetailPopupSceneArgs(this));

    public AsyncSpriteCache GetDummyIcon() => new((Sprite?)null);

    protected static AsyncSpriteCache BuiltIn(string icon) => new(Resources.Load<Sprite>($"Icons/{icon}"));

    protected static IObservable<Unit> Ask(SceneArgsBase popup) =>
        NavigationService.Current.ShowPopupAsync(popup);
}
