using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.MenuButton;

namespace Solvane.Quorin.Areas.Chat.Presenters;

public sealed class TalkRoomMenuButtonListPresenter : RowListPresenter<TalkRoomMenuCommand, TalkRoomMenuButtonPresenter>
{
    public TalkRoomMenuSettings Settings { get; set; } = null!;

    protected override void Fill(TalkRoomMenuButtonPresenter row, TalkRoomMenuCommand model)
    {
        model.Initialize(Settings);
        base.Fill(row, model);
    }
}

public sealed class TalkRoomMenuButtonPresenter : SolvanePresenterBase<TalkRoomMenuCommand>
{
    /// <summary>The player sees the button move before the menu closes.</summary>
    private const double ClosingSeconds = 0.3;

    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public ImageElement BackgroundImage { get; set; } = null!;

    [Stored]
    public ImageElement IconImage { get; set; } = null!;

    /// <summary>Glows while the command is selected.</summary>
    [Stored]
    public UIElement LightImage { get; set; } = null!;

    [Stored]
    public TextElement CaptionText { get; set; } = null!;

    public override void Initialize(TalkRoomMenuCommand argument, SceneSharedParameters sceneShared)
    {
        CaptionText.Text = argument.Caption;
        argument.IconImage.SubscribeToImage(IconImage).AddTo(LifetimeDisposables);
        argument.IconBackgroundImage.SubscribeToImage(BackgroundImage).AddTo(LifetimeDisposables);
        argument.IsSelected.SubscribeToShowInPlace(LightImage).AddTo(LifetimeDisposables);
        argument.IsEnabled.Subscribe(isEnabled => Button.Interactable = isEnabled).AddTo(LifetimeDisposables);
        Button.SubscribeClick(sceneShared.CanUserInput, () => Observable.Timer(ClosingSeconds).SelectMany(_ =>
        {
            argument.Menu.IsShown.Value = false;
            return argument.OnClicked();
        })).AddTo(LifetimeDisposables);
    }
}
