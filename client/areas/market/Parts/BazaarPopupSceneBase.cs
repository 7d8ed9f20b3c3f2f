using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.User.Scripts;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

/// <summary>A popup of the market that leads through one or more steps.</summary>
public abstract class BazaarPopupSceneBase<TArgs> : ArgumentPopupSceneBase<TArgs>
    where TArgs : PopupSceneArgsBase
{
    private BazaarStep step = null!;

    [Stored]
    public BazaarDialog Dialog { get; set; } = null!;

    protected static BazaarContextInfo Context => ApplicationContext.Current.BazaarContextInfo!;

    protected static UserModel User => ApplicationContext.Current.User;

    protected static BazaarAction Close => new(Term.Shared.Cancel.GetTerm(), static () => CloseAsync(Unit.Default));

    /// <summary>Closes the popup unless it is given something else to do.</summary>
    protected static BazaarAction Ok(Func<IObservable<Unit>>? act = null) => new(Term.Shared.OK.GetTerm(), act ?? Close.Act);

    protected static BazaarStep SoldOut(Func<IObservable<Unit>>? act = null) => new(Term.Bazaar.SoldOut.GetTerm(), Term.Bazaar.SoldOutMessage.GetTerm(), Ok(act));

    protected static IObservable<Unit> LeaveFor(SceneArgsBase scene) =>
        CloseAsync(Unit.Default).SelectMany(_ => NavigationService.Current.NavigateAsync(scene, keepCurrentScene: scene is PopupSceneArgsBase));

    protected static IObservable<Unit> BeginAnewAt(SceneArgsBase scene) => NavigationService.Current.NavigateAsync(scene, SceneStackOperation.Clear);

    /// <summary>The last step before a price is asked for, with the way to what others ask.</summary>
    protected static BazaarStep BeforePricing(BazaarSellItem item, string title, string message = "") =>
        new(title, message, new("設定價格", () => LeaveFor(new BazaarSellPricingAndSubmitSceneArgs(item))))
        {
            Goods = item,
            Other = new(Term.Bazaar.ShowCompetitorNotice.GetTerm(), () => LeaveFor(item.ByKind<SceneArgsBase>(
                new BazaarSellAccessoryCompetitorListSceneArgs(item), new BazaarSellMaterialCompetitorListSceneArgs(item), new BazaarSellTicketCompetitorListSceneArgs(item)))),
            Cancel = Close,
        };

    protected override void InitializeCore()
    {
        Dialog.Card.Initialize(Unit.Default, SceneShared);
        BindClick(Dialog.Submit, () => step.Submit!.Act());
        BindClick(Dialog.Other, () => step.Other!.Act());
        RegisterAsDefaultCancelButton(Dialog.Cancel, () => (step.Cancel ?? step.Submit)!.Act());
    }

    protected void Begin(BazaarStep first) => Dialog.ShowStep(step = first);

    /// <summary>The popup is out of sight while it changes.</summary>
    protected IObservable<Unit> TurnTo(BazaarStep next) =>
        SceneShared.TriggerBroker.Publish(PopupHide).Do(_ => Begin(next)).SelectMany(_ => SceneShared.TriggerBroker.Publish(PopupShow));
}
