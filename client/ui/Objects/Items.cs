using Solvane.Quorin.Data.Gacha;
using Solvane.Quorin.Data.Item;
using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Gacha;
using Solvane.Share.Responses.Item;
using Solvane.Share.Responses.Quest;
using Solvane.Share.Responses.SolvaneObject;
using Talmet.Core;

namespace Solvane.Quorin.Features.SolvaneObject;

/// <summary>Something that players use up.</summary>
public class ItemObject : SolvaneObjectBase
{
    public ItemObject(SolvaneObjectResponse entry)
        : this(entry, ItemMasterCache.ByItemId[entry.ObjectId])
    {
    }

    private ItemObject(SolvaneObjectResponse entry, ItemMasterResponse master)
        : base(entry, IconResources.GetIconSpriteAsync(master)) => (Master, Name, Description) = (master, master.Name, master.Desc);

    public ItemMasterResponse Master { get; }

    public int ItemId => ObjectId;

    public ItemEffectType EffectType => Master.EffectType;

    public int EffectValue => Master.EffectValue;

    public bool EnableOfDate => !(SystemClock.Now < Master.UseFromDate) && !(GetUseToDate() < SystemClock.Now);

    private UserItemResponse? Held => ApplicationContext.Current.User.UserItems?.ByKey.GetValueOrDefault(ObjectId);

    public static ItemObject GetByIdAndNum(int objectId, int num) =>
        new(new() { ObjectCategory = ObjectCategory.ConsumableItem, ObjectId = objectId, Num = num });

    /// <summary>Until when it can be used: until the earlier of the item's own date and that of the player's.</summary>
    public DateTime? GetUseToDate()
    {
        var (own, held) = (Master.UseToDate, Held?.UseToDate.ToNullable());
        return own < held ? own : held ?? own;
    }

    public override int GetUserHasNum() => Held is { } held && !(held.UseToDate.ToNullable() < SystemClock.Now) ? held.Num : 0;
}

/// <summary>Several things in one.</summary>
public class SetItemObject : SolvaneObjectBase
{
    public SetItemObject(SolvaneObjectResponse entry)
        : this(entry, SetMasterCache.BySetId[entry.ObjectId])
    {
    }

    private SetItemObject(SolvaneObjectResponse entry, SetMasterResponse master)
        : base(entry, IconResources.GetIconSpriteAsync(master)) =>
        (Name, Description, SetItems) = (master.Name, master.Desc, [.. master.Items.Select(Create)]);

    public ISolvaneObject[] SetItems { get; }

    /// <summary>As many sets as there is room for the thing that there is least room for.</summary>
    public override long? GetAddLimitNum() => SetItems
        .GroupBy(static item => item.ObjectCategory)
        .Select(static kind => ((SolvaneObjectBase)kind.First()).GetAddLimitNum() / Math.Max(kind.Sum(static item => (long)item.Num), 1))
        .Min();
}

public class GachaTicketObject : SolvaneObjectBase
{
    public GachaTicketObject(SolvaneObjectResponse entry)
        : this(entry, GachaTicketMasterCache.ByTicketId[entry.ObjectId])
    {
    }

    private GachaTicketObject(SolvaneObjectResponse entry, GachaTicketMasterResponse master)
        : base(entry, IconResources.GetIconSpriteAsync(master)) => (Name, Description) = (master.Name, master.Desc);

    public int TicketId => ObjectId;

    public override int GetUserHasNum() => ApplicationContext.Current.User.UserGachaTickets.GetGachaTicketNum(ObjectId);
}

public class QuestTicketObject : SolvaneObjectBase
{
    public QuestTicketObject(SolvaneObjectResponse entry)
        : this(entry, QuestTicketMasterCache.ByTicketId[entry.ObjectId])
    {
    }

    private QuestTicketObject(SolvaneObjectResponse entry, QuestTicketMasterResponse master)
        : base(entry, IconResources.GetIconSpriteAsync(master)) => (Name, Description) = (master.Name, master.Desc);
}
