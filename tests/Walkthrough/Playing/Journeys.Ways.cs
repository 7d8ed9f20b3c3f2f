using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.SolvaneObject;
using Talmet.Quorin.Scene;

namespace Walkthrough;

internal abstract partial class Journeys
{
    private const int LongestWayBack = 8;

    /// <summary>These end the game or begin it anew.</summary>
    private static readonly string[] waysOut = ["toTitle", "title"];

    /// <summary>What leads away where the back key doesn't, because something has to be seen or decided first.</summary>
    private static readonly string[] waysBack = ["leave", "ok", "close", "back", "skip", "next", "換新的", "submit", "quit"];

    /// <summary>Opens a popup that owes somebody an answer.</summary>
    protected static void OpenQuestion()
    {
        NavigationService.Current.ShowPopupAsync(new SolvaneObjectSimpleDetailPopupSceneArgs(SolvaneObjectBase.Create(new() { ObjectCategory = ObjectCategory.Gil, ObjectId = 1, Name = "金幣", Num = 1 }))).Subscribe();
        Reach("SolvaneObjectSimpleDetailPopup");
    }

    /// <summary>Presses every button of a scene once. The way back is the game's own, or the footer where a place has none.</summary>
    /// <param name="open">Leads there from the home screen.</param>
    /// <param name="look">Gets the name of the scene to which a button has led.</param>
    protected static void TakeEveryWay(Action open, Action<string> look)
    {
        open();
        var place = Eyes.Scene!.SceneName;
        foreach (var way in Buttons().Select(NameOf).Distinct().Except(waysOut).ToArray())
        {
            if (Buttons().FirstOrDefault(button => NameOf(button) == way) is not { } button)
            {
                continue;
            }

            Diary.Note($"{place}: {way}");
            Tap(button);
            look(ComeToRest());
            for (var tries = 0; tries < LongestWayBack && Eyes.Scene?.SceneName is { } present && present != place && present != "HomeMain"; tries++)
            {
                StepBack(isSure: tries > 0);
            }

            if (Eyes.Scene?.SceneName != place)
            {
                ReturnHome();
                open();
            }
        }

        ReturnHome();
    }

    private static void ReturnHome()
    {
        for (var tries = 0; Eyes.Scene?.SceneName != "HomeMain"; tries++)
        {
            Assert.True(tries < LongestWayBack, $"Nothing leads back from {Eyes.Describe()}.");
            if (Eyes.Scene is CampSceneBase { HasFooter: true, HasFooterButtons: true, OwesAnswer: false })
            {
                TapFooter("home");
                ComeToRest();
            }
            else
            {
                StepBack(isSure: tries > 0);
            }
        }
    }

    private static IEnumerable<Button> Buttons() => Eyes.Scene!.GetComponentsInChildren<Button>().Where(static button => button.Interactable && Places.Reach(button.SceneObject) is not null);

    private static string NameOf(Button button) => Places.NameOf(button.SceneObject);

    /// <param name="isSure">Whether a question is about the way back.</param>
    private static void StepBack(bool isSure)
    {
        var place = Eyes.Scene;
        if (!isSure || place is not OkCancelPopUpScene)
        {
            Escape();
        }

        foreach (var way in waysBack)
        {
            if (ComeToRest() == place!.SceneName && Offers(way))
            {
                Tap(way);
            }
        }

        if (ComeToRest() == place!.SceneName)
        {
            // A show may still be on.
            Wait(2);
        }
    }

    private static string ComeToRest()
    {
        Until(static () => Eyes.IsCalm, 30, "the end of a way");
        return Eyes.Scene!.SceneName;
    }
}
