/*
 * Binds two texts to a UsePolicyPopup model, which loads the policy when the scene arrives anew.
 */
using Solvane.Quorin.Areas.Title.Scripts;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>Shows the use policy.</summary>
public sealed class UsePolicyPopupScene : SolvanePopupSceneBase
{
    private readonly UsePolicyPopup model = new();

    [Stored]
    public TextElement UpdateDateText { get; set; } = null!;

    [Stored]
    public TextElement UsePolicyText { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    protected override bool RequireFetch => false;

    /// <summary>
    /// Any other arrival completes at once and keeps the text that the model already holds.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival == Arrival.Anew ? model.ResetAsync() : Observable.ReturnUnit();

    protected override void InitializeCore()
    {
        // The bindings last as long as the scene, so whatever ResetAsync sets later reaches the
        // texts.
        model.UpdateDateText.SubscribeToText(UpdateDateText).AddTo(LifetimeDisposables);
        model.UsePolicyText.SubscribeToText(UsePolicyText).AddTo(LifetimeDisposables);
        RegisterAsDefaultCancelButton(CloseButton);
    }
}
