using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Home.Scripts;

namespace Solvane.Quorin.Areas.Home.Presenters;

/// <summary>Draws the face of a party member, bright while that one stands in front.</summary>
public class FaceIconPresenter : PagerItemPresenter
{
    [Stored]
    public ImageElement FaceIconImage { get; set; } = null!;

    [Stored]
    public ValueColorTint ColorTint { get; set; } = null!;

    public override void Initialize(IPagerItem item)
    {
        base.Initialize(item);
        if (item is FaceIcon face)
        {
            face.FaceIconSprite.SubscribeToImage(FaceIconImage).AddTo(LifetimeDisposables);
            face.IsSelected.SubscribeToColorTint(ColorTint).AddTo(LifetimeDisposables);
        }
    }
}

/// <summary>A plain dot for a page.</summary>
public class DefaultPagerIconPresenter : PagerItemPresenter
{
    [Stored]
    public ToggleSprite IconToggleSprite { get; set; } = null!;

    public override void Initialize(IPagerItem item) => item.IsSelected.SubscribeToToggleSprite(IconToggleSprite).AddTo(LifetimeDisposables);
}
