using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Quorin.Features.UI.Icons;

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
    private AvatarIconPresenter _avatarIconPresenter = null!;

    [Stored]
    private RoleIconMiniSetter _roleImage = null!;

    [Stored]
    private TextElement _deckNameText = null!;

    [Stored]
    private TextElement _jobNameText = null!;

    [Stored]
    private TextElement _totalPowerText = null!;

    [Stored]
    private Button _deckChangeButton = null!;

    [Stored]
    private Button _operationSettingButton = null!;

    [Stored]
    private UIElement _operationMark = null!;

    [Stored]
    private UIElement _operationBackground = null!;

    [Stored]
    private Button _strategySettingButton = null!;

    [Stored]
    private TextElement _strategySettingText = null!;

    public override void Initialize(ColosseumDeckContentDeck entry, SceneSharedParameters sceneShared)
    {
        var (owner, role, operated) = entry;
        var (user, canInput) = (ApplicationContext.Current.User, sceneShared.CanUserInput);
        var deck = user.DeckManager.GetDeck(role, owner.DeckIds[role]);
        _avatarIconPresenter.Initialize(new ReactiveProperty<AvatarIconParameter?>(new AvatarIconParameter(deck.Job.JobId, user.UserInfo.AvatarInfo.Value)), sceneShared);
        (_roleImage.RoleType, _deckNameText.Text, _jobNameText.Text, _totalPowerText.Text) = (role, deck.Name, deck.Job.JobName, $"戰鬥力 {deck.TotalParameter}");
        ShowStrategy();
        operated.Select(current => current == role).Subscribe(isOperated =>
        {
            _operationMark.Show(isOperated);
            _operationBackground.Show(isOperated);
            _operationSettingButton.Show(!isOperated);
            _strategySettingButton.GetOrAddComponent<CanvasGroup>().Alpha = isOperated ? UnusedAlpha : 1;
        }).AddTo(LifetimeDisposables);

        _operationSettingButton.SubscribeClick(canInput, () => owner.UpdateOperationRoleType(role).Do(_ => operated.Value = role)).AddTo(LifetimeDisposables);
        _strategySettingButton.SubscribeClick(canInput, () => owner.UpdateStrategyType(role, owner.AutoOperationStrategyTypes[role].NextColosseumStrategyType()).Do(_ => ShowStrategy()))
            .AddTo(LifetimeDisposables);
        _deckChangeButton.SubscribeClick(canInput, Edit).AddTo(LifetimeDisposables);
        _avatarIconPresenter.GetOrAddComponent<ObservableLongPointerDownTrigger>().SubscribeLongPointerDown(canInput, Edit).AddTo(LifetimeDisposables);

        void ShowStrategy() => _strategySettingText.Text = owner.AutoOperationStrategyTypes[role].ToTermText();

        IObservable<Unit> Edit() => NavigationService.Current.NavigateAsync(new ColosseumDeckContentDeckEditSceneArgs(role));
    }
}
