using System.Reactive.Linq;
using Gallery.Shows.Shared;
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Talmet.Quorin.Scene;

namespace Gallery.Shows;

internal static class HelpPages
{
    /// <summary>All chapters, of which the player opens the first.</summary>
    [Show("Help/HowToPlay", 2.3f, 2.58f)]
    private static void HowToPlay()
    {
        GameData.StartPlayer();
        Widgets.Ask(new HelpHowToPlaySceneArgs());
        Observable.Timer(2.4).Subscribe(static _ => SceneManager.FindAll<HelpChapterPanelPresenter>().First().OpenHelpsButton.OnClick.Invoke());
    }

    /// <summary>An article among others, one alone, and one with a way to write to the people who can help.</summary>
    [Show("Help/Articles", 2.4f, 4.4f, 6.4f)]
    private static void Articles()
    {
        GameData.StartPlayer();
        GameData.StartServer();
        Widgets.Ask(
            new HelpPopupSceneArgs(104, false),
            new HelpPopupSceneArgs(202, false) { IsArticleOnlyByHelp = true },
            new HelpPopupSceneArgs(301, true));
    }
}
