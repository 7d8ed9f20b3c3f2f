using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>A material, an accessory or another item in the frame of its rank, with a count.</summary>
public sealed class AccessoryItemPicture : ScriptComponent
{
    [Stored]
    public ImageElement Frame { get; set; } = null!;

    [Stored]
    public DynamicImage Icon { get; set; } = null!;

    [Stored]
    public ImageElement Quality { get; set; } = null!;

    [Stored]
    public TextElement Num { get; set; } = null!;

    [Stored]
    public AccessorySpriteSelector SpriteSelector { get; set; } = null!;

    public bool IsDimmed
    {
        set => Icon.Image.Color = Frame.Source!.Color = value ? SolvaneColor.UIFontColor.Gray : Color.White;
    }

    /// <param name="countColor">White if none.</param>
    /// <param name="hasQuality">False if an accessory stands for all that its recipe makes.</param>
    public void ShowItem(ISolvaneObject item, bool hasCount = true, Color? countColor = null, bool hasQuality = true)
    {
        var master = (item as AccessoryObject)?.Master;
        Frame.Source!.Sprite = SpriteSelector.GetFrameSprite(GetRank(item));
        Icon.Bind(item.Icon);
        Quality.Sprite = master is null ? null : SpriteSelector.GetQualitySprite(master.Quality, master.IsFashionable);
        Quality.ShowInPlace(hasQuality && master is not null);
        Num.Text = hasCount ? item.Num.AsCount().ToEnclosedInColorTag(countColor ?? Color.White) : "";
    }

    /// <summary>What is neither an accessory nor a material is of the lowest.</summary>
    public static AccessoryRank GetRank(ISolvaneObject item) => item switch
    {
        AccessoryObject accessory => accessory.Rank,
        AccessoryMaterialObject material => material.Rank,
        GrowMaterialObject material => material.Rank,
        _ => AccessoryRank.N,
    };

    /// <summary>The colour of a count that is, or isn't, enough.</summary>
    public static Color GetCountColor(bool isEnough) => isEnough ? SolvaneColor.UIFontColor.Increase : SolvaneColor.UIFontColor.Warning;
}
