/*
 * Builds one row of reward items from a LimitedTimeLoginBonusDetailInfo. Initialize only keeps the
 * scene's shared parameters, which CreateList needs for each item, so it must come first.
 * CreateList copies a template for each reward through Add, then highlights and stamps the one
 * that came with this login, if there is one.
 */
using Solvane.Quorin.Areas.LoginBonus.Scripts;

namespace Solvane.Quorin.Areas.LoginBonus.Presenters;

/// <summary>The rewards of one time of day. The fifth is a larger one and has a place of its own.</summary>
public sealed class LimitedTimeLoginBonusListPresenter : SolvanePresenterBase<Unit>
{
    private const int LargeOrder = 5;

    private static readonly Vector2 SmallScale = new(0.8f);

    private SceneSharedParameters sceneShared = null!;

    [Stored]
    public UniformGrid ItemListParent { get; set; } = null!;

    [Stored]
    public Panel ItemParent5th { get; set; } = null!;

    [Stored]
    public LoginBonusItemPresenter ItemPresenter { get; set; } = null!;

    [Stored]
    public LoginBonusItemPresenter ItemPresenter5th { get; set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared) => this.sceneShared = sceneShared;

    public void CreateList(LimitedTimeLoginBonusDetailInfo detailInfo)
    {
        ItemListParent.Clear();
        LoginBonusItemPresenter? newest = null;
        foreach (var reward in detailInfo.rewards)
        {
            var item = Add(reward);
            newest = reward.IsNewUnlocked ? item : newest;
        }

        // Add switches the backlight and the special panel off on each copy, so they are switched
        // on only after the loop. Without a new reward nothing is stamped.
        newest?.OnBacklight();
        newest?.OnSpecialGetPanel();
        newest?.PlayGetAnimation();
    }

    private LoginBonusItemPresenter Add(LimitedTimeLoginReward reward)
    {
        var isLarge = reward.Order == LargeOrder;
        var (panel, template) = isLarge ? ((PanelBase)ItemParent5th, ItemPresenter5th) : (ItemListParent, ItemPresenter);
        var item = panel.AddCopy(template.SceneObject, panel.Transform.ChildCount).GetComponent<LoginBonusItemPresenter>()!;
        // Has to be set before Initialize, which passes BaseScale on to the effect.
        item.BaseScale = isLarge ? item.BaseScale : SmallScale;
        item.Initialize((StateOf(reward), reward.SolvaneObject), sceneShared);
        item.OffBackLight();
        item.OffSpecialGetPanel();
        // Counts below 1000 keep their size. For 1500, with four digits, the size is 25 - 8 = 17,
        // or 29 - 8 = 21 for the large item.
        item.FitNum(reward.SolvaneObject, isLarge ? 29 : 25);
        return item;
    }

    /// <summary>
    /// A new reward also counts as unlocked, so newness is tested first. If the third reward is
    /// new, the first two are Received, the third is Today and the rest are Coming.
    /// </summary>
    private static int StateOf(LimitedTimeLoginReward reward) =>
        reward.IsNewUnlocked ? LoginBonusRewardState.Today : reward.IsUnloked ? LoginBonusRewardState.Received : LoginBonusRewardState.Coming;
}
