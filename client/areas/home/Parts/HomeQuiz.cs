using Assets.Scripts.Areas.Quiz.Scenes;
using Assets.Scripts.Areas.Quiz.Scripts;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Home.Scripts;

/// <summary>The quiz that is on.</summary>
public sealed class HomeQuiz
{
    private static readonly QuorinDynamicAsset<Sprite> banner = QuorinDynamicAsset.InBundle<Sprite>(
        "textures_quiz_assets_externalresources_textures_tutorial_quiz", "Assets/ExternalResources/Textures/Tutorial/Quiz/bnr_quiz.tga");

    private int currentQuizId = -1;

    /// <summary>Whether there is none left.</summary>
    public ReactiveProperty<bool> IsQuizComplete { get; } = new(false);

    public Sprite? BannerImageSprite { get; private set; }

    public IObservable<Unit> ResetAsync(NavigationOptions options) => QuizModel.GetCurrentQuizId().SelectMany(quizId =>
    {
        var isAnother = quizId != currentQuizId;
        currentQuizId = quizId;
        IsQuizComplete.SetValueAndForceNotify(currentQuizId < 0);
        return IsQuizComplete.Value || (BannerImageSprite is not null && !isAnother) ? Observable.ReturnUnit() : LoadBannerImage();
    });

    /// <summary>The quiz may have a picture of its own.</summary>
    public IObservable<Unit> LoadBannerImage() => QuizModel.GetModel(currentQuizId)
        .SelectMany(static quiz => quiz.Master.BannerImage?.LoadSpriteAsync() ?? banner.LoadAsync())
        .Do(sprite => BannerImageSprite = sprite)
        .ToUnit();

    public IObservable<Unit> NavigateAsync() => currentQuizId < 0 ? Observable.ReturnUnit() : NavigationService.Current.NavigateAsync(new QuizStartPopupSceneArgs(currentQuizId), keepCurrentScene: true);
}
