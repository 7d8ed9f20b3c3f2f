/*
 * Plays one quiz three times in a single journey, each round opened by Begin and the two that are
 * played out carried on by Answer, until the win takes the quiz off the home screen.
 */
namespace Walkthrough;

internal sealed class QuizJourneys : Journeys
{
    [Journey]
    public void A_quiz_is_given_up_then_missed_then_won()
    {
        Look("banner");
        Begin();
        Tap("retire");
        Agree();
        Reach("HomeMain");

        Begin();
        Answer("agree", "agree", "agree", "agree", "agree");
        See("QuizResult");
        Read("3/5");
        Tap("ok");
        Reach("HomeMain");

        Begin();
        // Questions two and four want deny: agree five times gave 3/5 above, and changing just
        // these two makes the round complete.
        Answer("agree", "deny", "agree", "deny", "agree");
        Wait(1);
        Look("complete");
        Tap("ok");
        See("QuizResult");
        Read("報酬送到禮物箱了。");
        Tap("ok");
        Reach("HomeMain");
        Assert.False(Offers("quiz"));
    }

    private void Begin()
    {
        Tap("quiz");
        See("QuizStartPopup");
        Tap("start");
        See("QuizQuestion");
        Read("第1題");
    }

    private void Answer(params string[] answers)
    {
        foreach (var (index, answer) in answers.Index())
        {
            Reach("QuizQuestion");
            Tap(answer);
            Reach("QuizQuestionResultPopup");
            Wait(1);
            if (index == 1)
            {
                Look(answer);
            }

            Tap("ok");
        }
    }
}
