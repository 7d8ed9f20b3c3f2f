namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>A material as an item of a list.</summary>
public sealed class AccessoryMaterialThumbnail(AccessoryMaterial material) : DisposableLogicBase
{
    public AccessoryMaterial AccessoryMaterial => material;

    /// <summary>Greyed, as of no use on this screen.</summary>
    public ReactiveProperty<bool> IsFiltered { get; } = new(false);

    public ReactiveProperty<bool> IsFocused { get; } = new(false);

    public Func<AccessoryMaterialThumbnail, IObservable<Unit>>? OnClickEvent { get; set; }

    public Func<AccessoryMaterialThumbnail, IObservable<Unit>>? LongTapEvent { get; set; }

    /// <summary>One for each material that the player has any of.</summary>
    public static AccessoryMaterialThumbnail[] GetThumbnails() =>
        [.. ApplicationContext.Current.User.AccessoryMaterialList.All.Where(static material => material.Num > 0).Select(static material => new AccessoryMaterialThumbnail(material))];

    public static AccessoryMaterialThumbnail[] GetSorted(AccessoryMaterialThumbnail[] thums, AccessoryMaterialSortType sortType)
    {
        Func<AccessoryMaterial, long>? key = sortType switch
        {
            AccessoryMaterialSortType.Acquired => static material => material.GetDate.Ticks,
            AccessoryMaterialSortType.Rarity => static material => (long)material.Rank,
            AccessoryMaterialSortType.OwnedCount => static material => material.Num,
            AccessoryMaterialSortType.Tradable => static material => material.CanDeal ? 1 : 0,
            _ => null,
        };
        return key is null
            ? thums
            : [.. thums.OrderBy(static thum => thum.IsFiltered.Value).ThenByDescending(thum => key(thum.AccessoryMaterial)).ThenBy(static thum => thum.AccessoryMaterial.Key)];
    }

    public static AccessoryMaterialThumbnail[] GetWithoutHidden(AccessoryMaterialThumbnail[] thums, AccessoryMaterialCategoryHideType filterType) =>
        Array.FindAll(thums, thum => !AccessoryMaterialCategoryExtension.HasFlag(thum.AccessoryMaterial.AccessoryMaterialCategory, filterType));

    public static void SetFilterWithCanDeal(AccessoryMaterialThumbnail[] thums) => Array.ForEach(thums, static thum => thum.IsFiltered.Value = !thum.AccessoryMaterial.CanDeal);
}
