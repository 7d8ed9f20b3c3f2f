/*
 * Shows a banner over a recommended deck, with a text for the open tab, and fades it in.
 * PlayRecommendInfoAnimation sets the banner at once but only returns the animation, which the
 * caller has to subscribe to.
 */
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Features.UI.Animations;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <summary>The banner that marks a recommended deck.</summary>
public sealed class DeckRecommendInfoAnimationPresenter : SolvanePresenterBase<DeckEdit>
{
    private DeckEdit edit = null!;

    [Stored]
    public TextElement InfoText { get; set; } = null!;

    [Stored]
    public string CharacterInfo { get; set; } = "";

    [Stored]
    public string AccessoryInfo { get; set; } = "";

    public override void Initialize(DeckEdit argument, SceneSharedParameters sceneShared)
    {
        edit = argument;
        // Runs at the start and after each change of tab or deck. Switch drops the animation still
        // running when a newer one comes.
        edit.TabType.CombineLatest(edit.SelectedDeck).Select(_ => PlayRecommendInfoAnimation()).Switch().Subscribe().AddTo(LifetimeDisposables);
    }

    public UIElement GetRecommendInfoUIElement() => GetComponent<UIElement>()!;

    public IObservable<Unit> PlayRecommendInfoAnimation()
    {
        // The job tab gets no banner, even for a recommended deck.
        var isDue = edit.SelectedDeck.Value.IsRecommendDeck && edit.TabType.Value != DeckTabType.Job;
        this.Show(isDue);
        InfoText.Text = edit.TabType.Value == DeckTabType.Accessory ? AccessoryInfo : CharacterInfo;
        return isDue ? GetRecommendInfoUIElement().PlayCampAnimation("CampContentPartFadeIn") : Observable.ReturnUnit();
    }
}
