using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Features.UI.Icons;

namespace Solvane.Quorin.Areas.Deck.Scenes;

/// <summary>A role's decks, one of which is to fight in battles of some kind.</summary>
public abstract class RoleDeckSelectSceneBase : DeckListSceneBase
{
    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public RoleIconMiniSetter RoleIcon { get; set; } = null!;

    [Stored]
    public TextElement TitleText { get; set; } = null!;

    public override bool HasTitlebar => false;

    public override bool HasUniqueBackButton => true;

    /// <summary>The deck that fights now.</summary>
    protected abstract (RoleType Role, int DeckId) Current { get; }

    /// <summary>Lets a deck fight from now on.</summary>
    protected abstract IObservable<Unit> Choose(RoleType role, int deckId);

    protected override void InitializeCore() => BindClick(BackButton, () => GlobalBack(GlobalBackType.TitleBar));

    protected override void Fill(Arrival arrival)
    {
        (RoleIcon.RoleType, TitleText.Text) = (Current.Role, $"{Current.Role.ToTermText()}選擇牌組");
        ShowDecks(Current.Role, Current);
    }

    protected override IObservable<Unit> Pick(PlayerDeck deck) => Choose(deck.RoleType, deck.DeckId).SelectMany(static _ => NavigationService.Current.NavigateBackAsync()).ToUnit();
}
