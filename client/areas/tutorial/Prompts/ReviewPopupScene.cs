using Solvane.Quorin.Areas.Menu.Scenes;

namespace Solvane.Quorin.Areas.Tutorial.Scenes;

/// <summary>Asks the player to rate the game, or to say what is wrong with it.</summary>
public sealed class ReviewPopupScene : SolvanePopupSceneBase
{
    [Stored]
    public Button ReviewButton { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public Button OpinionButton { get; set; } = null!;

    protected override object? DefaultArg => new ReviewPopupSceneArgs();

    public static void Review() => Application.OpenAddress($"market://details?id={Uri.EscapeDataString(Application.Name)}");

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(BackButton);
        ReviewButton.SubscribeTap(CanUserInput, Review).AddTo(LifetimeDisposables);
        BindClick(OpinionButton, static () => NavigationService.Current.ShowPopupAsync(new HelpSendOpinionPopupSceneArgs()));
    }
}
