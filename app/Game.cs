/// <summary>The whole program, from its first picture to its end.</summary>
public static class Game
{
    public static Surface OpenWindow() => Surface.OpenWindow("提燈旅記", icon: "Title/Icon");

    /// <summary>Plays in real time until the player quits, and answers the program's exit code.</summary>
    public static int Run(Func<Surface> open, bool teachesNewPlayers = true)
    {
        LocalServer.Offer(teachesNewPlayers);
        try
        {
            // Another thread reads the first scene while the window opens.
            var start = SceneManager.LoadAsync("Initial");
            using var surface = open();
            Player.Play(() => start.IsOver && Rendering.PicturesInFlight == 0);
            if (start.Error is null)
            {
                Player.Run(surface);
                return 0;
            }

            Console.Error.WriteLine(start.Error.Message);
        }
        catch (SurfaceException fault)
        {
            Console.Error.WriteLine(fault.Message);
        }

        return 1;
    }
}
