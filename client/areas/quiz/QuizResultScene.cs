/*
 * Closes a quiz with its score and its prize. ArriveAsync loads the pictures, Fill writes the
 * numbers and picks between prize and consolation, and OkButton clears the scene stack on the way
 * home.
 */
using Solvane.Quorin.Areas.Home.Scenes;

namespace Assets.Scripts.Areas.Quiz.Scenes;

/// <summary>How many answers were right, and what that has brought.</summary>
public sealed class QuizResultScene : QuizPopupSceneBase<QuizResultSceneArgs>
{
    [Stored]
    public ImageElement HeaderImage { get; set; } = null!;

    [Stored]
    public TextElement CorrectRateText { get; set; } = null!;

    [Stored]
    public UIElement CompRewardPanel { get; set; } = null!;

    [Stored]
    public ImageElement NoRewardImage { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    /// <summary>
    /// Both pictures are loaded whatever the kind of arrival, and the stream gives its value only
    /// after both are in place.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => Observable.WhenAll(
        LoadAsync("img_later").Do(picture => NoRewardImage.Sprite = picture),
        LoadAsync("panel_result").Do(picture => HeaderImage.Sprite = picture)).ToUnit();

    protected override void InitializeCore()
    {
        // Binds the prize icon; without it the prize that ShowQuiz sets would not reach the icon.
        base.InitializeCore();
        BindClick(OkButton, static () => NavigationService.Current.NavigateAsync(new HomeSceneArgs(), SceneStackOperation.Clear));
    }

    protected override void Fill(QuizResultSceneArgs args)
    {
        ShowQuiz(args.Model);
        CorrectRateText.Text = $"{args.Model.CorrectCount}/{args.Model.QuestionCount}";
        // The reply to the last answer decides, not the score. Both lines read the same flag, so
        // one of the two is shown and the other hidden.
        CompRewardPanel.Show(args.Result.AddCompleteRewards);
        NoRewardImage.Show(!args.Result.AddCompleteRewards);
    }

    private static IObservable<Sprite?> LoadAsync(string picture) =>
        AssetDefinitions.Get<Sprite>($"textures_quiz_assets_externalresources_textures_tutorial_quiz/{picture}").LoadAsync();
}
