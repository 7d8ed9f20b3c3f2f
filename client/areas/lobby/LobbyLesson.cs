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
    /// <param name="low">The steps that point at the foot of the screen. Their words stand at its head.</param>
    public static IObservable<Unit> GiveAsync(TutorialNavigator navigator, Func<IObservable<Unit>> leave, string[] texts, params int[] low)
    {
        navigator.SetSkipSettings(MultiPlayLesson.SkipSettings(navigator, leave));
        return texts.Select((text, step) => Observable.Defer(() =>
        {
            var box = new TutorialMessageBoxSceneArgs("多人模式", text, low.Contains(step) ? VerticalAlignment.Top : VerticalAlignment.Bottom);
            return (step < texts.Length - 1 ? navigator.StepWithMessageAsync(step, box) : navigator.StepWithActionAsync(step, box)).Take(1);
        })).Concat().TakeLast(1);
    }
}
