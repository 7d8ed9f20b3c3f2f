/*
 * Loads a quiz by its id, presents it and starts it. ArriveAsync must have set the model before
 * Fill or the start button uses it, as both read it without a check.
 */
using Assets.Scripts.Areas.Quiz.Scripts;

namespace Assets.Scripts.Areas.Quiz.Scenes;

/// <summary>Invites the player to a quiz.</summary>
public sealed class QuizStartPopupScene : QuizPopupSceneBase<QuizStartPopupSceneArgs>
{
    private QuizModel model = null!;

    [Stored]
    public TextElement DescriptionText { get; set; } = null!;

    [Stored]
    public TextElement RewardText { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    [Stored]
    public Button StartButton { get; set; } = null!;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => QuizModel.GetModel(Args.QuizId).Do(loaded => model = loaded).ToUnit();

    protected override void InitializeCore()
    {
        base.InitializeCore();
        BindClick(CancelButton, static () => CloseAsync());
        BindClick(StartButton, () =>
        {
            // Comes before the navigation because the question scene works on this same model and
            // asks it for the current question on arrival.
            model.Reset();
            return NavigationService.Current.NavigateAsync(new QuizQuestionSceneArgs(model));
        });
    }

    protected override void Fill(QuizStartPopupSceneArgs args)
    {
        ShowQuiz(model);
        (DescriptionText.Text, RewardText.Text) = (model.Master.Description, model.Master.RewardText);
    }
}
