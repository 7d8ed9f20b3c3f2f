using Solvane.Quorin.Areas.Gacha.Scripts.GachaTop;

namespace Solvane.Quorin.Areas.Gacha.Presenters.GachaTop;

public sealed class GachaPanelPresenter : SolvanePresenterBase<GachaPanel>
{
    [Stored]
    public Button GachaDetailButton { get; set; } = null!;

    [Stored]
    public ImageElement GachaPanelImage { get; set; } = null!;

    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement Desc { get; set; } = null!;

    /// <summary>Shown for a selection that ends.</summary>
    [Stored]
    public TextElement Period { get; set; } = null!;

    [Stored]
    public GachaButtonsPresenter Buttons { get; set; } = null!;

    /// <summary>Shown among friends' gachas.</summary>
    [Stored]
    public UIElement FriendPointPanel { get; set; } = null!;

    [Stored]
    public TextElement FriendPointValue { get; set; } = null!;

    public override void Initialize(GachaPanel panel, SceneSharedParameters sceneShared)
    {
        var selection = panel.GachaDrawSelectResponse;
        (Title.Text, Desc.Text) = (selection.Name, selection.Desc);
        Period.Show(selection.SelectToDate is not null);
        Period.Text = $"到{selection.SelectToDate:M/d HH:mm}";
        selection.GachaTopBanner.LoadSpriteAsync().SubscribeToImage(GachaPanelImage, true).AddTo(LifetimeDisposables);
        GachaDetailButton.SubscribeClick(sceneShared.CanUserInput, panel.NavigateToGachaDetail).AddTo(LifetimeDisposables);
        Buttons.Initialize(panel.Buttons, sceneShared);
        FriendPointPanel.Show(panel is { GachaPlace: GachaPlace.FriendTab, CostsFriendPoints: true });
        ApplicationContext.Current.User.UserStatusInfo.FriendPoint.Select(static points => $"{points}").SubscribeToText(FriendPointValue).AddTo(LifetimeDisposables);
    }
}
