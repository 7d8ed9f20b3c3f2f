using System.Diagnostics;
using System.Globalization;
using Assets.Scripts.Areas.Battle.Scripts.Training;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.EnemyBattle.SceneArgs;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.UI.Controls;
using Solvane.Server;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>Somebody who has never seen a screen taps, drags and types whatever lies in reach. Nothing may break, and there is always a way home.</summary>
internal sealed class MonkeyJourneys : Journeys
{
    /// <summary>Game time after which a screen that takes no taps counts as dead. Battles take their time.</summary>
    private const double LongestPause = 120;

    /// <summary>In the run of every day.</summary>
    private const int Actions = 150;

    /// <summary>Actions between two visits home.</summary>
    private const int Restlessness = 60;

    private const int MostMegabytes = 200;

    /// <summary>Seasons last a week or a month.</summary>
    private const double MostDaysAway = 40;

    /// <summary>Seconds that a finger rests for what a long press opens.</summary>
    private const float LongPress = 1.3f;

    /// <summary>Empties a deck, which can't be left before it has members again: too much to ask of a monkey.</summary>
    private const string Forbidden = "clear";

    /// <summary>What people look for who want out.</summary>
    private static readonly string[] waysOut = ["home", "back", "close", "cancel", "skip", "ok", "start", "retire", "quit"];

    /// <summary>What a hand strikes that lies on the keyboard.</summary>
    private static readonly Key[] keys =
        [Key.Enter, Key.Enter, Key.Enter, Key.Tab, Key.Backspace, Key.Delete, Key.Left, Key.Right, Key.Up, Key.Down, Key.Home, Key.End, Key.PageUp, Key.PageDown];

    private static readonly string[] words = ["", "阿燁", "<b>粗體</b>", "🏮🏮🏮", "12", "-1", "999999999999", "燈", "'; --", "一二三四五六七八九十一二三四五六七八九十"];

    /// <summary>The names of all places that links, missions and the concierge lead to.</summary>
    private static readonly Enum[] places = [.. Enum.GetValues<NewsNavigationType>(), .. Enum.GetValues<ConciergeRecommendAction>(), .. Enum.GetValues<ConductingWire>()];

    /// <summary>Set it to let a monkey go on for longer than every day.</summary>
    private static readonly TimeSpan longRun = TimeSpan.FromMinutes(Setting("MONKEY_MINUTES"));

    /// <summary>Set it to play other runs than those of every day.</summary>
    private static readonly int shift = Setting("MONKEY_SEED");

    private readonly Stopwatch watch = Stopwatch.StartNew();

    /// <summary>How often each control was used.</summary>
    private readonly Dictionary<string, int> uses = [];

    private Random dice = null!;
    private double lastReply;

    [Journey(Traveller.Veteran, 1)]
    [Journey(Traveller.Veteran, 2)]
    public void Nothing_breaks_under_a_monkeys_hands(int seed) => Play(seed, SetOutAnywhere);

    [Journey(Traveller.Beginner, 3)]
    public void Nothing_breaks_for_a_beginner(int seed) => Play(seed, static () => { });

    [Journey(Traveller.Stranger, 6)]
    public void Nothing_breaks_in_the_first_run(int seed)
    {
        Begin(seed);
        Reach("TitleWithUsePolicy");
        OnServer(player => Server.Get<FirstRun>().Begin(player));
        for (var done = 0; done < Actions || watch.Elapsed < longRun; done++)
        {
            Act();
            Rest();
        }
    }

    [Journey(Traveller.Veteran, 4)]
    public void Nothing_breaks_when_calls_fail_or_come_late(int seed)
    {
        ExpectError("StatusCode=\"555\"");
        ExpectError("gRPC Unavailable");
        Mishaps.Dice = new(seed + shift);
        Play(seed, SetOutAnywhere);
    }

    [Journey(Traveller.Veteran, 5)]
    public void Nothing_breaks_when_server_or_game_stop(int seed)
    {
        ExpectError("gRPC Unavailable");
        ExpectError("gRPC Error");
        ExpectError("Connection refused");
        ExpectError("FieldNotFoundException");
        Play(seed, () =>
        {
            SetOutAnywhere();
            Array.ForEach(new int[dice.Next(20)], _ => Act());
            switch (dice.Next(3))
            {
                case 0:
                    LoseServer(dice.Next(1, 20));
                    break;
                case 1:
                    Restart();
                    break;
                default:
                    Relaunch();
                    break;
            }
        });
    }

    /// <summary>Days end, seasons change and battles begin while the player is anywhere.</summary>
    [Journey(Traveller.Veteran, 7)]
    public void Nothing_breaks_while_time_flies(int seed) => Play(seed, () =>
    {
        SetOutAnywhere();
        Array.ForEach(new int[dice.Next(20)], _ => Act());
        var pause = TimeSpan.FromDays(MostDaysAway * Math.Pow(dice.NextDouble(), 6));
        Diary.Note($"monkey sleeps for {pause:g}");
        Skip(pause);
    });

