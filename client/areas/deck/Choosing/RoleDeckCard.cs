using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Icons;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Deck.Presenters;

/// <summary>The deck that fights for one role in battles of some kind, and whether the player plays that role.</summary>
public sealed class RoleDeckCard : ScriptComponent
{
    private readonly ReactiveProperty<AvatarIconParameter?> look = new();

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

    /// <summary>On, and locked, while the player has the role.</summary>
    [Stored]
    private Button _operationSettingToggle = null!;

    [Stored]
    private TextElement _toggleLabelText = null!;

    [Stored]
    private UIElement _operationBackground = null!;

    /// <param name="edit">Leads to the deck. Holding the portrait does, too, where its template has the trigger for it.</param>
    /// <param name="operate">Gives the player the role. The card shows it when it is told.</param>
    public void Initialize(Func<IObservable<Unit>> edit, Func<IObservable<Unit>> operate, SceneSharedParameters sceneShared)
    {
        _avatarIconPresenter.Initialize(look, sceneShared);
        _deckChangeButton.SubscribeClick(sceneShared.CanUserInput, edit).AddTo(this);
        _operationSettingToggle.SubscribeClick(sceneShared.CanUserInput, operate).AddTo(this);
        _avatarIconPresenter.GetComponent<ObservableLongPointerDownTrigger>()?.SubscribeLongPointerDown(sceneShared.CanUserInput, edit).AddTo(this);
    }

    /// <param name="deck">The one that fights.</param>
    /// <param name="withRole">The role's name stands before the job's.</param>
    public void ShowDeck(PlayerDeck deck, bool withRole = false)
    {
        look.Value = new AvatarIconParameter(deck.Job.JobId, ApplicationContext.Current.User.UserInfo.AvatarInfo.Value);
        (_roleImage.RoleType, _deckNameText.Text, _jobNameText.Text, _totalPowerText.Text) = (deck.RoleType, deck.Name, (withRole ? $"[{deck.RoleType.ToTermText()}]" : "") + deck.Job.JobName, $"戰鬥力 {deck.TotalParameter}");
        _jobNameText.Source!.Color = deck.RoleType.ToFontColor();
    }

    public void ShowOperated(bool isOperated)
    {
        _operationBackground.Show(isOperated);
        _operationSettingToggle.Interactable = !isOperated;
        _operationSettingToggle.GetComponent<ImprexApplier>()!.SwitchPattern(isOperated ? ImprexPattern.Secondary : ImprexPattern.Primary);
        _toggleLabelText.Source!.Color = isOperated ? SolvaneColor.UIFontColor.Viridian : SolvaneColor.UIFontColor.Desable;
    }
}
