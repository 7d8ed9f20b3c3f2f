using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Deck.Presenters;

namespace Solvane.Quorin.Areas.Colosseum.Presenters;

/// <summary>One role's part of the colosseum deck.</summary>
/// <param name="Owner">The deck that is changed.</param>
/// <param name="RoleType">Whose part it is.</param>
/// <param name="OperationRoleType">Shared by all four.</param>
public sealed record ColosseumDeckContentDeck(ColosseumDeck Owner, RoleType RoleType, ReactiveProperty<RoleType> OperationRoleType);

public sealed class ColosseumDeckPresenter : SolvanePresenterBase<ColosseumDeck>
{
    [Stored]
    private PanelBase _contentDeckParent = null!;

    [Stored]
    private ColosseumDeckContentDeckPresenter _contentDeckPrefab = null!;

    [Stored]
    private TextElement _averagePowerText = null!;

    /// <summary>May be called again, to show what has changed.</summary>
    public override void Initialize(ColosseumDeck deck, SceneSharedParameters sceneShared)
    {
        var operated = new ReactiveProperty<RoleType>(deck.OperationRoleType);
        _averagePowerText.Text = $"{deck.GetColosseumParameter()}";
        _contentDeckParent.Refill(_contentDeckPrefab, JobConstants.AllRoleTypes.Select(role => new ColosseumDeckContentDeck(deck, role, operated)), sceneShared);
    }
}

/// <summary>A role's deck, whether the player steers it, and how it fights if not. It shows a change when the server has agreed.</summary>
public sealed class ColosseumDeckContentDeckPresenter : SolvanePresenterBase<ColosseumDeckContentDeck>
{
    private const float UnusedAlpha = 0.55f;

    [Stored]
    private RoleDeckCard _card = null!;

    [Stored]
    private Button _strategySettingButton = null!;

    [Stored]
    private TextElement _strategySettingText = null!;

    public override void Initialize(ColosseumDeckContentDeck entry, SceneSharedParameters sceneShared)
    {
        var (owner, role, operated) = entry;
        _card.Initialize(
            edit: () => NavigationService.Current.NavigateAsync(new ColosseumDeckContentDeckEditSceneArgs(role)),
            operate: () => owner.UpdateOperationRoleType(role).Do(_ => operated.Value = role),
            sceneShared);
        _card.ShowDeck(ApplicationContext.Current.User.DeckManager.GetDeck(role, owner.DeckIds[role]));
        ShowStrategy();
        operated.Select(current => current == role).Subscribe(isOperated =>
        {
            _card.ShowOperated(isOperated);
            _strategySettingButton.GetOrAddComponent<CanvasGroup>().Alpha = isOperated ? UnusedAlpha : 1;
        }).AddTo(LifetimeDisposables);
        _strategySettingButton
            .SubscribeClick(sceneShared.CanUserInput, () => owner.UpdateStrategyType(role, owner.AutoOperationStrategyTypes[role].NextColosseumStrategyType()).Do(_ => ShowStrategy()))
            .AddTo(LifetimeDisposables);

        void ShowStrategy() => _strategySettingText.Text = owner.AutoOperationStrategyTypes[role].ToTermText();
    }
}
