/*
 * Runs the loop of a quiz on the QuizModel from the scene's argument. AskAsync shows the current
 * question, a click on AgreeButton or DenyButton sends the answer through AnswerAsync, and the
 * result popup follows. After it AnswerAsync calls AskAsync again or, once the model is finished,
 * moves on to the result scene. Both methods work on CurrentQuestion, which AskAsync replaces.
 */
using Assets.Scripts.Areas.Quiz.Scripts;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Render;
using Solvane.Share.Responses.Tutorial;

namespace Assets.Scripts.Areas.Quiz.Scenes;

/// <summary>Asks one question after another: true or not?</summary>
public sealed class QuizQuestionScene : SolvaneSceneBase
{
    private const int Agree = 1;
    private const int Deny = 0;

    [Stored]
    public TextElement CorrectRateText { get; set; } = null!;

    [Stored]
    public TextElement NumberText { get; set; } = null!;

    [Stored]
    public TextElement QuestionText { get; set; } = null!;

    [Stored]
    public ImageElement QuestionImage { get; set; } = null!;

    /// <summary>Makes way for the answer and for the result.</summary>
    [Stored]
    public UIElement Paper { get; set; } = null!;

    [Stored]
    public Button AgreeButton { get; set; } = null!;

    [Stored]
    public Button DenyButton { get; set; } = null!;

    [Stored]
    public Button RetireButton { get; set; } = null!;

    public QuizQuestionMasterResponse CurrentQuestion { get; private set; } = null!;

    private static INavigationService Navigation => NavigationService.Current;

    private QuizModel Model => ((QuizQuestionSceneArgs)RawArg!).Model;

    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options).Do(static _ => SolvaneAudioPlayer.Music.Play("bgm213"));

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival == Arrival.Anew ? AskAsync() : Observable.ReturnUnit();

    protected override bool CanGlobalBackCore() => false;

    protected override void InitializeCore()
    {
        BindClick(AgreeButton, () => AnswerAsync(Agree));
        BindClick(DenyButton, () => AnswerAsync(Deny));
        // Only a yes clears the scene stack and goes home; a no completes without a change.
        BindClick(RetireButton, static () => Navigation.ShowOkCancelPopUpAsync(Term.Other.Retire.GetTerm(), Term.Other.RetireQuizDescription.GetTerm())
            .SelectMany(static isSure => isSure ? Navigation.NavigateAsync(new HomeSceneArgs(), SceneStackOperation.Clear) : Observable.ReturnUnit()));
    }

    private void ShowRate() => CorrectRateText.Text = $"{Term.Other.CorrectRate.GetTerm()}：{Model.CorrectCount}/{Model.QuestionCount}";

    /// <summary>
    /// The number shown is one more than the answers given: an AnswerCount of 2 gives 第3題.
    /// </summary>
    private IObservable<Unit> AskAsync()
    {
        CurrentQuestion = Model.GetCurrentQuestion()!;
        ShowRate();
        (NumberText.Text, QuestionText.Text) = ($"第{Model.AnswerCount + 1}題", CurrentQuestion.Title);
        // The paper appears only when the picture is ready, so that no question shows half loaded.
        // A null picture doesn't hold it up: its IsReady is null, and null differs from false.
        return CurrentQuestion.ImageSource.LoadSpriteAsync().Do(picture => QuestionImage.Sprite = picture)
            .SelectMany(static picture => PictureWait.UntilAsync(() => picture?.IsReady != false))
            .Do(_ => Paper.ShowInPlace(true));
    }

    /// <summary>
    /// The second SelectMany is nested in the first, which keeps result in reach for the arguments
    /// of the result scene.
    /// </summary>
    private IObservable<Unit> AnswerAsync(int answer) => Model.SelectAnswer(CurrentQuestion.QuestionId, answer)
        .Do(_ =>
        {
            ShowRate();
            // AskAsync shows it again; after the last question it stays hidden.
            Paper.ShowInPlace(false);
        })
        .SelectMany(result => Navigation.ShowPopupAsync(new QuizQuestionResultPopupSceneArgs(CurrentQuestion, result.IsCorrect, result.IsCompleteQuiz))
        .SelectMany(_ => Model.IsFinished ? Navigation.NavigateAsync(new QuizResultSceneArgs(Model, result), keepCurrentScene: true) : AskAsync()));
}
