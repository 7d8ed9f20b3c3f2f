using System.Diagnostics;
using Walkthrough;

// Plays the game as a new player does, then starts it once more as the same player: Walkthrough FOLDER
// Saves a picture of each screen to the folder. Ends with 1 if a screen doesn't come or an error is logged.
if (args is not [var folder, ..])
{
    Console.Error.WriteLine("Name the folder that the pictures go to.");
    return 2;
}

var isReturning = args.Length > 1;
var errors = 0;
Log.MessageReceived += message => errors += message.Type is LogType.Error or LogType.Exception or LogType.Assert ? 1 : 0;
if (isReturning)
{
    Application.PersistentFolder = args[1];
}

LocalServer.Offer();
using var surface = Surface.OpenOffscreen();
var pictures = Directory.CreateDirectory(Path.Combine(folder, isReturning ? "Return" : "First")).FullName;
var traveller = new Traveller(surface, pictures);
try
{
    SceneManager.LoadAsync("Initial");
    if (isReturning)
    {
        Roads.Return(traveller);
    }
    else
    {
        Roads.Begin(traveller);
    }
}
catch (Exception error) when (error is TimeoutException or InvalidOperationException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}

Loop.Quit();
if (errors > 0)
{
    Console.Error.WriteLine($"{errors} errors were logged.");
    return 1;
}

if (isReturning)
{
    return 0;
}

using var again = Process.Start(Environment.ProcessPath!, [folder, Application.PersistentFolder]);
again.WaitForExit();
return again.ExitCode;
