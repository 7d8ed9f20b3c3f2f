using Solvane.Quorin.Areas.Home.Scenes;

namespace Assets.Scripts.Areas.Quiz.Scenes;

/// <summary>How many answers were right, and what that has brought.</summary>
public sealed class QuizResultScene : QuizPopupSceneBase<QuizResultSceneArgs>
{
    [Stored]
    public TextElement CorrectRateText { get; set; } = null!;

    [Stored]
    public UIElement CompRewardPanel { get; set; } = null!;

    [Stored]
    public ImageElement NoRewardImage { get; set; } = null!;

    /// <summary>A lantern for each question, lit for each right answer.</summary>
    [Stored]
    public ImageElement[] HeaderImages { get; set; } = [];

    [Stored]
    public Button OkButton { get; set; } = null!;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => AssetDefinitions.Get<Sprite>("textures_quiz_assets_externalresources_textures_tutorial_quiz/img_later").LoadAsync()
        .Do(picture => NoRewardImage.Sprite = picture).ToUnit();

    protected override void InitializeCore()
    {
        base.InitializeCore();
        BindClick(OkButton, static () => NavigationService.Current.NavigateAsync(new HomeSceneArgs(), SceneStackOperation.Clear));
    }

    protected override void Fill(QuizResultSceneArgs args)
    {
        ShowQuiz(args.Model);
        CorrectRateText.Text = $"{args.Model.CorrectCount}/{args.Model.QuestionCount}";
        foreach (var (index, lantern) in HeaderImages.Index())
        {
            lantern.ShowInPlace(index < args.Model.CorrectCount);
        }

        CompRewardPanel.Show(args.Result.AddCompleteRewards);
        NoRewardImage.Show(!args.Result.AddCompleteRewards);
    }
}
