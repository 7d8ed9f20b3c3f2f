/*
 * Measures a frame of the cooking scene: it comes in with a local server, joins a guild, visits
 * its cooking home and navigates there, each step waiting for the last.
 */
using System.Reactive.Linq;
using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Core;
using Walkthrough;

namespace Benchmarks;

internal static class Cooking
{
    private const long OpenGuild = 1;

    /// <summary>With eight figures around the boiling pot.</summary>
    [Benchmark("Cooking: a frame")]
    private static Action Frame()
    {
        LocalServer.Offer();
        Home.ComeIn();
        var client = new SolvaneClient();
        client.Guild.JoinRequestAsync(OpenGuild, "")
            .SelectMany(_ => client.Cooking.GetCookingHomeAsync(ApplicationContext.Current.Uid, OpenGuild)) // The first visit begins with an explanation.
            .SelectMany(static _ => CookingModel.NavigateToCooking())
            .Subscribe();
        // Returns to the measuring only once the scene is there.
        Eyes.See("CookingTop");
        Player.Play(5);
        return Home.PlayFrame;
    }
}
