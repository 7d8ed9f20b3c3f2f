/*
 * Binds the fold-out menu of a room to its view. The argument's IsShown is the one state behind
 * it: the panel, the shade over the log and the toggle's picture follow it, and a tap merely flips
 * it, so a change made from elsewhere looks the same on screen. The subscriptions last as long as
 * the presenter.
 */
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>The commands of a room, which fold out over its log.</summary>
public sealed class TalkRoomMenuPresenter : SolvanePresenterBase<TalkRoomMenu>
{
    private const int HelpArticle = 1000020;

    [Stored]
    public TalkRoomMenuSettings Settings { get; set; } = new();

    [Stored]
    public UIElement MenuPanel { get; set; } = null!;

    [Stored]
    public Button VisibilityToggleButton { get; set; } = null!;

    [Stored]
    public ImageElement ToggleButtonImage { get; set; } = null!;

    [Stored]
    public Sprite ToggleOpen { get; set; } = null!;

    [Stored]
    public Sprite ToggleClose { get; set; } = null!;

    [Stored]
    public TalkRoomMenuButtonListPresenter MenuButtonList { get; set; } = null!;

    /// <summary>Darkens the log.</summary>
    [Stored]
    public UIElement ShadowPanel { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    public override void Initialize(TalkRoomMenu argument, SceneSharedParameters sceneShared)
    {
        // Handed over first, so that the pictures are in place when the list receives its
        // commands.
        MenuButtonList.Settings = Settings;
        MenuButtonList.Initialize(argument.Commands, sceneShared);
        argument.IsShown.Subscribe(isShown =>
        {
            MenuPanel.Show(isShown);
            ShadowPanel.Show(isShown);
            ToggleButtonImage.Sprite = isShown ? ToggleClose : ToggleOpen;
        }).AddTo(LifetimeDisposables);
        VisibilityToggleButton.SubscribeTap(sceneShared.CanUserInput, () => argument.IsShown.Value ^= true).AddTo(LifetimeDisposables);
        argument.Initialize();
        HelpPromptButtonPresenter.Initialize(HelpArticle, sceneShared);
    }

    /// <summary>
    /// Locks only the toggle. IsShown is left alone, so a menu that is open stays open.
    /// </summary>
    public void SetActive(bool isActive) => VisibilityToggleButton.Interactable = isActive;
}
