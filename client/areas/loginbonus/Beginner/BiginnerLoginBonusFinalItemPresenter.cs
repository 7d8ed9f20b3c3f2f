/*
 * Shows the pictures of the last reward and counts down to it. Initialize must run before
 * UpdateDisp, because it creates the counter and keeps the scene parameters that UpdateDisp passes
 * on to the digit panel.
 */
using Solvane.Quorin.Areas.LoginBonus.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.LoginBonus.Presenters;

/// <summary>The very last reward, and how many days it is away.</summary>
public sealed class BiginnerLoginBonusFinalItemPresenter : SolvanePresenterBase<Unit>
{
    private SceneSharedParameters sceneShared = null!;

    [Stored]
    public ImageElement ItemText { get; set; } = null!;

    [Stored]
    public ImageElement ItemImage { get; set; } = null!;

    [Stored]
    public ImageElement Day { get; set; } = null!;

    [Stored]
    public NumberImagesPanelPresenter NumberImagesPanelPresenter { get; set; } = null!;

    public ReactiveProperty<int> LeftCount { get; private set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared) => (this.sceneShared, LeftCount) = (sceneShared, new(0));

    public void UpdateDisp(BeginnerLoginBonusDetailInfo info)
    {
        Show(LoginBonusAssets.GetBeginnerFinalItemTextSpriteAsync(info.BonusId), ItemText);
        Show(LoginBonusAssets.GetBeginnerFinalItemSpriteAsync(info.BonusId), ItemImage);
        Show(LoginBonusAssets.GetDayTextSpriteAsync(), Day);
        // With a final count of 7 and a current count of 3 the counter gets 4. It is set before
        // the panel receives it, so the panel doesn't start from 0.
        LeftCount.Value = info.FinalFeaturedItemCount - info.CurrentCount;
        NumberImagesPanelPresenter.Initialize(new(LeftCount), sceneShared);

        // The subscription is kept in LifetimeDisposables, so it ends with the presenter.
        void Show(IObservable<Sprite?> picture, ImageElement image) => picture.SubscribeToImage(image, invalidateMeasureOnChange: true).AddTo(LifetimeDisposables);
    }
}
