using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Home.Scripts;

/// <summary>The quiz that is on.</summary>
public sealed class HomeQuiz
{
    private static readonly QuorinDynamicAsset<Sprite> banner = new()
    {
        AssetType = QuorinDynamicAssetType.AssetBundle,
        AssetBundleName = "textures_quiz_assets_externalresources_textures_tutorial_quiz",
        AssetName = "bnr_quiz",
        AssetPath = "Assets/ExternalResources/Textures/Tutorial/Quiz/bnr_quiz.tga",
    };

    private int currentQuizId = -1;

    /// <summary>Whether there is none left.</summary>
    public ReactiveProperty<bool> IsQuizComplete { get; } = new(false);

    public Sprite? BannerImageSprite { get; private set; }

    public IObservable<Unit> ResetAsync(NavigationOptions options) => new SolvaneClient().Quiz.GetUserQuizStatusAsync().SelectMany(reply =>
    {
        var isAnother = reply.CurrentQuizId != currentQuizId;
        currentQuizId = reply.CurrentQuizId;
        IsQuizComplete.SetValueAndForceNotify(currentQuizId < 0);
        return IsQuizComplete.Value || (BannerImageSprite is not null && !isAnother) ? Observable.ReturnUnit() : LoadBannerImage();
    });

    /// <summary>The quiz may have a picture of its own.</summary>
    public IObservable<Unit> LoadBannerImage() => new SolvaneClient().Quiz.GetQuizMasterAsync(currentQuizId)
        .SelectMany(static quiz => quiz.BannerImage?.LoadSpriteAsync() ?? banner.LoadAsync())
        .Do(sprite => BannerImageSprite = sprite)
        .ToUnit();

    public IObservable<Unit> NavigateAsync() => currentQuizId < 0 ? Observable.ReturnUnit() : HomeParts.NavigateToUnbuilt("猜謎");
}
