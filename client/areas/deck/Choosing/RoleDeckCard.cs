using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Quorin.Features.UI.Icons;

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

    [Stored]
    private Button _operationSettingButton = null!;

    [Stored]
    private UIElement _operationMark = null!;

    [Stored]
    private UIElement _operationBackground = null!;

    /// <param name="edit">Leads to the deck.</param>
    /// <param name="operate">Gives the player the role. The card shows it when it is told.</param>
    public void Initialize(Func<IObservable<Unit>> edit, Func<IObservable<Unit>> operate, SceneSharedParameters sceneShared)
    {
        _avatarIconPresenter.Initialize(look, sceneShared);
        _deckChangeButton.SubscribeClick(sceneShared.CanUserInput, edit).AddTo(this);
        _operationSettingButton.SubscribeClick(sceneShared.CanUserInput, operate).AddTo(this);
        _avatarIconPresenter.GetOrAddComponent<ObservableLongPointerDownTrigger>().SubscribeLongPointerDown(sceneShared.CanUserInput, edit).AddTo(this);
    }

    public void ShowDeck(PlayerDeck deck)
    {
        look.Value = new AvatarIconParameter(deck.Job.JobId, ApplicationContext.Current.User.UserInfo.AvatarInfo.Value);
        (_roleImage.RoleType, _deckNameText.Text, _jobNameText.Text, _totalPowerText.Text) = (deck.RoleType, deck.Name, deck.Job.JobName, $"戰鬥力 {deck.TotalParameter}");
    }

    public void ShowOperated(bool isOperated)
    {
        _operationMark.Show(isOperated);
        _operationBackground.Show(isOperated);
        _operationSettingButton.Show(!isOperated);
    }
}
