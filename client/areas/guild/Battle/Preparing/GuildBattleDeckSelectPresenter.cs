using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>The decks with which the player can fight for the guild, one for each role.</summary>
public sealed class GuildBattleDeckSelectPresenter : SolvanePresenterBase<Unit>
{
    [Stored]
    public GuildBattleContentDeckPresenter[] Decks { get; set; } = [];

    /// <summary>Says that the player has changed roles.</summary>
    [Stored]
    public DeckChangeAnimationPresenter ChangeAnimation { get; set; } = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared) => Array.ForEach(Decks, deck => deck.Initialize(ChangeAnimation, sceneShared));

    public void ShowDecks() => Array.ForEach(Decks, static deck => deck.ShowDeck());
}

/// <summary>The deck of one role, and whether the player fights in that role. It shows a change when the server has agreed.</summary>
public sealed class GuildBattleContentDeckPresenter : SolvanePresenterBase<DeckChangeAnimationPresenter>
{
    [Stored]
    public RoleType RoleType { get; set; }

    [Stored]
    public RoleDeckCard Card { get; set; } = null!;

    public override void Initialize(DeckChangeAnimationPresenter changeAnimation, SceneSharedParameters sceneShared)
    {
        var status = ApplicationContext.Current.User.UserStatusInfo;
        Card.Initialize(
            edit: () => NavigationService.Current.NavigateAsync(new GuildBattleDeckContentDeckEditSceneArgs(RoleType), SceneStackOperation.Push),
            operate: () => new SolvaneClient().GuildBattle.UpdateGuildBattleRoleAsync(RoleType).Do(status.UpdateByResponse).SelectMany(_ => changeAnimation.PlayAnimation()),
            sceneShared);
        status.GuidBattleDeck.Subscribe(_ => ShowDeck()).AddTo(LifetimeDisposables);
    }

    public void ShowDeck()
    {
        if (ApplicationContext.Current.User is { UserStatusInfo.GuidBattleDeck.Value: { } current, DeckManager: var decks })
        {
            Card.ShowDeck(decks.GetDeck(RoleType, current.GetDeckIdByRole(RoleType)), withRole: true);
            Card.ShowOperated(current.CurrentRoleType == RoleType);
        }
    }
}
