using System.Reactive;
using System.Reactive.Linq;
using System.Reactive.Subjects;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Data;
using Talmet.Quorin.Configuration;
using Talmet.Quorin.Scene;
using Walkthrough;

namespace Gallery.Visits;

/// <summary>The whole game, started once as a new player, with a server of its own.</summary>
internal static class RunningGame
{
    private const float LongestWait = 15;

    private static readonly Subject<Unit> arrived = new();

    private static Exception? fault;
    private static bool isStarted;

    private static SolvaneNavigationService Navigation => SolvaneNavigationService.Current!;

    /// <summary>Tells when the player has arrived, for visits in which more happens then.</summary>
    public static IObservable<Unit> Arrival => arrived.Take(1);

    /// <summary>Goes to a scene; a popup opens over a quiet one.</summary>
    public static void Visit(Func<SceneArgsBase> getPlace)
    {
        Start();
        var place = getPlace();
        if (place is IPopupSceneArgs)
        {
            Go(new UnbuiltAreaSceneArgs("燈山"), static ground => Navigation.ForceNavigateAsync(ground));
            Go(place, static popup => Navigation.NavigateAsync(popup, keepCurrentScene: true));
        }
        else
        {
            Go(place, static scene => Navigation.ForceNavigateAsync(scene));
        }

        arrived.OnNext(Unit.Default);
    }

    /// <summary>Starts the game for the first visit. If that fails, no other visit waits for it again.</summary>
    private static void Start()
    {
        if (isStarted)
        {
            return;
        }

        if (fault is not null)
        {
            throw fault;
        }

        fault = new InvalidOperationException("The game didn't start.");
        // Shows may have pretended that there is a server.
        Service2Channel.Invoker = null;
        LocalServer.Offer();
        InitialDataLoader.Current.ClearCache();
        ConfigurationManager.ReloadConfig(ConfigurationManager.DefaultConfigPath);
        TalmetSceneBase.ExpectApplicationStart();
        SceneManager.LoadAsync("Initial");
        Expect("TitleWithUsePolicy", Eyes.See("TitleWithUsePolicy"));
        Finger.Tap(Eyes.Scene!, "approve");
        Expect("News", Finger.TakeLoginBonuses("News"));
        isStarted = true;
    }

    private static void Go<T>(SceneArgsBase place, Func<SceneArgsBase, IObservable<T>> navigate)
    {
        navigate(place).Subscribe(static _ => { }, static error => Log.Exception(error));
        Expect(place.SceneName, Eyes.See(place.SceneName, LongestWait));
    }

    private static void Expect(string scene, bool hasCome)
    {
        if (!hasCome)
        {
            throw new TimeoutException($"{scene} didn't come, but {Eyes.Scene?.SceneName ?? "nothing"}.");
        }
    }
}
