using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;

namespace Solvane.Quorin.Areas.Tutorial.Scenes;

/// <summary>Asks the player to rate the game, or to say what is wrong with it.</summary>
public sealed class ReviewPopupScene : SolvanePopupSceneBase
{
    [Stored]
    public ImageElement ReviewImage { get; set; } = null!;

    /// <summary>Asks for stars, where there is a page to give them.</summary>
    [Stored]
    public UIElement Rating { get; set; } = null!;

    [Stored]
    public Button ReviewButton { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public Button OpinionButton { get; set; } = null!;

    protected override object? DefaultArg => new ReviewPopupSceneArgs();

    public static IObservable<Unit> Review() => OutsidePage.OpenAsync(AppConfig.StorePageURL);

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        AssetDefinitions.Get<Sprite>("textures_review/review_image").LoadAsync().Do(picture => ReviewImage.Sprite = picture).ToUnit();

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(BackButton);
        Rating.Show(AppConfig.StorePageURL.Length > 0);
        BindClick(ReviewButton, Review);
        BindClick(OpinionButton, static () => NavigationService.Current.ShowPopupAsync(new HelpSendOpinionPopupSceneArgs()));
    }
}
