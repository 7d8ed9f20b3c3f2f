using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Tutorial;

namespace Assets.Scripts.Areas.Quiz.Scripts;

/// <summary>A quiz, and the answers that the player has given in this try. The server judges them.</summary>
public sealed class QuizModel(int quizId)
{
    private static readonly OfPlayer<Dictionary<int, QuizModel>> instances = new(static () => []);

    private readonly SortedDictionary<int, int> selectedHistory = [];
    private bool? isComplete;

    public int QuizId => quizId;

    /// <summary>Is there in a model that <see cref="GetModel"/> has given.</summary>
    public QuizMasterResponse Master { get; private set; } = null!;

    public ISolvaneObject[] CompRewards { get; private set; } = [];

    public int CorrectCount => Master.Questions.Count(question => selectedHistory.TryGetValue(question.QuestionId, out var answer) && answer == question.CorrectId);

    public int QuestionCount => Master.Questions.Length;

    public int AnswerCount => selectedHistory.Count;

    public bool IsFinished => AnswerCount == QuestionCount;

    public static IObservable<QuizModel> GetModel(int quizId) => AddInstanse(quizId).Initialize();

    public static IObservable<bool> CheckComplete(int quizId) => AddInstanse(quizId).CheckComplete();

    /// <summary>Negative when there is none left.</summary>
    public static IObservable<int> GetCurrentQuizId() => new SolvaneClient().Quiz.GetUserQuizStatusAsync()
        .Do(static status => Array.ForEach(status.CompleteQuizIds, static id => AddInstanse(id).isComplete = true))
        .Select(static status => status.CurrentQuizId);

    public static QuizModel AddInstanse(int quizId) => instances.Value.TryGetValue(quizId, out var known) ? known : instances.Value[quizId] = new(quizId);

    public IObservable<QuizModel> Initialize() => Master is not null ? Observable.Return(this) : new SolvaneClient(false).Quiz.GetQuizMasterAsync(QuizId).Select(master =>
    {
        (Master, CompRewards) = (master, Array.ConvertAll(master.CompleteRewards, static reward => (ISolvaneObject)SolvaneObjectBase.Create(reward)));
        return this;
    });

    public IObservable<bool> CheckComplete() =>
        isComplete is { } known ? Observable.Return(known) : new SolvaneClient(false).Quiz.CheckCompleteAsync(QuizId).Do(answer => isComplete = answer);

    public void Reset() => selectedHistory.Clear();

    /// <summary>The server gets all answers so far, in the order of the questions.</summary>
    public IObservable<QuizResultResponse> SelectAnswer(int questionId, int selectId)
    {
        selectedHistory[questionId] = selectId;
        return new SolvaneClient(false).Quiz.SelectAnswerAsync(QuizId, questionId, selectId, [.. selectedHistory.Values])
            .Do(result => isComplete = result.IsCompleteQuiz ? true : isComplete);
    }

    public QuizQuestionMasterResponse? GetCurrentQuestion() =>
        Master.Questions.Where(question => !selectedHistory.ContainsKey(question.QuestionId)).MinBy(static question => question.QuestionId);
}
