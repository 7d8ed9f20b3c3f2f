using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scenes;

namespace Solvane.Quorin.Areas.Lobby.Scripts;

/// <summary>A screen's share of the lesson about rooms.</summary>
public static class LobbyLesson
{
    public static bool IsDue => !ApplicationContext.Current.Tutorial!.IsMultiPlayTutorialEnd;

    /// <param name="navigator">Has a step for each text.</param>
    /// <param name="leave">Leads away when the lesson is skipped.</param>
    /// <param name="texts">The last asks for a tap on its step's button, the others for one anywhere.</param>
    /// <param name="places">Where the words of some steps stand, so that they don't cover what they are about. Those of the others stand at the foot.</param>
    public static IObservable<Unit> GiveAsync(TutorialNavigator navigator, Func<IObservable<Unit>> leave, string[] texts, params (int Step, VerticalAlignment Place)[] places)
    {
        navigator.SetSkipSettings(MultiPlayLesson.SkipSettings(navigator, leave));
        return texts.Select((text, step) => Observable.Defer(() =>
        {
            var box = new TutorialMessageBoxSceneArgs("多人模式", text, places.Where(other => other.Step == step).Select(static other => other.Place).FirstOrDefault(VerticalAlignment.Bottom));
            return (step < texts.Length - 1 ? navigator.StepWithMessageAsync(step, box) : navigator.StepWithActionAsync(step, box)).Take(1);
        })).Concat().TakeLast(1);
    }
}
