using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Core.Presenter;
using Solvane.Quorin.Core.Scene;
using Talmet.Quorin.Components.Imprex;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Extensions;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>Draws a button of the footer: lit, locked, with a badge.</summary>
public class FooterButtonPresenter : SolvanePresenterBase<FooterButton>
{
    [Stored]
    public Button Button { get; set; } = null!;

    /// <summary>Its primary pattern is that of a lit button.</summary>
    [Stored]
    public ImprexApplier Look { get; set; } = null!;

    [Stored]
    public ReactiveBadgePresenter Badge { get; set; } = null!;

    [Stored]
    public UIElement ButtonLockedImage { get; set; } = null!;

    public override void Initialize(FooterButton button, SceneSharedParameters sceneShared)
    {
        Badge.Initialize(button.Badge, sceneShared);
        button.IsHighlighted
            .Subscribe(isLit => Look.SwitchPattern(isLit ? ImprexPattern.Primary : ImprexPattern.Secondary))
            .AddTo(LifetimeDisposables);
        button.IsLocked.Subscribe(isLocked => Button.Interactable = !isLocked).AddTo(LifetimeDisposables);
        button.IsLocked.SubscribeToVisibility(ButtonLockedImage, Visibility.Visible, Visibility.Collapsed).AddTo(LifetimeDisposables);
        Button.SubscribeClick(sceneShared.CanUserInput, button.Navigation).AddTo(LifetimeDisposables);
    }
}