    [Journey(Traveller.Veteran, 8)]
    public void Nothing_breaks_for_the_master_of_a_guild(int seed) => Play(seed, () =>
    {
        if (OnServer(player => Server.Get<Guilds>().Of(player.Uid)) is null)
        {
            // Those of an earlier guild may still be in it.
            LeadGuild(OnServer(_ => Array.FindAll<uint>([9002, 9003, 9008], uid => Server.Get<Guilds>().Of(uid) is null)));
        }

        Open(new MyGuildTopSceneArgs());
    });

    private static int Setting(string name) => int.TryParse(Environment.GetEnvironmentVariable(name), NumberStyles.None, CultureInfo.InvariantCulture, out var value) ? value : 0;

    private static bool IsOnTop(Selectable control) => control.SceneObject.Scene == Eyes.Scene?.SceneObject.Scene;

    private static bool LeadsOut(Selectable control) => waysOut.Contains(Places.NameOf(control.SceneObject));

    private void Begin(int seed)
    {
        // Nobody has another account, and the title says so.
        ExpectError("TakeOverCancelled");
        SeeOutside();
        CloseEyes();
        dice = new(seed + shift);
        lastReply = Time.Now;
    }

    private void Play(int seed, Action setOut)
    {
        Begin(seed);
        for (var done = 0; done < Actions || watch.Elapsed < longRun; done++)
        {
            if (done % Restlessness == 0)
            {
                GoHome();
                LookAround();
                setOut();
            }

            Act();
            Rest();
        }

        GoHome();
        LookAround();
    }

    /// <summary>Nothing of what was may be left behind.</summary>
    private static void LookAround()
    {
        Assert.DoesNotContain(SceneManager.FindAll<SolvaneSceneBase>(), static scene => scene is IPopup);
        Assert.DoesNotContain(SceneManager.FindAll<PopupPresenterScene>(), static shade => shade.ClickShield.SceneObject.ActiveInHierarchy);
        var memory = GC.GetTotalMemory(forceFullCollection: true) >> 20;
        Diary.Note($"{memory} MB of objects, {Environment.WorkingSet >> 20} MB in all");
        Assert.InRange(memory, 0, MostMegabytes);
    }

    /// <summary>From home to any place of the game, or into a battle.</summary>
    private void SetOutAnywhere()
    {
        var place = places[dice.Next(places.Length)];
        switch (dice.Next(16))
        {
            case 0:
                Fight();
                break;
            case 1:
                Diary.Note("monkey goes to the colosseum");
                new ColosseumEnemyBattleStarter().StartBattle(1).Subscribe();
                break;
            case 2:
                Diary.Note("monkey trains");
                new TrainingBattleStarter().StartBattle(103).Subscribe();
                break;
            case 3:
                Open(new LobbySelectionSceneArgs(10103, QuestDifficulty.None, isApFree: false, isFromEventQuestList: true));
                break;
            case 4:
                JoinGuildBattle();
                break;
            case < 14:
                Diary.Note($"monkey goes to {place}");
                Destinations.Of(place)().Subscribe();
                break;
        }

        // A link doesn't hold the screen as a button does.
        Engine.Player.Play(static () => Eyes.IsCalm && Eyes.Scene?.SceneName != "HomeMain", 20);
    }

    private void Fight()
    {
        var luck = Mishaps.Dice;
        Mishaps.Dice = null;
        if (Stamina < 30)
        {
            Skip(TimeSpan.FromHours(12));
        }

        StartQuest(101010102);
        Mishaps.Dice = luck;
    }

    private void JoinGuildBattle()
    {
        var luck = Mishaps.Dice;
        Mishaps.Dice = null;
        if (OnServer(player => Server.Get<Guilds>().Of(player.Uid)?.Id) is null)
        {
            EnterGuildBattle();
        }

        Mishaps.Dice = luck;
    }

    private void Act()
    {
        switch (dice.Next(28))
        {
            case 0:
                Escape();
                break;
            case 1:
                Drag(AnyPoint(), AnyPoint());
                break;
            case 2 or 3:
                Tap(AnyPoint());
                break;
            case 4:
                Hold(AnyPoint(), LongPress);
                break;
            case < 8 when Marked() is var (thing, destination):
                Diary.Note("monkey does what the lesson shows");
                Drag(AnyPointOf(thing), AnyPointOf(destination));
                break;
            case < 12:
                Use(IsOnTop);
                break;
            case < 20:
                Use();
                break;
            case 20 or 21:
                Click(AnyPoint(), button: 1);
                break;
            case 22:
                Click(AnyPoint(), button: 3);
                break;
            case 23 or 24:
                Input.Point(AnyPoint());
                Input.TurnWheel(new(0, dice.Next(-5, 6)));
                Wait(0.25f);
                break;
            case < 27:
                var key = keys[dice.Next(keys.Length)];
                Diary.Note($"monkey strikes {key}");
                Input.Strike(key);
                Wait(0.25f);
                break;
            default:
                BeTold();
                break;
        }
    }

