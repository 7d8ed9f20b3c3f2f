using Solvane.Quorin.Areas.LoginBonus.Scripts;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.UI.EngineUI;

namespace Solvane.Quorin.Areas.LoginBonus.Presenters;

/// <summary>The last reward of each page, side by side.</summary>
public sealed class BeginnerLoginBonusFeaturedItemListPresenter : SolvanePresenterBase<Unit>
{
    private SceneSharedParameters sceneShared = null!;

    [Stored]
    public StackPanel ItemListParent { get; set; } = null!;

    [Stored]
    public BeginnerLoginBonusFeaturedItemPresenter ItemPrefab { get; set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared) => this.sceneShared = sceneShared;

    public void CreateItemList(BeginnerLoginBonusDetailInfo info)
    {
        ItemListParent.Clear();
        BeginnerLoginBonusFeaturedItemPresenter? today = null;
        foreach (var (page, day, _) in info.FeaturedItems)
        {
            var item = ItemListParent.AddCopy(ItemPrefab.SceneObject, ItemListParent.Transform.ChildCount).GetComponent<BeginnerLoginBonusFeaturedItemPresenter>()!;
            var state = LoginBonusRewardState.Of(day, info.CurrentCount);
            item.Initialize(new(info.BonusId, page, state, page == info.PageNo), sceneShared);
            today = state == LoginBonusRewardState.Today ? item : today;
        }

        today?.PlayGetAnimation();
    }
}

/// <param name="AnimationParam">One of <see cref="LoginBonusRewardState"/>.</param>
public sealed record BeginnerLoginBonusFeaturedItemPresenterArg(int LoginBonusId, int PageNo, int AnimationParam, bool IsCurrentPage);

/// <summary>The last reward of a page, in pictures of its own.</summary>
public sealed class BeginnerLoginBonusFeaturedItemPresenter : SolvanePresenterBase<BeginnerLoginBonusFeaturedItemPresenterArg>
{
    private static readonly Color ReceivedColor = Color.Parse("#8F889C");

    /// <summary>The title of the page.</summary>
    [Stored]
    public ImageElement Page { get; set; } = null!;

    [Stored]
    public ImageElement ItemImage { get; set; } = null!;

    /// <summary>Marks the page that the player is on.</summary>
    [Stored]
    public ImageElement Backlight { get; set; } = null!;

    [Stored]
    public EffectController GetEffect { get; set; } = null!;

    [Stored]
    public GraphicGroup GraphicGroup { get; set; } = null!;

    public override void Initialize(BeginnerLoginBonusFeaturedItemPresenterArg presenterArgument, SceneSharedParameters sceneShared)
    {
        var (bonusId, page, state, isCurrentPage) = presenterArgument;
        LoginBonusAssets.GetSheetTitleSpriteAsync(page).SubscribeToImage(Page, invalidateMeasureOnChange: true).AddTo(LifetimeDisposables);
        LoginBonusAssets.GetBeginnerFeatureItemSpriteAsync(bonusId, page).SubscribeToImage(ItemImage, invalidateMeasureOnChange: true).AddTo(LifetimeDisposables);
        Backlight.ShowInPlace(isCurrentPage);
        GetEffect.SetParameters(new IntAnimatorParameter("Choice", state));
        GraphicGroup.SetColor(state == LoginBonusRewardState.Coming ? Color.White : ReceivedColor, false);
        GetEffect.Play();
    }

    public void PlayGetAnimation() => GetEffect.SetParameters(new TriggerAnimatorParameter("Tap"));
}
