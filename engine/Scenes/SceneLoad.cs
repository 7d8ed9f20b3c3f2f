namespace Engine;

/// <summary>
/// A scene on its way. When it is over without an error, its objects have awoken and can be found.
/// </summary>
public sealed class SceneLoad : Wait
{
    private bool isOver;

    internal SceneLoad(string name)
    {
        Name = name;
        Routine.Start(Load());
    }

    public string Name { get; }

    public override bool IsOver => isOver;

    public Scene? Scene { get; private set; }

    /// <summary>Why there is no scene.</summary>
    public Exception? Error { get; private set; }

    private System.Collections.IEnumerator Load()
    {
        using var inFlight = InFlight.Track();
        var reading = Task.Run(() => Resources.ReadScene(Name));
        while (!reading.IsCompleted)
        {
            yield return null;
        }

        try
        {
            Scene = new Scene(Name);
            new ContentBuilder(reading.GetAwaiter().GetResult()).BuildScene(Scene);
            SceneManager.Publish(Scene);
        }
        catch (Exception exception)
        {
            Scene = null;
            Error = exception;
        }

        isOver = true;
    }
}
