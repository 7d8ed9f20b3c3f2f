using Solvane.Quorin.Data.Accessory;
using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>One accessory as it is shown in full, be it the player's or on sale. Only its lock follows later changes.</summary>
public sealed class AccessoryDetailInfo : DisposableLogicBase
{
    public AccessoryDetailInfo(Accessory accessory, AccessoryDetailType accessoryDetailType)
        : this(accessory.AccessoryId, accessory.BaseSkills, accessory.ExtraSkills, accessory.CrafterName, accessory.Uid, accessory.UserAccessoryId)
    {
        AccessoryDetailType = accessoryDetailType;
        LockedDateTime = accessory.LockedDateTime;
        Luck = accessory.Luck;
        LuckBonusResponses = accessory.LuckBonusResponses;
        ActiveLuckBonusSkills = accessory.ActiveLuckBonusSkills;
        IsUsed = accessory.IsUsed;
        CanDeal = accessory.CanDeal;
    }

    /// <summary>One that is on sale at the market, or was.</summary>
    public AccessoryDetailInfo(int accessoryId, ISupportSkill[] baseSkills, ISupportSkill[] extraSkills, string? crafterName, uint uid = 0, long userAccessoryId = 0) =>
        (AccessoryId, BaseSkills, ExtraSkills, CrafterName, Uid, UserAccessoryId) = (accessoryId, baseSkills, extraSkills, crafterName, uid, userAccessoryId);

    public AccessoryDetailType AccessoryDetailType { get; } = AccessoryDetailType.BazaarItem;

    public ReactiveProperty<DateTime?> LockedDateTime { get; } = new();

    public long UserAccessoryId { get; }

    /// <summary>Its owner.</summary>
    public uint Uid { get; }

    public int AccessoryId { get; }

    public int Luck { get; }

    public AccessoryLuckBonusResponse[] LuckBonusResponses { get; } = [];

    public bool IsUsed { get; }

    public bool CanDeal { get; } = true;

    public string? CrafterName { get; }

    public ISupportSkill[] BaseSkills { get; }

    public ISupportSkill[] ExtraSkills { get; }

    public ISupportSkill[] ActiveLuckBonusSkills { get; } = [];

    public AccessoryMaster Master => AccessoryMasterCache.ByAccessoryId[AccessoryId];

    /// <summary>The numbers of its extra skills among those that each slot may hold.</summary>
    public Dictionary<int, int[]> ExtraSkillNumbersBySlot => ExtraSkills.OfType<AccessorySupportSkill>()
        .GroupBy(static skill => skill.Slot, static skill => skill.Number)
        .ToDictionary(static slot => slot.Key, static slot => slot.ToArray());

    /// <summary>Locks it if it isn't locked, and the reverse.</summary>
    public IObservable<Unit> ToggleLock() => Accessory.Lock(UserAccessoryId, LockedDateTime.Value is not null).Select(time =>
    {
        ApplicationContext.Current.User.AccessoryList.ByKey.GetValueOrDefault(UserAccessoryId)?.LockedDateTime.Value = time;
        LockedDateTime.Value = time;
        return Unit.Default;
    });
}
