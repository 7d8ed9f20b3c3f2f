/*
 * Shows a title and a message while the tips are visible. Initialize wires the panel to the model,
 * and both the OK button and the global back trigger end in Confirm. Confirm only tells the model,
 * and the panel follows IsVisible.
 */
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Features.UI.Animations;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The panel with a piece of advice after a victory.</summary>
public sealed class TipsPresenter : SolvanePresenterBase<BattleTips?>
{
    [Stored]
    public UIElement TipsPanel { get; private set; } = null!;

    [Stored]
    public TextElement Title { get; private set; } = null!;

    [Stored]
    public TextElement Message { get; private set; } = null!;

    [Stored]
    public Button OKButton { get; private set; } = null!;

    [Stored]
    public EnlargeAnimation PanelEnterAnimation { get; private set; } = null!;

    public override void Initialize(BattleTips? tips, SceneSharedParameters sceneShared)
    {
        // Hidden before the null check, so a battle without tips leaves no panel open and nothing
        // wired.
        TipsPanel.Show(false);
        if (tips is null)
        {
            return;
        }

        (Title.Text, Message.Text) = (tips.Title, tips.Message);
        OKButton.SubscribeClick(sceneShared.CanUserInput, Confirm).AddTo(LifetimeDisposables);
        // The trigger stays registered while the panel is hidden, so without this check going back
        // would confirm unseen tips.
        sceneShared.TriggerBroker.Register("GlobalBackInvoked", _ => tips.IsVisible.Value ? Confirm() : Observable.ReturnUnit()).AddTo(LifetimeDisposables);
        tips.IsVisible.SubscribeToShow(TipsPanel).AddTo(LifetimeDisposables);
        tips.IsVisible.Where(static isVisible => isVisible).SelectMany(_ => PanelEnterAnimation.Play(TipsPanel)).Subscribe().AddTo(LifetimeDisposables);

        IObservable<Unit> Confirm()
        {
            tips.OnClickOkButton();
            return Observable.ReturnUnit();
        }
    }
}
