/*
 * Plays scenes and shows one after another in an offscreen surface and saves each as a strip of
 * pictures. Scenes come from the folder of this gallery, shows from methods marked with
 * ShowAttribute; both become a name, moments and a function that opens them and returns what
 * closes them. Logged errors and exceptions gather in one list that is emptied for each entry. The
 * exit code is 0 when all went well, 1 when a picture failed and 2 when there was nothing to do.
 */
using System.Reflection;
using Gallery;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Config;
using Solvane.Quorin.Features.Terms;
using Talmet.Quorin.Scene;
using Tests;

// Saves a picture of what the engine, the widgets and the figures can do to a folder: Gallery FOLDER [part of a name …]
// Ends with 1 if one can't be loaded, logs an error or stays empty.
if (args.Length == 0)
{
    Console.Error.WriteLine("Name the folder that the pictures go to, and parts of names to make only some.");
    return 2;
}

var (folder, words) = (args[0], args[1..]);
var errors = new List<string>();
// Listens for the whole run, so an error counts against the entry that is being played when it is
// logged.
Log.MessageReceived += message =>
{
    if (message.Type is LogType.Error or LogType.Exception or LogType.Assert)
    {
        errors.Add(message.Text);
    }
};
TermCache.Instance.Load();
SystemSettings.Initialize();
SolvaneAudioPlayer.Initialize();
using var surface = Surface.OpenOffscreen();

// Scenes and templates that only these pictures show.
var own = new ContentFolder(Path.Combine(Resources.ContentRoot, "../tests/Gallery"));
Resources.Folder.Others = [own];

var chosen = InOrder(Scenes().Concat(Shows())).ToArray();
if (chosen.Length == 0)
{
    Console.Error.WriteLine("There is no such picture. Screens of the game are saved by the journeys, in tests/Walkthrough.");
    return 2;
}

var failed = 0;
foreach (var (name, moments, open) in chosen)
{
    errors.Clear();
    var strip = new Strip();
    try
    {
        using var shown = open();
        var now = 0f;
        foreach (var moment in moments)
        {
            // Moments count from the opening, so only the difference is played: for 0.1 and 1.3
            // that is 0.1, then 1.2 s. They have to be in rising order. Time spent waiting for
            // loads on the next line isn't counted.
            Player.Play(moment - now);
            Player.Play(() => InFlight.Count == 0);
            Loop.Step(0);
            strip.Add(surface);
            now = moment;
        }
    }
    catch (Exception exception)
    {
        // Reflection wraps what a show throws, so the inner message is the one that tells
        // something. Pictures taken before the exception stay in the strip and are still saved.
        errors.Add((exception.InnerException ?? exception).Message);
    }

    // The entry is closed by now, so errors logged while it is taken down still count against it.
    Loop.Step(0);
    if (!strip.ShowsSomething)
    {
        errors.Add("There is nothing to see.");
    }
    else
    {
        strip.Save(Path.Combine(folder, name + ".png"));
    }

    // Counts pictures, not errors.
    failed += errors.Count > 0 ? 1 : 0;
    Console.WriteLine(errors.Count == 0 ? $"{name}" : $"{name}: FAILED, {string.Join(" | ", errors.Distinct())}");
}

Console.WriteLine(failed == 0 ? "All pictures are saved." : $"{failed} failed.");
return failed == 0 ? 0 : 1;

IEnumerable<(string Name, float[] Moments, Func<IDisposable> Open)> InOrder(IEnumerable<(string Name, float[] Moments, Func<IDisposable> Open)> entries) =>
    entries.Where(entry => IsChosen(entry.Name)).OrderBy(entry => entry.Name, StringComparer.Ordinal);

// Any one word is enough, in any case: close picks Figures/Close1 to Close6. No words pick
// everything.
bool IsChosen(string name) => words.Length == 0 || words.Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase));

IEnumerable<(string Name, float[] Moments, Func<IDisposable> Open)> Scenes() =>
    own.SceneNames.Select(name => ($"Scenes/{name}", new[] { 0.5f }, new Func<IDisposable>(() => OpenScene(name))));

IEnumerable<(string Name, float[] Moments, Func<IDisposable> Open)> Shows() =>
    from entry in MethodsWith<ShowAttribute>()
    select (entry.Mark.Name, entry.Mark.Moments, new Func<IDisposable>(() => OpenShow(entry.Method)));

// Finds private methods too, but only static ones, as OpenShow invokes them without an instance or
// arguments.
static IEnumerable<(MethodInfo Method, T Mark)> MethodsWith<T>()
    where T : Attribute =>
    from type in typeof(ShowAttribute).Assembly.GetTypes()
    from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
    let mark = method.GetCustomAttribute<T>()
    where mark is not null
    select (method, mark);

static IDisposable OpenScene(string name)
{
    TalmetSceneBase.SkipApplicationStart();
    var load = SceneManager.LoadAsync(name);
    Player.Play(() => load.IsOver);
    // A load error is thrown here, so the main loop reports it like any other failure.
    return load.Error is null ? new Closing(() => SceneManager.Unload(name)) : throw load.Error;
}

// All that a show creates goes with it.
static IDisposable OpenShow(MethodInfo method)
{
    // Remembers the roots from before, so that closing can destroy those that have come since.
    // They are copied to an array first, because destroying them changes the collection being
    // read.
    var before = SceneManager.ActiveScene.Roots.ToHashSet();
    method.Invoke(null, null);
    return new Closing(() =>
    {
        foreach (var root in SceneManager.ActiveScene.Roots.Where(root => !before.Contains(root)).ToArray())
        {
            EngineObject.DestroyImmediate(root);
        }
    });
}

internal sealed class Closing(Action close) : IDisposable
{
    public void Dispose() => close();
}
