using Solvane.Quorin.Areas.LoginBonus.Scripts;

namespace Solvane.Quorin.Areas.LoginBonus.Presenters;

/// <summary>The rewards on a page of a bonus that players go through once, and what waits at its end.</summary>
public abstract class LoginBonusRunListPresenter<T> : SolvanePresenterBase<Unit>
    where T : LoginBonusRun
{
    private const int MostColumns = 4;

    private SceneSharedParameters sceneShared = null!;

    [Stored]
    public UniformGrid ItemListParent { get; set; } = null!;

    /// <summary>Tells what the last reward of the page is and when it comes.</summary>
    [Stored]
    public TextElement NextFeaturedItemMessage { get; set; } = null!;

    [Stored]
    public ImageElement NextFeaturedItemImage { get; set; } = null!;

    [Stored]
    public LoginBonusItemPresenter ItemPrefabMini { get; set; } = null!;

    protected abstract bool HasBlueBacklight { get; }

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared) => this.sceneShared = sceneShared;

    public void CreateItemList(T info)
    {
        ItemListParent.Clear();
        ItemListParent.Columns.Value = Math.Min(MostColumns, info.PageItems.Count);
        LoginBonusItemPresenter? today = null;
        foreach (var (order, reward) in info.PageItems)
        {
            var item = ItemListParent.AddCopy(ItemPrefabMini.SceneObject, ItemListParent.Transform.ChildCount).GetComponent<LoginBonusItemPresenter>()!;
            var state = LoginBonusRewardState.Of(order, info.Order);
            item.Initialize((state, reward), sceneShared);
            item.DayText?.Text = $"第 {info.CurrentCount - info.Order + order} 天";
            if (order == info.PageItems.Count)
            {
                item.SetBacklight(HasBlueBacklight);
                NextFeaturedItemMessage.Text = Term.Other.LoginBonusTargetText1.GetTermFormat(info.NextFeaturedItemCount, reward.NameWithNumText);
                GetFeatureText(info).SubscribeToImage(NextFeaturedItemImage, invalidateMeasureOnChange: true).AddTo(LifetimeDisposables);
            }

            item.FitNum(reward, 26);
            today = state == LoginBonusRewardState.Today ? item : today;
        }

        today?.PlayGetAnimation();
    }

    /// <summary>A picture that names the last reward of the page.</summary>
    protected abstract IObservable<Sprite?> GetFeatureText(T info);
}
