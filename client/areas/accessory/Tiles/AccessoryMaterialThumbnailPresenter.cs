using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>The tiles of materials, of which one may stand out.</summary>
public sealed class AccessoryMaterialScrollListPresenter : TileListPresenterBase<AccessoryMaterialThumbnail, AccessoryMaterialThumbnailPresenter>
{
    private AccessoryMaterialThumbnail? focused;

    public void Focus(AccessoryMaterialThumbnail thum)
    {
        focused?.IsFocused.Value = false;
        (focused, thum.IsFocused.Value) = (thum, true);
    }
}

/// <summary>The tile of a material, with how much of it the player has.</summary>
public sealed class AccessoryMaterialThumbnailPresenter : TilePresenterBase<AccessoryMaterialThumbnail>
{
    private const int DispMaxNum = 999;

    [Stored]
    public ImageElement Frame { get; set; } = null!;

    [Stored]
    public DynamicImage Icon { get; set; } = null!;

    [Stored]
    public ImageElement Rank { get; set; } = null!;

    [Stored]
    public TextElement Num { get; set; } = null!;

    [Stored]
    public UIElement FocusFlame { get; set; } = null!;

    /// <summary>Greys the tile.</summary>
    [Stored]
    public UIElement Filter { get; set; } = null!;

    [Stored]
    public AccessorySpriteSelector SpriteSelector { get; set; } = null!;

    public override void ReplaceModel(AccessoryMaterialThumbnail model)
    {
        base.ReplaceModel(model);
        var material = model.AccessoryMaterial;
        (Frame.Source!.Sprite, Rank.Sprite) = (SpriteSelector.GetFrameSprite(material.Rank), SpriteSelector.GetRankSprite(material.Rank));
        (Num.Text, Name.Text) = (material.Num.ToCounterStopText(DispMaxNum), material.Name.ToTruncatedText(DispNameLength));
        Icon.Bind(material.IconWithoutFrame).AddTo(ModelDependentDisposables);
        model.IsFiltered.SubscribeToShowInPlace(Filter).AddTo(ModelDependentDisposables);
        model.IsFocused.SubscribeToShowInPlace(FocusFlame).AddTo(ModelDependentDisposables);
    }

    protected override IObservable<Unit>? OnTap()
    {
        if (Model.OnClickEvent is not null)
        {
            SolvaneAudioPlayer.SE.Play(Model.IsFiltered.Value ? "SE_0012" : "SE_0000");
        }

        return Model.OnClickEvent?.Invoke(Model);
    }

    protected override IObservable<Unit>? OnLongPress() => Model.LongTapEvent?.Invoke(Model);
}
