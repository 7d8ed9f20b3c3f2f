using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The picture of an accessory in the frame of its rank, with its quality and luck. It takes no taps.</summary>
public sealed class AccessoryThumbnailLightPresenter : SolvanePresenterBase<AccessoryThumbnail>
{
    [Stored]
    public ImageElement Frame { get; set; } = null!;

    [Stored]
    public DynamicImage Icon { get; set; } = null!;

    [Stored]
    public ImageElement Quality { get; set; } = null!;

    [Stored]
    public ImageElement Rank { get; set; } = null!;

    [Stored]
    public UIElement LuckPanel { get; set; } = null!;

    [Stored]
    public TextElement Luck { get; set; } = null!;

    [Stored]
    public AccessorySpriteSelector SpriteSelector { get; set; } = null!;

    /// <summary>Greys the picture of what the player doesn't have or can't make.</summary>
    public bool IsDimmed
    {
        set => Icon.Image.Color = Frame.Source!.Color = value ? SolvaneColor.UIFontColor.Gray : Color.White;
    }

    public override void Initialize(AccessoryThumbnail presenterArgument, SceneSharedParameters sceneShared) => ShowAccessory(presenterArgument.Accessory.Value);

    public void ShowAccessory(Accessory accessory) => ShowAccessory(accessory.Master, accessory.Luck);

    public void ShowAccessory(AccessoryMaster master, int luck = 0) => Fill(master, hasQuality: true, luck);

    /// <summary>What a recipe makes, whatever its quality turns out to be.</summary>
    public void ShowRecipe(AccessoryMaster master) => Fill(master, master.IsFashionable, luck: 0);

    private void Fill(AccessoryMaster master, bool hasQuality, int luck)
    {
        Frame.Source!.Sprite = SpriteSelector.GetFrameSprite(master.Rank);
        Icon.Bind(master.Icon);
        Rank.Sprite = SpriteSelector.GetRankSprite(master.Rank);
        Quality.Sprite = SpriteSelector.GetQualitySprite(master.Quality, master.IsFashionable);
        Quality.ShowInPlace(hasQuality);
        Luck.Text = $"{luck}";
        LuckPanel.ShowInPlace(luck > 0);
    }
}

public static class AccessoryThumbnailPanels
{
    /// <summary>Puts a picture of each accessory on the panel, in place of what stood there.</summary>
    public static void ShowAccessories(this PanelBase panel, AccessoryThumbnailLightPresenter template, IEnumerable<Accessory> accessories) =>
        panel.Refill(template, accessories, static (picture, accessory) => picture.ShowAccessory(accessory));
}
