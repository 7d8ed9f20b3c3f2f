using Solvane.Quorin.Features.UI.Animations;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <summary>The banner that says that the player has changed decks.</summary>
public sealed class DeckChangeAnimationPresenter : ScriptComponent
{
    private const double HoldSeconds = 0.5;

    public IObservable<Unit> PlayAnimation()
    {
        var banner = GetComponent<UIElement>()!;
        banner.Show(true);
        return banner.PlayCampAnimation("CampContentPartSlideInFromTop")
            .Delay(HoldSeconds)
            .SelectMany(_ => banner.PlayCampAnimation("CampContentPartSlideOutToBottom"))
            .Do(_ => banner.Show(false));
    }
}
