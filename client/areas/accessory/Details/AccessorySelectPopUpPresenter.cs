/*
 * Feeds the card on the same object from a reactive property, so that replacing the accessory
 * redraws the card.
 */
namespace Solvane.Quorin.Areas.Accessory.Presenters;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The card of one of the player's accessories.</summary>
[RequiresComponent(typeof(AccessoryCard))]
public sealed class AccessorySelectPopUpPresenter : SolvanePresenterBase<Accessory?>
{
    /// <summary>Without one the card stays as it is.</summary>
    public ReactiveProperty<Accessory?> Accessory { get; } = new();

    public override void Initialize(Accessory? presenterArgument, SceneSharedParameters sceneSharedParamter)
    {
        var card = GetComponent<AccessoryCard>()!;
        card.Initialize(Unit.Default, sceneSharedParamter);
        // Set before subscribing, so the subscription draws this first accessory at once.
        Accessory.Value = presenterArgument;
        Accessory.OfType<Accessory>().Subscribe(card.ShowAccessory).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Notifies even for the same accessory, which redraws the card after a change inside it. A
    /// null is filtered out before it reaches the card.
    /// </summary>
    public void ReplaceModel(Accessory? model) => Accessory.SetValueAndForceNotify(model);
}
