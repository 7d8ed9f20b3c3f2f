using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.LoginBonus.Presenters;

/// <summary>The rewards of a page, in one row or two.</summary>
public sealed class LoginBonusItemListPresenter : SolvanePresenterBase<Unit>
{
    /// <summary>More rewards than this stand in two rows.</summary>
    private const int LongestRow = 5;

    private const int NumFontSize = 31;

    private SceneSharedParameters _sceneShared = null!;

    [Stored]
    public TextElement ItemListTitleText { get; set; } = null!;

    [Stored]
    public ImagePanel TitlePanel { get; set; } = null!;

    [Stored]
    public UniformGrid ItemListParent { get; set; } = null!;

    [Stored]
    public LoginBonusItemPresenter ItemPrefab { get; set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared) => _sceneShared = sceneShared;

    /// <param name="isSpecial">Only special bonuses show their title.</param>
    /// <param name="title">What the bonus is called.</param>
    /// <param name="items">By their order.</param>
    /// <param name="unlockedOrder">Today's order.</param>
    /// <param name="isLoop">The page begins anew.</param>
    /// <param name="isNext">The page only shows what comes next.</param>
    public void CreateItemList(
        bool isSpecial, string title, IReadOnlyDictionary<int, ISolvaneObject> items, int unlockedOrder, bool isLoop, bool isNext)
    {
        ItemListTitleText.Text = title;
        ItemListTitleText.Visibility.Value = TitlePanel.Visibility.Value = isSpecial ? Visibility.Visible : Visibility.Collapsed;
        ItemListParent.Clear();
        var rows = items.Count > LongestRow ? 2 : 1;
        (ItemListParent.Rows.Value, ItemListParent.Columns.Value) = (rows, (items.Count + rows - 1) / rows);

        LoginBonusItemPresenter? today = null;
        foreach (var (order, reward) in items)
        {
            var state = isLoop || isNext ? LoginBonusRewardState.Coming : LoginBonusRewardState.Of(order, unlockedOrder);
            var item = ItemListParent.AddCopy(ItemPrefab.SceneObject, ItemListParent.Transform.ChildCount).GetComponent<LoginBonusItemPresenter>()!;
            item.Initialize((state, reward), _sceneShared);
            item.DayText?.Text = $"第 {order} 天";
            item.FitNum(reward, NumFontSize);
            today = state == LoginBonusRewardState.Today ? item : today;
        }

        today?.PlayGetAnimation();
    }
}
