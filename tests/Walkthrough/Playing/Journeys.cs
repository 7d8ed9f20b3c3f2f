using System.Reactive.Linq;
using System.Reactive.Threading.Tasks;
using Server.Tests;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.WebPages;
using Solvane.Server;
using Talmet.Quorin.Scene;
using Tests;

namespace Walkthrough;

/// <summary>The journeys through one area. Each is a player with a purpose, who looks and taps against the real server.</summary>
internal abstract partial class Journeys
{
    /// <summary>What a player taps on the way in who only wants to get home.</summary>
    private static readonly Dictionary<string, string> WaysOn = new()
    {
        ["TitleWithMenu"] = "start",
        ["TitleWithUsePolicy"] = "approve",
        ["News"] = "close",
        ["HelpPopup"] = "close",
    };

    private PlayedGame game = null!;

    /// <summary>The client's copy of the player.</summary>
    protected static UserModel User => ApplicationContext.Current.User;

    protected static uint Uid => ApplicationContext.Current.Uid;

    protected GameServer Server => game.Server;

    protected TestClock Clock => game.Clock;

    public void SetOut(PlayedGame played, Traveller traveller)
    {
        game = played;
        game.Launch();
        if (traveller != Traveller.Stranger)
        {
            Reach("TitleWithUsePolicy");
            Prepare(Uid, traveller);
            ComeHome();
        }
    }

    /// <summary>Comes to the home screen of a second game.</summary>
    public void JoinIn(PlayedGame played, Words words)
    {
        game = played;
        if (words.Server.Guest is { } guest)
        {
            Join(guest);
            return;
        }

        game.Launch();
        Reach("TitleWithUsePolicy");
        words.Say(nameof(Uid), $"{Uid}");
        Hear(words, nameof(Traveller));
        ComeHome();
    }

    /// <summary>Waits for what the other person says.</summary>
    protected static string Hear(Words words, string about)
    {
        Until(() => words.Find(about) is not null, 300, $"a word about {about}");
        return words.Find(about)!;
    }

    /// <summary>Lets game time pass.</summary>
    protected static void Wait(float seconds) => Engine.Player.Play(seconds);

