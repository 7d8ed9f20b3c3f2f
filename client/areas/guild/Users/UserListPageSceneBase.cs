using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>A page with a list of players that can be in several orders.</summary>
public abstract class UserListPageSceneBase : CampSceneBase
{
    [Stored]
    public StackPanel UserListBasePanel { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public TextElement TitleText { get; set; } = null!;

    [Stored]
    public TextElement InformationText { get; set; } = null!;

    [Stored]
    public Button OrderButton { get; set; } = null!;

    [Stored]
    public TextElement OrderButtonText { get; set; } = null!;

    [Stored]
    public UIElement ScrollViewer { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasFooter => false;

    public override bool HasTitlebar => false;

    public override bool UseDefaultTransitionAnimation => false;

    public override bool AutoUnload => true;

    /// <summary>Puts the list into the first order, and into the next one with each press of the button.</summary>
    protected void StartOrders(IReadOnlyList<string> names, Action<int> sort)
    {
        var order = 0;
        Sort();
        BindClick(OrderButton, () =>
        {
            order = (order + 1) % names.Count;
            Sort();
            return Observable.ReturnUnit();
        });

        void Sort()
        {
            OrderButtonText.Text = names[order];
            sort(order);
        }
    }
}
