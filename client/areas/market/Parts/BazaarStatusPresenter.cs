using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Bazaar.Presenters;

/// <summary>The player's coins, beside a word on the screen below.</summary>
public sealed class BazaarStatusPresenter : SolvanePresenterBase<Unit>
{
    [Stored]
    public GilDisplayPanelPresenter GilDisplayPanelPresenter { get; set; } = null!;

    [Stored]
    public UIElement CaptionPanel { get; set; } = null!;

    [Stored]
    public TextElement Caption { get; set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared)
    {
        Say("");
        ApplicationContext.Current.User.UserStatusInfo.Gil.Subscribe(_ => GilDisplayPanelPresenter.UpdateDisp()).AddTo(LifetimeDisposables);
    }

    public void Say(string text)
    {
        Caption.Text = text;
        CaptionPanel.Show(text.Length > 0);
    }
}