    /// <summary>Another mouse button than the left one.</summary>
    private static void Click(Vector2 point, int button)
    {
        Diary.Note($"monkey clicks with button {button} on {(Places.HitAt(point) is { } hit ? Places.Describe(hit) : "nothing")}");
        Input.Point(point);
        Input.HoldButton(button, isDown: true);
        Input.HoldButton(button, isDown: false);
        Wait(0.25f);
    }

    /// <summary>A message or question comes up, as it can at any time.</summary>
    private void BeTold()
    {
        Diary.Note("monkey is told something");
        NavigationService.Current?.PopupAsync<bool>(new OkCancelPopUpSceneArgs { Body = "有事要說。", OkButtonText = "好", CancelButtonText = dice.Next(2) == 0 ? "不要" : null }).Subscribe();
    }

    /// <summary>Taps any control within reach, now and then for long, or the middle of the screen if there is none.</summary>
    /// <param name="isPreferred">Others are used only if no such control is in reach.</param>
    /// <param name="isCurious">Whether what was seldom used comes first.</param>
    private void Use(Func<Selectable, bool>? isPreferred = null, bool isCurious = true)
    {
        var controls = SceneManager.FindAll<Selectable>().Where(static control => Places.NameOf(control.SceneObject) != Forbidden && control.IsInteractable()).ToArray();
        dice.Shuffle(controls);
        var (control, point) = controls.OrderByDescending(control => isPreferred?.Invoke(control) == true)
            .ThenBy(control => isCurious ? uses.GetValueOrDefault(Places.Describe(control.SceneObject)) : 0)
            .Select(static control => (control, Point: Places.Reach(control.SceneObject)))
            .FirstOrDefault(static found => found.Point is not null);
        if (point is null)
        {
            TapAnywhere();
            return;
        }

        var name = Places.Describe(control.SceneObject);
        uses[name] = uses.GetValueOrDefault(name) + 1;
        if (dice.Next(10) == 0)
        {
            Diary.Note($"monkey holds {name}");
            Hold(point.Value, LongPress);
            return;
        }

        Diary.Note($"monkey {name}");
        Tap(point.Value);
        if (control is InputField)
        {
            if (dice.Next(2) == 0)
            {
                Input.Strike(Key.A, KeyModifiers.Control);
            }

            Input.Type(words[dice.Next(words.Length)]);
            Wait(0.1f);
            EventSystem.Current?.Select(null);
        }
    }

    /// <summary>Waits for the screen, though not always, as players don't.</summary>
    private void Rest()
    {
        if (dice.Next(4) > 0)
        {
            Engine.Player.Play(static () => Eyes.IsCalm, 4);
        }

        if (Eyes.IsCalm)
        {
            lastReply = Time.Now;
        }
        else if (Time.Now - lastReply > LongestPause)
        {
            throw new TimeoutException($"The screen is dead: {Eyes.Describe()}.");
        }
    }

    /// <summary>Whoever is lost strikes the back key, taps what there is and waits for battles to end, and may set out for several more on the way.</summary>
    private void GoHome()
    {
        for (var tries = 0; tries < 1000; tries++)
        {
            if (Eyes.See("HomeMain", 1))
            {
                return;
            }

            // Some screens want something done first.
            var way = dice.Next(tries < 40 ? 4 : 8);
            if (way == 0)
            {
                Escape();
            }
            else
            {
                Use(way < 3 ? LeadsOut : null, isCurious: false);
            }

            Rest();
        }

        throw new TimeoutException($"There is no way home from {Eyes.Describe()}.");
    }

    /// <summary>What a lesson points at, and where that shall be carried, if it shall.</summary>
    private static (Component Thing, Component Destination)? Marked() =>
        SceneManager.FindAll<TutorialNavigator>().Select(static guide => guide.CurrentStep?.GetMarkerTarget()).FirstOrDefault(static marker => marker is not null) is { } marker
            && marker.GetComponent<SwapContainerElement>()?.TargetElement.Alive() is { } thing
            ? (thing, marker.Destination.Alive() ?? thing)
            : null;

    private Vector2 AnyPointOf(Component part)
    {
        var place = Places.Of(part.SceneObject);
        return place.Min + (place.Size * new Vector2(dice.NextSingle(), dice.NextSingle()));
    }

    private Vector2 AnyPoint()
    {
        while (true)
        {
            var point = Screen.Size * new Vector2(dice.NextSingle(), dice.NextSingle());
            if (Places.HitAt(point)?.GetComponentInParent<Selectable>() is not { } control || Places.NameOf(control.SceneObject) != Forbidden)
            {
                return point;
            }
        }
    }
}
