/*
 * Fills a panel with the current reward and, where there is one, the next. Initialize does all the
 * work: it starts loading the two caption pictures, then sets icon and text for each reward
 * through a local function, or hides the next reward's panel.
 */
using Solvane.Quorin.Areas.LoginBonus.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.LoginBonus.Presenters;

/// <summary>Today's reward beside tomorrow's, if there is one.</summary>
public sealed class LoginBonusCurrentAndNextItemPresenter : SolvanePresenterBase<(ISolvaneObject Current, ISolvaneObject? Next)>
{
    [Stored]
    public ImageElement CurrentTxt { get; set; } = null!;

    [Stored]
    public ImageElement NextTxt { get; set; } = null!;

    [Stored]
    public PanelBase NextItemPanel { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter CurrentItemIcon { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter NextItemIcon { get; set; } = null!;

    [Stored]
    public TextElement CurrentItemName { get; set; } = null!;

    [Stored]
    public TextElement NextItemName { get; set; } = null!;

    public override void Initialize((ISolvaneObject Current, ISolvaneObject? Next) presenterArgument, SceneSharedParameters sceneShared)
    {
        // The caption arrives after the first layout, so the element is measured again once its
        // sprite is set. The subscription ends with the presenter.
        LoginBonusAssets.GetCurrentSpriteAsync().SubscribeToImage(CurrentTxt, invalidateMeasureOnChange: true).AddTo(LifetimeDisposables);
        LoginBonusAssets.GetNextSpriteAsync().SubscribeToImage(NextTxt, invalidateMeasureOnChange: true).AddTo(LifetimeDisposables);
        Show(presenterArgument.Current, CurrentItemIcon, CurrentItemName);
        // Next may be null, as LoginBonusRun.NextItem is on the last day. The next icon and name
        // are then left unset and their panel is hidden.
        if (presenterArgument.Next is { } next)
        {
            Show(next, NextItemIcon, NextItemName);
        }
        else
        {
            NextItemPanel.Visibility.Value = Visibility.Hidden;
        }

        void Show(ISolvaneObject reward, SolvaneObjectIconPresenter icon, TextElement name)
        {
            // The icon takes a reactive property, so the fixed reward is wrapped in a new one,
            // whose value isn't changed here.
            icon.Initialize(new ReactiveProperty<ISolvaneObject?>(reward), sceneShared);
            // Name and count stand on two lines: a reward called Stone with a Num of 50 shows
            // Stone above ×50. A count of 1 is written out too.
            name.Text = $"{reward.Name}\n×{reward.Num}";
        }
    }
}
