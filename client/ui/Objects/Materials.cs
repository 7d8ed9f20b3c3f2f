using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Data.Cooking;
using Solvane.Quorin.Data.Gather;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Cooking;
using Solvane.Share.Responses.Gather;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Features.SolvaneObject;

/// <summary>Lets characters grow.</summary>
public class GrowMaterialObject : SolvaneObjectBase
{
    public GrowMaterialObject(SolvaneObjectResponse entry)
        : this(entry, GrowMaterialMasterCache.ByMaterialId[entry.ObjectId])
    {
    }

    private GrowMaterialObject(SolvaneObjectResponse entry, GrowMaterialMasterResponse master)
        : base(entry, IconResources.GetIconSpriteAsync(master)) => (Name, Description, Rank) = (master.Name, master.Desc, (AccessoryRank)master.Rank);

    public AccessoryRank Rank { get; }

    public override int GetUserHasNum() => ApplicationContext.Current.User.GrowMaterialList.ByKey.GetValueOrDefault(ObjectId)?.Num ?? 0;
}

/// <summary>What accessories are made of.</summary>
public class AccessoryMaterialObject : SolvaneObjectBase
{
    public AccessoryMaterialObject(SolvaneObjectResponse entry)
        : this(entry, AccessoryMaterialMasterCache.ByAccessoryMaterialId[entry.ObjectId])
    {
    }

    private AccessoryMaterialObject(SolvaneObjectResponse entry, AccessoryMaterialMasterResponse master)
        : base(entry, IconResources.GetIconWithFrameSpriteAsync(master)) =>
        (Name, Description, Rank, Category) = (master.Name, master.Desc, (AccessoryRank)master.Rank, master.AccessoryMaterialCategory);

    public AccessoryRank Rank { get; }

    public AccessoryMaterialCategory Category { get; }

    public static AccessoryMaterialObject CreateByMaterialIdAndNum(int materialId, int num) =>
        new(new() { ObjectCategory = ObjectCategory.AccessoryMaterial, ObjectId = materialId, Num = num });

    public override int GetUserHasNum() => ApplicationContext.Current.User.AccessoryMaterialList.GetHasNumByMaterialId(ObjectId);

    public override IObservable<Unit> NavigateToPopupInfo(bool isImproperMoreNavigate) => Ask(new AccessoryMaterialDetailSceneArgs(ObjectId, isMaterial: true, isImproperMoreNavigate));
}

/// <summary>What guilds cook with.</summary>
public class CookingMaterialObject : SolvaneObjectBase
{
    public CookingMaterialObject(SolvaneObjectResponse entry)
        : this(entry, CookingMaterialMasterCache.ByMaterialId[entry.ObjectId])
    {
    }

    private CookingMaterialObject(SolvaneObjectResponse entry, CookingMaterialMasterResponse master)
        : base(entry, IconResources.GetIconWithFrameSpriteAsync(master)) =>
        (Name, Description, Rank, Category) = (master.Name, master.Desc, master.Rank, master.CookingMaterialCategory);

    public CookingRank Rank { get; }

    public CookingMaterialCategory Category { get; }

    public static CookingMaterialObject CreateByMaterialIdAndNum(int materialId, int num) =>
        new(new() { ObjectCategory = ObjectCategory.PotIngredient, ObjectId = materialId, Num = num });
}

/// <summary>Makes gathering go better.</summary>
public class GatherCrystalObject : SolvaneObjectBase
{
    public GatherCrystalObject(SolvaneObjectResponse entry)
        : this(entry, GatherCrystalMasterCache.ByCrystalId[entry.ObjectId])
    {
    }

    private GatherCrystalObject(SolvaneObjectResponse entry, GatherCrystalMasterResponse master)
        : base(entry, IconResources.GetIconSpriteAsync(master)) => (Name, Description) = (master.Name, master.Description);

    public override int GetUserHasNum() => Num;
}
