/*
 * Starts the program: sets its name, checks its folder for saves, and plays only if no other copy
 * is open.
 */
using Engine.Platform;

internal static class Program
{
    /// <summary>Windows lets input methods and dialogs into no other kind of thread.</summary>
    [STAThread]
    private static int Main(string[] args)
    {
        if (OperatingSystem.IsWindows())
        {
            WindowsDesktop.JoinConsole();
        }

        Application.Name = "LanternRoad";
        if (!Game.TryPrepare(args.FirstOrDefault()))
        {
            return 1;
        }

        if (OpenCopy.BringToFront())
        {
            return 0;
        }

        // Opened only past that check, so a second start leaves the first copy's log alone.
        Log.KeepIn(Path.Combine(Application.PersistentFolder, "log.txt"));
        _ = Task.Run(OpenCopy.ListenAsync);
        return Game.Run(Game.OpenWindow);
    }
}
