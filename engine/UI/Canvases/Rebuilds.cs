namespace Engine;

/// <summary>Remembers which graphics changed and rebuilds each once, before anything is drawn.</summary>
internal static class Rebuilds
{
    private const int MostPasses = 4;

    private static readonly List<Graphic> Changed = [];
    private static bool isRunning;

    static Rebuilds() => Loop.Add(FramePhase.Draw, Run);

    public static void Add(Graphic graphic) => Changed.Add(graphic);

    /// <summary>Also rebuilds what changes meanwhile; what never comes to rest waits for the next frame.</summary>
    public static void Run()
    {
        if (isRunning)
        {
            return;
        }

        isRunning = true;
        LayoutRebuilds.Run();
        var done = 0;
        for (var pass = 0; pass < MostPasses && done < Changed.Count; pass++)
        {
            for (var end = Changed.Count; done < end; done++)
            {
                Rebuild(Changed[done]);
            }
        }

        Changed.RemoveRange(0, done);
        isRunning = false;
    }

    private static void Rebuild(Graphic graphic)
    {
        try
        {
            graphic.Rebuild();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, graphic);
        }
    }
}
