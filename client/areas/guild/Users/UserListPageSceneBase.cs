using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>A page with a list of players that can be in several orders.</summary>
public abstract class UserListPageSceneBase : CampSceneBase
{
    private int order;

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

    public override bool HasUniqueBackButton => true;

    public override bool UseDefaultTransitionAnimation => false;

    public override bool AutoUnload => true;

    /// <summary>The list comes in the first.</summary>
    protected abstract IReadOnlyList<string> OrderNames { get; }

    /// <summary>The button knows what to answer.</summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => Observable.ReturnUnit().Do(_ => BackButton.OnClick.Invoke());

    protected override void InitializeCore() => BindClick(OrderButton, () =>
    {
        order = (order + 1) % OrderNames.Count;
        ShowInOrder();
        return Observable.ReturnUnit();
    });

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            order = 0;
            ShowInOrder();
        }
    }

    /// <summary>Shows the list in an order.</summary>
    protected abstract void Sort(int order);

    /// <summary>Shows the list in the order that the player has chosen.</summary>
    protected void ShowInOrder()
    {
        OrderButtonText.Text = OrderNames[order];
        Sort(order);
    }
}
