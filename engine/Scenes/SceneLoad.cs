using System.Collections;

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

    private IEnumerator Load()
    {
        var steps = Build();
        while (TryStep(steps))
        {
            yield return null;
        }

        isOver = true;
    }

    private bool TryStep(IEnumerator steps)
    {
        try
        {
            return steps.MoveNext();
        }
        catch (Exception exception)
        {
            Error = exception;
            return false;
        }
    }

    /// <summary>Pauses whenever the frame has had enough to do. The objects wake all at once, at the end.</summary>
    private IEnumerator Build()
    {
        var reading = InFlight.Run(() =>
        {
            var root = Resources.ReadScene(Name);
            return (root, SceneForesight.TemplatesIn(root));
        });
        while (!reading.IsCompleted)
        {
            yield return null;
        }

        var (root, templates) = reading.GetAwaiter().GetResult();
        var scene = new Scene(Name);
        for (var steps = FrameBudget.Spread(SceneForesight.Build(templates).Concat(new ContentBuilder(root).BuildScene(scene))); steps.MoveNext();)
        {
            yield return null;
        }

        if (FrameBudget.IsSpent)
        {
            yield return null;
        }

        SceneManager.Publish(scene);
        Scene = scene;
    }
}
