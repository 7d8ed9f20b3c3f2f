using System.Globalization;

namespace Walkthrough;

/// <summary>Somebody who has never seen a screen taps, drags and types whatever lies in reach. Nothing may break, and there is always a way home.</summary>
internal sealed class MonkeyJourneys : Journeys
{
    /// <summary>Game time after which a screen that takes no taps counts as dead. Battles take their time.</summary>
    private const double LongestPause = 120;

    private const int Restlessness = 150;

    /// <summary>What people look for who want out.</summary>
    private static readonly string[] waysOut = ["home", "back", "close", "cancel", "skip", "ok"];

    private static readonly string[] words = ["", "阿燁", "<b>粗體</b>", "🏮🏮🏮", "12", "-1", "999999999999", "燈", "'; --", "一二三四五六七八九十一二三四五六七八九十"];

    /// <summary>Set it for a long run.</summary>
    private static int Actions => int.TryParse(Environment.GetEnvironmentVariable("MONKEY_ACTIONS"), NumberStyles.None, CultureInfo.InvariantCulture, out var count) ? count : 300;

    private Random dice = null!;
    private double lastReply;

    [Journey(Traveller.Veteran, 1)]
    [Journey(Traveller.Veteran, 2)]
    [Journey(Traveller.Beginner, 3)]
    public void Nothing_breaks_under_a_monkeys_hands(int seed) => Play(seed);

    [Journey(Traveller.Veteran, 4)]
    public void Nothing_breaks_when_calls_fail_or_come_late(int seed)
    {
        ExpectError("StatusCode=\"555\"");
        Mishaps.Dice = new(seed);
        Play(seed);
    }

    private static Selectable[] Controls() =>
        [.. SceneManager.FindAll<Selectable>().Where(static control => control.IsInteractable() && Places.Reach(control.SceneObject) is not null)];

    private void Play(int seed)
    {
        Application.AddressViewer = static address => Diary.Note($"opens {address}");
        dice = new(seed);
        lastReply = Time.Now;
        for (var done = 0; done < Actions; done++)
        {
            Act();
            Rest();
            if (done % Restlessness == Restlessness - 1)
            {
                GoHome();
            }
        }

        GoHome();
    }

    private void Act()
    {
        switch (dice.Next(20))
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
                Hold(AnyPoint(), 0.8f);
                break;
            default:
                Use(Controls());
                break;
        }
    }

    private void Use(Selectable[] controls)
    {
        if (controls.Length == 0)
        {
            TapAnywhere();
            return;
        }

        var control = controls[dice.Next(controls.Length)];
        Diary.Note($"monkey {Places.Describe(control.SceneObject)}");
        Tap(Places.Reach(control.SceneObject)!.Value);
        if (control is InputField)
        {
            Input.Type(words[dice.Next(words.Length)]);
            EventSystem.Current!.Select(null);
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

    /// <summary>Whoever is lost strikes the back key, taps what there is and waits for battles to end.</summary>
    private void GoHome()
    {
        for (var tries = 0; tries < 400; tries++)
        {
            if (Eyes.See("HomeMain", 1))
            {
                return;
            }

            if (tries % 4 == 0)
            {
                Escape();
            }
            else
            {
                var controls = Controls();
                var exits = Array.FindAll(controls, static control => waysOut.Contains(Places.NameOf(control.SceneObject)));
                Use(tries % 4 < 3 && exits.Length > 0 ? exits : controls);
            }

            Rest();
        }

        throw new TimeoutException($"There is no way home from {Eyes.Describe()}.");
    }

    private Vector2 AnyPoint() => Screen.Size * new Vector2(dice.NextSingle(), dice.NextSingle());
}
