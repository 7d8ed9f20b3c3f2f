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

    /// <summary>One for each question, lit for each right answer.</summary>
    [Stored]
    public PanelBase Lanterns { get; set; } = null!;

    [Stored]
    public ImageElement LanternTemplate { get; set; } = null!;

    [Stored]
    public Sprite LitLantern { get; set; } = null!;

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
        Lanterns.Refill(LanternTemplate, Enumerable.Range(0, args.Model.QuestionCount), (lantern, index) => lantern.Sprite = index < args.Model.CorrectCount ? LitLantern : LanternTemplate.Sprite);
        CompRewardPanel.Show(args.Result.AddCompleteRewards);
        NoRewardImage.Show(!args.Result.AddCompleteRewards);
    }
}