    /// <summary>Plays until something has happened, which must be within the given game time.</summary>
    protected static void Until(Func<bool> hasHappened, float longest = 30, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(hasHappened))] string what = "")
    {
        if (!Engine.Player.Play(hasHappened, longest))
        {
            throw new TimeoutException($"This never happened: {what}. The player sees {Eyes.Describe()}.");
        }
    }

    /// <summary>Waits until the server or a second person has done something. The game stands still if it can.</summary>
    protected static T Await<T>(Task<T> task)
    {
        Await((Task)task);
        return task.Result;
    }

    protected static void Await(Task task)
    {
        for (var seconds = 0; Task.WaitAny([task], PlayedGame.LongestWay) < 0; seconds++)
        {
            Assert.True(seconds < 60, $"A task never ended. The player sees {Eyes.Describe()}.");
            Wait(1);
        }

        task.GetAwaiter().GetResult();
    }

    /// <summary>Plays until a stream has brought something. That may take game time; the calls behind it count by themselves.</summary>
    protected static T Await<T>(IObservable<T> stream)
    {
        var first = stream.Take(1).ToTask();
        Until(() => first.IsCompleted, 60, "something from a stream");
        return first.GetAwaiter().GetResult();
    }

    /// <summary>Goes to a scene that no button leads to; a popup opens over the present one.</summary>
    protected static void Open(SceneArgsBase scene)
    {
        Diary.Note($"open {scene.SceneName}");
        NavigationService.Current.NavigateAsync(scene, keepCurrentScene: scene is IPopupSceneArgs).Subscribe();
    }

    /// <summary>Takes one step on the way from the title to the home screen.</summary>
    protected static void GoOn()
    {
        if (Eyes.Scene is not { } present || !Eyes.IsCalm)
        {
            return;
        }

        if (WaysOn.TryGetValue(present.SceneName, out var button))
        {
            Finger.Tap(present, button);
        }
        else if (present.GetComponentInChildren<WebViewPresenter>()?.GetComponentInChildren<Button>() is { } link && present.SceneName == "HomeLoginBonus")
        {
            Tap(link);
        }
        else if (present.SceneName.EndsWith("LoginBonus", StringComparison.Ordinal))
        {
            Tap(Array.Find(["ok", "close"], Offers) is { } way ? PointOf(way, 0) : Screen.Size / 2);
        }
    }

    /// <summary>Taps through title, login bonuses and news.</summary>
    protected void ComeHome(string scene = "HomeMain")
    {
        for (var tries = 0; tries < 60 && !Eyes.See(scene, 1.5f); tries++)
        {
            GoOn();
        }

        Reach(scene);
    }

    /// <summary>Moves the clock of client and server on at once, by minutes or weeks.</summary>
    protected void Skip(TimeSpan time)
    {
        game.Skip(time);
        Server.CatchUpAsync().Wait();
        Wait(0.2f);

        // A reply from before may have put it back.
        game.SetClientClock();
    }

    /// <summary>Kills the game with its server and starts both again. The journey goes on at the first logo.</summary>
    protected void Restart(TimeSpan pause = default)
    {
        game.Kill();
        game.StopServer();
        game.Skip(pause);
        game.StartServer();
        game.Launch();
        Wait(0.2f);
    }

    /// <summary>Kills the game and starts it again, while its server runs on. The journey goes on at the first logo.</summary>
    protected void Relaunch()
    {
        game.Kill();
        game.Launch();
        Wait(0.2f);
    }

    /// <summary>Closes the window, and the server ends with the game. Nothing but the server, which starts again, can be asked afterwards.</summary>
    protected void CloseWindow()
    {
        Application.Quitting += game.StopServer;
        Loop.Quit();
        game.StartServer();
    }

    /// <summary>Takes the server away for that much game time.</summary>
    protected void LoseServer(float seconds) => LoseServer(() => Wait(seconds));

    /// <summary>Takes the server away while the player does something.</summary>
    protected void LoseServer(Action meanwhile)
    {
        // Pictures, maps and effects that are needed just then can't be had either.
        ExpectError("Could not download AssetBundle");
        ExpectError("Assetの読み込みに失敗しました");
        ExpectError("がない");

        // What a battle tells the server before it notices doesn't arrive.
        ExpectError("Error | Grpc.Core.RpcException: Status(StatusCode=\"Unavailable\"");
        game.StopServer();
        meanwhile();
        game.StartServer();
    }

    /// <summary>Lets errors with this in their text pass, because the journey provokes them.</summary>
    protected void ExpectError(string text) => game.Diary.Expect(text);

    /// <summary>All that client and server have logged so far.</summary>
    protected string ReadLog() => game.Diary.Read();

    /// <summary>A second person, who takes part through calls.</summary>
    protected GameClient Meet(Traveller traveller = Traveller.Veteran)
    {
        var person = Await(new GameClient(Server).RegisterAsync());
        Prepare(person.Player!.Uid, traveller);
        return person;
    }

    /// <summary>A second person with a game of their own, who comes home and then plays their part: a method of this class that takes <see cref="Words"/>.</summary>
    protected SecondGame MeetGame(string part)
    {
        var second = new SecondGame(
            $"{GetType().Name}.{part}", Path.Combine(game.Diary.Folder, "second"), new(new(Server.EndPoints), Server.OwnerKey, Clock.Now.DateTime));
        Prepare(uint.Parse(Hear(second.Words, nameof(Uid)), System.Globalization.CultureInfo.InvariantCulture), Traveller.Veteran);
        second.Words.Say(nameof(Traveller), "");
        return second;
    }

    /// <summary>The same on a server that runs by itself.</summary>
    protected SecondGame MeetGame(string part, Guest guest) =>
        new($"{GetType().Name}.{part}", Path.Combine(game.Diary.Folder, "second"), new([], "", DateTime.Now, guest));

    /// <summary>Ends the game at home and starts it with the settings of another server, on which the player is known.</summary>
    protected void Leave(Guest guest)
    {
        game.Kill();
        game.Visit();
        Join(guest);
    }

    private void Join(Guest guest)
    {
        ServerAddresses.Join(guest.Settings);

        // A new process would have no channel yet that leads elsewhere.
        ServerAddresses.UseSettings();
        Service2Channel.RestartChannel();
        game.Launch();

        // The first logo is there, and nobody has asked who plays.
        Wait(1);
        Assert.Equal(0u, Uid);
        ApplicationContext.Current.SetAuthInfo(UserAuthenticationInfo.SaveNew(guest.Token, guest.Secret, guest.Uid));
        ComeHome();
    }

    private void Prepare(uint uid, Traveller traveller) => Await(Server.PrepareAsync(uid, traveller switch
    {
        Traveller.Veteran => PreparedPlayer.Veteran,
        Traveller.Beginner => PreparedPlayer.PastTutorial,
        _ => PreparedPlayer.New,
    }));
}
