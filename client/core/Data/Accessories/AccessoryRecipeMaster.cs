using MessagePack;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>How an accessory is made. Everybody shares the instance of the master data.</summary>
[MessagePackObject(AllowPrivate = true)]
public sealed partial class AccessoryRecipeMaster(AccessoryRecipeMasterResponse response)
{
    [Key(0)]
    private readonly AccessoryRecipeMasterResponse response = response;

    public int RecipeId => response.RecipeId;

    /// <summary>The accessory that the recipe makes at its lowest quality.</summary>
    public int BaseAccessoryId => response.BaseAccessoryId;

    public string Name => response.Name;

    public string Desc => response.Desc;

    public CraftCategory CraftCategory => (CraftCategory)response.CraftCategory;

    public int RequireLevel => response.RequireLevel;

    public bool IsNeedReleaseKey => response.IsNeedReleaseKey;

    public DateTime ReleaseDateTime => response.ReleaseDateTime;

    public DateTime CloseDateTime => response.CloseDateTime;

    public AccessoryBookViewType AccessoryBookViewType => response.AccessoryBookViewType;

    /// <summary>Getting one of these materials releases the recipe.</summary>
    public int[] KeyMaterialIds => response.KeyMaterialIds;

    public AsyncSpriteCache Icon => IconResources.GetIconSpriteAsync(response);

    public AsyncSpriteCache IconLarge => IconResources.GetIconLargeSpriteAsync(response);
}
