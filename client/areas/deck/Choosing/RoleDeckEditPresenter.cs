using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <summary>The deck that fights for one role in battles of some kind. Its tab, the only live one, leads to the role's other decks.</summary>
public sealed class RoleDeckEditPresenter : SolvanePresenterBase<Func<RoleType, IObservable<Unit>>>
{
    private DeckEdit? model;
    private bool isMovingTab;

    [Stored]
    private DeckRoleTabGroupPresenter _roleTabGroupPresenter = null!;

    [Stored]
    private DeckPresenter _deckPresenter = null!;

    /// <param name="leadToOthers">Shows a role's decks.</param>
    /// <param name="sceneShared">Those of the scene.</param>
    public override void Initialize(Func<RoleType, IObservable<Unit>> leadToOthers, SceneSharedParameters sceneShared)
    {
        var role = model!.SelectedDeck.Value.RoleType;
        _roleTabGroupPresenter.Initialize(new(role, isCurrentRoleAllowInteractable: true, OthersThan(role)), sceneShared);
        _deckPresenter.Initialize(model, sceneShared);
        _roleTabGroupPresenter.SelectedRoleType.Skip(1).Where(_ => !isMovingTab).SelectMany(leadToOthers).Subscribe().AddTo(LifetimeDisposables);
    }

    /// <summary>Has to be called before the presenter is initialised, and again for another deck.</summary>
    /// <param name="firstTab">None for a player who comes back, and finds the tab that they left.</param>
    public void Open(PlayerDeck deck, DeckTabType? firstTab)
    {
        model ??= new DeckEdit(deck, CharacterDisplaySwitchType.Character, firstTab ?? DeckTabType.Character, isSimpleDisp: false).AddTo(LifetimeDisposables);
        model.SelectedDeck.Value = deck;
        if (firstTab is { } tab)
        {
            model.Open(tab);
        }

        isMovingTab = true;
        (_roleTabGroupPresenter.ExclusionRoleTypes.Value, _roleTabGroupPresenter.SelectedRoleType.Value) = (OthersThan(deck.RoleType), deck.RoleType);
        isMovingTab = false;
    }

    /// <summary>Shows what a popup has changed.</summary>
    public void Reload() => model!.UpdateModel();

    public void PlayRecommendInfoAnimation() => _deckPresenter.PlayRecommendInfoAnimation().Subscribe().AddTo(LifetimeDisposables);

    private static RoleType[] OthersThan(RoleType role) => [.. JobConstants.AllRoleTypes.Where(other => other != role)];
}
