using Gallery.Shows.Shared;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core;
using Solvane.Server;

namespace Gallery.Shows;

internal static class HelpPages
{
    /// <summary>An article among others, one alone, one with a way to write to the people who can help, and the list for a quest.</summary>
    [Show("Help/Articles", 2.4f, 4.4f, 6.4f, 8.4f)]
    private static void Articles()
    {
        GameData.StartPlayer();
        var server = GameServer.StartAsync(new() { StateFolder = Directory.CreateTempSubdirectory("server").FullName, ContentFolder = Resources.ContentRoot }).Result;
        ApplicationContext.Current.EntryPointConfig = new() { ApiEndPoint = server.EndPoints["ApiEndPoint"] };
        Widgets.Ask(
            new HelpPopupSceneArgs(104, false),
            new HelpPopupSceneArgs(202, false) { IsArticleOnlyByHelp = true },
            new HelpPopupSceneArgs(301, true),
            new RelatedHelpListSceneArgs(1));
    }
}
